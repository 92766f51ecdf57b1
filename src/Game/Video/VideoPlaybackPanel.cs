namespace Game.Video;

/// <summary>What the child does with the buttons: seconds come with a change of the position, 25, 50 or 75 with a passed one.</summary>
public enum VideoPlaybackPanelEvent { Play, Pause, SwitchFullScreen, Next, TimePositionChanged, TimePositionPassed }

/// <summary>The buttons of a film: play and pause in the same place, next, full screen, and a slider with the time.</summary>
public class VideoPlaybackPanel : Component
{
    static readonly int[] Marks = [25, 50, 75];

    bool isPlaying, isActive, sliderSetExternally;
    bool fullScreenEnabled = true, nextEnabled = true;
    float duration, currentTime, startTime, endTime, elapsedTime;
    /// <summary>How many of the marks this film has passed.</summary>
    int passed;

    public Label? CurrentTimeText { get; set; }
    public Label? TotalTimeText { get; set; }
    public Button PlayButton { get; set; } = null!;
    public Button PauseButton { get; set; } = null!;
    public Button NextButton { get; set; } = null!;
    public Button FullScreenButton { get; set; } = null!;
    public Slider ProgressSlider { get; set; } = null!;
    /// <summary>The model of the scene keeps the time.</summary>
    public bool SaveTime { get; set; }
    public Signal<(VideoPlaybackPanelEvent Event, float Argument)> OnVideoPlaybackPanelEvent { get; set; } = new();

    public override void OnStart()
    {
        PlayButton.Clicked += _ => Press(VideoPlaybackPanelEvent.Play, showPlay: false);
        PauseButton.Clicked += _ => Press(VideoPlaybackPanelEvent.Pause, showPlay: true);
        NextButton.Clicked += _ => PlaybackHandler(VideoPlaybackPanelEvent.Next);
        FullScreenButton.Clicked += _ => PlaybackHandler(VideoPlaybackPanelEvent.SwitchFullScreen);
        ProgressSlider.Changed += MoveSlider;
        ProgressSlider.Pressed += _ => OnSliderPointerDown();
        ProgressSlider.Released += _ => OnSliderPointerUp();
        TogglePlayPauseButton(!isPlaying);
        UseButtons();
    }

    void Press(VideoPlaybackPanelEvent what, bool showPlay)
    {
        PlaybackHandler(what);
        TogglePlayPauseButton(showPlay);
    }

    public void PlaybackHandler(VideoPlaybackPanelEvent what, float argument = 0) => OnVideoPlaybackPanelEvent.Send((what, argument));

    // ---- what may be used ----

    public bool IsActive() => isActive;

    public void Activate(bool enable)
    {
        if (enable == isActive)
        {
            Log.Warning($"VideoPlaybackPanel, same status enabled: {enable}");
            return;
        }
        Log.Info($"VideoPlaybackPanel Activate {enable}");
        isActive = enable;
        UseButtons();
    }

    void UseButtons()
    {
        foreach (var control in new Control[] { PlayButton, PauseButton, ProgressSlider }) control.Usable = isActive;
        NextButton.Usable = isActive && nextEnabled;
        FullScreenButton.Usable = isActive && fullScreenEnabled;
    }

    public void NextButtonEnable(bool enable) => NextButton.Usable = nextEnabled = enable;

    public void AllowFullScreen(bool enable)
    {
        fullScreenEnabled = enable;
        if (isActive) FullScreenButton.Usable = enable;
    }

    public void TogglePlayPauseButton(bool showPlay) => (PlayButton.Object.Active, PauseButton.Object.Active) = (showPlay, !showPlay);

    // ---- the film ----

    /// <summary>Another film begins.</summary>
    public void PlayVideo(string videoId) => passed = 0;

    public void VideoStatusChanged(VideoStatus status)
    {
        Log.Info($"VideoPlaybackPanel VideoStatusChanged {status} {isActive}");
        if (status is < VideoStatus.NotStarted or > VideoStatus.Buffering) return;
        isPlaying = status == VideoStatus.Playing;
        TogglePlayPauseButton(!isPlaying);
    }

    public void SetDuration(float seconds)
    {
        duration = seconds;
        TotalTimeText?.Text = StringFormats.StringForTime(seconds);
    }

    /// <summary>Only the middle of a longer film is shown, without so many seconds of its beginning and its end.</summary>
    public void SetInputVideoParams(float duration, float startTime, float endTime)
    {
        (this.startTime, this.endTime) = (startTime, endTime);
        SetDuration(duration - this.startTime - this.endTime);
    }

    /// <summary>In the whole film.</summary>
    public float GetCurrentTime() => currentTime + startTime;

    public void SetCurrentTime(float seconds)
    {
        if (SaveTime) ServiceLocator.Resolve<VideoSceneModel>()?.videoPosition = seconds;
        if (currentTime >= duration) Log.Info($"current time {DefaultConverter.ToString(currentTime)} more then video duration {DefaultConverter.ToString(duration)}");
        currentTime = seconds;
        CurrentTimeText?.Text = StringFormats.StringForTime(seconds);
        if (duration <= 0) return;
        sliderSetExternally = true;
        ProgressSlider.Value = seconds / duration;
        sliderSetExternally = false;
        while (passed < Marks.Length && seconds / duration > Marks[passed] / 100f) PlaybackHandler(VideoPlaybackPanelEvent.TimePositionPassed, Marks[passed++]);
    }

    void MoveSlider(float share)
    {
        if (!isActive || sliderSetExternally) return;
        currentTime = duration * share;
        PlaybackHandler(VideoPlaybackPanelEvent.TimePositionChanged, currentTime);
        SetCurrentTime(currentTime);
    }

    /// <summary>While a finger holds the slider, the film waits.</summary>
    public void OnSliderPointerDown()
    {
        Log.Info($"PSBG OnSliderPointerDown {isActive}");
        if (!isActive) return;
        isPlaying = false;
        PlaybackHandler(VideoPlaybackPanelEvent.Pause);
    }

    public void OnSliderPointerUp()
    {
        Log.Info($"PSBG OnSliderPointerUp {isActive}");
        if (isActive) PlaybackHandler(VideoPlaybackPanelEvent.Play);
    }

    /// <summary>The time goes on by itself between two reports of the player.</summary>
    public override void OnFrame()
    {
        elapsedTime += Clock.Delta;
        if (elapsedTime < 1) return;
        UpdateBar(elapsedTime);
        elapsedTime = 0;
    }

    public void UpdateBar(float seconds)
    {
        if (isActive && isPlaying) SetCurrentTime(currentTime + seconds);
    }
}

/// <summary>The buttons below the television, which slide in and out.</summary>
public sealed class VideoPlaybackController : VideoPlaybackPanel
{
    public PanelPresenter videoSelectorPanel { get; set; } = null!;
    public Signal<bool> OnPanelPresented { get; set; } = new();
    /// <summary>Others can join in when the buttons come.</summary>
    public Action? ShowPanel { get; set; }
    public Action? HidePanel { get; set; }

    public override void OnWake() => videoSelectorPanel.OnPanelPresented += OnPanelPresented.Send;

    public bool IsPanelReady() => videoSelectorPanel.isReady;
    public bool IsVideoPlayerVisible() => videoSelectorPanel.isReady;

    public void Show(bool enable, bool animate)
    {
        (enable ? ShowPanel : HidePanel)?.Invoke();
        if (IsActive() != enable) Activate(enable);
        videoSelectorPanel.Show(enable, animate, animate);
    }
}
