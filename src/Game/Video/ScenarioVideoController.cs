namespace Game.Video;

/// <summary>The player inside a story. There is none yet.</summary>
public sealed class ScenarioVideoController : ComponentService
{
    public void RecreateVideo() { }
    public void PauseAndHideVideo(bool pause) { }
    public void CloseVideoOnly() { }
}
