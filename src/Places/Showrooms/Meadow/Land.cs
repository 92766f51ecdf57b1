/*
 * Builds the landscape from meshes whose heights are functions of x and z. Put lays the hills,
 * then two paths and the house, and the function given to Path has to agree with that of the hill
 * beneath it. Height also places flowers, friends, near trees and shadows, so a change to it moves
 * them with the ground. Its small bumps begin only where x is more than 1.2 from the middle, and
 * behind z = 0.8 the hill falls away faster.
 */
namespace Places.Showrooms.Meadow;

/// <summary>Several rows of hills, each paler than the one before it, and a path that leads home.</summary>
static class Land
{
    static readonly Material Soil = new() { Name = "Soil", Ink = 0, Gloss = 0, Rim = 0 };

    /// <summary>The height of the nearest hill at this place.</summary>
    public static float Height(float x, float z) =>
        -0.022f * x * x - 0.03f * MathF.Pow(MathF.Max(0, z - 0.8f), 2) - 0.015f * z * z + 0.03f * MathF.Sin(x * 1.3f + z) * Calc.Clamp01(MathF.Abs(x) - 1.2f);

    public static void Put(SceneObject land)
    {
        Hill(land, "Far", new(0, -1.6f, 66), 130, 60, (x, z) => 2.3f * MathF.Exp(-z * z / 40) + 2.6f * Forms.Hill(x + 26, z, 22) + 4.6f * Forms.Hill(x - 14, z, 17) + 3.2f * Forms.Hill(x - 44, z, 20), "#8FCFC0", "#B4E0CB");
        Hill(land, "Valley", new(0, -1.75f, 40), 160, 84, (x, z) => 0.1f * MathF.Sin(x * 0.2f), "#8FD48A", "#A6DE96");
        Hill(land, "Behind", new(0, -1.5f, 34), 90, 30, (x, z) => 2.5f * Forms.Hill(x + 12, z, 12) + 1.7f * Forms.Hill(x - 13, z, 11), "#8CD08A", "#BCE59A");
        Hill(land, "Home", new(4.6f, -1.3f, 20), 34, 22, (x, z) => 1.9f * Forms.Hill(x, z, 7.5f), "#86CC62", "#C4EA84");
        Hill(land, "Left", new(-7.5f, -1.3f, 14), 34, 18, (x, z) => 1.65f * Forms.Hill(x, z, 6), "#7CC653", "#B5E372");
        // The mesh stands 1.5 further back, so 1.5 is added to its own z before Height is asked.
        Hill(land, "Near", new(0, 0, 1.5f), 22, 10, (x, z) => Height(x, z + 1.5f), "#69BC45", "#A2DC5C");
        // This is the curve of the hill Home, moved by its place (4.6, -1.3, 20), because a path
        // is measured from the land itself. Both have to change together.
        Path(land, (x, z) => 1.9f * Forms.Hill(x - 4.6f, z - 20, 7.5f) - 1.3f, z => 4.3f + MathF.Sin((z - 20) * 0.5f + 1) * 0.9f, 10.5f, 19.3f, 0.36f);
        Path(land, Height, z => -0.3f + z * 0.5f + MathF.Sin((z - 1.5f) * 0.9f) * 0.25f, -3.2f, 3.4f, 0.42f);
        House(new("House", land) { Position = new(5.3f, 0.52f, 19.4f), Angles = new(0, 28, 0), LocalScale = new(0.95f) });
    }

    static void Hill(SceneObject land, string name, Vector3 place, float width, float depth, Func<float, float, float> height, string low, string high)
    {
        var mesh = Forms.Ground(width, depth, 26, height);
        var (from, to) = (Color.Of(low), Color.Of(high));
        var top = mesh.Positions.Max(p => p.Y);
        // The least drop of 0.6 keeps a nearly flat hill from using the whole range of colours.
        // The valley's heights differ by about 0.2, so before the patches its lowest point gets (1
        // - 0.2 / 0.6)^1.4, about 0.57 of the way to the light colour.
        var drop = MathF.Max(0.6f, top - mesh.Positions.Min(p => p.Y));
        // Lighter towards the top, with soft uneven patches like the shadows of clouds.
        mesh.Colors = [.. mesh.Positions.Select(p => Color.Lerp(from, to, MathF.Pow(1 - (top - p.Y) / drop, 1.4f) + 0.13f * MathF.Sin(p.X * 1.1f + 2 * MathF.Sin(p.Z * 0.8f)) * MathF.Cos(p.Z * 1.3f)))];
        new SceneObject(name, land) { Position = place }.Add<Model>(m => (m.Mesh, m.Material) = (mesh, Soil));
    }

    /// <summary>A ribbon that follows the ground of the hill.</summary>
    static void Path(SceneObject land, Func<float, float, float> height, Func<float, float> middle, float from, float to, float wide)
    {
        const int steps = 30;
        var ribbon = new MeshBuilder { Color = Color.Of("#F6DFA6") };
        for (var i = 0; i <= steps; i++)
        {
            var z = from + (to - from) * i / steps;
            for (var side = -1; side <= 1; side++)
            {
                var x = middle(z) + side * wide * (1 + 0.12f * MathF.Sin(z * 3 + side));
                // The ribbon lies a little above the ground so that it isn't swallowed by it, and
                // more so far away: 0.008 at z = 0, but about 0.047 at z = 19.3.
                var at = ribbon.Corner(new(x, height(x, z) + 0.008f + MathF.Max(0, z) * 0.002f, z));
                // Each row has three corners, so at - 3 is the same side one row back. Corner 4,
                // for example, closes the quad 0, 3, 4, 1. The first row and the left edge have
                // nothing to join yet.
                if (i > 0 && side > -1) ribbon.Quad(at - 4, at - 1, at, at - 3);
            }
        }
        new SceneObject("Path", land).Add<Model>(m => (m.Mesh, m.Material) = (ribbon.Done("path", 180), Soil));
    }

    static void House(SceneObject house)
    {
        Part(Forms.Box(new(1.5f, 1, 1.2f), 0.12f), new(0, 0.5f, 0), "#FFF1D6");
        Part(Forms.Extruded([new(-1, 0), new(1, 0), new(0, 0.95f)], 1.5f, 0.1f), new(0, 0.95f, 0), "#F2665A");
        Part(Forms.Box(new(0.24f, 0.7f, 0.24f), 0.05f), new(0.45f, 1.6f, 0.1f), "#D9846A");
        Part(Forms.Capsule(0.2f, 0.75f), new(0, 0.3f, -0.5f), "#8C5FC2");
        foreach (var x in new[] { -0.5f, 0.5f }) Part(Forms.Ball(0.14f), new(x, 0.58f, -0.52f), "#7FD0F2");

        // The places are local, so the parts stay together when the house is turned and scaled.
        void Part(Mesh mesh, Vector3 at, string color) =>
            new SceneObject(mesh.Name, house) { LocalPosition = at }.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Color = Color.Of(color), Ink = 4 }));
    }
}
