using Game.Sets;

namespace Places.Games.Music.RhythmGame;

/// <summary>The turtles sleep so long that something settles on their shells. Each is one mesh, for a new turtle comes with nearly every beat.</summary>
static class Settlers
{
    static readonly Material Look = new() { Ink = 3, Gloss = 0.15f, Rim = 0.25f };

    static readonly (Mesh Mesh, Vector3 Place, Vector3 Angles)[] Kinds =
    [
        (Make("flower", Flower), new(0.76f, -0.08f, 0.1f), new(0, 0, -10)),
        (Make("palm", Palm), new(-0.76f, -0.08f, 0.12f), new(0, 0, 12)),
        (Make("starfish", Starfish), new(0.7f, 0, -0.1f), new(-22, 14, -20)),
        (Make("toadstools", Toadstools), new(-0.74f, -0.08f, 0.05f), new(0, 0, 8))
    ];

    /// <summary>Puts one of each kind on a turtle, of which it shows only one.</summary>
    public static List<SceneObject> Put(SceneObject turtle) => [.. Kinds.Select(kind =>
    {
        var settler = new SceneObject("Settler", turtle) { LocalPosition = kind.Place, LocalAngles = kind.Angles };
        settler.Add<Model>(m => (m.Mesh, m.Material) = (kind.Mesh, Look));
        return settler;
    })];

    static Mesh Make(string name, Action<MeshBuilder> plan)
    {
        var builder = new MeshBuilder();
        plan(builder);
        return builder.Done(name);
    }

    static void Add(this MeshBuilder all, string color, Mesh mesh, Vector3 place, Vector3? scale = null, Vector3 angles = default)
    {
        all.Color = Color.Of(color);
        all.Add(mesh, Matrix4x4.CreateScale(scale ?? Vector3.One) * Matrix4x4.CreateFromQuaternion(Turns.Of(angles.X, angles.Y, angles.Z)) * Matrix4x4.CreateTranslation(place));
    }

    static void Flower(MeshBuilder all)
    {
        const float High = 0.36f;
        all.Add("#5FB85A", Forms.Tube([default, new(0.02f, High / 2, 0), new(0, High, 0)], _ => 0.025f, 8), default);
        foreach (var side in new[] { -1, 1 }) all.Add("#5FB85A", Forms.Ball(0.08f, 10), new(side * 0.08f, 0.1f, 0), new(1, 0.3f, 0.5f), new(0, 0, side * 30));
        // It looks to the child.
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            all.Add("#FF7FB8", Forms.Ball(0.085f, 12), new(sin * 0.12f, High + cos * 0.12f, -0.02f), new(1, 1, 0.45f));
        }
        all.Add("#FFD75E", Forms.Ball(0.075f, 12), new(0, High, -0.05f), new(1, 1, 0.7f));
    }

    static void Palm(MeshBuilder all)
    {
        const float High = 0.4f;
        all.Add("#B98350", Forms.Tube([default, new(-0.05f, High / 2, 0), new(0, High, 0)], t => 0.05f - 0.015f * t, 10), default);
        for (var i = 0; i < 6; i++)
        {
            var angle = i * 60 + 15;
            var (sin, cos) = MathF.SinCos(angle * Calc.ToRadians);
            all.Add("#4FAE57", Forms.Ball(0.14f, 12), new(sin * 0.13f, High, cos * 0.13f), new(0.42f, 0.2f, 1), new(22, angle, 0));
        }
        all.Add("#8A5A38", Forms.Ball(0.045f, 10), new(0.03f, High - 0.04f, -0.05f));
    }

    static void Starfish(MeshBuilder all)
    {
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            all.Add("#FF6B5E", Forms.Ball(0.11f, 12), new Vector3(sin, 0, cos) * 0.11f, new(0.6f, 0.4f, 1.2f), new(0, i * 72, 0));
        }
        all.Add("#FFC9A8", Forms.Ball(0.045f, 10), new(0, 0.035f, 0), new(1, 0.6f, 1));
    }

    static void Toadstools(MeshBuilder all)
    {
        foreach (var (x, high, size) in new[] { (0.06f, 0.24f, 1f), (-0.12f, 0.13f, 0.65f) })
        {
            all.Add("#FFF3DE", Forms.Cylinder(0.05f * size, high, 0.01f, 10), new(x, high / 2, 0));
            all.Add("#F2565B", Forms.Ball(0.15f * size, 16), new(x, high, 0), new(1, 0.7f, 1));
            foreach (var (aside, up) in new[] { (-0.07f, 0.03f), (0.06f, 0.05f), (0, -0.02f) })
                all.Add("#FFFFFF", Forms.Ball(0.026f * size, 8), new(x + aside * size, high + up * size, -0.13f * size));
        }
    }
}
