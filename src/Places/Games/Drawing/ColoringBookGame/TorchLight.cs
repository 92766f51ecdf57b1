namespace Places.Games.Drawing.ColoringBookGame;

/// <summary>The bright spot of a torch on the cloth. It wanders, because the arm that holds it is small, and paws throw their shadows into it.</summary>
public sealed class TorchLight : Component
{
    const float Stays = 7, Comes = 0.5f;

    readonly Picture[] shapes = [.. new[] { Pictures.PawHare, Pictures.PawBird, Pictures.PawDog }.Select(name => Media.Find<Picture>(name)!)];
    Sprite shadow = null!, beam = null!;

    public SceneObject Lens { get; set; } = null!;
    public Camera Eye { get; set; } = null!;
    /// <summary>The middle of its way on the cloth, and how far it strays from there.</summary>
    public Vector2 Home { get; set; }
    public Vector2 Reach { get; set; }

    public override void OnWake()
    {
        shadow = Object.AddSprite(Pictures.PawHare, 0, 0, -54);
        beam = new SceneObject("Beam", Object.Parent).Add<Sprite>(s => (s.Picture, s.Order, s.Glow) = (Media.Find<Picture>(Pictures.TorchBeam), -53, 0.9f));
    }

    public override void OnLateFrame()
    {
        var now = (float)Clock.Now;
        Object.LocalPosition = (Home + Reach * new Vector2(MathF.Sin(now * 0.47f) + 0.3f * MathF.Sin(now * 1.3f), MathF.Sin(now * 0.71f + 1))).Deep();
        // The paw aims, but not so far back that the child sees nothing of the torch.
        var aim = Calc.Normal((Object.Position - Lens.Position) with { Z = 0 });
        Lens.Parent!.Turn = Turns.FromTo(Vector3.UnitY, Calc.Normal(aim + new Vector3(0.1f, 0, -0.2f)));
        PlayShadows(now);
        PointBeam();
    }

    /// <summary>One after the other comes up from below, flaps its ears or wings, and goes.</summary>
    void PlayShadows(float now)
    {
        var (turn, time) = ((int)(now / Stays), now % Stays);
        var shown = Calc.Clamp01(MathF.Min(time, Stays - 1 - time) / Comes);
        shadow.Picture = shapes[turn % shapes.Length];
        shadow.Tint = Color.White.Fade(0.72f * shown);
        shadow.Object.LocalPosition = new(0, -0.9f - (1 - shown) * 1.2f, 0);
        shadow.Object.LocalScale = new(0.9f + 0.07f * MathF.Sin(now * 7), 0.9f, 1);
        shadow.Object.LocalAngles = new(0, 0, 6 * MathF.Sin(now * 2.3f));
    }

    void PointBeam()
    {
        var from = BlanketTent.PlaceOn(Object.Parent!, Eye, Lens.Position);
        var way = Object.LocalPosition - from;
        beam.Object.LocalPosition = from;
        beam.Object.LocalAngles = new(0, 0, MathF.Atan2(way.Y, way.X) / Calc.ToRadians);
        beam.Object.LocalScale = new(way.Length() / 4, 1.15f, 1);
    }
}
