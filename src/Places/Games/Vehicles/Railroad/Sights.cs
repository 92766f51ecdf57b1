namespace Places.Games.Vehicles.Railroad;

/// <summary>What stands beside the track: things of giants, in which mice live and bathe.</summary>
static class Sights
{
    const string All = "Thing";

    /// <summary>Places on the things themselves.</summary>
    public static readonly Vector3 ShoeTop = new(0.38f, 1.05f, 0), ShoeDoor = new(0.28f, 0, -0.4f), SpoonTip = new(-0.95f, 0.5f, 0.35f);

    /// <summary>Vavo's lost shoe. The mice have put a door in, a window and a chimney.</summary>
    public static SceneObject Shoe(SceneObject under, Vector3 place)
    {
        var shoe = new SceneObject("Shoe", under) { LocalPosition = place };
        var clay = new Clay([(All, Vector3.Zero)]) { Cell = 0.03f };
        var leather = clay.Flesh(Color.Of("#B07BE6"), 0.12f);
        leather.Ball(All, new(-0.42f, 0.22f, 0), new(0.42f, 0.24f, 0.33f));
        leather.Box(All, new(0.12f, 0.2f, 0), new(0.8f, 0.32f, 0.56f), 0.14f);
        leather.Limb(All, new(0.34f, 0.3f, 0), new(0.38f, 0.72f, 0), 0.27f, 0.27f);
        clay.Flesh(Color.Of("#8E55C8"), 0.02f).Crisp.Limb(All, new(0.38f, 0.84f, -0.001f), new(0.38f, 0.86f, 0.001f), 0.3f, 0.3f);
        clay.Cut(0.02f).Ball(All, new(0.38f, 1.14f, 0), new(0.22f, 0.4f, 0.22f));
        new SceneObject("Leather", shoe).Add<Model>(m => (m.Mesh, m.Material) = (clay.Bake("shoe house"), new() { Name = "Leather", Ink = 4, Gloss = 0.3f, Rim = 0.3f }));
        var bits = new MeshBuilder();
        for (var i = 0; i < 3; i++)
            foreach (var side in new[] { -1, 1 })
                bits.Bit(Forms.Tube([new(0, 0, -0.13f), new(0, 0.03f, 0), new(0, 0, 0.13f)], static _ => 0.026f, 8), new(0.02f - i * 0.14f, 0.47f - i * 0.035f, 0), "#FFFFFF", new(0, side * 28, 0));
        bits.Bit(Forms.Tube([.. Enumerable.Range(0, 29).Select(static i => new Vector3(MathF.Cos(i * MathF.Tau / 28), 0, MathF.Sin(i * MathF.Tau / 28)) * 0.25f)], static _ => 0.055f, 10), new(0.38f, 1.08f, 0), "#FFE9C2");
        // The sole is round at both ends.
        foreach (var (x, size) in new[] { (-0.47f, 0.38f), (0.4f, 0.33f) }) bits.Bit(Forms.Cylinder(size, 0.1f, 0.03f, 28), new(x, 0.05f, 0), "#FFE9C2");
        bits.Bit(Forms.Box(new(0.87f, 0.1f, 0.68f), 0.03f), new(-0.03f, 0.05f, 0), "#FFE9C2");
        // The door is where the child sees it.
        bits.Bit(Forms.Capsule(0.12f, 0.46f, 20), new(0.28f, 0.18f, -0.27f), "#FFC93D", default, new(1, 1, 0.3f))
            .Bit(Forms.Ball(0.02f, 10), new(0.34f, 0.2f, -0.315f), "#A8481A")
            .Bit(Forms.Cylinder(0.085f, 0.04f, 0.01f, 20), new(0.4f, 0.62f, -0.27f), "#FFF6E0", new(90, 0, 0))
            .Bit(Forms.Cylinder(0.062f, 0.05f, 0.01f, 20), new(0.4f, 0.62f, -0.275f), "#8FDDF7", new(90, 0, 0))
            .Bit(Forms.Box(new(0.26f, 0.03f, 0.14f), 0.014f), new(0.28f, 0.015f, -0.38f), "#FFF6E0");
        bits.Show("House", shoe);
        shoe.Add<Shadow>(s => (s.Size, s.Strength) = (new(0.85f, 0.42f), 0.5f));
        return shoe;
    }

    /// <summary>The station: a ruler is the platform, and a pocket watch on a pencil the clock. Under a finger it rings, and the hands whirl.</summary>
    public static void Station(SceneObject under, Vector3 place)
    {
        var station = new SceneObject("Station", under) { LocalPosition = place };
        var ruler = new MeshBuilder().Bit(Forms.Box(new(1.35f, 0.05f, 0.27f), 0.015f), new(0, 0.02f, 0), "#F7CF6B");
        for (var i = 0; i <= 12; i++) ruler.Bit(Forms.Box(new(0.014f, 0.006f, i % 4 == 0 ? 0.11f : 0.06f), 0.002f, 1), new(i * 0.1f - 0.6f, 0.046f, -0.13f + (i % 4 == 0 ? 0.055f : 0.03f)), "#7A4A2E");
        ruler.Show("Ruler", station);

        var clock = new SceneObject("Clock", station) { LocalPosition = new(0.77f, 0, 0.08f) };
        new MeshBuilder().Bit(Forms.Cylinder(0.09f, 0.08f, 0.02f, 20), new(0, 0.04f, 0), "#E87FA0").Bit(Forms.Cylinder(0.035f, 0.44f, 0.005f, 6), new(0, 0.27f, 0), "#3FA37A").Show("Pencil", clock);
        var face = new SceneObject("Face", clock) { LocalPosition = new(0, 0.62f, 0), LocalAngles = new(24, 0, 0) };
        new MeshBuilder().Bit(Forms.Cylinder(0.2f, 0.08f, 0.03f, 36), default, "#FFC93D", new(90, 0, 0)).Bit(Forms.Cylinder(0.16f, 0.02f, 0.005f, 32), new(0, 0, -0.035f), "#FFFDF2", new(90, 0, 0)).Bit(Forms.Ball(0.045f, 14), new(0, 0.23f, 0), "#FFC93D").Show("Watch", face, tin: true);
        List<SceneObject> hands = [];
        foreach (var (length, angle) in new[] { (0.12f, 0f), (0.08f, -120) })
        {
            var hand = new SceneObject("Hand", face) { LocalPosition = new(0, 0, -0.055f), LocalAngles = new(0, 0, angle) };
            hand.Show("Look", Forms.Box(new(0.022f, length, 0.01f), 0.004f, 1), new(0, length / 2 - 0.01f, 0), "#5B3F8F", ink: 0);
            hands.Add(hand);
        }
        clock.Answers(Sounds.BellRing, () =>
        {
            for (var i = 0; i < hands.Count; i++) hands[i].TurnBy(new(0, 0, -360 * (2 - i)), 1.2f).Ease(Ease.SineBoth);
        });
    }

