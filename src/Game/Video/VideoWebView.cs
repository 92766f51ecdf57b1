namespace Game.Video;

/// <summary>Plays films on a page in a web view. It tells the page by short script calls what to do, and hears from it by messages.</summary>
public sealed class VideoWebView : Component, IVideoPlayer
{
    /// <summary>The page is a text, so this address is its name.</summary>
    const string Origin = "https://films";

    IWebView? webView;
    SceneObject? carrier;
    Rect frameSmall;
    bool visible, inited, fullScreen;
    VideoStatus videoStatus;
    Delayed? timeOut;
    (Camera? Eye, float Distance, int Order) place = (null, 0, FilmPage.Order);

    /// <summary>Seconds that the page may take to begin.</summary>
    public static float TimeOutDelay { get; set; } = 20;
    /// <summary>For developers: the page seems to be dumb.</summary>
    public static bool DebugNoAnswerFromPage { get; set; }
    /// <summary>For developers: it seems to wait for the network.</summary>
    public static bool DebugAlwaysBuffering { get; set; }

    /// <summary>Tests bring a view of their own.</summary>
    internal static Func<SceneObject, IWebView> NewView { get; set; } = carrier => carrier.Add<WebView>();

    static VideoWebView() => WebPages.List<FilmPage>(new Uri(Origin).Host);

    public Signal<(VideoPlayerEvent Event, string? Text)> OnVideoPlayerEvent { get; set; } = new();

    /// <summary>The page belongs to the game: its films need the world and its sound.</summary>
    public bool PlaysInTheWorld => webView is WebView;

    public bool IsPlaying() => videoStatus == VideoStatus.Playing;
    public bool IsBuffering() => videoStatus == VideoStatus.Buffering || DebugAlwaysBuffering;
    public bool IsInited() => inited;
    public bool IsVisible() => visible;

    public void Init(SceneObject holder)
    {
        Log.Info("VideoWebView::init");
        if (inited)
        {
            Tell(VideoPlayerEvent.PlayerReady, "WebView is already inited.");
            return;
        }
        Destroy();
        carrier = new SceneObject("WebView", holder);
        webView = NewView(carrier);
        webView.Visible = false;
        webView.Closed += () => webView = null;
        webView.Posted += Hear;
        Place();
        webView.LoadText(DownloadSettings.Instance.IndexVideoPlayer.Value, Origin);
        StartTimeOut();
    }

    public void Destroy()
    {
        StopTimeOut();
        (visible, inited) = (false, false);
        carrier?.Destroy();
        (carrier, webView) = (null, null);
    }

    public override void OnDestroyed() => Destroy();

    /// <summary>The picture stands in the world, so far before this camera, or lies over the world. Full screen it always does.</summary>
    public void Place(Camera? eye, float distance, int order)
    {
        place = (eye, distance, order);
        Place();
    }

    void Place()
    {
        if (webView is WebView view) (view.Camera, view.Distance, view.Order) = (fullScreen ? null : place.Eye.Alive(), place.Distance, place.Order);
    }

    // ---- to the page ----

    public void PlayVideo(string videoId, float timePosition)
    {
        StartTimeOut();
        JSCommand($"switchVideoExternal('{Quoted(videoId)}', {DefaultConverter.ToString(timePosition)});");
    }

    public void ResumeVideo() => JSCommand("playVideoExternal();");
    public void PauseVideo() => JSCommand("pauseVideoExternal();");
    public void StopVideo() => JSCommand("stopVideoExternal();");
    public void SetTimePosition(float seconds) => JSCommand($"seekToExternal({DefaultConverter.ToString(seconds)});");
    public void RequestTimePosition() => JSCommand("getCurrentTimeExternal();");
    public void RequestDuration() => JSCommand("getDurationExternal();");
    public void SetVolume(int volume) => JSCommand($"setVolumeExternal('{volume}');");
    public void Mute() => JSCommand("muteExternal();");
    public void Unmute() => JSCommand("unmuteExternal();");

    public void FullScreen(bool enable)
    {
        fullScreen = enable;
        Place();
        webView?.Frame = enable ? new(0, 0, Screen.Width, Screen.Height) : frameSmall;
        JSCommand(enable ? "enterFullscreenExternal();" : "exitFullscreenExternal();");
    }

    public void UpdateFrame(Rect rect)
    {
        if (rect == frameSmall) return;
        frameSmall = rect;
        webView?.Frame = rect;
    }

    public void Show() => Show(true);
    public void Hide() => Show(false);

    void Show(bool on)
    {
        if (webView is null || visible == on) return;
        webView.Visible = visible = on;
    }

    void JSCommand(string script)
    {
        if (webView is null)
        {
            Log.Warning($"VideoWebView JSCommand, webView == null {script}");
            return;
        }
        Log.Info($"VideoWebView JSCommand: {script}");
        webView.Evaluate(script);
    }

    /// <summary>An id comes from a list of the server, and must not end the text in which it stands.</summary>
    static string Quoted(string text) => text.Replace("\\", "\\\\").Replace("'", "\\'").Replace("\n", "\\n").Replace("\r", "\\r");

    // ---- from the page ----

    void Hear(IReadOnlyDictionary<string, string> message)
    {
        if (DebugNoAnswerFromPage || !message.TryGetValue("json", out var json)) return;
        VideoViewResponse? said;
        try { said = Json.Read<VideoViewResponse>(json); }
        catch (System.Text.Json.JsonException) { return; }
        switch (said?.status)
        {
            case "apiReady":
                inited = true;
                Tell(VideoPlayerEvent.PlayerReady, said.value);
                if (webView is not null) JSCommand($"setSizeExternal({DefaultConverter.ToString(webView.Frame.Width)}, {DefaultConverter.ToString(webView.Frame.Height)});");
                StopTimeOut();
                break;
            case "videoStatus": ChangeStatus(said.value); break;
            case "duration": Tell(VideoPlayerEvent.Duration, said.value); break;
            case "currentTime": Tell(VideoPlayerEvent.CurrentTime, said.value); break;
            case "switchFullscreen": Tell(VideoPlayerEvent.SwitchFullScreen, ""); break;
            case "event" when said.value == "onVideoComplete": Tell(VideoPlayerEvent.VideoComplete, said.value); break;
            case "event" when said.value == "onVideoLoad": Tell(VideoPlayerEvent.VideoLoaded, said.value); break;
            case "error": Tell(VideoPlayerEvent.Error, DefaultConverter.ToString(said.code)); break;
        }
    }

    void ChangeStatus(string? value)
    {
        if (!int.TryParse(value, out var number)) return;
        videoStatus = (VideoStatus)number;
        if (videoStatus == VideoStatus.Buffering) StartTimeOut();
        else if (videoStatus == VideoStatus.Playing)
        {
            StopTimeOut();
            RequestDuration();
            RequestTimePosition();
        }
        Tell(VideoPlayerEvent.VideoStateChanged, value);
    }

    void Tell(VideoPlayerEvent what, string? text) => OnVideoPlayerEvent.Send((what, text));

    // ---- patience ----

    void StartTimeOut() => timeOut ??= After(TimeOutDelay, () =>
    {
        Log.Info("VideoWebView, Timeout has fired!");
        timeOut = null;
        Tell(VideoPlayerEvent.ErrorBuffering, null);
    });

    void StopTimeOut()
    {
        timeOut?.Cancel();
        timeOut = null;
    }
}
