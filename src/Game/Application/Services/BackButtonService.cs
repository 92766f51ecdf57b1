using Game.Input.Pads;
using Game.Ui;

namespace Game.Application.Services;

public enum BackBtnState { Empty, Activated }

/// <summary>
/// The one way out of a block, safe from small hands: the first tap only brings up a symbol, and a second one within three seconds goes.
/// Quick hands are still tapping when a new place opens. There the symbol grows slowly, and is tapped in vain until the child has seen where he is.
/// A game may borrow the button: <see cref="BorrowedBackButton"/>.
/// </summary>
public sealed class BackButtonService : ComponentService
{
    const float Patience = 3, Popping = 0.5f, LookAround = 2;

    Picture? emptyStateSprite, activatedStateSprite;
    Action? secondaryAction;
    Vector3 backBaseScale;
    Delayed? timer;
    bool mainShown, disableMode, covered;
    // For how long the child has seen where he is.
    float seen = LookAround;

    public Button backBtn { get; set; } = null!;
    public Image mainImg { get; set; } = null!;
    /// <summary>The symbol that pops up beside it; the size it was built with is its full one.</summary>
    public SceneObject btnBackObj { get; set; } = null!;

    public BackBtnState currentState { get; private set; }

    /// <summary>Called at the second tap, unless another part of the game uses the button at the moment.</summary>
    public Signal OnBackBtnClicked { get; set; } = new();

    public override void OnWake()
    {
        base.OnWake();
        (emptyStateSprite, activatedStateSprite) = (Media.Find<Picture>(Pictures.BackBtn_empty), Media.Find<Picture>(Pictures.BackBtn_active));
        if (backBtn.Object.Get<SimpleButtonPadController>() is { } pad) pad.ClickSound = Media.Find<Sound>(Sounds.BackBtn_click);
        mainImg.Picture = emptyStateSprite;
        ShowBackBtnMain(false);
        backBtn.Clicked += _ => { if (currentState == BackBtnState.Empty || seen >= LookAround) BackBtnClicked(); };
        backBaseScale = btnBackObj.LocalScale;
        TransitionToEmptyState(false);
    }

    public override void OnFrame() => seen = LoadingScreenService.IsVisible ? 0 : seen + Clock.Delta;

    public void ShowBackBtnMain(bool enable)
    {
        mainShown = enable;
        Show(enable);
    }

    /// <summary>The last one hears the button.</summary>
    internal List<BorrowedBackButton> Borrowers { get; } = [];

    /// <summary>Lends the button to a game; give it back without an action.</summary>
    public void ShowBackBtnSecondary(bool enable, Action? action)
    {
        secondaryAction = action;
        Show(mainShown || enable);
    }

    /// <summary>Parents have to answer something first: meanwhile there is no way around it.</summary>
    public bool Covered
    {
        get => covered;
        set
        {
            if (covered == value) return;
            covered = value;
            Show(mainShown);
        }
    }

    void Show(bool on)
    {
        on &= !covered;
        backBtn.Object.Active = on;
        if (on) TransitionToEmptyState(true);
    }

    /// <summary>While it is on, taps are ignored.</summary>
    public void SetDisableMode(bool disableMode)
    {
        this.disableMode = disableMode;
        Log.Info($"DRTS BackButtonService, SetDisableMode {disableMode}");
    }

    public void BackBtnClicked()
    {
        if (disableMode) Log.Info($"DRTS BackButtonService, BackBtnClicked {disableMode}");
        else if (currentState == BackBtnState.Empty) TransitionToActiveState();
        else
        {
            timer?.Cancel();
            if (secondaryAction is not null) secondaryAction();
            else Leave();
        }
    }

    void Leave()
    {
        ShowBackBtnMain(false);
        var block = Director.CurrentBlock;
        Statistics.SendEvent(StatEvent.BackButton, new() { ["blockId"] = block?.id, ["moduleType"] = block?.moduleType.ToString(), ["moduleName"] = block?.moduleName });
        OnBackBtnClicked.Send();
    }

    void TransitionToActiveState()
    {
        Log.Info("BackButtonService: to active state");
        currentState = BackBtnState.Activated;
        mainImg.Picture = activatedStateSprite;
        btnBackObj.Get<Image>()!.Picture = Media.Find<Picture>(Borrowers.LastOrDefault() is { LeadsHome: false } ? Pictures.BackBtn_back : Pictures.BackBtn_home);
        btnBackObj.StopMotion();
        btnBackObj.LocalScale = default;
        var growing = MathF.Max(Popping, LookAround - seen);
        btnBackObj.ScaleTo(backBaseScale, growing).Ease(growing > Popping ? Ease.Linear : Ease.BackOut);
        timer = After(growing - Popping + Patience, () => TransitionToEmptyState(false));
    }

    void TransitionToEmptyState(bool instant)
    {
        // An old timer would take the symbol of the next first tap away too early.
        timer?.Cancel();
        btnBackObj.StopMotion();
        var shrinks = currentState == BackBtnState.Activated && !instant && btnBackObj.ActiveInTree;
        btnBackObj.LocalScale = shrinks ? backBaseScale : default;
        if (shrinks) btnBackObj.ScaleTo(0, Popping).Ease(Ease.BackIn);
        currentState = BackBtnState.Empty;
        mainImg.Picture = emptyStateSprite;
    }
}
