using Game.Audio.Listening;
using Game.Characters.Commands.Reactions;
using Game.DevTools.Console;
using Game.DevTools.Watching;
using Game.Effects.Screens;
using Game.Parents;
using Game.Ui;
using Game.Ui.Menu;

namespace Game.Video;

/// <summary>
/// The evening before the television. It starts friends and film, opens the menu when somebody has pushed the television away, and calls it back. Everybody else who wants
/// something of the film asks here: <c>ServiceLocator.Resolve&lt;VideoSceneController&gt;()?.PauseAndHideVideo(true)</c>
/// </summary>
public sealed class VideoSceneController : ComponentService<IVideoScene>, IStateStart, IVideoScene
{
    /// <summary>Of the start: 0 before it, -1 after it.</summary>
    int loadingStep;
    bool waitingPullTvBack, needToPlayVideoOnAppFocus;
    /// <summary>There is no film in the beginning: the curtain waits for the menu.</summary>
    bool waitingBTInterruptOnLoad;

    public VideoSceneBehavior videoSceneBehavior { get; set; } = null!;
    public VideoTVController videoTVController { get; set; } = null!;

    /// <summary>The menu has come or gone.</summary>
    public Signal<bool> OnMenuEnabled { get; set; } = new();
    public Signal OnPullTvBackComplete { get; set; } = new();
    public Signal OnPushTv { get; set; } = new();

    static VideoFullscreenManager? Fullscreen => ServiceLocator.Resolve<VideoFullscreenManager>();

    public override void OnWake()
    {
        base.OnWake();
        Object.Add<DebugHideVideo>();
        if (DeveloperMode.On) Object.Add<TelevisionPanel>();
        videoSceneBehavior.OnVideoSceneBehaviorEvent += BehaviourHandler;
        videoTVController.OnLoadError += OnLoaded;
        videoTVController.OnLoadComplete += OnLoaded;
        videoTVController.OnLoadErrorBuffering += OnLoadErrorBuffering;
        videoTVController.OnPullTvBackComplete += OnPulledBack;
        videoTVController.OnPushTv += () =>
        {
            Log.Info("VDAN VideoSceneController OnPushTvHandler");
            OnPushTv.Send();
        };
    }

    public override void OnDestroyed()
    {
        PauseGameService.ResumeByMenu();
        base.OnDestroyed();
    }

    public void StartState() => Load();
    public void StopState() { }

    // ---- the start ----

    public void Load()
    {
        if (ServiceLocator.Resolve<Director>()?.GetCurrentVideoBlockModel() is not { } model)
        {
            Log.Error("videoBlockModel must be set for VideoScene");
            LoadingScreenService.HideLoadingWindow();
            ServiceLocator.Resolve<Director>()?.ExitCurrentBlock(new() { success = false });
            return;
        }
        LoadLayouts();
        videoSceneBehavior.Load(model);
        loadingStep = 0;
        waitingBTInterruptOnLoad = model.BeginsWithMenu();
        if (model.NoVideoOnStartUp())
        {
            videoTVController.HideAll();
            LoadingQueueNext();
        }
        else videoTVController.Load();
        if (!waitingBTInterruptOnLoad) ShowToolBar();
    }

    /// <summary>A scene with a layout for each shape of the screen also says there where the film is.</summary>
    static void LoadLayouts()
    {
        if (ServiceLocator.Resolve<ScreenRatioResolver>() is not { } layouts) return;
        layouts.PanelMoved += static panel =>
        {
            if (ServiceLocator.Resolve<VideoViewMediator>() is not { } player) return;
            player.ForceSetRectPos(panel.Object.LocalPosition.Flat());
            player.ForceSetRectSize(panel.Size);
        };
        layouts.LoadLayouts();
    }

    void LoadingQueueNext()
    {
        if (loadingStep < 0) return;
        Log.Info($"VideoSceneController LoadingQueueNext {++loadingStep}");
        switch (loadingStep)
        {
            case 1:
                StartRoutine(OneFrameLater());
                break;
            case 2:
                videoSceneBehavior.StartBT();
                if (!waitingBTInterruptOnLoad) LoadingQueueNext();
                break;
            case 3:
                LoadingScreenService.HideLoadingWindow();
                loadingStep = -1;
                break;
        }

        IEnumerator<Wait> OneFrameLater()
        {
            yield return Wait.Frame;
            LoadingQueueNext();
        }
    }

