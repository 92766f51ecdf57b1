namespace Game.Sets;

/// <summary>Indoors: a room to play in, with a window that shows the time of day.</summary>
static class Nursery
{
    const float Back = 3.2f;

    public static void Floor(SceneObject all)
    {
        all.Show("Boards", Forms.Box(new(16, 0.1f, 8), 0.01f), new(0, -0.09f, 0.2f), "#F2C78E", ink: 0);
        for (var i = 0; i < 10; i++) all.Show("Gap", Forms.Box(new(16, 0.01f, 0.015f), 0.002f), new(0, -0.036f, -2.2f + i * 0.56f), "#DDA968", ink: 0);
        foreach (var (size, color) in new[] { (1.5f, "#8F7BE0"), (1.25f, "#FFE9B8"), (0.95f, "#8F7BE0") })
            all.Show("Rug", Forms.Cylinder(size, 0.012f, 0.004f, 56), new(0.5f, -0.04f + (1.5f - size) * 0.012f, 0.9f), color, ink: 0);
    }

    public static void Wall(SceneObject all, bool night)
    {
        all.Show("Wall", Forms.Box(new(16, 6, 0.1f), 0.01f), new(0, 2.9f, Back), "#FFDCC2", ink: 0);
        for (var i = -8; i < 8; i++) all.Show("Stripe", Forms.Box(new(0.34f, 6, 0.001f), 0), new(i * 0.9f + 0.3f, 2.9f, Back - 0.06f), "#FFE9D8", ink: 0);
        all.Show("Board", Forms.Box(new(16, 0.22f, 0.08f), 0.02f), new(0, 0.06f, Back - 0.08f), "#FFFFFF", ink: 2);

        var window = new SceneObject("Window", all) { LocalPosition = new(0.9f, 1.35f, Back - 0.12f) };
        window.Show("Frame", Forms.Box(new(1.7f, 1.4f, 0.12f), 0.06f), default, "#FFFFFF");
        foreach (var x in new[] { -1, 1 })
        {
            window.Show("Pane", Forms.Box(new(0.7f, 1.16f, 0.06f), 0.03f), new(x * 0.385f, 0, -0.05f), night ? "#39418F" : "#9FDCFA", ink: 1, glow: 0.6f);
            window.Show("Curtain", Forms.Tube([new(x * 1.02f, 0.8f, 0), new(x * 0.99f, 0.2f, 0), new(x * 1.1f, -0.66f, 0)], t => 0.12f + 0.06f * t), new(0, 0, -0.1f), "#FF9EB5");
        }
        if (night) window.Show("Moon", Forms.Ball(0.15f, 24), new(0.45f, 0.25f, -0.07f), "#FFF4C9", ink: 0, glow: 1).LocalScale = new(1, 1, 0.2f);
        else window.Show("Cloud", Forms.Ball(0.2f, 24), new(-0.4f, 0.15f, -0.07f), "#FFFFFF", ink: 0, glow: 0.8f).LocalScale = new(1.3f, 0.6f, 0.15f);
        window.Show("Sill", Forms.Box(new(1.9f, 0.09f, 0.26f), 0.03f), new(0, -0.74f, -0.08f), "#FFFFFF");

        window.Show("Rail", Forms.Tube([new(-1.25f, 0.86f, -0.1f), new(1.25f, 0.86f, -0.1f)], _ => 0.035f, 10), default, "#C98A4B", ink: 3);

        var shelf = new SceneObject("Shelf", all) { LocalPosition = new(-0.9f, 1.3f, Back - 0.25f) };
        shelf.Show("Board", Forms.Box(new(1.3f, 0.07f, 0.3f), 0.02f), default, "#C98A4B");
        foreach (var (x, height, color) in new[] { (-0.5f, 0.36f, "#6FC1F2"), (-0.39f, 0.3f, "#FFD95E"), (-0.28f, 0.38f, "#FF8FA8") })
            shelf.Show("Book", Forms.Box(new(0.09f, height, 0.2f), 0.015f), new(x, 0.035f + height / 2, 0), color, ink: 3);
        shelf.Show("Ball", Forms.Ball(0.14f, 24), new(0.32f, 0.17f, 0), "#7BD089", ink: 4);
        // Some blocks lie on the floor.
        foreach (var (x, y, turn, color) in new[] { (2.1f, 0.11f, 12f, "#FF8FA8"), (2.38f, 0.11f, -8f, "#6FC1F2"), (2.22f, 0.33f, 20f, "#FFD95E") })
            all.Show("Block", Forms.Box(new(0.22f, 0.22f, 0.22f), 0.03f), new(x, y, Back - 0.6f), color, ink: 4).LocalAngles = new(0, turn, 0);
        if (night) new SceneObject("Lamp", all) { LocalPosition = new(-0.6f, 2.2f, 1.2f) }.Add<Light>(l => (l.Kind, l.Color, l.Reach, l.Strength) = (LightKind.Lamp, Color.Of("#FFC98A"), 5, 0.4f));
    }
}
