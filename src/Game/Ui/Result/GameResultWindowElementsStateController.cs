using Game.Script.Hints;
using Game.Ui.Result.Elements;
using Game.Ui.Result.Skins;

namespace Game.Ui.Result;

/// <summary>
/// Shows and hides the elements of the result window. All kinds of windows use the same elements: first those that the next kind doesn't need disappear,
/// then the others appear or move to their places, one after the other.
/// </summary>
public sealed class GameResultWindowElementsStateController : Component
{
    /// <summary>Seconds in which the child does nothing here until a hand taps what leads on.</summary>
    const float Quiet = 4;

    readonly Dictionary<ResultWindowElementType, ResultWindowElement> byType = [];
    Routine? forceNextWindowRoutine;
    ICommand? hand;

    /// <summary>Elements play their short sounds here.</summary>
    public Speaker MainSource { get; set; } = null!;
    public StateFactory stateFactory { get; } = new();
    public StateConfigFactory factory_hgl { get; } = new();

    public bool ShowVictoryLabel { get; private set; }
    /// <summary>After a lost game nobody celebrates.</summary>
    public bool Lost { get; set; }
    /// <summary>The child could have won stars and has none: the friend encourages him.</summary>
    public bool WithoutStar { get; set; }
    /// <summary>What the window shows is the child's drawing, and nobody has won anything.</summary>
    public bool ShowsDrawing { get; private set; }
    /// <summary>Raised when nobody has chosen anything for a while.</summary>
    public Signal ForceNextWindow { get; set; } = new();
    /// <summary>The kind that was shown last by <see cref="Show"/>.</summary>
    public ResultWindowType currentState { get; private set; }

    public void Take(ResultWindowElementType type, ResultWindowElement element) => byType[type] = element;
    public ResultWindowElement? GetElemByType(ResultWindowElementType type) => byType.GetValueOrDefault(type);
    public T Get<T>(ResultWindowElementType type) where T : ResultWindowElement => (T)byType[type];
    public IReadOnlyList<ResultWindowElement?> GetElemsInUse(StateConfig config) => [.. config.elems.Select(e => GetElemByType(e.element))];

    // ---- what the elements show ----

    public void Init(int starsCount, bool showVictoryLabel, ResultWindowSkin skin)
    {
        SetStars(starsCount, ResultWindowElementType.Stars, ResultWindowElementType.Stars_hgl);
        ShowVictoryLabel = showVictoryLabel;
        stateFactory.SelectSkin(skin);
    }

    public void InitStars(int count) => SetStars(count, ResultWindowElementType.Stars, ResultWindowElementType.Stars_hgl, ResultWindowElementType.Stars_satellite);

    void SetStars(int count, params ResultWindowElementType[] rows)
    {
        foreach (var row in rows) (GetElemByType(row) as WindowElement_stars)?.SetStarsCount(count);
    }

    public void InitResultBtns(bool showResetBtn, bool showOnMenuBtn, bool showNextBtn) =>
        Get<WindowElement_resultBtns>(ResultWindowElementType.ResultBtns).Init(showNextBtn, showResetBtn, showOnMenuBtn, again: Lost);

    /// <summary>Shows what the child has made. The window takes the object over and destroys it later.</summary>
    public void InitGameResult(SceneObject? result)
    {
        if (result is null) Log.Error("GameResultWindowElementsStateController: game result pref is null or not set");
        else Get<WindowElement_gameResult>(ResultWindowElementType.GameResult).Init(result);
    }

    public void InitRecommendationPanel(IReadOnlyList<RecommendationData>? recommendations, string htmlColor, string htmlArrowColor)
    {
        if (recommendations is not { Count: > 0 }) Log.Error("GameResultWindowElementsStateController: recommendations is null or not set");
        else Get<WindowElement_recommendationPanel>(ResultWindowElementType.RecommendationPanel).Init(recommendations, Color.Of(htmlColor), Color.Of(htmlArrowColor));
    }

    /// <summary>For the window of the garage.</summary>
    public void InitBackColor(string htmlColor) => Get<WindowElement_satelliteBackground>(ResultWindowElementType.Background_satellite).SetColor(Color.Of(htmlColor));

    // ---- staging ----

    /// <summary>The child plays with a balloon or the friend. Who only taps the stars is soon shown the way on.</summary>
    public void Played() => hand?.Start();

