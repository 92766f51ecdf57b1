namespace Game.Video;

/// <summary>The scene in which the friends watch videos.</summary>
public sealed class VideoSceneController : ComponentService
{
    /// <summary>Ends the show, then does what the action says.</summary>
    public void InterruptHeroWithAction(ActionConfig action) => ServiceLocator.Resolve<Director>()?.DoAction(action, null, false);

    public void SwitchOffFullScreenIfNeeded() { }
}
