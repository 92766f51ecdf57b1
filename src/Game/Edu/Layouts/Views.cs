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
        IReadOnlyDictionary<string, Template> loadedContent, EduDragToCountGameController? controller, bool replayMode);
    void InitRound(List<EduGameElement>? containers, List<EduGameElement>? items, IReadOnlyDictionary<string, Template> loadedContent, bool clearContent, bool showRoundCompleteWindow);
    IEnumerator<Wait> HideItems(Action? onComplete, bool clearContent);
    void RightReaction(EduGameElement container, EduGameElement? element, Action? onComplete);
    void WrongReaction(EduGameElement? container, EduGameElement? element, Action? onComplete);
    void IgnoreReaction(EduGameElement? container, EduGameElement? element, Action? onComplete);
    void StopIndication();
}

/// <summary>A place in which things are joined by a line.</summary>
public interface IEduLineCorrectGameView : IEduView
{
    /// <param name="onStartDrag">A finger has come down on the thing.</param>
    /// <param name="onDrawLine">The line from the last thing has reached a neighbour.</param>
    void Init(string? back, Action? initComplete, Action<EduGameElement> onStartDrag, Action<EduGameElement> onDrawLine, Action onStopDraw, IReadOnlyDictionary<string, Template> loadedContent);
    void InitRound(List<EduGameElement> items, IReadOnlyDictionary<string, Template> itemObjects);
    /// <summary>A line begins at this thing and follows the finger.</summary>
    void StartDrag(EduGameElement element);
    /// <summary>Ties the line to the thing; a new piece may go on from there.</summary>
    void Connect(EduGameElement element, bool goesOn);
    /// <param name="number">So many things are joined now.</param>
    void RightReaction(EduGameElement from, EduGameElement to, int number);
    void WrongReaction(EduGameElement element);
    void FinishLevel(Action? onComplete);
    void HideItems(Action? onComplete);
}