    public void HideLoadingBeforeInterruptAction()
    {
        if (!waitingBTInterruptOnLoad) return;
        waitingBTInterruptOnLoad = false;
        LoadingQueueNext();
    }

    /// <summary>The back button is a tap on the hero. Where that leads nowhere, it ends the evening.</summary>
    void ShowToolBar() => ServiceLocator.Resolve<ToolBarController>()?.ShowToolBar(() =>
    {
        var director = ServiceLocator.Resolve<Director>();
        if (director?.GetCurrentVideoBlockModel()?.HasClickAction(CharacterNamesEnum.Zimble) == false) director.ExitCurrentBlock(videoSceneBehavior.GetExitData());
        else videoSceneBehavior.SimulateClickOnHero();
    });

    // ---- what the television reports ----

    void OnLoaded()
    {
        LoadingQueueNext();
        InterruptOff();
    }

    /// <summary>No film can be played: the child is led to something else.</summary>
    void OnLoadErrorBuffering()
    {
        LoadingQueueNext();
        videoTVController.HideAll();
        videoSceneBehavior.SimulateClickOnHero();
    }

    void OnPulledBack()
    {
        Log.Info("VDAN VideoSceneController OnPullTvBackCompleteHandler");
        OnPullTvBackComplete.Send();
        InterruptOff();
    }

    void InterruptOff()
    {
        if (!videoSceneBehavior.interrupted || !waitingPullTvBack) return;
        videoTVController.EnableAllInputs(true);
        videoSceneBehavior.InterruptOff();
        // It is back when the child may tap again, one frame later. Bedtime may come in between.
        After(0, () => waitingPullTvBack = false);
        ShowToolBar();
    }

    // ---- what the friends want ----

    void BehaviourHandler(VideoSceneBehaviorEvent what)
    {
        switch (what)
        {
            case VideoSceneBehaviorEvent.PauseByTimeEvent: videoTVController.PauseVideo(); break;
            case VideoSceneBehaviorEvent.ResumeByTimeEvent: videoTVController.ResumeVideo(applyMute: true); break;
            case VideoSceneBehaviorEvent.Interrupt: InterruptAction(); break;
            case VideoSceneBehaviorEvent.InterruptNodeStarted:
                SwitchOffFullScreenIfNeeded();
                Fullscreen?.AllowUserChangeFullscreen = false;
                break;
            case VideoSceneBehaviorEvent.PushTvAway: videoTVController.PushTvAway(); break;
            case VideoSceneBehaviorEvent.PullTv: PullTv(); break;
            case VideoSceneBehaviorEvent.HeroClicked: ServiceLocator.Resolve<ToolBarController>()?.Hide(); break;
        }
    }

    void PullTv()
    {
        waitingPullTvBack = true;
        if (videoTVController.IsLoaded()) videoTVController.PullTvBack();
        else videoTVController.Load();
    }

    void InterruptAction()
    {
        SwitchOffFullScreenIfNeeded();
        var action = videoSceneBehavior.interruptAction;
        if (action?.type == ActionType.Transition)
        {
            ServiceLocator.Resolve<Director>()?.DoAction(action, null, false);
            return;
        }
        if (action?.type == ActionType.Menu) ShowMenu(action);
        if (waitingBTInterruptOnLoad) LoadingQueueNext();
    }

    void ShowMenu(ActionConfig action)
    {
        if (videoTVController.IsVideoPlayerVisible()) videoTVController.PushTvAway();
        PauseGameService.PauseByMenu();
        // It may have become too late while he was pushing.
        var (menu, scene) = (DayLimitService.TooLateToBegin ? null : action.menu, ServiceLocator.Resolve<MenuSceneController>());
        if (menu is not null) scene?.StartMenu(menu, CharacterNamesEnum.Zimble, OnMenuExit);
        ServiceLocator.Resolve<EnergyPanelService>()?.ShowPanel(true);
        OnMenuEnabled.Send(true);
        if (menu is null || scene is null) OnMenuExit();
    }

