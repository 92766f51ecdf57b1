using Game.Effects;
using Game.Effects.Screens;
using Game.Effects.Switches;
using Game.Flow.Server.Commands;

namespace Game.Video;

/// <summary>Plays a film on a screen that pops up in a story, and closes it afterwards. Scripts use it through <c>PlayVideoTask</c>.</summary>
public class ScenarioVideoController : ComponentService
{
    ObjectsDisabler? objectsDisabler;
    /// <summary>Brings the screen, then the film.</summary>
    Routine? coming;
    int timePosition, volume = 100;
    float currentTimePosition = -1;
    bool isFullScreen, inited, paused;

    public VideoPlaybackPanel videoPlaybackPanel { get; set; } = null!;
    /// <summary>The place of the film; it is on only while one plays.</summary>
    public SceneObject videoPlayer { get; set; } = null!;
    /// <summary>The canvas of that place; by default the one on which it lies.</summary>
    public Canvas targetVideoPlayerRect { get; set; } = null!;
    /// <summary>Where the film's picture is in it.</summary>
    public Box Picture { get; set; } = null!;
    public PanelPresenter videoPanelPresenter { get; set; } = null!;
    public string videoId { get; set; } = "";
    public Signal<(VideoPlayerEvent Event, string VideoId, string? Text)> OnVideoEvent { get; set; } = new();
    public Signal VideoComplete { get; set; } = new();

    protected VideoViewMediator? videoViewMediator { get; private set; }

    public override void OnWake()
    {
        base.OnWake();
        targetVideoPlayerRect ??= Canvas.Of(Object)!;
        videoPlayer.Active = false;
    }

    public override void OnDestroyed()
    {
        if (videoViewMediator.Alive() is { } mediator)
        {
            if (isFullScreen) ToggleFullScreen();
            mediator.OnVideoPlayerEvent -= OnVideoPlayerEventHandler;
            if (mediator.IsVisible()) mediator.Stop();
        }
        base.OnDestroyed();
    }

    void Init()
    {
        if (inited) return;
        inited = true;
        videoViewMediator = ServiceLocator.Resolve<VideoViewMediator>();
        videoViewMediator?.OnVideoPlayerEvent += OnVideoPlayerEventHandler;
        videoPlaybackPanel.OnVideoPlaybackPanelEvent += OnVideoPlaybackPanelEventHandler;
        videoPlaybackPanel.NextButtonEnable(false);
        objectsDisabler = Object.Get<ObjectsDisabler>();
        objectsDisabler?.Init();
    }

    // ---- what others ask ----

    public void PlayVideo(string videoId, int timePosition, float startTime, float endTime)
    {
        this.videoId = videoId;
        coming?.Stop();
        coming = StartRoutine(WaitPlayVideo(videoId, timePosition, startTime, endTime));
    }

    public bool IsPlaying() => inited && videoPlayer.Active && videoViewMediator?.IsPlaying() == true;

    /// <summary>0 to 100. It also counts for a film that is still to come.</summary>
    public void SetVolume(int volume)
    {
        this.volume = volume;
        videoViewMediator?.SetVolume(volume);
    }

    public void PauseAndHideVideo(bool pause)
    {
        if (pause ? !IsPlaying() : !paused) return;
        paused = pause;
        if (pause)
        {
            videoViewMediator!.PauseVideo();
            videoViewMediator.Hide();
        }
        else
        {
            videoViewMediator!.Show();
            videoViewMediator.ResumeVideo();
        }
    }

    public void CloseVideoOnly()
    {
        if (videoViewMediator?.IsVisible() == true) videoViewMediator.Hide();
    }

    public void CloseVideoAndPlayer()
    {
        coming?.Stop();
        if (videoViewMediator?.IsVisible() == true) videoViewMediator.Stop();
        if (videoPlaybackPanel.IsActive()) videoPlaybackPanel.Activate(false);
        videoPlayer.Active = false;
    }

    /// <summary>Goes on where it was, after the parents' area has closed it.</summary>
    public void RecreateVideo()
    {
        if (videoPlayer.Active) PlayVideo(videoId, (int)MathF.Max(0, currentTimePosition), 0, 0);
    }

    // ---- playing ----

