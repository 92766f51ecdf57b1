namespace Game.Video;

/// <summary>Plays films. Only the <see cref="VideoViewMediator"/> calls it; times are seconds.</summary>
public interface IVideoPlayer
{
    void PlayVideo(string videoId, float timePosition);
    void ResumeVideo();
    void PauseVideo();
    void StopVideo();
    void SetTimePosition(float seconds);
    /// <summary>The answer comes as <see cref="VideoPlayerEvent.CurrentTime"/>.</summary>
    void RequestTimePosition();
    /// <summary>The answer comes as <see cref="VideoPlayerEvent.Duration"/>.</summary>
    void RequestDuration();
    /// <summary>Creates the player below this object. It reports <see cref="VideoPlayerEvent.PlayerReady"/>.</summary>
    void Init(SceneObject holder);
    /// <summary>In pixels of the screen, from its upper left corner.</summary>
    void UpdateFrame(Rect rect);
    void FullScreen(bool enable);
    bool IsPlaying();
    bool IsBuffering();
    /// <summary>0 to 100.</summary>
    void SetVolume(int volume);
    void Show();
    void Hide();
    bool IsInited();
    bool IsVisible();
    void Mute();
    void Unmute();
    Signal<(VideoPlayerEvent Event, string? Text)> OnVideoPlayerEvent { get; set; }
}
