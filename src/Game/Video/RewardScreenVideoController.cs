namespace Game.Video;

/// <summary>Plays a film as a reward in the result window. The game has no such player yet; the window then goes on without a film.</summary>
public abstract class RewardScreenVideoController : Component
{
    public string videoId { get; protected set; } = "";
    public Signal VideoComplete { get; set; } = new();

    /// <summary>Shows the screen.</summary>
    public abstract void Move();
    /// <summary>The routine ends when the film has begun.</summary>
    public abstract IEnumerator<Wait> PlayRewardVideo();
    public abstract void StopRewardVideo();
}