    void OnMenuExit()
    {
        ServiceLocator.Resolve<EnergyPanelService>()?.ShowPanel(false);
        PullTv();
        PauseGameService.ResumeByMenu();
        OnMenuEnabled.Send(false);
    }

    /// <summary>What the child has chosen isn't there: the television comes back. False when it was never sent away.</summary>
    public bool BringBack()
    {
        if (!IsInterrupted() || waitingPullTvBack) return false;
        OnMenuExit();
        return true;
    }

    // ---- what others ask ----

    /// <summary>Ends the show with the reply, then does what the action says. A television that is on its way back arrives first, or the show would just go on.</summary>
    public void InterruptHeroWithAction(ActionConfig action, ComplexCommandType sayReplyId)
    {
        if (waitingPullTvBack) StartRoutine(WhenItIsBack());
        else videoSceneBehavior.InterruptWithAction(action, (int)sayReplyId);

        IEnumerator<Wait> WhenItIsBack()
        {
            yield return Wait.Until(() => !waitingPullTvBack);
            // The tree leaves the last ending before the next one begins.
            yield return Wait.Frame;
            videoSceneBehavior.InterruptWithAction(action, (int)sayReplyId);
        }
    }

    public void SwitchOffFullScreenIfNeeded()
    {
        if (videoTVController.IsFullScreen()) videoTVController.SwitchFullScreen(false, true);
    }

    public void ScrollRelatedExternal()
    {
        if (IsVideoPlayerVisible()) videoTVController.ScrollRelatedExternal();
    }

    public void ReloadRelatedVideos(bool reloadCurrentVideo)
    {
        if (IsVideoPlayerVisible()) videoTVController.ReloadRelatedVideos(reloadCurrentVideo);
    }

    public void LoadVideoOnly() => videoTVController.LoadVideoOnly();
    public void CloseVideo() => videoTVController.CloseVideo();

    public void PauseVideo(bool pause)
    {
        if (IsVideoPlayerVisible()) videoTVController.PauseVideo(pause);
    }

    public void PauseAndHideVideo(bool pause)
    {
        if (pause ? IsVideoPlayerVisible() : videoTVController.IsLoaded() && videoTVController.ArePanelsReady()) videoTVController.PauseAndHideVideo(pause);
    }

    public void EnableAllInputs(bool enable) => videoTVController.EnableAllInputs(enable);

    public void Mute(bool mute)
    {
        Log.Info($"MTBG VideoSceneController Mute {mute}");
        if (IsVideoPlayerVisible()) videoTVController.Mute(mute);
    }

    public void SearchVideo(string searchString)
    {
        if (videoTVController.IsLoaded() && IsVideoPlayerVisible()) videoTVController.SearchVideo(searchString);
    }

    public void SetVolume(int volume) => ServiceLocator.Resolve<VideoViewMediator>()?.SetVolume(volume);

    public bool IsVideoPlaying() => videoTVController.IsVideoPlaying();
    public bool IsVideoPlayerVisible() => videoTVController.IsVideoPlayerVisible();
    /// <summary>Parents have hidden it, and in a moment it plays again.</summary>
    public bool FilmComesBack => videoTVController.IsLoaded() && videoTVController.ArePanelsReady() && !IsVideoPlayerVisible();
    public bool IsControlsActive() => videoTVController.IsControlsActive();
    public bool IsInterrupted() => videoSceneBehavior.interrupted;
    public bool isFullScreen => videoTVController.IsFullScreen();

    public override void OnAppPause(bool paused)
    {
        Log.Info($"OnApplicationFocus hasFocus: {!paused}, needToPlayVideoOnAppFocus: {needToPlayVideoOnAppFocus}");
        if (paused) needToPlayVideoOnAppFocus = IsVideoPlaying();
        else if (needToPlayVideoOnAppFocus)
        {
            videoTVController.ResumeVideo(applyMute: false);
            needToPlayVideoOnAppFocus = false;
        }
    }
}
