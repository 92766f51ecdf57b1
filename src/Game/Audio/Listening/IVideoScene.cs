namespace Game.Audio.Listening;

/// <summary>The scene with a television that can be asked for a film: <c>ServiceLocator.Resolve&lt;IVideoScene&gt;()</c>.</summary>
public interface IVideoScene
{
    bool IsVideoPlayerVisible();
    /// <summary>True while its buttons are visible.</summary>
    bool IsControlsActive();
    /// <summary>True while the friends are busy with something else.</summary>
    bool IsInterrupted();
    bool isFullScreen { get; }

    void PauseVideo(bool pause);
    /// <summary>0 to 100.</summary>
    void SetVolume(int volume);
    /// <summary>Shows a video that matches these words.</summary>
    void SearchVideo(string searchString);
}
