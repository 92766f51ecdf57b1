using Game.Application.Services;
using Game.Audio;
using Game.Audio.Noises;
using Game.Flow.Server;
using Game.Flow.Server.Commands;

namespace Game.Video;

/// <summary>
/// All films are shown through this: in the television, in stories and as a reward. It tells the server what is watched, and keeps music and downloads quiet meanwhile.
/// <code>
/// mediator.SetViewConfiguration(null, canvas.ScaleFactor);    // then wait for PlayerReady
/// mediator.Show();
/// mediator.PlayVideo("FrogChorus", 0, VideoStatSource.None);
/// </code>
/// </summary>
public sealed class VideoViewMediator : ComponentService
{
    IVideoPlayer? videoPlayer;
    VideoStatSource source;
    float currentTimePosition, elapsed;
    int volumeWithoutMult = 100;

    /// <summary>Where the film is shown; its place counts from the middle of the screen to its lower left corner.</summary>
    public Box? rectPanel { get; set; }
    /// <summary>Lies behind the film.</summary>
    public Image? blackImage { get; set; }
    /// <summary>What was asked for last.</summary>
    public string videoId { get; set; } = "";
    public VideoStatus videoStatus { get; set; }
    public Signal<(VideoPlayerEvent Event, string? Text)> OnVideoPlayerEvent { get; set; } = new();

    static MusicService? Music => ServiceLocator.Resolve<MusicService>();
    static ParallelDownloader? Downloader => ServiceLocator.Resolve<ParallelDownloader>();

    public override void OnWake()
    {
        base.OnWake();
        rectPanel ??= new SceneObject("PanelRect", Object).Add<Box>(b => b.Pivot = Vector2.Zero);
        (Object.Get<VideoViewLoader>() ?? Object.Add<VideoViewLoader>()).AddViewComponent();
        videoPlayer = Object.Get<IVideoPlayer>();
        videoPlayer?.OnVideoPlayerEvent += Hear;
    }

    // ---- where ----

    public void SetViewConfiguration(Box? targetRect, float scaleFactor)
    {
        videoPlayer?.Init(Object);
        videoPlayer?.UpdateFrame(CalcViewRect(scaleFactor));
    }

    Rect CalcViewRect(float scale)
    {
        if (rectPanel is not { } panel) return new(0, 0, Screen.Width, Screen.Height);
        var size = panel.Size * scale;
        var corner = panel.Anchored * scale + new Vector2(Screen.Width, Screen.Height) / 2;
        return new(corner.X, Screen.Height - corner.Y - size.Y, size.X, size.Y);
    }

    public void ForceSetRectSize(Vector2 size) => rectPanel?.Size = size;
    public void ForceSetRectPos(Vector2 pos) => rectPanel?.Anchored = pos;
    public void ForceSetRectPosOffset(Vector2 delta) => rectPanel?.Anchored += delta;

    /// <summary>Shows films between these two pixels of the screen, on a canvas with this scale factor.</summary>
    public void SetRect(Vector2 low, Vector2 high, float scaleFactor)
    {
        ForceSetRectSize((high - low) / scaleFactor);
        ForceSetRectPos((low - new Vector2(Screen.Width, Screen.Height) / 2) / scaleFactor);
    }

    /// <summary>The film's picture stands in the world, so far before this camera, and friends can pass before it.</summary>
    public void HangIn(Camera eye, float distance) => (videoPlayer as VideoWebView)?.Place(eye, distance, FilmPage.Order);

    /// <summary>The film's picture lies over the world, among canvases of this order.</summary>
    public void LieOver(int order = FilmPage.Order) => (videoPlayer as VideoWebView)?.Place(null, 0, order);

    /// <summary>The film itself needs the world: its friends, its lights and its sound.</summary>
    public bool PlaysInTheWorld => videoPlayer is VideoWebView { PlaysInTheWorld: true };

    // ---- seen or not ----

    public bool IsPlaying() => videoPlayer?.IsPlaying() == true;
    public bool IsVisible() => videoPlayer?.IsVisible() == true;
    public bool IsInited() => videoPlayer?.IsInited() == true;

