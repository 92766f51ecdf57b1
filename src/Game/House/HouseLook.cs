using Game.Effects;

namespace Game.House;

/// <summary>What all rooms of the house have in common, so that a child knows his home: honey-coloured wood, a round window, and light from the upper left.</summary>
static class HouseLook
{
    public const string Wood = "#E9B777", DarkWood = "#B97C48", Plaster = "#FFE3C4", Beam = "#A56B3E", Frame = "#FFF6E4";

    /// <summary>Sun through the window. The room's own air is warm.</summary>
    public static Light[] Light(Scene scene) =>
    [
        scene.Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.05f, 0.99f, 0.9f), new(46, 38, 0))),
        scene.Put("Air").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.68f, 0.61f, 0.62f)))
    ];

    /// <summary>Boards from left to right.</summary>
    public static SceneObject Floor(SceneObject room, float width, float depth, float near)
    {
        var floor = new SceneObject("Boards", room);
        floor.Show("Boards", Forms.Box(new(width, 0.1f, depth), 0.01f), new(0, -0.05f, near + depth / 2), Wood, ink: 0);
        var boards = (int)MathF.Round(depth / 0.36f);
        for (var i = 1; i < boards; i++) floor.Show("Gap", Forms.Box(new(width, 0.008f, 0.014f), 0.002f), new(0, 0, near + i * depth / boards), "#CF965A", ink: 0);
        return floor;
    }

    /// <summary>Light plaster between beams, with a skirting board.</summary>
    public static SceneObject Wall(SceneObject room, float width, float height, float z)
    {
        var wall = new SceneObject("Wall", room) { LocalPosition = new(0, 0, z) };
        wall.Show("Plaster", Forms.Box(new(width, height, 0.1f), 0.01f), new(0, height / 2, 0.05f), Plaster, ink: 0);
        wall.Show("Skirting", Forms.Box(new(width, 0.16f, 0.06f), 0.02f), new(0, 0.08f, -0.02f), DarkWood, ink: 2);
        wall.Show("Beam", Forms.Box(new(width, 0.14f, 0.12f), 0.03f), new(0, height - 0.07f, -0.04f), Beam, ink: 3);
        return wall;
    }

    /// <summary>The round window that every room has. Its glass takes the colour of the hour.</summary>
    /// <param name="glass">Another hour than the one on the clock.</param>
    public static SceneObject Window(SceneObject wall, Vector2 at, float size = 0.45f, string? glass = null)
    {
        var window = new SceneObject("Window", wall) { LocalPosition = new(at.X, at.Y, -0.03f) };
        var upright = new Vector3(90, 0, 0);
        window.Show("Frame", Forms.Cylinder(size, 0.12f, 0.04f, 48), default, Frame, ink: 4).LocalAngles = upright;
        window.Show("Glass", Forms.Cylinder(size * 0.82f, 0.14f, 0.01f, 48), default, glass ?? Glass(), ink: 1, glow: 0.5f).LocalAngles = upright;
        foreach (var turn in new[] { 0, 90 }) window.Show("Bar", Forms.Box(new(size * 1.66f, 0.045f, 0.16f), 0.015f), default, Frame, ink: 2).LocalAngles = new(0, 0, turn);
        return window;
    }

    /// <summary>The sky follows the clock on the wall.</summary>
    public static SkyLook Sky() => App.WallClock().Hour switch { >= 6 and < 10 => SkyLook.Morning, >= 10 and < 18 => SkyLook.Day, >= 18 and < 21 => SkyLook.Evening, _ => SkyLook.Night };

    /// <summary>What one sees through a window now.</summary>
    static string Glass() => App.WallClock().Hour switch { >= 6 and < 10 => "#FFE0B8", >= 10 and < 18 => "#A9E0FA", >= 18 and < 21 => "#F5A38F", _ => "#38428F" };
}
