/*
 * Builds the locomotive and the wagons of a toy railway out of simple solids, and lets their
 * wheels roll. Engine and Wagon go the same way: Body makes an object with an Animator, the
 * painted solids are shown under it, Wheels sets the wheels, and the railroad component comes last
 * and is returned. What hangs under the body rattles with it, while the wheels hang beside it and
 * stay down on the rails. Each RollingWheel then works by itself, from the places its object
 * passes through.
 */
namespace Places.Games.Vehicles.Railroad;

/// <summary>A tin train as long as a shoe: a locomotive that steams, and wagons with a seat each. All of it looks ahead along z.</summary>
static class TinTrain
{
    public const float EngineLong = 0.7f, WagonLong = 0.56f;
    const float Wheel = 0.085f;

    // The faster the train, the more it rattles: its speed comes as a number.
    static readonly Clip Rattles = new Clip("Rattles", 4, loop: true).Wave("Self up.007", 4).Wave("Self z1.2", 2, 0.2f);
    /// <summary>
    /// The flag IsMoving alone leads into Rolls and out of it. The plan takes Rattles in, so
    /// Rattles has to stay above it: static fields get their values from top to bottom.
    /// </summary>
    static readonly AnimatorPlan Plan = new AnimatorPlan("TinTrain").Flags("IsMoving").Numbers("Speed")
        .State("Stands").To("Rolls", "IsMoving")
        .State("Rolls", Rattles).Speed("Speed").To("Stands", "!IsMoving");

    /// <summary>A pair of wheels that nobody sees: those of the wagons are in the right place already.</summary>
    public static readonly Template Driver = new("Driver", static () =>
    {
        var wheels = new SceneObject("Driver");
        wheels.Add<Cart>(c => (c.Speed, c.Facing) = (0, Facing.Free));
        wheels.Add<RailroadDriver>();
        return wheels;
    });

