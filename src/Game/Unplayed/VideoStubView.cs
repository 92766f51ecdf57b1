using Game.Video;
using System.Globalization;

namespace Game.Unplayed;

/// <summary>For developers: a player without films. It shows a black box with a text and reports the same things as a real one, a pause for the network included.</summary>
public sealed class VideoStubView : Component, IVideoPlayer
{
    const float Length = 300;

    readonly List<Delayed> answers = [];
    Rect fullscreenRect, currentPlayerRect;
    SceneObject? sheet;
    Image box = null!;
    Label text = null!;
    Speaker? audioSource;
    string videoId = "";
    float videoProgress, duration, deltaTimer, bufferingPoint;
    bool inited, visible, playing, pausing, buffering, finished, died, bufferingPointDone;

    /// <summary>Seconds until the page would answer.</summary>
    public float serverDelay { get; set; } = 1;
    public float bufferingDelay { get; set; } = 3;
    /// <summary>Where it is shown, in pixels from the upper left corner.</summary>
    public Rect rect { get; set; } = new(480, 200, 960, 540);
    public Signal<(VideoPlayerEvent Event, string? Text)> OnVideoPlayerEvent { get; set; } = new();

    public bool IsPlaying() => playing;
    public bool IsBuffering() => false;
    public bool IsInited() => inited;
    public bool IsVisible() => visible;

    public void Init(SceneObject holder)
    {
        videoProgress = deltaTimer = 0;
        (died, inited) = (false, true);
        (currentPlayerRect, fullscreenRect) = (rect, new(0, 0, Screen.Width, Screen.Height));
        audioSource = Object.Get<Speaker>();
        if (sheet is null)
        {
            sheet = new SceneObject("StubView", holder);
            sheet.Add<Canvas>(c => c.Order = FilmPage.Order);
            box = new SceneObject("Box", sheet).Add<Image>(i => i.Tint = Color.Black);
            text = box.Object.AddLabel("", new(), Color.White, 0, 0, 100, 100);
        }
        Tell(VideoPlayerEvent.PlayerReady, "");
    }

    public void PlayVideo(string videoId, float timePosition)
    {
        (this.videoId, videoProgress, died) = (videoId, timePosition, false);
        AnswerLater(() =>
        {
            (videoProgress, duration, playing) = (0, Length, true);
            buffering = finished = bufferingPointDone = false;
            bufferingPoint = World.Luck.Float(0, Length);
            Tell(VideoPlayerEvent.VideoLoaded, "");
            Tell(VideoPlayerEvent.Duration, "300");
            Tell(VideoStatus.Playing);
        });
    }

    public void ResumeVideo()
    {
        playing = true;
        pausing = died = false;
    }

    public void PauseVideo()
    {
        (playing, pausing) = (false, true);
        AnswerLater(() => Tell(VideoStatus.Pause));
    }

    public void StopVideo() => died = true;
    public void SetTimePosition(float seconds) => videoProgress = seconds;
    public void RequestTimePosition() => AnswerLater(() => Tell(VideoPlayerEvent.CurrentTime, DefaultConverter.ToString(videoProgress)));
    public void RequestDuration() => AnswerLater(() => Tell(VideoPlayerEvent.Duration, DefaultConverter.ToString(duration)));
    public void UpdateFrame(Rect rect) => currentPlayerRect = this.rect = rect;
    public void FullScreen(bool enable) => currentPlayerRect = enable ? fullscreenRect : rect;
    public void SetVolume(int volume) => audioSource?.Volume = volume / 100f;
    public void Show() => visible = true;
    public void Mute() { }
    public void Unmute() { }

    public void Hide()
    {
        audioSource?.Stop();
        visible = false;
    }

    /// <summary>Only the newest question is answered.</summary>
    void AnswerLater(Action answer)
    {
        foreach (var old in answers) old.Cancel();
        answers.Clear();
        answers.Add(After(serverDelay, answer));
    }

    public override void OnFrame()
    {
        Draw();
        if (died || !playing || (deltaTimer += Clock.Delta) < 1) return;
        videoProgress += deltaTimer;
        deltaTimer = 0;
        if (!bufferingPointDone && videoProgress >= bufferingPoint) Buffer();
        else if (videoProgress >= duration)
        {
            (videoProgress, finished, playing) = (duration, true, false);
            audioSource?.Stop();
            Tell(VideoPlayerEvent.VideoComplete, "");
            Tell(VideoStatus.Finished);
        }
        else
        {
            if (audioSource is { Playing: false } sound) sound.Play();
            Tell(VideoPlayerEvent.CurrentTime, DefaultConverter.ToString(videoProgress));
        }
    }

    void Buffer()
    {
        bufferingPointDone = buffering = true;
        playing = false;
        Tell(VideoStatus.Buffering);
        After(bufferingDelay, () =>
        {
            (buffering, playing) = (false, true);
            Tell(VideoStatus.Playing);
        });
    }

    void Draw()
    {
        if (sheet is null) return;
        sheet.Active = inited && visible && !died;
        if (!sheet.Active) return;
        var (frame, scale) = (currentPlayerRect, sheet.Get<Canvas>()!.ScaleFactor);
        text.Box.Size = box.Box.Size = frame.Size / scale;
        box.Object.Position = new(frame.X + frame.Width / 2, Screen.Height - frame.Y - frame.Height / 2, 0);
        text.Style = text.Style with { Size = frame.Width / Screen.Width * 80 };
        var state = buffering ? "buffering" : pausing ? "pausing" : finished ? "finished" : playing ? "playing" : "loading";
        text.Text = duration <= 0 ? "Not loaded" : string.Create(CultureInfo.InvariantCulture, $"videoId: {videoId}\nduration: {duration:F0}\nprogress: {videoProgress:F0} \n{state}");
    }

    void Tell(VideoPlayerEvent what, string said) => OnVideoPlayerEvent.Send((what, said));
    void Tell(VideoStatus status) => Tell(VideoPlayerEvent.VideoStateChanged, DefaultConverter.ToString((int)status));
}
