using Game.Characters.Commands.Reactions;

namespace Game.Video;

/// <summary>The scene in which the friends watch videos. It has no player yet, so there is nothing to stop or to hide.</summary>
public sealed class VideoSceneController : ComponentService
{
    /// <summary>Ends the show with the reply, then does what the action says; as long as there is no show, at once.</summary>
    public void InterruptHeroWithAction(ActionConfig action, ComplexCommandType reply) => ServiceLocator.Resolve<Director>()?.DoAction(action, null, false);

    public bool IsVideoPlaying() => false;
    public void SwitchOffFullScreenIfNeeded() { }
    public void LoadVideoOnly() { }
    public void ReloadRelatedVideos(bool reloadCurrentVideo) { }
    public void PauseAndHideVideo(bool pause) { }
    public void CloseVideo() { }
    public void Mute(bool mute) { }
}
