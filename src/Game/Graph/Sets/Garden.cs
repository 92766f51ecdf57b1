using Game.Effects;

namespace Game.Graph.Sets;

/// <summary>Outdoors: a lawn among round hills, alone or before the friends' house.</summary>
static class Garden
{
    public static void Land(SceneObject all)
    {
        all.Show("Lawn", Forms.Ground(120, 60), new(0, -0.04f, 20), "#8ED16A", ink: 0);
        foreach (var (x, z, size, color) in new[] { (-16f, 34f, 9f, "#7CC765"), (5f, 42f, 13f, "#8AD08C"), (21f, 34f, 10f, "#7CC765") })
            all.Show("Hill", Forms.Ball(), new(x, -1.5f, z), color, ink: 0).LocalScale = new Vector3(2.4f, 0.62f, 1) * size;
        foreach (var (x, z, size) in new[] { (-4.3f, 6f, 0.9f), (3.9f, 7f, 1.1f), (5.6f, 6f, 0.7f) }) Bush(all, new(x, 0, z), size);
        string[] petals = ["#FFFFFF", "#FFD95E", "#FF9EB5", "#B9A2FF"];
        for (var i = 0; i < 34; i++)
        {
            var (x, z) = (i * 2.39f % 9 - 4.5f, 1.4f + i * 1.37f % 5);
            var flower = all.Show("Flower", Forms.Ball(0.035f, 10), new(x, 0.03f, z), petals[i % petals.Length], ink: 1);
            flower.LocalScale = new(1, 0.6f, 1);
        }
    }

    static void Bush(SceneObject all, Vector3 place, float size)
    {
        var bush = new SceneObject("Bush", all) { LocalPosition = place, LocalScale = new(size) };
        foreach (var (x, y, r) in new[] { (0f, 0.5f, 0.8f), (-0.75f, 0.3f, 0.55f), (0.7f, 0.36f, 0.6f) }) bush.Show("Leaves", Forms.Ball(), new(x, y, 0), "#58BE62").LocalScale = new(r * 2);
        bush.Add<Shadow>(s => s.Size = new Vector2(1.4f, 0.7f) * size);
    }

    public static void House(SceneObject all, bool night)
    {
        Land(all);
        var house = new SceneObject("House", all) { LocalPosition = new(0.9f, 0, 6.4f) };
        house.Show("Wall", Forms.Box(new(5.2f, 2.7f, 2), 0.15f), new(0, 1.3f, 1), "#FFF0D2");
        house.Show("Roof", Forms.Extruded([new(-3.1f, 0), new(3.1f, 0), new(2.3f, 1.5f), new(-2.3f, 1.5f)], 2.6f, 0.12f), new(0, 2.55f, 1), "#F0705F");
        house.Show("Door", Forms.Capsule(0.45f, 2.1f), new(-0.2f, 0.65f, 0), "#4FA8DE").LocalScale = new(1, 1, 0.2f);
        house.Show("Knob", Forms.Ball(0.05f, 12), new(0.1f, 0.75f, -0.13f), "#FFD95E", ink: 2);
        foreach (var x in new[] { -1.7f, 1.5f })
        {
            house.Show("Frame", Forms.Box(new(1.05f, 1.05f, 0.12f), 0.06f), new(x, 1.45f, 0), "#FFFFFF");
            foreach (var (px, py) in new[] { (-1, -1), (1, -1), (-1, 1), (1, 1) })
                house.Show("Pane", Forms.Box(new(0.4f, 0.4f, 0.06f), 0.03f), new(x + px * 0.23f, 1.45f + py * 0.23f, -0.06f), night ? "#FFDE7A" : "#A9DFFA", ink: 1, glow: night ? 1 : 0.2f);
            house.Show("Box", Forms.Box(new(1.1f, 0.2f, 0.26f), 0.05f), new(x, 0.82f, -0.12f), "#C98A4B", ink: 3);
            for (var i = 0; i < 5; i++) house.Show("Flower", Forms.Ball(0.1f, 14), new(x - 0.4f + i * 0.2f, 0.98f, -0.14f), i % 2 == 0 ? "#FF8FA8" : "#FFE08A", ink: 2);
        }
        if (night) new SceneObject("Lamp", house) { LocalPosition = new(-0.2f, 1.9f, -0.8f) }.Add<Light>(l => (l.Kind, l.Color, l.Reach) = (LightKind.Lamp, Color.Of("#FFCF7A"), 5));
    }
}
