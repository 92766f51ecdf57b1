namespace Places.Games.Music.PianoGame;

/// <summary>
/// The bandstand in the park, on a Sunday afternoon. Beyond its rail lies a pond, where a duck takes her children for a swim: with each note they paddle a little further.
/// </summary>
sealed class Bandstand : Component
{
    /// <summary>The floor is round, and the friends stand on its rear half. The lawn lies lower.</summary>
    const float Radius = 4.1f, Middle = -1.5f, Lawn = -0.5f;

    readonly List<SceneObject> ducks = [];
    float swum, speed;

    public override void OnWake()
    {
        var scene = Object.Scene;
        scene.Put("Sky").Add<Sky>(s => s.Look = new(Color.Of("#58A5E6"), Color.Of("#B5DDF0"), Color.Of("#FFE6B8")) { SunSize = 0, Cloud = Color.Of("#FFF3E2") });
        scene.Put("Afternoon").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.14f, 1.02f, 0.82f), new(38, -36, 0)));
        scene.Put("Shade").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.86f, 0.82f, 0.92f)));
        PutPark();
        PutPond(new("Pond", Object) { LocalPosition = new(0.4f, Lawn, 11.5f) });
        PutFloor();
        PutRoof();
    }

    void PutPark()
    {
        Outdoors.Ground(Object, "Hills", new(0, -2, 60), 150, 44, static (x, z) => 5.4f * Forms.Hill(x + 22, z, 16) + 4.6f * Forms.Hill(x - 9, z, 15) + 5.6f * Forms.Hill(x - 38, z, 17), "#7FC4A8", "#B9E3B4");
        Outdoors.Ground(Object, "Lawn", new(0, Lawn, 18), 90, 44, static (_, _) => 0, "#6CBF52", "#A9DD68");
        Object.Show("Path", Forms.Ground(80, 1.5f), new(0, Lawn + 0.012f, 6.6f), "#F3D9A6", ink: 0);
        var (green, rusty) = (RoundTree.Form("#97D863", "#57AE4B", 0.8f), RoundTree.Form("#FFC56B", "#E58A45", 0.7f));
        foreach (var (mesh, x, z, size) in new[] { (green, -7.4f, 14f, 2f), (green, -4.7f, 17f, 1.9f), (green, -1.2f, 20f, 2f), (green, 7.2f, 15f, 2.1f), (rusty, 9.8f, 18.5f, 2.1f), (green, 3.4f, 21f, 2.2f), (rusty, -11.5f, 19f, 2.4f) })
        {
            var tree = new SceneObject("Tree", Object) { LocalPosition = new(x, Lawn - 0.05f, z), LocalScale = new(size), Angles = new(0, x * 25, 0) };
            tree.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Name = "Tree", Ink = 4, Gloss = 0.1f }));
            tree.Add<Shadow>(s => s.Size = new Vector2(1.3f, 0.7f) * size);
        }
        foreach (var (x, turned) in new[] { (-4.6f, 8f), (5.4f, -8f) }) Bench(new("Bench", Object) { LocalPosition = new(x, Lawn, 8.2f), LocalAngles = new(0, turned, 0) });
        Clouds.Put(new("Clouds", Object));
    }

    static void Bench(SceneObject bench)
    {
        foreach (var x in new[] { -0.7f, 0.7f }) bench.Show("Leg", Forms.Box(new(0.08f, 0.5f, 0.5f), 0.03f), new(x, 0.25f, 0), "#4B6B62", ink: 2);
        foreach (var (y, z) in new[] { (0.46f, -0.14f), (0.46f, 0.08f), (0.72f, 0.26f), (0.96f, 0.32f) }) bench.Show("Board", Forms.Box(new(1.8f, y > 0.5f ? 0.18f : 0.06f, y > 0.5f ? 0.05f : 0.19f), 0.025f), new(0, y, z), "#5FB59A", ink: 2.5f);
    }

    void PutPond(SceneObject pond)
    {
        foreach (var (x, z, size) in new[] { (0f, 0f, 3.6f), (2.6f, 0.3f, 2.5f), (-2.4f, -0.2f, 2.4f) })
        {
            pond.Show("Shore", Forms.Ball(1, 40), new(x, 0, z), "#D9C48A", ink: 0).LocalScale = new(size * 1.07f, 0.012f, size * 0.62f);
            pond.Show("Water", Forms.Ball(1, 40), new(x, 0.012f, z), "#7CC8EC", ink: 0, glow: 0.25f).LocalScale = new(size, 0.012f, size * 0.56f);
        }
        for (var i = 0; i < 4; i++) ducks.Add(Duck(pond, i == 0 ? 1 : 0.55f, i == 0 ? "#FFFFFF" : "#FFE066"));
        // Reeds, so that one can hide for a moment.
        for (var i = 0; i < 9; i++) pond.Show("Reed", Forms.Capsule(0.035f, 1.1f, 10), new(4.3f + i % 3 * 0.17f, 0.4f, -0.9f + i * 0.12f), i % 2 == 0 ? "#5E9E4A" : "#83B95A", ink: 2).LocalAngles = new(0, 0, i * 5 % 13 - 6);
    }

    static SceneObject Duck(SceneObject pond, float size, string color)
    {
        var duck = new SceneObject("Duck", pond) { LocalScale = new(size) };
        duck.Show("Body", Forms.Ball(0.36f, 24), new(0, 0.16f, 0), color, ink: 3).LocalScale = new(1.35f, 0.75f, 0.9f);
        duck.Show("Tail", Forms.Cone(0.14f, 0.3f, 0.02f, 0.03f, 14), new(-0.46f, 0.28f, 0), color, ink: 3).LocalAngles = new(0, 0, 52);
        duck.Show("Wing", Forms.Ball(0.2f, 20), new(-0.06f, 0.2f, -0.27f), size < 1 ? "#F5C93F" : "#E4ECF4", ink: 2).LocalScale = new(1.3f, 0.75f, 0.4f);
        duck.Show("Neck", Forms.Capsule(0.13f, 0.5f, 16), new(0.32f, 0.4f, 0), color, ink: 3).LocalAngles = new(0, 0, -8);
        duck.Show("Head", Forms.Ball(0.2f, 20), new(0.37f, 0.64f, 0), color, ink: 3);
        duck.Show("Beak", Forms.Ball(0.11f, 16), new(0.58f, 0.61f, 0), "#F79A3C", ink: 2).LocalScale = new(1.2f, 0.5f, 0.9f);
        foreach (var side in new[] { -1, 1 }) duck.Show("Eye", Forms.Ball(0.035f, 12), new(0.43f, 0.69f, side * 0.17f), "#2B2440", ink: 0);
        return duck;
    }

    void PutFloor()
    {
        Object.Show("Floor", Forms.Cylinder(Radius, 0.5f, 0.05f, 64), new(0, -0.26f, Middle), "#E8B27A", ink: 3);
        for (var x = -3.6f; x <= 3.61f; x += 0.36f)
            Object.Show("Gap", Forms.Box(new(0.016f, 0.004f, 2 * MathF.Sqrt(Radius * Radius - x * x) - 0.12f), 0.001f), new(x, -0.008f, Middle), "#C48A55", ink: 0);
        Vector3[] rail = [.. Enumerable.Range(-16, 33).Select(static i => At(i * 5f, 0.42f))];
        Object.Show("Rail", Forms.Tube(rail, static _ => 0.045f, 10), default, "#FFFFFF", ink: 3);
        Object.Show("Ledge", Forms.Tube([.. rail.Select(static p => p with { Y = 0.08f })], static _ => 0.028f, 8), default, "#FFFFFF", ink: 2);
        for (var i = -19; i <= 19; i++) Object.Show("Rod", Forms.Cylinder(0.02f, 0.34f, 0.005f, 10), At(i * 4.2f, 0.25f), "#F4EFE6", ink: 1.5f);
    }

    /// <summary>On the edge of the floor, so many degrees from its rearmost point.</summary>
    static Vector3 At(float degrees, float high) =>
        new(MathF.Sin(degrees * Calc.ToRadians) * (Radius - 0.12f), high, Middle + MathF.Cos(degrees * Calc.ToRadians) * (Radius - 0.12f));

    void PutRoof()
    {
        foreach (var degrees in new[] { -41f, -15, 15, 41 })
        {
            Object.Show("Post", Forms.Cylinder(0.065f, 3.2f, 0.01f, 20), At(degrees, 1.5f), "#FFFFFF", ink: 3);
            Object.Show("Knob", Forms.Ball(0.11f, 20), At(degrees, 0.46f), "#F2A7B5", ink: 3);
        }
        // A striped awning with round ends.
        for (var i = -22; i <= 22; i++)
        {
            var flap = new SceneObject("Flap", Object) { LocalPosition = At(i * 3.4f, 2.62f), LocalAngles = new(0, i * 3.4f, 0) };
            flap.Show("Cloth", Forms.Capsule(0.122f, 0.9f, 18), default, i % 2 == 0 ? "#F0677A" : "#FFF6E8", ink: 2.5f).LocalScale = new(1, 1, 0.25f);
        }
        Object.Show("Beam", Forms.Tube([.. Enumerable.Range(-16, 33).Select(static i => At(i * 5f, 2.52f) - new Vector3(0, 0, 0.07f))], static _ => 0.035f, 8), default, "#FFD66B", ink: 2.5f);
    }

    /// <summary>Somebody has played a note.</summary>
    public void Paddle() => speed = MathF.Min(1.1f, speed + 0.5f);

    public override void OnFrame()
    {
        speed *= MathF.Exp(-1.4f * Clock.Delta);
        swum += speed * Clock.Delta;
        for (var i = 0; i < ducks.Count; i++)
        {
            // To and fro along the pond; at each end they turn round, one after the other.
            var way = (swum - (i == 0 ? 0 : 0.35f + i * 0.62f) + 100) / 2.9f;
            var (x, back) = (MathF.Sin(way) * 3.1f, MathF.Cos(way) < 0);
            ducks[i].LocalPosition = new(x, 0.02f + 0.02f * MathF.Sin((float)(Clock.Now % 1000) * 2 + i), MathF.Cos(way) * -0.7f);
            ducks[i].LocalAngles = new(0, back ? 180 : 0, 5 * speed * MathF.Sin((float)(Clock.Now % 1000) * 9 + i));
        }
    }
}