    public static RailroadLocomotive Engine(SceneObject railroad)
    {
        var engine = new SceneObject("Engine", railroad);
        var body = Body(engine);
        var bits = new MeshBuilder();
        bits.Bit(Forms.Box(new(0.32f, 0.07f, 0.64f), 0.025f), new(0, 0.15f, 0), "#3F4A8F")
            .Bit(Forms.Box(new(0.36f, 0.09f, 0.05f), 0.02f), new(0, 0.13f, 0.335f), "#FFC93D")
            .Bit(Forms.Cylinder(0.135f, 0.4f, 0.035f, 24), new(0, 0.31f, 0.1f), "#F0503F", new(90, 0, 0))
            .Bit(Forms.Cylinder(0.142f, 0.03f, 0.008f, 24), new(0, 0.31f, 0.2f), "#FFC93D", new(90, 0, 0))
            .Bit(Forms.Cylinder(0.142f, 0.03f, 0.008f, 24), new(0, 0.31f, 0.02f), "#FFC93D", new(90, 0, 0))
            .Bit(Forms.Cylinder(0.1f, 0.03f, 0.01f, 24), new(0, 0.31f, 0.305f), "#3F4A8F", new(90, 0, 0))
            .Bit(Forms.Ball(0.05f, 16), new(0, 0.31f, 0.325f), "#FFF3B8", default, new(1, 1, 0.5f))
            .Bit(Forms.Cone(0.045f, 0.17f, 0.08f, 0.012f, 18), new(0, 0.5f, 0.2f), "#3F4A8F")
            .Bit(Forms.Cylinder(0.088f, 0.035f, 0.012f, 18), new(0, 0.595f, 0.2f), "#FFC93D")
            .Bit(Forms.Ball(0.065f, 16), new(0, 0.44f, 0.03f), "#FFC93D")
            .Bit(Forms.Box(new(0.31f, 0.27f, 0.22f), 0.03f), new(0, 0.31f, -0.2f), "#F0503F")
            .Bit(Forms.Box(new(0.32f, 0.1f, 0.12f), 0.02f), new(0, 0.4f, -0.2f), "#7A2338")
            .Bit(Forms.Box(new(0.24f, 0.1f, 0.23f), 0.02f), new(0, 0.4f, -0.2f), "#7A2338")
            .Bit(Forms.Box(new(0.38f, 0.045f, 0.3f), 0.022f), new(0, 0.475f, -0.2f), "#3F4A8F");
        bits.Show("Shell", body, tin: true);
        Wheels(engine, -0.2f, 0, 0.2f);
        // SteamEngine finds the chimney by this name. It sits just above the brass ring of the
        // funnel, whose top is at about 0.61.
        var chimney = new SceneObject("Chimney", body) { LocalPosition = new(0, 0.62f, 0.2f), LocalScale = new(0.42f) };
        chimney.Add<ParticleSource>(p => { Recipes.Smoke(p); p.Rate = 0; });
        engine.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.32f, 0), new(0.6f, 0.75f, 0.85f), true));
        return engine.Add<RailroadLocomotive>(l => (l.size, l.DriverTemplate, l.Animator) = (EngineLong, Driver, body.Get<Animator>()));
    }

    public static RailroadCar Wagon(SceneObject railroad, string color, string dark)
    {
        var wagon = new SceneObject("Wagon", railroad);
        var body = Body(wagon);
        var bits = new MeshBuilder();
        bits.Bit(Forms.Box(new(0.3f, 0.05f, 0.46f), 0.02f), new(0, 0.14f, 0), "#3F4A8F")
            .Bit(Forms.Box(new(0.08f, 0.04f, 0.14f), 0.02f), new(0, 0.14f, 0.25f), "#FFC93D")
            .Bit(Forms.Box(new(0.3f, 0.05f, 0.42f), 0.02f), new(0, 0.19f, 0), dark);
        // Each side serves twice: -1 gives the left wall and the back one, 1 the right wall and
        // the front one, so two rounds close the box.
        foreach (var side in new[] { -1, 1 })
            bits.Bit(Forms.Box(new(0.045f, 0.16f, 0.46f), 0.02f), new(side * 0.155f, 0.25f, 0), color)
                .Bit(Forms.Box(new(0.35f, 0.16f, 0.045f), 0.02f), new(0, 0.25f, side * 0.215f), color)
                .Bit(Forms.Ball(0.045f, 14), new(side * 0.18f, 0.25f, 0), "#FFF3D0", default, new(0.3f, 1, 1));
        bits.Show("Shell", body, tin: true);
        Wheels(wagon, -0.13f, 0.13f);
        _ = new SceneObject("Seat", body) { LocalPosition = new(0, 0.21f, 0) };
        body.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.28f, 0), new(0.55f, 0.6f, 0.6f), true));
        body.Add<Springy>(s => s.Sound = Media.Find<Sound>(Sounds.Clank_1));
        return wagon.Add<RailroadCar>(c => (c.size, c.Animator) = (WagonLong, body.Get<Animator>()));
    }

    static SceneObject Body(SceneObject under)
    {
        var body = new SceneObject("Body", under);
        body.Add<Animator>(a => a.Plan = Plan);
        // The shadow goes to the outer object, which the rattling leaves alone, so it stays calm
        // on the ground.
        under.Add<Shadow>(s => (s.Size, s.Strength) = (new(0.26f, 0.26f), 0.5f));
        return body;
    }

    static void Wheels(SceneObject under, params ReadOnlySpan<float> places)
    {
        // One mesh is built per vehicle and shown again at each place. The cylinders are turned 90
        // degrees about z, so that their axis lies across the track, and the flat bar makes the
        // rolling visible.
        var wheel = new MeshBuilder().Bit(Forms.Cylinder(Wheel, 0.04f, 0.012f, 20), default, "#5A5F9E", new(0, 0, 90)).Bit(Forms.Cylinder(0.035f, 0.055f, 0.01f, 12), default, "#FFE08A", new(0, 0, 90))
            .Bit(Forms.Box(new(0.05f, 0.13f, 0.02f), 0.006f, 1), default, "#FFE08A").Done("wheel");
        foreach (var z in places)
            foreach (var side in new[] { -1, 1 })
            {
                var one = wheel.Show("Wheel", under, tin: true);
                // The axle is at 0.085 + 0.075 = 0.16, so the rim ends 0.075 above the ground,
                // which is the Height that TrackLayer reckons its rails from.
                one.LocalPosition = new(side * 0.125f, Wheel + 0.075f, z);
                one.Add<RollingWheel>(w => w.Radius = Wheel);
            }
    }
}

/// <summary>Turns exactly as far as its train has moved, forwards or backwards, so that it never slides.</summary>
sealed class RollingWheel : Component
{
    Vector3 before;
    float turned;

    public float Radius { get; set; }

    /// <summary>
    /// Without this the first step would be measured from the zero point, and the wheel would jump.
    /// </summary>
    public override void OnStart() => before = Object.Position;

    public override void OnLateFrame()
    {
        // The parent's forward is taken, because the wheel's own tips over as it rolls. The
        // product is negative when the train backs up, and a move to the side adds nothing.
        var way = Vector3.Dot(Object.Position - before, Object.Parent!.Forward);
        before = Object.Position;
        // Way divided by radius is the angle in radians: 0.085 along the track gives 1, about 57.3
        // degrees, and 0.534 gives a whole turn. So Radius must not be 0; Wheels sets it as it
        // adds the component.
        Object.LocalAngles = new((turned += way / Radius * Calc.ToDegrees) % 360, 0, 0);
    }
}
