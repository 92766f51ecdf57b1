using Game.Effects;
using Game.Input.Pads;
using Game.Parents;

namespace Game.Video;

/// <summary>Leads from the film to a game. The first tap only arms it, and a second one goes. Small fingers often tap twice at once: this counts as one tap.</summary>
public sealed class VideoForceGameBtnController : Component
{
    public enum BtnState { Idle, Activated }

    const float Going = 1;
    /// <summary>A tap that follows another one so soon belongs to it.</summary>
    const float Twice = 0.6f;

    ActionConfig? clickAction;
    Delayed? activatedTimer;
    double lastTap = double.MinValue;
    Button btn = null!;

    public Picture? idleStateView { get; set; }
    public Picture? activatedStateView { get; set; }
    public Image btnImg { get; set; } = null!;
    public ParticleSource? activateEffect { get; set; }
    /// <summary>In seconds.</summary>
    public float activatedTimeLimit { get; set; } = 3;
    public VideoPlaybackController playbackPanel { get; set; } = null!;
    public PadController? backBtn { get; set; }
    public BtnState currectState { get; private set; }

    public override void OnStart()
    {
        HideBtn();
        if (ServiceLocator.Resolve<Director>()?.GetCurrentVideoBlockModel()?.OnPlay is not { } action) return;
        (clickAction, btn) = (action, Object.Get<Button>()!);
        playbackPanel.ShowPanel += ShowBtn;
        backBtn?.OnPadClicked += _ => HideBtn();
        btn.Clicked += _ => ClickHandler();
        Enter(BtnState.Idle);
        if (playbackPanel.IsActive()) ShowBtn();
    }

    public void ShowBtn() => btnImg.Enabled = true;
    public void HideBtn() => btnImg.Enabled = false;

    void Enter(BtnState state)
    {
        currectState = state;
        btnImg.Picture = state == BtnState.Idle ? idleStateView : activatedStateView;
    }

    public void ClickHandler()
    {
        Object.Get<BumpEffect>()?.Bump();
        // No game would begin any more, and Zimble says why.
        if (DayLimitService.TooLateToBegin)
        {
            ServiceLocator.Resolve<VideoSceneBehavior>()?.SimulateClickOnHero();
            return;
        }
        activatedTimer?.Cancel();
        var twice = Clock.Now - lastTap < Twice;
        lastTap = Clock.Now;
        if (twice || currectState == BtnState.Idle)
        {
            Enter(BtnState.Activated);
            activatedTimer = After(activatedTimeLimit, () => Enter(BtnState.Idle));
            return;
        }
        btn.Usable = false;
        activateEffect?.Play();
        After(Going, () => ServiceLocator.Resolve<Director>()?.DoAction(clickAction, null, false));
    }
}