    public override void OnFrame()
    {
        if (DeveloperMode.Pressed(Key.W)) Object.Get<GameResultWindow>()!.Show(ResultWindowType.GameResults);
    }

    public void InjectContextInElements()
    {
        foreach (var element in byType.Values) element.SetWindowContex(this);
    }

    /// <summary>Everything disappears at once.</summary>
    public void Reset()
    {
        StopRoutines();
        HideHand();
        foreach (var element in byType.Values)
        {
            element.Reset();
            element.IsActive = false;
        }
    }

    public IEnumerator<Wait> ShowState(ResultWindowType kind)
    {
        StopForceNextWindowTime();
        var config = factory_hgl.GetStateConfg(kind);
        var used = GetElemsInUse(config);
        ShowsDrawing = kind == ResultWindowType.DrawGameResults;
        Log.Info("NewResultWindows: hide previous state elements");
        foreach (var element in byType.Values)
            if (element.IsActive && (element.ComesAnew || !used.Contains(element))) yield return Play(element.SetActive(false));

        Log.Info($"NewResultWindows: show elements, count {config.elems.Length}");
        foreach (var entry in config.elems)
        {
            if (IsLeftOut(entry.element) || GetElemByType(entry.element) is not { } element) continue;
            if (element.IsActive && entry.startPosition is null) continue;
            if (!element.IsActive && entry.startPosition is { } start) element.SetPosition(start);
            Log.Info($"NewResultWindows: {(element.IsActive ? "move" : "show")} element {entry.element}");
            var coming = Play(element.IsActive ? element.MoveTo(entry.startPosition!.Value) : element.SetActive(true));
            if (entry.waitComplete) yield return coming;
        }
        if (config.waitsForPlayers && used.Select(static element => element?.WayOn).LastOrDefault(static button => button is not null) is { } button)
            ParagraphsService.Run(hand = new HintCommand(Quiet, button, convertCoordinates: false));
        if (config.forceDelay is { } delay) forceNextWindowRoutine = StartRoutine(ForceNext(delay, config.waitsForPlayers));
    }

    bool IsLeftOut(ResultWindowElementType element) => element switch
    {
        ResultWindowElementType.VictoryLabel => !ShowVictoryLabel,
        ResultWindowElementType.BalloonFactory or ResultWindowElementType.WinSounds => Lost,
        _ => false
    };

    /// <summary>Shows a kind by the script of its skin instead.</summary>
    public IEnumerator<Wait> Show(ResultWindowType showWindow)
    {
        yield return Wait.For(stateFactory.PrepareTo(currentState, showWindow, this));
        var background = Get<WindowElement_background>(ResultWindowElementType.Background);
        if (!background.IsActive)
        {
            if (showWindow == ResultWindowType.GameFinish) background.SetColor(new(0.176f, 0.392f, 0.875f));
            if (showWindow is ResultWindowType.EduSkills or ResultWindowType.RewardBox) background.SetColor(new(0.357f, 0.741f, 0.349f));
            yield return Wait.For(background.SetActive(true));
        }
        if (showWindow == ResultWindowType.None) yield break;
        yield return Wait.For(stateFactory.Show(showWindow, this));
        currentState = showWindow;
    }

    /// <summary>Each element runs in its own routine, so that it finishes its motion even if the rest is stopped.</summary>
    Wait Play(IEnumerator<Wait> steps) => Wait.For(StartRoutine(steps));

    public void StartForceNextWindowTimer(float time)
    {
        Log.Info($"GameResultWindowElementsStateController: force next window, delay {time}");
        StopForceNextWindowTime();
        forceNextWindowRoutine = StartRoutine(ForceNext(time));
    }

    void HideHand()
    {
        ParagraphsService.End(hand);
        hand = null;
    }

    public void StopForceNextWindowTime()
    {
        HideHand();
        forceNextWindowRoutine?.Stop();
        forceNextWindowRoutine = null;
    }

    IEnumerator<Wait> ForceNext(float delay, bool waitsForPlayers = false)
    {
        for (var left = delay; left > 0; left = waitsForPlayers && Hands.Down ? delay : left - Clock.Delta) yield return Wait.Frame;
        // Without stars to count the window is over sooner than what the friend says in it.
        while (GetElemByType(ResultWindowElementType.ClappedZimble) is WindowElement_clappedZimble { Speaks: true }) yield return Wait.Frame;
        ForceNextWindow.Send();
    }
}
