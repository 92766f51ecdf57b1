namespace Game.Video;

/// <summary>The scene in which the friends watch videos. It has no player yet, so there is nothing to stop or to hide.</summary>
public sealed class VideoSceneController : ComponentService
{
    /// <summary>Ends the show, then does what the action says.</summary>
    public void InterruptHeroWithAction(ActionConfig action) => ServiceLocator.Resolve<Director>()?.DoAction(action, null, false);

    public bool IsVideoPlaying() => false;
    public void SwitchOffFullScreenIfNeeded() { }
    public void LoadVideoOnly() { }
    public void ReloadRelatedVideos(bool reloadCurrentVideo) { }
    public void PauseAndHideVideo(bool pause) { }
    public void CloseVideo() { }
    public void Mute(bool mute) { }
}
