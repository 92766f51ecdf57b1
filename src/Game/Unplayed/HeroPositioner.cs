namespace Game.Unplayed;

/// <summary>Keeps a friend at the same place beside the picture, however wide the screen is.</summary>
public sealed class HeroPositioner : Component
{
    public SceneObject? hero { get; set; }
    public Camera? camera { get; set; }
    /// <summary>In widths of the screen from its left edge.</summary>
    public float xRate { get; set; } = -1.1f;

    public override void OnFrame()
    {
        if (hero.Alive() is { } who && camera.Alive() is { } eye) who.Position = who.Position with { X = eye.ToWorld(new(xRate * Screen.Width, 0, eye.Near)).X };
    }
}
