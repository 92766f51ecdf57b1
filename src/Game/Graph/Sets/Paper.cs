using Game.Effects;

namespace Game.Graph.Sets;

/// <summary>White space: a sheet of paper that bends up behind the friends, with a few crayon strokes at its edge.</summary>
static class Paper
{
    public static void Floor(SceneObject plane, bool night) => Show(plane, night, Forms.Ground(60, 30, 8), -0.03f);

    public static void Wall(SceneObject plane, bool night)
    {
        var mesh = Forms.Box(new(80, 40, 0.1f), 0.02f);
        Show(new("Wall", plane), night, mesh, 14);
        foreach (var (x, y, size, color) in new[] { (-5f, 2.4f, 1.2f, "#FFE3EC"), (4.4f, 3.1f, 1.6f, "#E2F2FF"), (0.4f, 4.3f, 0.9f, "#FFF3CF"), (-2.2f, 3.9f, 0.5f, "#E6F8E0"), (6.8f, 1.6f, 0.7f, "#F0E6FF") })
            plane.Show("Dot", Forms.Ball(0.5f, 40), new(x, y, 13.6f), color, ink: 0, glow: night ? 0.1f : 0.8f).LocalScale = new(size * 1.6f, size * 1.6f, 0.1f);
    }

    static void Show(SceneObject part, bool night, Mesh mesh, float at)
    {
        part.Position = mesh.Name == "ground" ? new(0, at, 10) : new(0, 10, at);
        part.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Color = Color.Of(night ? "#8E90D8" : "#FFFDF8"), Ink = 0, Gloss = 0, Rim = 0, Glow = night ? 0.2f : 0.7f }));
    }
}
