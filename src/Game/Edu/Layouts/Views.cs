namespace Game.Edu.Layouts;

/// <summary>The side of a place that all rules need: hints, and whether things can be touched.</summary>
public interface IEduView
{
    void InteractionActiveSelf(bool activeSelf);
    void InitStaticHints(bool enable, Action? onIntroWaitComplete);
    void InitDynamicHints(bool enable);
    void StopHints();
    void PauseHints(bool pause);
    /// <summary>Calls back when the window, if the round has one, is closed.</summary>
    void TryToShowRoundCompleteWindow(Action? onComplete);
}

/// <summary>A place in which things are tapped.</summary>
public interface IEduTapCorrectGameView : IEduView
{
    void Init(string? back, Action? initComplete, Action<EduGameElement> onClick, IReadOnlyDictionary<string, Template> loadedContent, EduTapCorrectGameController controller);
    void InitRound(List<EduGameElement> items, IReadOnlyDictionary<string, Template> loadedContent, List<EduGameElement>? targets, bool clearContent, bool showRoundCompleteWindow);
    void RightReaction(EduGameElement element, Action? onComplete, bool clearAfter);
    void WrongReaction(EduGameElement element, Action? onComplete);
    void Stop();
}

/// <summary>A place in which things are dragged to where they belong.</summary>
public interface IEduDragToCountView : IEduView
{
    void Init(string? back, Action? initComplete, Action<EduGameElement> onStartDrag, Action<EduGameElement?> onEndDrag, Action<EduGameElement?> onDrag,
        IReadOnlyDictionary<string, Template> loadedContent, EduDragToCountGameController controller, bool replayMode);
    void InitRound(List<EduGameElement>? containers, List<EduGameElement>? items, IReadOnlyDictionary<string, Template> loadedContent, bool clearContent, bool showRoundCompleteWindow);
    IEnumerator<Wait> HideItems(Action? onComplete, bool clearContent);
    void RightReaction(EduGameElement container, EduGameElement? element, Action? onComplete);
    void WrongReaction(EduGameElement? container, EduGameElement? element, Action? onComplete);
    void IgnoreReaction(EduGameElement? container, EduGameElement? element, Action? onComplete);
    void StopIndication();
}
