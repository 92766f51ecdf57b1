namespace Game.Sets;

/// <summary>The shadow of a friend on a floor that is a picture: there his own one isn't seen. It gets paler when he jumps.</summary>
public sealed class PaintedShadow : Component
{
    Sprite shade = null!;

    /// <summary>That of the floor or a higher one.</summary>
    public int Order { get; set; }
    /// <summary>The height of the floor.</summary>
    public float Ground { get; set; }

    public override void OnWake()
    {
        shade = new SceneObject("Shadow").Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(Pictures.SoftShadow), Order));
        shade.Object.LocalScale = new(0.45f);
    }

    public override void OnDestroyed() => shade.Object.Destroy();

    public override void OnLateFrame()
    {
        var place = Object.Position;
        shade.Object.Position = place with { Y = Ground };
        shade.Tint = Color.White.Fade(Calc.Clamp01(1 - 1.6f * (place.Y - Ground)));
    }
}