    /// <summary>Zuri's soup: blue, with slices of carrot, and a spoon for a diving board.</summary>
    public static SceneObject Soup(SceneObject under, Vector3 place)
    {
        var bowl = new SceneObject("Soup", under) { LocalPosition = place };
        var bits = new MeshBuilder();
        bits.Bit(Forms.Lathe([new(0, 0), new(0.42f, 0), new(0.46f, 0.04f), new(0.66f, 0.16f), new(0.74f, 0.26f), new(0.78f, 0.275f), new(0.78f, 0.29f), new(0.7f, 0.285f), new(0.6f, 0.2f), new(0, 0.2f)], 48), default, "#FFF8EC");
        for (var i = 0; i < 14; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 14);
            bits.Bit(Forms.Ball(0.035f, 10), new(sin * 0.7f, 0.225f, cos * 0.7f), "#4F8FE0");
        }
        bits.Bit(Forms.Tube([new(-0.36f, 0.26f, 0.1f), new(-0.62f, 0.4f, 0.22f), new(-0.98f, 0.5f, 0.36f)], static t => 0.026f + 0.03f * t * t, 10), default, "#D9DCF2");
        bits.Show("Bowl", bowl, tin: true);
        bowl.Show("Water", Forms.Cylinder(0.67f, 0.02f, 0.005f, 48), new(0, 0.235f, 0), "#4EC5F0", ink: 0, glow: 0.25f);
        foreach (var (x, z, size) in new[] { (-0.4f, 0.2f, 0.1f), (0.05f, 0.42f, 0.085f), (0.35f, -0.38f, 0.09f) })
        {
            var carrot = bowl.Show("Carrot", Forms.Cylinder(size, 0.04f, 0.015f, 18), new(x, 0.255f, z), "#FF9A3D", ink: 2);
            carrot.Add<Breathing>(b => (b.Float, b.Rock, b.Seconds) = (0.01f, 3, 2 + size * 8));
        }
        bowl.Add<Shadow>(s => (s.Size, s.Strength) = (new(0.85f, 0.8f), 0.5f));
        return bowl;
    }

    /// <summary>The lamp for reading is the mice's sun. A folded napkin lies below it.</summary>
    public static ReadingLamp Lamp(SceneObject under, Vector3 place)
    {
        var lamp = new SceneObject("Lamp", under) { LocalPosition = place };
        var napkin = new MeshBuilder().Bit(Forms.Box(new(0.95f, 0.03f, 0.75f), 0.014f), default, "#FFFDF4");
        foreach (var x in new[] { -0.3f, 0, 0.3f }) napkin.Bit(Forms.Box(new(0.1f, 0.034f, 0.752f), 0.01f), new(x, 0.002f, 0), "#FF8F8F");
        napkin.Show("Napkin", lamp).LocalAngles = new(0, 8, 0);
        new MeshBuilder().Bit(Forms.Cylinder(0.2f, 0.08f, 0.03f, 30), new(-0.24f, 0.04f, 0.62f), "#E8552F")
            .Bit(Forms.Tube([new(-0.24f, 0.06f, 0.62f), new(-0.3f, 0.4f, 0.68f), new(-0.24f, 0.78f, 0.55f), new(-0.1f, 0.93f, 0.26f)], static _ => 0.033f, 10), default, "#FFC93D").Show("Stand", lamp, tin: true);
        var head = new SceneObject("Head", lamp) { LocalPosition = new(-0.08f, 0.84f, 0.2f), LocalAngles = new(-24, 0, 8) };
        new MeshBuilder().Bit(Forms.Lathe([new(0.06f, 0.16f), new(0.1f, 0.14f), new(0.31f, -0.12f), new(0.29f, -0.125f), new(0.08f, 0.1f)], 36), default, "#E8552F").Show("Shade", head, tin: true);
        var bulb = head.Show("Bulb", Forms.Ball(0.13f, 20), new(0, -0.1f, 0), "#FFF6C0", ink: 0, glow: 1);
        var light = new SceneObject("Light", lamp) { LocalPosition = new(0, 0.6f, 0) }.Add<Light>(l => (l.Kind, l.Color, l.Reach, l.Strength) = (LightKind.Lamp, Color.Of("#FFC46B"), 1.5f, 0.3f));
        lamp.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(-0.15f, 0.6f, 0.45f), new(0.75f, 1.2f, 0.7f), true));
        lamp.Add<Speaker>();
        lamp.Add<Springy>();
        return lamp.Add<ReadingLamp>(l => (l.Light, l.Bulb) = (light, bulb.Get<Model>()!));
    }
}
