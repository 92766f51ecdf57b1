/*
 * Feeds two particle sources from one wheel of a truck. OnWake makes them beside the wheel, the
 * contact methods count what it touches and turn a hard landing into one burst, and OnFrame adds
 * single puffs while the wheel slips. The sources don't play by themselves, so what appears comes
 * from Emit. Order is read only in OnWake, and without a Truck OnFrame throws nothing.
 */
namespace Places.Games.Vehicles.GrumboAppRace.Trucks;

/// <summary>Throws sugar and sprinkles from a tyre that spins, and a whole cloud when the truck lands after a jump.</summary>
sealed class SugarTyre : Component
{
    /// <summary>Landings that are slower than this, in units per second, raise no cloud.</summary>
    const float Bump = 4.5f;

    ParticleSource dust = null!, crumbs = null!;
    FlatBody wheel = null!;
    int touching;

    public CarController? Truck { get; set; }
    public int Order { get; set; }

    public override void OnWake()
    {
        wheel = Object.Get<FlatBody>()!;
        // Below the parent, as a source below the wheel would spin with it.
        dust = new SceneObject("Sugar", Object.Parent).Add<ParticleSource>(p =>
        {
            (p.Picture, p.Order, p.PlaysItself) = (Media.Find<Picture>(Pictures.Puff), Order, false);
            p.Life = (0.4f, 0.9f); p.Shape = EmitShape.Fan(110, 0.2f); p.Speed = (0.6f, 2.4f); p.Drag = 2.5f; p.Pull = new(0, 0.6f, 0);
            p.Size = (0.35f, 0.8f); p.SizeOverLife = Curve.Smooth((0, 0.3f), (0.25f, 1), (1, 1.4f)); p.Spin = (-60, 60);
            p.ColorOverLife = Gradient.Of("#FFFFFFE0 #FFEAF3A0 #FFD9EA00");
        });
        crumbs = new SceneObject("Sprinkles", Object.Parent).Add<ParticleSource>(p =>
        {
            (p.Picture, p.Order, p.PlaysItself, p.Colors) = (Media.Find<Picture>(Pictures.Confetti), Order, false, Recipes.Party);
            p.Life = (0.5f, 0.9f); p.Shape = EmitShape.Fan(80, 0.2f); p.Speed = (3, 7); p.Drag = 0.8f; p.Pull = new(0, -14, 0);
            p.Size = (0.12f, 0.2f); p.Angle = (0, 360); p.Spin = (-500, 500); p.SizeOverLife = Curve.Smooth((0, 1), (0.7f, 1), (1, 0));
        });
    }

    public override void OnContactStart(Contact contact)
    {
        // Counted before any return, because OnContactEnd also subtracts one for soft contacts and
        // other trucks.
        touching++;
        var hit = -Vector2.Dot(contact.Speed.Flat(), Vector2.UnitY);
        if (contact.Other.Object.Layer == TruckFrame.Layer || MathF.Abs(hit) < Bump) return;
        // A hit of 8.5 gives (8.5 - 4.5) / 8 = 0.5, so 9 puffs and 9 sprinkles; from 12.5 on the
        // burst grows no more.
        var strength = Calc.Clamp01((MathF.Abs(hit) - Bump) / 8);
        dust.Emit(4 + (int)(strength * 10), Foot);
        crumbs.Emit(3 + (int)(strength * 12), Foot);
        Object.PlayOnce(World.Looks.Likely(0.5f) ? Sounds.Crash_1 : Sounds.Crash_2, 0.25f + 0.5f * strength);
    }

    public override void OnContactEnd(Contact contact) => touching--;

    public override void OnFrame()
    {
        if (touching <= 0 || Truck is null) return;
        // How fast the tyre slips on the road.
        var slip = MathF.Abs(-wheel.Spin * Calc.ToRadians * 0.75f - wheel.Velocity.X);
        // A wheel of radius 0.75 that rolls cleanly has a slip of 0. With spin -400 and speed 2
        // its rim runs at 5.2, so the slip is 3.2 and this 0.65.
        var wild = Calc.Clamp01(slip / 5);
        if (World.Looks.Likely(wild * 0.6f)) dust.Emit(1, Foot);
        if (World.Looks.Likely(wild * 0.35f + MathF.Abs(wheel.Velocity.X) * 0.006f)) crumbs.Emit(1, Foot);
    }

    /// <summary>
    /// Taken along the world's axes, so it stays low and a little behind however far the wheel has
    /// turned.
    /// </summary>
    Vector3 Foot => Object.Position - new Vector3(0.25f, 0.65f, 0);
}
