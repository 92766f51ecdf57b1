namespace Game.Video;

/// <summary>The player beside which the friends stand: <c>ServiceLocator.Resolve&lt;IVideoPlayer&gt;()</c>.</summary>
public interface IVideoPlayer
{
    bool IsVideoPlayerVisible();
    /// <summary>Its buttons can be seen.</summary>
    bool IsControlsActive();
    /// <summary>The friends are busy with something else than the video.</summary>
    bool IsInterrupted();
    bool isFullScreen { get; }

    void PauseVideo(bool pause);
    /// <summary>0 to 100.</summary>
    void SetVolume(int volume);
    /// <summary>Shows what fits these words.</summary>
    void SearchVideo(string searchString);
}
