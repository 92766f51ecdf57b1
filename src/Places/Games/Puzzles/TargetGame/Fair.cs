/*
 * Builds a fair in the evening and lets it come alive with the score. OnWake puts light, music,
 * meadow, wheel, tents and lamps in place and fills the lists that the rest works on. Shine and
 * ShineAll only set the speed the wheel is to reach and light lamps; OnFrame brings the wheel up
 * to that speed and turns rim and cabins. The count of lit lamps links the string across the sky
 * with the lamps on the rim.
 */
namespace Places.Games.Puzzles.TargetGame;

/// <summary>A fair at dusk. Its big wheel hardly turns, and the lamps are off: what the child hits lights them, and the wheel turns faster.</summary>
sealed class Fair : Component
{
    const float Radius = 3.5f;
    const int Cabins = 10, Lamps = 19;

    static readonly SkyLook Dusk = new(Color.Of("#2D2F7F"), Color.Of("#B35BA8"), Color.Of("#FFB576")) { SunSize = 0, Stars = 0.35f, Cloud = Color.Of("#E58FB5") };
    static readonly string[] Colors = ["#FFE08A", "#FF8FA3", "#8CE6FF", "#B7F08A", "#D9A6FF"];

    readonly List<SceneObject> cabins = [];
    readonly List<Model> lamps = [];
    SceneObject rim = null!;
    /// <summary>
    /// In degrees, and degrees per second. The speed follows the goal by 6 a second, so from 3 to
    /// 60 it takes 9.5 seconds.
    /// </summary>
    float angle, speed, goal = 3;
    /// <summary>
    /// How many lamps of the string are lit. It also chooses the next lamp and its color, so only
    /// LightLamp may raise it.
    /// </summary>
    int lit;

    public override void OnWake()
    {
        PutLight(Object.Scene);
        Object.Scene.Put("Music").AddMusic(Sounds.FairAtDusk, 0.4f);
        PutMeadow();
        PutWheel(new("Wheel", Object) { LocalPosition = new(3.6f, 0, 17) });
        Tent(new(-6.2f, 0, 10), 2.1f, "#E8506B", "#FFF1DA");
        Tent(new(-1.5f, 0, 12.5f), 1.8f, "#3FA7C9", "#FFF1DA");
        Tent(new(9.4f, 0, 11), 2.3f, "#F2A23C", "#FFF1DA");
        PutLamps();
    }

