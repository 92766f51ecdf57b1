namespace Game.Sets;

/// <summary>Outdoors: a lawn among round hills, alone or before the friends' house.</summary>
static class Outdoors
{
    static readonly Material Soil = new() { Name = "Soil", Ink = 0, Gloss = 0, Rim = 0 };
    static readonly Color DayPane = Color.Of("#A9DFFA"), LitPane = Color.Of("#FFDE7A");

    public static void Land(SceneObject all)
    {
        Ground(all, "Far", new(0, -1.2f, 66), 150, 60, (x, z) => 4.4f * Forms.Hill(x + 24, z, 19) + 5.6f * Forms.Hill(x - 6, z, 16) + 4 * Forms.Hill(x - 36, z, 18), "#8FCFC0", "#BCE6D2");
        Ground(all, "Behind", new(0, -0.4f, 32), 110, 34, (x, z) => 2.5f * Forms.Hill(x + 13, z, 11) + 1.9f * Forms.Hill(x - 12, z, 12), "#86CF80", "#B9E596");
        Ground(all, "Lawn", new(0, -0.03f, 8), 60, 24, static (_, _) => 0, "#7FCB57", "#A5DF66");
        var (green, gold) = (RoundTree.Form("#86D35C", "#55B348", 0.7f), RoundTree.Form("#D3EC6C", "#9FD045", 0.55f));
        foreach (var (mesh, x, z, size) in new[] { (green, -5.6f, 9f, 1.5f), (gold, -3.9f, 11f, 1.2f), (gold, 6.4f, 12f, 1.4f), (green, 4.9f, 9.5f, 1.6f), (green, 1.4f, 18f, 1.1f) })
        {
            var tree = new SceneObject("Tree", all) { LocalPosition = new(x, -0.05f, z), LocalScale = new(size), Angles = new(0, x * 20, 0) };
            tree.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Name = "Tree", Ink = 5, Gloss = 0.1f }));
            tree.Add<Shadow>(s => s.Size = new Vector2(1.3f, 0.8f) * size);
        }
        Clouds.Put(new("Clouds", all));
        Grass.Put(new("Grass", all), static (_, _) => -0.03f, 160);
    }

    /// <summary>Lighter on the tops, with soft uneven patches like the shadows of clouds.</summary>
    public static void Ground(SceneObject all, string name, Vector3 place, float width, float depth, Func<float, float, float> height, string low, string high)
    {
        var mesh = Forms.Ground(width, depth, 30, height);
        var (from, to) = (Color.Of(low), Color.Of(high));
        var tall = MathF.Max(1, mesh.Positions.Max(p => p.Y));
        mesh.Colors = [.. mesh.Positions.Select(p => Color.Lerp(from, to, Calc.Clamp01(0.4f + 0.6f * p.Y / tall + 0.22f * MathF.Sin(p.X * 0.8f + 2 * MathF.Sin(p.Z * 0.5f)) * MathF.Cos(p.Z * 0.9f))))];
        new SceneObject(name, all) { LocalPosition = place }.Add<Model>(m => (m.Mesh, m.Material) = (mesh, Soil));
    }

    public static void House(SceneObject all, bool night)
    {
        Land(all);
        var house = new SceneObject("House", all) { LocalPosition = new(1.2f, -0.05f, 7.6f), LocalScale = new(0.82f) };
        house.Show("Wall", Forms.Box(new(5.2f, 2.7f, 2), 0.15f), new(0, 1.3f, 1), "#FFF0D2");
        house.Show("Roof", Forms.Extruded([new(-3.1f, 0), new(3.1f, 0), new(2.3f, 1.5f), new(-2.3f, 1.5f)], 2.6f, 0.12f), new(0, 2.55f, 1), "#F0705F");
        house.Show("Door", Forms.Capsule(0.45f, 2.1f), new(-0.2f, 0.65f, 0), "#4FA8DE").LocalScale = new(1, 1, 0.2f);
        house.Show("Knob", Forms.Ball(0.05f, 12), new(0.1f, 0.75f, -0.13f), "#FFD95E", ink: 2);
        foreach (var x in new[] { -1.7f, 1.5f })
        {
            house.Show("Frame", Forms.Box(new(1.05f, 1.05f, 0.12f), 0.06f), new(x, 1.45f, 0), "#FFFFFF");
            foreach (var (px, py) in new[] { (-1, -1), (1, -1), (-1, 1), (1, 1) })
                LightPane(house.Show("Pane", Forms.Box(new(0.4f, 0.4f, 0.06f), 0.03f), new(x + px * 0.23f, 1.45f + py * 0.23f, -0.06f), "#FFFFFF", ink: 1).Get<Model>()!.Material, night ? 1 : 0);
            house.Show("Box", Forms.Box(new(1.1f, 0.2f, 0.26f), 0.05f), new(x, 0.82f, -0.12f), "#C98A4B", ink: 3);
            for (var i = 0; i < 5; i++) house.Show("Flower", Forms.Ball(0.1f, 14), new(x - 0.4f + i * 0.2f, 0.98f, -0.14f), i % 2 == 0 ? "#FF8FA8" : "#FFE08A", ink: 2);
        }
        if (night) new SceneObject("Lamp", house) { LocalPosition = new(-0.2f, 1.9f, -0.8f) }.Add<Light>(l => (l.Kind, l.Color, l.Reach, l.Strength) = (LightKind.Lamp, Color.Of("#FFCF7A"), 4, 0.2f));
    }

    /// <param name="share">0 is a window by day, 1 one behind which a lamp is lit.</param>
    public static void LightPane(Material pane, float share) => (pane.Color, pane.Glow) = (Color.Lerp(DayPane, LitPane, share), Calc.Lerp(0.2f, 1, share));
}
