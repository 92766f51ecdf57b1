using Game.Ui.Result.Elements;

namespace Game.Ui.Result;

/// <summary>
/// The result window after a game. The <see cref="GameResultService"/> says which kind of window is shown and what its buttons do; the window shows it and reports what the
/// child chooses, or null when the child does nothing. Each kind reports exactly one choice, the first.
/// </summary>
public sealed partial class GameResultWindow : UIWindow
{
    /// <summary>Seconds between a tap and what follows, so that the child sees the button react.</summary>
    const float ChoiceTime = 0.5f;
    /// <summary>What looks out of a gift wants to be seen.</summary>
    const float GiftTime = 3;

    Routine? staging;
    Delayed? handingOn;
    bool isGameWin, isForceNextBtn;

    public GameResultWindowElementsStateController animationController { get; set; } = null!;
    /// <summary>Everything that can be seen; active while a kind is shown.</summary>
    public SceneObject? panelObj { get; set; }

    // What the buttons do. Null goes on with the next end action of the block.
    public ActionConfig? onGet { get; set; }
    public ActionConfig? onClose { get; set; }
    public ActionConfig? onMenu { get; set; }
    public ActionConfig? onRestart { get; set; }
    public ActionConfig? onNext { get; set; }
    public ActionConfig? onClickOnBonusGift { get; set; }
    public ActionConfig? onSelectAvailableContent { get; set; }

    /// <summary>True from the choice until the next kind is shown: further taps are ignored.</summary>
    public bool choiceIsMade { get; private set; } = true;
    /// <summary>Raised with what the child has chosen.</summary>
    public Signal<ActionConfig?> ClickEvent { get; set; } = new();

    // ---- before it is shown ----

    /// <summary>Called at the end of each game.</summary>
    /// <param name="lost">True: the friend comforts the child, and "again" is what both look at.</param>
    public void BaseInit(int starsCount, bool needStarsForNext, int starsTargetForNext, ResultWindowSkin skin, bool lost = false)
    {
        Prepare();
        onGet = onClose = onMenu = onRestart = onNext = onClickOnBonusGift = onSelectAvailableContent = null;
        var stars = Math.Clamp(starsCount, 0, 3);
        isForceNextBtn = !needStarsForNext;
        isGameWin = starsTargetForNext < 1 ? stars > 1 : stars >= starsTargetForNext;
        animationController.Init(stars, stars > 0, skin);
        // Below 0 are games without stars: nobody has missed one there.
        (animationController.Lost, animationController.WithoutStar) = (lost, starsCount == 0);
        animationController.Get<WindowElement_background>(ResultWindowElementType.Background).SetColor(PlaceColour.Now());
    }

    /// <summary>For <see cref="ResultWindowType.GameResults"/>.</summary>
    public void Init(ActionConfig? onRestart, ActionConfig? onMenu, ActionConfig? onNext)
    {
        this.onRestart = onRestart;
        onClose = onMenu;
        this.onMenu = onMenu;
        onGet = onNext;
        this.onNext = onNext;
        animationController.InitResultBtns(onRestart is not null, onMenu is not null, onNext is not null && (isForceNextBtn || isGameWin));
    }

    /// <summary>For <see cref="ResultWindowType.GameBonus"/>: a small scene as a present.</summary>
    public void Init(ActionConfig? onGet, ActionConfig? onClose, string? prefID)
    {
        Log.Info("GameResultWindow: init bonus pref");
        (this.onGet, this.onClose) = (onGet, onClose);
        animationController.Get<WindowElement_gameBonus>(ResultWindowElementType.GameBonus).Load(prefID);
    }

    /// <summary>For <see cref="ResultWindowType.EduSkills"/>: the score of each skill.</summary>
    public void Init(IReadOnlyDictionary<string, float>? skills)
    {
        animationController.Get<WindowElement_eduSkills>(ResultWindowElementType.EduSkills).Init(skills);
        onGet = null;
    }

    /// <summary>For <see cref="ResultWindowType.DrawGameResults"/>: what the child has drawn.</summary>
    public void Init(ActionConfig? onRestart, ActionConfig? onMenu, ActionConfig? onNext, Picture? drawing)
    {
        animationController.Get<WindowElement_drawGameScreen>(ResultWindowElementType.DrawGameScreen).SetPicture(drawing);
        Init(onRestart, onMenu, onNext);
    }

    /// <summary>For <see cref="ResultWindowType.RewardBox"/>. The same follows whether the child presses the reward or the time runs out.</summary>
    public void Init(ActionConfig? onGet, string? rewardId, ModuleContentType rewardType)
    {
        this.onGet = onClickOnBonusGift = onGet;
        animationController.Get<WindowElement_simpleReward>(ResultWindowElementType.SimpleReward).Init(rewardId, rewardType);
    }

    // ---- shown and hidden ----

    public void Show(ResultWindowType kind)
    {
        Log.Info($"GameResultWindow: show {kind} window");
        Prepare();
        panelObj!.Active = true;
        ResetFields();
        staging?.Stop();
        staging = StartRoutine(animationController.ShowState(kind));
        SetSize();
    }

    void ResetFields()
    {
        Log.Info("GameResultWindow: reset events");
        choiceIsMade = false;
    }

    /// <summary>On an upright screen the window also scales with the width.</summary>
    public void SetSize() => Object.Get<Canvas>()!.Match = (float)Screen.Width / Screen.Height < 0.71f ? 0.5f : 1;

    public IEnumerator<Wait> HideRoutine()
    {
        if (panelObj is null) yield break;
        choiceIsMade = true;
        staging?.Stop();
        yield return Wait.For(animationController.ShowState(ResultWindowType.None));
        animationController.Reset();
        yield return Wait.EndOfFrame;
        HideNow();
    }

    /// <summary>Hides the window at once, without an animation.</summary>
    public void HideNow()
    {
        if (panelObj is null) return;
        choiceIsMade = true;
        handingOn?.Cancel();
        StopRoutines();
        animationController.Reset();
        panelObj.Active = false;
    }

    // ---- choices ----

    /// <summary>Takes a choice and hands it on a moment later. False when there was one already.</summary>
    bool Choose(ActionConfig? action, float time = ChoiceTime)
    {
        if (!TakeChoice()) return false;
        handingOn = After(time, () =>
        {
            Log.Info("GameResultWindow: invoke click, player click");
            ClickEvent.Send(action);
        });
        return true;
    }

    bool TakeChoice()
    {
        if (choiceIsMade) return false;
        choiceIsMade = true;
        staging?.Stop();
        animationController.StopForceNextWindowTime();
        return true;
    }

    void ForceNext()
    {
        if (!TakeChoice()) return;
        Log.Info("GameResultWindow: invoke click, force next window");
        ClickEvent.Send(null);
    }
}
