using Game.Flow.Server.Commands;

namespace Game.Video;

/// <summary>
/// The television: a screen, its buttons and the row of other films. It comes up in steps, decides what is played next, and can be pushed away and called back.
/// </summary>
public sealed partial class VideoTVController : Component
{
    VideoViewMediator? videoViewMediator;
    VideoFullscreenManager? fullscreenManager;
    VideoTimersService? videoTimersService;
    ServerCommandVideos? requestVideoCommand;
    readonly CurrentVideoClipModel videoClipData = new();
    int loadingStep, loadingVideoOnlyStep;
    bool loaded, waitingPullTvBack, visibleConsideringAnimation, rowIsOld;

    public VideoPlaybackController videoPlaybackController { get; set; } = null!;
    public VideoRelatedController relatedController { get; set; } = null!;
    /// <summary>The canvas with the screen's place.</summary>
    public Canvas videoPlayerRect { get; set; } = null!;

    public Signal OnLoadError { get; set; } = new();
    public Signal OnLoadErrorBuffering { get; set; } = new();
    public Signal OnLoadComplete { get; set; } = new();
    public Signal OnPullTvBackComplete { get; set; } = new();
    public Signal OnPushTv { get; set; } = new();

    public override void OnWake()
    {
        videoViewMediator = ServiceLocator.Resolve<VideoViewMediator>();
        videoViewMediator?.OnVideoPlayerEvent += OnVideoPlayerEventHandler;
        videoPlaybackController.OnVideoPlaybackPanelEvent += OnVideoPlaybackPanelEventHandler;
        videoPlaybackController.OnPanelPresented += OnPlaybackPanelPresented;
        relatedController.OnDataLoaded += OnRelatedLoaded;
        relatedController.OnDataError += error =>
        {
            // It has waited while the child spoke.
            if (waiting == Awaited.Search) ResumeVideo(applyMute: true);
            waiting = Awaited.Nothing;
            LoadError($"RelatedOnDataError: {error}");
        };
        relatedController.OnRelatedClicked += OnRelatedClicked;
        relatedController.OnPanelPresented += shown =>
        {
            if (!shown) return;
            if (rowIsOld) UpdateRow();
            LoadingQueueNext();
        };
    }

    public override void OnStart()
    {
        fullscreenManager = ServiceLocator.Resolve<VideoFullscreenManager>();
        videoTimersService = ServiceLocator.Resolve<VideoTimersService>();
        fullscreenManager?.OnFullScreenLockStatusChanged += videoPlaybackController.AllowFullScreen;
        After(1, PlayForcedVideo, every: 1);
    }

    /// <summary>The film's own world must not go on behind the next place.</summary>
    public override void OnDestroyed()
    {
        if (IsFullScreen()) SwitchFullScreen(false, true);
        requestVideoCommand?.StopRequest();
        if (videoViewMediator.Alive() is not { } mediator) return;
        mediator.OnVideoPlayerEvent -= OnVideoPlayerEventHandler;
        if (mediator.IsInited()) mediator.Stop();
    }

    // ---- what others ask ----

    public bool IsFullScreen() => fullscreenManager.Alive()?.isFullScreen == true;
    public bool IsControlsActive() => videoPlaybackController.IsActive();
    public bool IsLoaded() => loaded;
    public bool IsVideoPlaying() => videoViewMediator?.IsPlaying() == true;
    /// <summary>It is on the screen, or about to be.</summary>
    public bool IsVideoPlayerVisible() => visibleConsideringAnimation;
    public bool ArePanelsReady() => videoPlaybackController.IsPanelReady();

    // ---- coming up ----

    public void Load()
    {
        // A tester tries another evening in the same scene.
        if (loaded)
        {
            OnLoadComplete.Send();
            return;
        }
        loadingStep = 1;
        LoadingQueueNext();
    }

    /// <summary>Only the player, which the parents' area has closed.</summary>
    public void LoadVideoOnly()
    {
        // Before that there is no film, or all of it is still on its way.
        if (!loaded) return;
        loadingVideoOnlyStep = 1;
        LoadingQueueNext();
    }

    public void LoadingQueueNext()
    {
        if (loadingStep != 0) NextStep();
        else if (loadingVideoOnlyStep != 0) NextVideoOnlyStep();
    }

    void NextStep()
    {
        if (loaded) return;
        Log.Info($"LoadingQueueNextInit {++loadingStep}");
        switch (loadingStep)
        {
            case 2: FindFirstFilm(); break;
            case 3: relatedController.RequestRelatedData(videoClipData.clipModel!.id); break;
            case 4: PreparePlayer(); break;
            case 5:
                videoPlaybackController.Show(true, true);
                relatedController.Show(true, true);
                break;
            // Of the two panels one is there; the other brings the next step.
            case 6: break;
            case 7:
                relatedController.UpdateBar();
                StartRoutine(OneFrameLater());
                break;
            case 8:
                ShowPlayer();
                if (!videoPlaybackController.IsActive()) videoPlaybackController.Activate(true);
                (loaded, loadingStep) = (true, 0);
                OnLoadComplete.Send();
                break;
        }

        IEnumerator<Wait> OneFrameLater()
        {
            yield return Wait.Frame;
            LoadingQueueNext();
        }
    }