    protected virtual IEnumerator<Wait> WaitPlayVideo(string videoId, int timePosition, float startTime, float endTime)
    {
        if (!videoPlayer.Active)
        {
            videoPanelPresenter.Show(true, true, true);
            while (!videoPanelPresenter.isReady) yield return Wait.Frame;
        }
        if (ServiceLocator.Resolve<ScreenRatioResolver>() is { } layouts)
        {
            layouts.LoadLayouts();
            yield return Wait.Frame;
        }
        Init();
        yield return Wait.Frame;
        (this.videoId, this.timePosition, paused) = (videoId, timePosition, false);
        videoViewMediator?.SetRect(Picture.PointAt(0, 0).Flat(), Picture.PointAt(1, 1).Flat(), targetVideoPlayerRect.ScaleFactor);
        videoViewMediator?.LieOver(targetVideoPlayerRect.Order + 1);
        videoViewMediator?.SetViewConfiguration(targetVideoPlayerRect, targetVideoPlayerRect.ScaleFactor);
        yield return Wait.Frame;
        videoViewMediator?.Show();
        yield return Wait.Frame;
        Statistics.SendEvent(StatEvent.PopupVideoPlay);
    }

    void OnVideoPlayerEventHandler((VideoPlayerEvent Event, string? Text) said)
    {
        if (!videoPlayer.Active) return;
        var (what, text) = said;
        Log.Info($"VS_LNV OnVideoPlayerEventHandler {what} {text}");
        switch (what)
        {
            case VideoPlayerEvent.PlayerReady:
                videoViewMediator!.Show();
                videoViewMediator.SetVolume(volume);
                videoViewMediator.PlayVideo(videoId, timePosition, VideoStatSource.None);
                videoPlaybackPanel.PlayVideo(videoId);
                Statistics.SendEvent(StatEvent.PopupVideoStarted, "videoId", videoId);
                break;
            case VideoPlayerEvent.CurrentTime when Parser.Float(text, out var seconds):
                currentTimePosition = seconds;
                videoPlaybackPanel.SetCurrentTime(seconds);
                break;
            case VideoPlayerEvent.Duration when Parser.Float(text, out var seconds): videoPlaybackPanel.SetInputVideoParams(seconds, 0, 0); break;
            case VideoPlayerEvent.SwitchFullScreen: ToggleFullScreen(); break;
            case VideoPlayerEvent.VideoComplete:
                if (isFullScreen) ToggleFullScreen();
                CloseVideoAndPlayer();
                Statistics.SendEvent(StatEvent.PopupVideoFinished, "videoId", videoId);
                VideoComplete.Send();
                break;
            case VideoPlayerEvent.VideoLoaded: if (!videoPlaybackPanel.IsActive()) videoPlaybackPanel.Activate(true); break;
            case VideoPlayerEvent.VideoStateChanged when int.TryParse(text, out var status): videoPlaybackPanel.VideoStatusChanged((VideoStatus)status); break;
            case VideoPlayerEvent.Error or VideoPlayerEvent.ErrorBuffering:
                if (isFullScreen) ToggleFullScreen();
                CloseVideoAndPlayer();
                break;
        }
        OnVideoEvent.Send((what, videoId, text));
    }

    void OnVideoPlaybackPanelEventHandler((VideoPlaybackPanelEvent Event, float Argument) said)
    {
        Log.Info($"VS_LNV OnVideoPlaybackPanelEventHandler {said.Event} {DefaultConverter.ToString(said.Argument)}");
        switch (said.Event)
        {
            case VideoPlaybackPanelEvent.Play: videoViewMediator?.ResumeVideo(); break;
            case VideoPlaybackPanelEvent.Pause: videoViewMediator?.PauseVideo(); break;
            case VideoPlaybackPanelEvent.SwitchFullScreen: ToggleFullScreen(); break;
            case VideoPlaybackPanelEvent.TimePositionChanged:
                currentTimePosition = said.Argument;
                videoViewMediator?.SetTimePosition(said.Argument);
                break;
            case VideoPlaybackPanelEvent.TimePositionPassed:
                Statistics.SendEvent(StatEvent.PopupVideoProgress, new() { ["videoId"] = videoId, ["percents"] = (int)said.Argument });
                break;
        }
    }

    public void ToggleFullScreen()
    {
        isFullScreen = !isFullScreen;
        videoViewMediator?.FullScreen(isFullScreen);
        // A film that is played in the world needs its sound, its camera and its bodies.
        if (videoViewMediator?.PlaysInTheWorld == true) return;
        objectsDisabler?.EnableObjects(!isFullScreen);
        RenderQuality.ChangeQualitySetting(isFullScreen ? SceneQualitySettings.NoRender : SceneQualitySettings.High);
    }
}
