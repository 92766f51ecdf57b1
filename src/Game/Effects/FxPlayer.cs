namespace Game.Effects;

/// <summary>Plays one sound and removes itself.</summary>
public sealed class FxPlayer : Component
{
    public static readonly Template Template = new("FxPlayer", () =>
    {
        var player = new SceneObject("FxPlayer");
        player.Add<Speaker>();
        player.Add<FxPlayer>();
        return player;
    });

    public void PlaySound(Sound? clip)
    {
        Object.Get<Speaker>()?.PlayOnce(clip);
        Object.Destroy(clip?.Length ?? 0);
    }
}
