namespace Places.Games.Vehicles.Shared.Town;

/// <summary>
/// A small open car for one friend, half a unit long: <c>TownCar.Create("#FFC93C", "#F0703F", mail: true)</c>
/// Its body sits on springs: it leans in bends, and dips when it stops.
/// </summary>
public static class TownCar
{
    /// <summary>The car is built as if it were one metre long.</summary>
    public const float Size = 0.5f;

    static readonly Clip
        Hum = new Clip("Hum", 0.5f, loop: true).Wave("Self up.006", 2),
        Rolls = new Clip("Rolls", 0.9f, loop: true).Wave("Self up.02", 4).Wave("Self z2", 1).Wave("Self x1.5", 2, 0.3f),
        Stops = new Clip("Stops", 0.7f).Key(0, Pose.Rest).Key(0.1f, "Self x11 up.02", Ease.QuadOut).Key(0.3f, "Self x-5").Key(0.48f, "Self x2").Key(0.7f, Pose.Rest),
        Left = new Clip("Left", 0.6f).Key(0, Pose.Rest).Key(0.18f, "Self z-9 up.015", Ease.QuadOut).Key(0.42f, "Self z3").Key(0.6f, Pose.Rest),
        Right = new Clip("Right", 0.6f).Key(0, Pose.Rest).Key(0.18f, "Self z9 up.015", Ease.QuadOut).Key(0.42f, "Self z-3").Key(0.6f, Pose.Rest);

    static readonly AnimatorPlan Plan = new AnimatorPlan("TownCar").Flags("IsMoving").Triggers("Start", "StopImmediate", "RotateLeft", "RotateRight")
        .State("Stands", Hum).To("Rolls", "IsMoving")
        .State("Rolls", Rolls).To("Stands", "!IsMoving")
        .State("Stops", Stops).Enter("StopImmediate", blend: 0.05f).To("Stands")
        .State("Left", Left).Enter("RotateLeft").To("Rolls")
        .State("Right", Right).Enter("RotateRight").To("Rolls");

    /// <param name="mail">With letters on the back and an envelope on each side.</param>
    public static SceneObject Create(string light, string dark, bool mail)
    {
        var car = new SceneObject("Car") { LocalScale = new(Size) };
        var body = new SceneObject("Body", car);
        body.Add<Animator>(a => a.Plan = Plan);
        new SceneObject("Shell", body).Add<Model>(m => (m.Mesh, m.Material) = (Shell(light, dark, mail), new() { Name = "Car", Ink = 3, Gloss = 0.45f, Rim = 0.3f }));
        var seat = new SceneObject("Seat", body) { LocalPosition = new(0, 0.16f, -0.02f) };
        var smoke = new SceneObject("Smoke", car) { LocalPosition = new(0.16f, 0.14f, -0.58f), LocalScale = new(0.3f) };
        var (tyre, hub) = (Forms.Cylinder(0.15f, 0.12f, 0.045f, 24), Forms.Cylinder(0.075f, 0.13f, 0.02f, 16));
        foreach (var (x, z) in new[] { (-0.31f, 0.33f), (0.31f, 0.33f), (-0.31f, -0.33f), (0.31f, -0.33f) })
        {
            var wheel = new SceneObject("Wheel", car) { LocalPosition = new(x, 0.15f, z) };
            wheel.Show("Tyre", tyre, default, "#4B4A6B", ink: 2).LocalAngles = new(0, 0, 90);
            wheel.Show("Hub", hub, default, "#FFF3D0", ink: 0).LocalAngles = new(0, 0, 90);
        }
        car.Add<Shadow>(s => s.Size = new(0.55f, 0.6f));
        car.Add<Speaker>(s => (s.Loop, s.Volume) = (true, 0.3f));
        car.Add<CarsGameCar>(c =>
        {
            c.CharacterSitPlace = seat;
            c.particle = smoke.Add<ParticleSource>(p => { Recipes.Smoke(p); (p.PlaysItself, p.Rate) = (false, 14); });
            (c.StandSound, c.GoSound) = (Media.Find<Sound>(Sounds.EngineIdles), Media.Find<Sound>(Sounds.Engine));
            (c.StopSound, c.CrashSound) = (Media.Find<Sound>(Sounds.Squeak_1), Media.Find<Sound>(Sounds.Crash_1));
            (c.PowerUpSound, c.PowerDownSound) = (Media.Find<Sound>(Sounds.Whoosh_1), Media.Find<Sound>(Sounds.Splash));
        });
        return car;
    }