    static void PutLight(Scene scene)
    {
        scene.Put("Sky").Add<Sky>(s => s.Look = Dusk);
        scene.Put("Afterglow").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.02f, 0.78f, 0.7f), new(30, 32, 0)));
        scene.Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.7f, 0.62f, 0.94f)));
    }

    void PutMeadow()
    {
        Outdoors.Ground(Object, "Hills", new(0, -1.5f, 52), 150, 40, static (x, z) => 6.4f * Forms.Hill(x + 21, z, 17) + 5 * Forms.Hill(x - 27, z, 18), "#5B4B98", "#8D67B2");
        Outdoors.Ground(Object, "Meadow", new(0, -0.03f, 9), 70, 36, static (_, _) => 0, "#4E8F6A", "#7DB36B");
        // The way on which people stroll from tent to tent.
        Object.Show("Way", Forms.Ground(60, 3.4f), new(0, -0.015f, 6.4f), "#D9A183", ink: 0);
        Grass.Put(new("Grass", Object), static (_, _) => -0.03f, 90);
        for (var x = -8f; x < 9; x += 1.15f)
        {
            Object.Show("Post", Forms.Box(new(0.12f, 0.62f, 0.1f), 0.03f), new(x, 0.28f, 3.2f), "#F3DDD2", ink: 3);
            // A rail is 1.2 long and the posts stand 1.15 apart, so neighbouring rails overlap a
            // little and leave no gap.
            Object.Show("Rail", Forms.Box(new(1.2f, 0.1f, 0.06f), 0.02f), new(x + 0.57f, 0.42f, 3.2f), x % 2.3f < 1 ? "#F0889B" : "#F3DDD2", ink: 3);
        }
    }

    void PutWheel(SceneObject wheel)
    {
        foreach (var side in new[] { -1, 1 }) wheel.Show("Leg", Forms.Tube([new(side * 1.9f, 0, 0.3f), new(0, 4.5f, 0.3f)], static _ => 0.14f, 10), default, "#7C5BB0", ink: 3);
        rim = new("Rim", wheel) { LocalPosition = new(0, 4.5f, 0) };
        // 41 points, 9 degrees apart: the last falls on the first and closes the ring.
        Vector3[] circle = [.. Enumerable.Range(0, 41).Select(static i => On(i * 9f) * Radius)];
        rim.Show("Ring", Forms.Tube(circle, static _ => 0.09f, 8), default, "#F6D7E6", ink: 3);
        rim.Show("Hub", Forms.Ball(0.42f, 20), default, "#FFC94D", ink: 3, glow: 0.4f);
        var spoke = Forms.Tube([default, new(0, Radius, 0)], static _ => 0.045f, 6);
        for (var i = 0; i < Cabins; i++)
        {
            rim.Show("Spoke", spoke, default, "#D9B2DA", ink: 2).LocalAngles = new(0, 0, i * 360f / Cabins);
            // Half a step further than the spokes, so each lamp sits between two of them. It
            // belongs to the rim and turns with it.
            lampsOnRim.Add(rim.Show("Lamp", Forms.Ball(0.13f, 10), On((i + 0.5f) * 360 / Cabins) * Radius, "#FFE7A8", ink: 0, glow: 0.2f).Get<Model>()!);
            // Hangs on the wheel and not on the rim, or it would turn upside down with it. OnFrame
            // gives it its place.
            var cabin = new SceneObject("Cabin", wheel);
            cabin.Show("Roof", Forms.Cone(0.52f, 0.32f, 0.08f, 0.04f, 20), new(0, -0.1f, -0.15f), Colors[i % Colors.Length], ink: 3, glow: 0.2f);
            cabin.Show("Basket", Forms.Cone(0.34f, 0.36f, 0.46f, 0.05f, 20), new(0, -0.74f, -0.15f), Colors[(i + 2) % Colors.Length], ink: 3, glow: 0.2f);
            cabins.Add(cabin);
        }
    }

    readonly List<Model> lampsOnRim = [];

    /// <summary>
    /// Counts clockwise from the top: 0 is (0, 1) and 90 is (1, 0).
    /// </summary>
    static Vector3 On(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * Calc.ToRadians);
        return new(sin, cos, 0);
    }

    void Tent(Vector3 place, float size, string one, string other)
    {
        var tent = new SceneObject("Tent", Object) { LocalPosition = place, LocalScale = new(size) };
        const int stripes = 12;
        for (var i = 0; i < stripes; i++)
        {
            var stripe = new SceneObject("Stripe", tent) { LocalAngles = new(0, i * 360f / stripes, 0) };
            stripe.Show("Wall", WallForm, default, i % 2 == 0 ? one : other, ink: 0);
            stripe.Show("Roof", RoofForm, default, i % 2 == 0 ? other : one, ink: 0);
        }
        // Half its width, 0.26, is about that of a stripe at the ground: the sine of 15 degrees.
        // So it fills the foot of the front stripe.
        tent.Show("Inside", Forms.Extruded([new(-0.26f, 0), new(0.26f, 0), new(0.16f, 0.5f), new(0, 0.66f), new(-0.16f, 0.5f)], 0.06f), new(0, 0, -0.98f), "#FFD98A", ink: 2, glow: 0.7f);
        tent.Show("Ball", Forms.Ball(0.09f, 14), new(0, 1.95f, 0), "#FFC94D", ink: 2, glow: 0.4f);
    }

    /// <summary>
    /// Shared by all tents, in units that each tent scales. The roof starts at 0.9, below the
    /// wall's upper edge at 0.95, and is wider, so it hangs over the wall without a gap.
    /// </summary>
    static readonly Mesh WallForm = Slice(1, 0, 0.93f, 0.95f), RoofForm = Slice(1.12f, 0.9f, 0.02f, 1.93f);

    /// <summary>One stripe of a round tent.</summary>
    static Mesh Slice(float low, float from, float high, float to)
    {
        const int steps = 3;
        var mesh = new MeshBuilder();
        for (var i = 0; i <= steps; i++)
        {
            // From -15 to 15 degrees around the front. The 12 has to match the number of stripes
            // in Tent, or the stripes overlap or leave gaps.
            var (sin, cos) = MathF.SinCos((i / (float)steps - 0.5f) * MathF.Tau / 12);
            mesh.Corner(new(sin * low, from, -cos * low));
            mesh.Corner(new(sin * high, to, -cos * high));
        }
        for (var i = 0; i < steps; i++) mesh.Quad(i * 2, i * 2 + 1, i * 2 + 3, i * 2 + 2);
        return mesh.Done("tent", 80);
    }

    /// <summary>A string of lamps across the sky.</summary>
    void PutLamps()
    {
        var line = Enumerable.Range(0, 41).Select(static i => Along(i / 40f)).ToArray();
        Object.Show("Wire", Forms.Tube(line, static _ => 0.022f, 6), default, "#4B3A78", ink: 0);
        for (var i = 0; i < Lamps; i++)
        {
            var place = Along((i + 0.5f) / Lamps);
            Object.Show("Socket", Forms.Cylinder(0.05f, 0.1f, 0.01f, 10), place - new Vector3(0, 0.06f, 0), "#4B3A78", ink: 0);
            lamps.Add(Object.Show("Lamp", Forms.Ball(0.13f, 16), place - new Vector3(0, 0.2f, 0), "#8C7AB0", ink: 2).Get<Model>()!);
        }

        // Four arcs that sag by 0.42 between their hooks. The tenth of 19 lamps has the share 0.5
        // and so hangs in the very middle.
        static Vector3 Along(float share) => new(-9 + 18 * share, 5.25f - 0.42f * MathF.Abs(MathF.Sin(share * MathF.PI * 4)), 1.6f);
    }

    /// <summary>Each balloon lights a lamp, and with each point the wheel gets faster.</summary>
    public void Shine(int score)
    {
        // Ten points make 23 degrees a second; from 29 points on it stays at 60.
        goal = MathF.Min(60, 3 + score * 2);
        LightLamp();
    }

    /// <summary>At the end all lamps that are still dark light up, one after the other.</summary>
    public void ShineAll()
    {
        goal = 60;
        // LightLamp picks the lamp itself, so only the number of calls counts. With 5 lit, 14
        // follow, the last after 1.17 seconds.
        for (var i = lit; i < lamps.Count; i++) After((i - lit) * 0.09f, LightLamp);
    }

    void LightLamp()
    {
        // Calls beyond the last lamp do nothing, such as when a hit comes in while ShineAll is
        // still running.
        if (lit == lamps.Count) return;
        // From the middle outwards.
        var lamp = lamps[lamps.Count / 2 + (lit % 2 == 0 ? lit / 2 : -(lit + 1) / 2)];
        var color = Color.Of(Colors[lit % Colors.Length]);
        (lamp.Material.Color, lamp.Material.Glow) = (color, 1);
        Halo(lamp, color, 0.95f);
        lamp.Object.Punch(0.6f, 0.8f);
        // The rim has fewer lamps than the string: the first ten hits light one on each, later
        // ones only on the string.
        if (lit < lampsOnRim.Count)
        {
            (lampsOnRim[lit].Material.Glow, lampsOnRim[lit].Object.LocalScale) = (1, new(1.7f));
            Halo(lampsOnRim[lit], color, 1);
        }
        Object.PlayOnce(Sounds.SwitchOn, 0.4f);
        lit++;
    }

    static void Halo(Model lamp, Color color, float size)
    {
        // The lamps have a radius of 0.13, so at 0.14 the halo lies just in front of the ball and
        // isn't hidden in it.
        var halo = new SceneObject("Halo", lamp.Object) { LocalPosition = new(0, 0, -0.14f) }.Add<Sprite>(h => (h.Picture, h.Tint, h.Glow) = (Media.Find<Picture>(Pictures.Glow), color.Fade(0.55f), 0.7f));
        halo.Object.LocalScale = new(size / halo.Picture!.Size.Y);
    }

    public override void OnFrame()
    {
        speed = Calc.MoveTowards(speed, goal, Clock.Delta * 6);
        angle += Clock.Delta * speed;
        // The minus makes the rim turn clockwise, as On counts; otherwise the spokes would run
        // against the cabins.
        rim.LocalAngles = new(0, 0, -angle);
        for (var i = 0; i < cabins.Count; i++)
        {
            cabins[i].LocalPosition = new Vector3(0, 4.5f, 0) + On(angle + i * 360f / Cabins) * Radius;
            // The faster the wheel, the wider the cabins swing: 3.6 degrees at speed 3, 15 at 60.
            // Adding the number keeps them out of step.
            cabins[i].LocalAngles = new(0, 0, MathF.Sin((float)Clock.Now * 1.5f + i) * (3 + speed * 0.2f));
        }
    }
}
