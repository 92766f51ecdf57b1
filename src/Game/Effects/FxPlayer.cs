namespace Game.Effects;

/// <summary>Plays one sound and removes itself.</summary>
public sealed class FxPlayer : Component
{
    const float Reserve = 0.2f;

    public static readonly Template Template = new("FxPlayer", () =>
    {
        var player = new SceneObject("FxPlayer");
        player.Add<Speaker>();
        player.Add<FxPlayer>();
        return player;
    });

    public void PlaySound(Sound? clip)
    {
        Object.PlayOnce(clip);
        Object.Destroy(clip is { Length: > 0 } ? clip.Length + Reserve : 0);
    }
}

/// <summary>Plays several sounds at the same time. Each has a player of its own that moves with this object.</summary>
public sealed class MultiFxPlayer : Component
{
    public Template? FxTemplate { get; set; } = FxPlayer.Template;

    public void PlayFx(Sound? clip)
    {
        if (clip is null) return;
        if (FxTemplate is null) Log.Info($"Fx template not set to {Object}!");
        else FxTemplate.Create(Object).Get<FxPlayer>()?.PlaySound(clip);
    }
}