    /// <summary>It notices fingers, other cars, and what lies on the road.</summary>
    public static SceneObject Touches(SceneObject car)
    {
        car.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 0.35f, 0), new(0.62f, 0.6f, 0.95f)));
        car.Add<Body>(b => b.Kind = BodyKind.Kinematic);
        car.Add<Honks>();
        return car;
    }

    /// <summary>Under a finger.</summary>
    sealed class Honks : Component, IPress
    {
        public void OnPress(Touch touch)
        {
            Object.PlayOnce(Sounds.Horn_1, 2);
            Object.Find("Body")!.Punch(0.12f, 0.4f);
        }

        public void OnRelease(Touch touch) { }
    }

    static Mesh Shell(string light, string dark, bool mail)
    {
        const string all = "Car";
        var clay = new Clay([(all, Vector3.Zero)]) { Cell = 0.022f };
        var (paint, trim) = (clay.Flesh(Color.Of(light), 0.05f), clay.Flesh(Color.Of(dark), 0.02f).Crisp);
        paint.Box(all, new(0, 0.27f, 0), new(0.62f, 0.26f, 1), 0.12f);
        paint.Ball(all, new(0, 0.33f, 0.3f), new(0.27f, 0.13f, 0.2f));
        trim.Limb(all, new(-0.25f, 0.17f, 0.5f), new(0.25f, 0.17f, 0.5f), 0.05f, 0.05f);
        trim.Limb(all, new(-0.25f, 0.17f, -0.5f), new(0.25f, 0.17f, -0.5f), 0.05f, 0.05f);
        foreach (var x in new[] { -0.19f, 0.19f }) clay.Flesh(Color.Of("#FFF6C8"), 0.01f).Crisp.Ball(all, new(x, 0.33f, 0.475f), new(0.065f, 0.065f, 0.05f));
        clay.Cut(0.03f).Ball(all, new(0, 0.45f, -0.02f), new(0.22f, 0.2f, 0.2f));
        clay.Patch(Color.Of("#7A4A3A")).Ball(all, new(0, 0.42f, -0.02f), new(0.21f, 0.21f, 0.19f));
        // The windscreen, and a steering wheel behind it.
        clay.Flesh(Color.Of("#CDEFFF"), 0.01f).Crisp.Box(all, new(0, 0.46f, 0.2f), new(0.38f, 0.14f, 0.035f), 0.017f, new(-24, 0, 0));
        if (mail)
        {
            trim.Box(all, new(0, 0.45f, -0.36f), new(0.5f, 0.22f, 0.22f), 0.05f);
            clay.Cut(0.01f).Box(all, new(0, 0.56f, -0.36f), new(0.4f, 0.14f, 0.13f), 0.02f);
            foreach (var (x, turn, color) in new[] { (-0.12f, 12f, "#FFFFFF"), (0.02f, -8f, "#FFD3E0"), (0.13f, 6f, "#CFEBFF") })
                clay.Flesh(Color.Of(color), 0.005f).Crisp.Box(all, new(x, 0.57f, -0.36f), new(0.13f, 0.2f, 0.035f), 0.012f, new(0, 0, turn));
        }
        foreach (var side in new[] { -1, 1 })
        {
            clay.Patch(Color.Of(mail ? "#FFFFFF" : dark)).Box(all, new(side * 0.31f, 0.29f, -0.02f), new(0.06f, 0.13f, 0.24f), 0.015f);
            if (mail) clay.Patch(Color.Of("#F25C6E")).Ball(all, new(side * 0.31f, 0.3f, -0.02f), new(0.05f, 0.035f, 0.035f));
        }
        return clay.Bake("town car");
    }
}
