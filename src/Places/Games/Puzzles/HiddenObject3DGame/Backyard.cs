using Game.Effects;

namespace Places.Games.Puzzles.HiddenObject3DGame;

/// <summary>
/// Behind the house, the morning after a storm: the sun is back, a rainbow stands over the fence, the lawn is full of puddles, and whatever flew about hangs on old garden shelves.
/// </summary>
static class Backyard
{
    /// <summary>The shelves: their middle and width, their height on the left, and how much lower the right side hangs.</summary>
    const float Middle = 0.66f, Wide = 1.86f;
    public static readonly (float Left, float Sag)[] Boards = [(1.43f, 0), (0.95f, 0.05f), (0.5f, 0)];
    public const float Thick = 0.05f;

    public static float Left => Middle - Wide / 2;
    public static float HeightAt(int board, float x) => Boards[board].Left - Boards[board].Sag * (x - Left) / Wide + Thick / 2;

    /// <summary>The trees.</summary>
    public static IEnumerable<Action> MadeAhead => [static () => Green(), static () => Dark()];

    static Mesh Green() => RoundTree.Form("#8FD35E", "#4FA552", 0.75f);
    static Mesh Dark() => RoundTree.Form("#B9DE6B", "#79B94B", 0.65f);

    /// <returns>The trousers on the fence.</returns>
    public static SceneObject Put(Scene scene)
    {
        scene.Put("Sky").Add<Sky>(s => s.Look = new(Color.Of("#6FA8DC"), Color.Of("#BFDCEB"), Color.Of("#FFE2B5")) { SunSize = 0, Cloud = Color.Of("#E9DDF2") });
        scene.Put("Sunlight").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.16f, 1.04f, 0.86f), new(36, 34, 0)));
        scene.Put("Air").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.8f, 0.84f, 0.96f)));
        var all = scene.Put("Backyard");
        Outdoors.Ground(all, "Behind", new(0, -0.4f, 32), 110, 34, (x, z) => 2.6f * Forms.Hill(x + 12, z, 12) + 2.1f * Forms.Hill(x - 10, z, 12), "#7DBFA2", "#C5E3A0");
        Outdoors.Ground(all, "Lawn", new(0, -0.03f, 8), 60, 24, static (_, _) => 0, "#58A94E", "#93CF5E");
        Clouds.Put(new("Clouds", all));
        var (green, dark) = (Green(), Dark());
        foreach (var (mesh, x, z, size) in new[] { (green, -2.5f, 4.2f, 1.25f), (dark, 3.3f, 4.6f, 1.3f), (green, 5.4f, 6, 1.4f), (dark, -5, 6.5f, 1.5f) })
        {
            var tree = new SceneObject("Tree", all) { LocalPosition = new(x, -0.05f, z), LocalScale = new(size), Angles = new(0, x * 20, x < 0 ? -7 : 5) };
            tree.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Name = "Tree", Ink = 5, Gloss = 0.1f }));
            // The leaves are still full of rain.
            var drops = new SceneObject("Drops", tree) { LocalPosition = new(0, 0.75f, -0.5f) }.Add<ParticleSource>(Recipes.Drops);
            tree.Answers(Sounds.Rustle, () => drops.Emit(16));
        }
        PutRainbow(all);
        PutFence(all);
        PutLeaves(all);
        PutShelves(all);
        foreach (var (x, z, size) in new[] { (0.42f, -1.16f, 0.3f), (-1.62f, 0.75f, 0.36f), (1.92f, -0.35f, 0.26f) }) Puddle(all, x, z, size);
        Grass.Put(new("Grass", all), static (_, _) => -0.03f, 90);
        return Trousers(all);
    }

    static void PutRainbow(SceneObject all)
    {
        var colors = new[] { "#FF8C8C", "#FFC27A", "#FFF09A", "#A8E59A", "#94CFFA", "#C3A8F2" };
        for (var i = 0; i < colors.Length; i++)
        {
            var size = 9.4f - i * 0.34f;
            var arc = Enumerable.Range(0, 33).Select(step => new Vector3(-MathF.Cos(step * MathF.PI / 32) * size, MathF.Sin(step * MathF.PI / 32) * size * 0.82f, 0));
            all.Show("Rainbow", Forms.Tube([.. arc], static _ => 0.18f, 8), new(-3, -0.6f, 27), colors[i], ink: 0, glow: 0.7f);
        }
    }

    static void PutFence(SceneObject all)
    {
        var fence = new SceneObject("Fence", all) { LocalPosition = new(0, 0, 1.5f) };
        foreach (var y in new[] { 0.28f, 0.78f }) fence.Show("Rail", Forms.Box(new(12, 0.09f, 0.05f), 0.02f), new(0, y, 0.06f), "#B9C9D6", ink: 2);
        var plank = Forms.Extruded([new(-0.12f, 0), new(0.12f, 0), new(0.12f, 0.98f), new(0, 1.1f), new(-0.12f, 0.98f)], 0.05f, 0.015f);
        for (var i = -16; i <= 16; i++)
        {
            // The storm has taken one with it, and pushed some of the others.
            if (i == -6) continue;
            var board = fence.Show("Plank", plank, new(i * 0.27f, -0.05f, 0), i % 3 == 0 ? "#EAF1F4" : "#DCE7ED", ink: 3);
            board.LocalAngles = new(0, 0, i is -7 or 9 ? 9 : i == -5 ? -6 : i % 4 == 0 ? 1.5f : 0);
            if (MathF.Abs(i * 0.27f - Middle) > Wide / 2 + 0.2f) board.Answers(i % 2 == 0 ? Sounds.Knock_2 : Sounds.Knock_3);
        }
    }

    /// <summary>What is left of the wind carries a leaf by now and then.</summary>
    static void PutLeaves(SceneObject all) => new SceneObject("Leaves", all) { LocalPosition = new(-3, 1.5f, 0.9f) }.Add<ParticleSource>(p =>
    {
        (p.Picture, p.Colors) = (Media.Find<Picture>(Pictures.Leaf), [Color.Of("#7CC24A"), Color.Of("#B4D957"), Color.Of("#F0B84A")]);
        p.Rate = 0.9f;
        p.Life = (6, 8);
        p.Ahead = 6;
        p.Shape = EmitShape.Box(0.2f, 1.2f, 0.2f);
        p.Speed = 0;
        (p.Pull, p.Drag, p.Sway, p.Size) = (new(0.9f, -0.18f, 0), 1, 0.25f, (0.07f, 0.12f));
        (p.Angle, p.Spin) = ((0, 360), (-90, 90));
    });

    /// <summary>They have come a long way, and nobody knows whose they are.</summary>
    static SceneObject Trousers(SceneObject all)
    {
        var hang = new SceneObject("Trousers", all) { LocalPosition = new(2.38f, 0.86f, 1.42f), LocalAngles = new(0, 0, -8) };
        var look = new SceneObject("Look", hang);
        look.Show("Cloth", Forms.Extruded([new(-0.2f, 0.15f), new(-0.23f, -0.15f), new(-0.03f, -0.17f), new(0, -0.05f), new(0.03f, -0.17f), new(0.23f, -0.15f), new(0.2f, 0.15f)], 0.05f, 0.02f), default, "#FFF6E6", ink: 3);
        look.Show("Belt", Forms.Box(new(0.42f, 0.05f, 0.07f), 0.02f), new(0, 0.14f, 0), "#EE4B4B", ink: 2);
        foreach (var (x, y) in new[] { (-0.13f, 0.05f), (0.02f, 0.03f), (0.14f, 0.06f), (-0.14f, -0.08f), (0.13f, -0.07f) })
            look.Show("Heart", Forms.Ball(0.03f, 16), new(x, y, -0.03f), "#EE4B4B", ink: 0).LocalScale = new(1, 1, 0.2f);
        hang.Answers(Sounds.Giggle_2);
        return look;
    }

    static void PutShelves(SceneObject all)
    {
        var shelves = new SceneObject("Shelves", all) { LocalPosition = new(Middle, 0, 0.2f) };
        shelves.Show("Back", Forms.Box(new(Wide - 0.04f, 1.42f, 0.03f), 0.01f), new(0, 0.86f, 0.2f), "#3E7C86", ink: 2);
        foreach (var side in new[] { -1, 1 }) shelves.Show("Post", Forms.Box(new(0.07f, 1.72f, 0.42f), 0.025f), new(side * (Wide / 2 + 0.01f), 0.78f, 0), "#E7B06A", ink: 3);
        foreach (var (left, sag) in Boards)
            shelves.Show("Board", Forms.Box(new(Wide, Thick, 0.4f), 0.015f), new(0, left - sag / 2, -0.01f), "#F2C27E", ink: 3).LocalAngles = new(0, 0, -MathF.Atan(sag / Wide) * Calc.ToDegrees);
        shelves.Add<Shadow>(s => s.Size = new(1.1f, 0.36f));
    }

    static void Puddle(SceneObject all, float x, float z, float size)
    {
        var puddle = new SceneObject("Puddle", all) { LocalPosition = new(x, -0.027f, z) };
        foreach (var (dx, share) in new[] { (0f, 1f), (0.75f, 0.55f) })
        {
            puddle.Show("Rim", Forms.Ball(1, 36), new(dx * size, 0, 0), "#4C8F52", ink: 0).LocalScale = new(size * share * 1.1f, 0.004f, size * share * 0.62f);
            puddle.Show("Water", Forms.Ball(1, 36), new(dx * size, 0.003f, 0), "#A9D8F2", ink: 0, glow: 0.35f).LocalScale = new(size * share, 0.004f, size * share * 0.54f);
        }
        puddle.Answers(Sounds.Splash);
    }
}
