namespace Places.Games.Drawing.StickerGame;

/// <summary>What the winter has left on the walls of the barn, left and right of its door: beams, a window with snow on it, a lantern, tools.</summary>
static class BarnWall
{
    const string Timber = "#7B5068", Iron = "#6F7C9C";

    /// <param name="wall">Its origin is on the ground below the middle of the door.</param>
    /// <param name="from">From the middle to the wings of the door.</param>
    public static void Put(SceneObject wall, float from)
    {
        foreach (var way in new[] { -1, 1 })
        {
            foreach (var x in new[] { from + 0.12f, from + 2.05f, from + 3.98f }) wall.Show("Post", Forms.Box(new(0.2f, 6, 0.16f), 0.03f), new(way * x, 3, -0.1f), Timber, ink: 3);
            wall.Show("Rail", Forms.Box(new(4, 0.18f, 0.13f), 0.03f), new(way * (from + 2), 1.32f, -0.09f), Timber, ink: 3);
            wall.Show("Brace", Forms.Box(new(0.14f, 1.1f, 0.12f), 0.03f), new(way * (from + 1.7f), 3.02f, -0.09f), Timber, ink: 3).LocalAngles = new(0, 0, way * 45);
        }
        Window(new("Window", wall) { LocalPosition = new(-from - 0.94f, 1.98f, -0.08f) });
        Lantern(new("Lantern", wall) { LocalPosition = new(from + 0.72f, 2.35f, -0.24f) });
        Horseshoe(new("Horseshoe", wall) { LocalPosition = new(from + 1.42f, 2.35f, -0.1f) });
        Broom(new("Broom", wall) { LocalPosition = new(from + 2.5f, 1.5f, -0.2f), LocalAngles = new(0, 0, 7) });
    }

    /// <summary>Four panes full of morning, and last night's snow on the sill.</summary>
    static void Window(SceneObject window)
    {
        window.Show("Frame", Forms.Box(new(1.16f, 1.06f, 0.1f), 0.05f), default, "#FFF0D8", ink: 3);
        foreach (var (x, y) in new[] { (-1, -1), (1, -1), (-1, 1), (1, 1) }) window.Show("Pane", Forms.Box(new(0.44f, 0.4f, 0.04f), 0.03f), new(x * 0.26f, y * 0.24f, -0.05f), y > 0 ? "#A9DDFB" : "#D5F0FF", ink: 2, glow: 0.6f);
        foreach (var (x, wide) in new[] { (-0.3f, 0.3f), (0.02f, 0.36f), (0.36f, 0.24f) }) window.Show("Snow", Forms.Ball(1, 20), new(x, -0.5f, -0.12f), "#FFFFFF", ink: 2, glow: 0.3f).LocalScale = new(wide, 0.11f, 0.1f);
        window.Answers(Sounds.Pane_1);
    }

    static void Lantern(SceneObject lantern)
    {
        lantern.Show("Hook", Forms.Box(new(0.05f, 0.05f, 0.3f), 0.02f), new(0, 0.42f, 0.1f), Iron, ink: 2);
        lantern.Show("Handle", Forms.Tube([.. Enumerable.Range(0, 9).Select(i => new Vector3(0.13f * MathF.Cos(i * MathF.PI / 8), 0.22f + 0.2f * MathF.Sin(i * MathF.PI / 8), 0))], _ => 0.014f, 8), default, Iron, ink: 2);
        lantern.Show("Lid", Forms.Cone(0.19f, 0.14f, 0.06f, 0.02f, 20), new(0, 0.2f, 0), "#E0605A", ink: 3);
        lantern.Show("Glass", Forms.Cylinder(0.14f, 0.28f, 0.05f, 20), default, "#FFE28A", ink: 2, glow: 1);
        lantern.Show("Foot", Forms.Cylinder(0.19f, 0.08f, 0.02f, 20), new(0, -0.18f, 0), "#E0605A", ink: 3);
        lantern.AddSprite(Pictures.Glow, 0, 0, -70).Tint = Color.Of("#FFD77A").Fade(0.5f);
        lantern.Answers(Sounds.LightTouch_2);
    }

    static void Horseshoe(SceneObject shoe)
    {
        shoe.Show("Iron", Forms.Tube([.. Enumerable.Range(0, 13).Select(i => (0.36f + i / 12f * 5.56f) is var turn ? new Vector3(0.2f * MathF.Sin(turn), 0.24f * MathF.Cos(turn), 0) : default)], _ => 0.05f, 10), default, Iron, ink: 3);
        shoe.Answers(Sounds.Clank_3);
    }

    static void Broom(SceneObject broom)
    {
        broom.Show("Stick", Forms.Cylinder(0.035f, 1.9f, 0.01f, 10), new(0, 0.2f, 0), "#E9B877", ink: 3);
        broom.Show("Twigs", Forms.Cone(0.3f, 0.6f, 0.08f, 0.03f, 18), new(0, -0.9f, 0), "#EFC566", ink: 3).LocalScale = new(1, 1, 0.4f);
        broom.Show("String", Forms.Cylinder(0.14f, 0.08f, 0.02f, 16), new(0, -0.68f, 0), "#C0604E", ink: 0).LocalScale = new(1, 1, 0.5f);
    }
}