    void NextVideoOnlyStep()
    {
        Log.Info($"LoadingQueueNextInit {++loadingVideoOnlyStep}");
        if (loadingVideoOnlyStep == 2) PreparePlayer();
        else
        {
            loadingVideoOnlyStep = 0;
            ShowPlayer();
        }
    }

    /// <summary>What the child has watched last, or the first film that the server names.</summary>
    void FindFirstFilm()
    {
        if (videoClipData.LoadVideoModel() is not null)
        {
            LoadingQueueNext();
            return;
        }
        Log.Info($"VideoTVController: start video request {DefaultConverter.ToString((float)Clock.Now)}");
        requestVideoCommand = new(null, 1, answer =>
        {
            if (requestVideoCommand?.RelatedData?.NextVideo() is not { } first)
            {
                LoadError($"VideoRequestOnComplete: {answer.Error}");
                return;
            }
            videoClipData.SaveVideoModel(first);
            LoadingQueueNext();
        }, failed => LoadError($"VideoRequestOnFail: {failed.Error}"));
    }

    void PreparePlayer() => videoViewMediator?.SetViewConfiguration(videoPlayerRect, videoPlayerRect.ScaleFactor);

    void ShowPlayer()
    {
        videoViewMediator?.Show();
        // A story may have played its films more quietly.
        videoViewMediator?.SetVolume(100);
        visibleConsideringAnimation = true;
        PlayVideo(videoClipData.clipModel!);
    }

    void LoadError(string text)
    {
        Log.Error($"VideoTVController, LoadError {text}");
        loadingStep = 0;
        OnLoadError.Send();
    }

    // ---- going and coming back ----

    /// <summary>Hides it without a motion.</summary>
    public void HideAll()
    {
        visibleConsideringAnimation = false;
        videoPlaybackController.Show(false, false);
        relatedController.Show(false, false);
        if (videoViewMediator?.IsVisible() != true) return;
        videoViewMediator.PauseVideo();
        videoViewMediator.Hide();
    }

    public void PushTvAway()
    {
        if (!loaded) return;
        Log.Info("VDAN VideoTVController PushTvAway");
        OnPushTv.Send();
        CloseVideo();
        videoPlaybackController.Show(false, true);
        relatedController.Show(false, true);
    }

    public void PullTvBack()
    {
        if (!loaded) return;
        Log.Info("VDAN VideoTVController PullTvBack");
        visibleConsideringAnimation = waitingPullTvBack = true;
        videoPlaybackController.Show(true, true);
        relatedController.Show(true, true);
    }

    void OnPlaybackPanelPresented(bool shown)
    {
        Log.Info($"VDAN VideoTVController OnPlaybackPanelPresented {shown}");
        if (!shown) visibleConsideringAnimation = false;
        else if (waitingPullTvBack)
        {
            Log.Info("VDAN VideoTVController OnPlaybackPanelPresented waitingPullTvBack");
            waitingPullTvBack = false;
            GoOn();
            OnPullTvBackComplete.Send();
        }
        else LoadingQueueNext();
    }

    // ---- holding on ----

    public void PauseAndHideVideo(bool pause)
    {
        if (!pause)
        {
            GoOn();
            return;
        }
        visibleConsideringAnimation = false;
        videoViewMediator?.PauseVideo();
        // The film may have gone already, or not yet be back.
        CloseVideo();
    }

    public void PauseVideo(bool pause)
    {
        if (pause) videoViewMediator?.PauseVideo();
        else videoViewMediator?.ResumeVideo();
    }

    public void PauseVideo()
    {
        if (loaded) videoViewMediator?.PauseVideo();
    }

    /// <param name="applyMute">A muted device stays silent.</param>
    public void ResumeVideo(bool applyMute)
    {
        // Behind the parents' padlock it goes on only when it is shown again.
        if (!loaded || videoViewMediator?.IsVisible() != true) return;
        if (applyMute) videoViewMediator.ResumeVideo();
        else videoViewMediator.ResumeVideoWithoutMuting();
    }

    public void CloseVideo()
    {
        if (videoViewMediator?.IsVisible() == true) videoViewMediator.Hide();
    }

    public void EnableAllInputs(bool enable)
    {
        relatedController.InputEnable(enable);
        if (videoPlaybackController.IsActive() != enable) videoPlaybackController.Activate(enable);
    }

    public void Mute(bool mute)
    {
        Log.Info($"MTBG VideoTVController Mute {mute}");
        if (mute) videoViewMediator?.Mute();
        else videoViewMediator?.Unmute();
    }

    // ---- full screen ----

    /// <param name="force">Also when the child may not.</param>
    public void SwitchFullScreen(bool enable, bool force)
    {
        if (fullscreenManager.Alive() is not { } manager || !manager.AllowUserChangeFullscreen && !force) return;
        manager.SwitchFullScreen(enable);
        videoViewMediator?.FullScreen(enable);
        if (!enable) videoPlaybackController.SetCurrentTime(videoViewMediator?.GetTimePosition() ?? 0);
        else if (!IsVideoPlaying()) videoViewMediator?.ResumeVideo();
    }

    public void ToggleFullScreen() => SwitchFullScreen(!IsFullScreen(), false);
}