    public void Show()
    {
        Log.Info("VDBG mediator show");
        if (videoPlayer is null)
        {
            Log.Warning("VDBG _videoPlayer is null");
            return;
        }
        if (videoPlayer.IsVisible()) return;
        videoPlayer.Show();
        if (!videoPlayer.IsVisible()) return;
        Downloader?.AddStopper();
        blackImage?.Enabled = true;
        if (IsMute()) videoPlayer.Mute();
        if (videoStatus != VideoStatus.Pause) return;
        Report(VideoStatType.resumed);
        videoPlayer.ResumeVideo();
    }

    public void Hide()
    {
        Log.Info("VDBG mediator hide");
        if (videoPlayer is null) Log.Warning("_videoPlayer is null");
        else if (!videoPlayer.IsVisible()) Log.Warning("_videoPlayer is invisible");
        else
        {
            Downloader?.RemoveStopper();
            blackImage?.Enabled = false;
            Report(VideoStatType.stopped);
            videoPlayer.PauseVideo();
            videoPlayer.Hide();
            Music?.Pause = false;
        }
    }

    // ---- playing ----

    public void PlayVideo(string videoId, float timePosition, VideoStatSource source)
    {
        if (videoPlayer is null || !IsVisible())
        {
            Log.Error("VideoViewMediator PlayVideo, not visible");
            return;
        }
        this.source = source;
        (elapsed, currentTimePosition) = (0, 0);
        UpdateVolume();
        if (IsMute()) videoPlayer.Mute();
        this.videoId = videoId;
        videoPlayer.PlayVideo(videoId, timePosition);
        Music?.Pause = true;
    }

    public void PauseVideo()
    {
        Report(VideoStatType.paused);
        videoPlayer?.PauseVideo();
        Music?.Pause = false;
    }

    public void ResumeVideo()
    {
        if (IsMute()) videoPlayer?.Mute();
        ResumeVideoWithoutMuting();
    }

    public void ResumeVideoWithoutMuting()
    {
        Report(VideoStatType.resumed);
        videoPlayer?.ResumeVideo();
        Music?.Pause = true;
    }

    public void Stop()
    {
        Log.Info("VideoViewMediator: stop video");
        if (IsVisible()) Hide();
        videoPlayer?.StopVideo();
    }

    void Report(VideoStatType what) => _ = new ServerCommandVideosStats(videoId, what, source: source);

    // ---- time ----

    public float GetTimePosition() => currentTimePosition + elapsed;
    public void UpdateTimePosition(float timePosition) => (currentTimePosition, elapsed) = (timePosition, 0);

    public void SetTimePosition(float seconds)
    {
        UpdateTimePosition(seconds);
        videoPlayer?.SetTimePosition(seconds);
    }

    public override void OnFrame()
    {
        if (IsPlaying()) elapsed += Clock.Delta;
    }

    // ---- sound ----

    public bool IsMute() => HardwareSound.IsSoundMuted();
    public void Mute() => videoPlayer?.Mute();
    public void Unmute() => videoPlayer?.Unmute();

    /// <summary>0 to 100, of what the parents allow.</summary>
    public void SetVolume(int volume)
    {
        if (!IsVisible()) return;
        volumeWithoutMult = volume;
        UpdateVolume();
    }

    /// <summary>To be called when the parents have changed it.</summary>
    public void UpdateVolume()
    {
        if (!IsMute()) videoPlayer?.SetVolume((int)(CommonSettings.Instance.GlobalVolumeVideo.Value / 100 * volumeWithoutMult));
    }

    public void FullScreen(bool enable)
    {
        if (videoPlayer is null)
        {
            Log.Error("FullScreen, _videoPlayer is null");
            return;
        }
        if (IsMute()) videoPlayer.Mute();
        videoPlayer.FullScreen(enable);
    }

    void Hear((VideoPlayerEvent Event, string? Text) said)
    {
        if (IsMute()) Mute();
        switch (said.Event)
        {
            case VideoPlayerEvent.PlayerReady: UpdateVolume(); break;
            case VideoPlayerEvent.CurrentTime when Parser.Float(said.Text, out var seconds): UpdateTimePosition(seconds); break;
            case VideoPlayerEvent.VideoStateChanged:
                UpdateVolume();
                if (int.TryParse(said.Text, out var status)) videoStatus = (VideoStatus)status;
                break;
        }
        OnVideoPlayerEvent.Send(said);
    }
}

/// <summary>Puts the player beside the mediator, unless there is another one.</summary>
public sealed class VideoViewLoader : Component
{
    public void AddViewComponent()
    {
        if (Object.Get<IVideoPlayer>() is null) Object.Add<VideoWebView>();
    }
}
