namespace Places.Garden.Building;

/// <summary>The seven parts of a house that looks like the one who will live in it: sea-green, with yellow plates on its back, and a little hole for a tail.</summary>
static class HouseKit
{
    public const string Green = "#4FC7AE", Cream = "#FFE9C6", Yellow = "#FFCF4A", Coral = "#FF7F72", Glass = "#9AD6EF", Wood = "#D99A62";

    /// <summary>Where the tail looks out, as seen from the house.</summary>
    public static readonly Vector3 TailHole = new(0.79f, 0.36f, -0.64f);
    /// <summary>The opening of the chimney.</summary>
    public static readonly Vector3 ChimneyTop = new(0.56f, 2.5f, 0.1f);

    static readonly Vector3 Upright = new(90, 0, 0);

    /// <param name="Place">Its middle, as seen from the house.</param>
    /// <param name="At">Where it lies before that: its share of the picture's width, and how far behind the friends' line.</param>
    public sealed record Part(string Name, Vector3 Place, Vector2 At, float Size, Action<SceneObject> Build);

    public static readonly Part[] Parts =
    [
        new("Floor", new(0, 0.06f, 0), new(0.36f, -1.15f), 0.42f, Floor),
        new("Back wall", new(0, 0.77f, 0.6f), new(0.865f, 0.95f), 0.5f, BackWall),
        new("Left wall", new(-0.74f, 0.77f, -0.55f), new(0.77f, 0.1f), 0.6f, part => Wall(part, -1)),
        new("Right wall", new(0.74f, 0.77f, -0.55f), new(0.95f, 0.1f), 0.6f, part => Wall(part, 1)),
        new("Door", new(0, 0.72f, -0.66f), new(0.85f, -1.1f), 0.4f, Door),
        new("Roof", new(0, 1.8f, 0), new(0.57f, -1.1f), 0.4f, Roof),
        new("Chimney", new(0.56f, 2.28f, 0.1f), new(0.715f, -1.05f), 0.75f, Chimney)
    ];

    static void Floor(SceneObject part)
    {
        part.Show("Boards", Forms.Box(new(2.1f, 0.12f, 1.6f), 0.04f), default, Wood);
        for (var i = -2; i <= 2; i++) part.Show("Gap", Forms.Box(new(0.02f, 0.01f, 1.5f), 0.004f), new(i * 0.36f, 0.06f, 0), "#B97845", ink: 0);
    }

    static void BackWall(SceneObject part)
    {
        part.Show("Plaster", Forms.Box(new(1.8f, 1.3f, 0.1f), 0.04f), default, Cream);
        part.Show("Skirting", Forms.Box(new(1.7f, 0.14f, 0.06f), 0.02f), new(0, -0.55f, -0.05f), Coral, ink: 2);
        Window(part, new(0, 0.22f, -0.05f), 0.24f);
    }

    /// <summary>A narrow piece of the front with a window, and the side wall behind it.</summary>
    static void Wall(SceneObject part, int side)
    {
        part.Show("Front", Forms.Box(new(0.44f, 1.3f, 0.1f), 0.04f), default, Cream);
        part.Show("Side", Forms.Box(new(0.1f, 1.3f, 1.2f), 0.04f), new(side * 0.17f, 0, 0.58f), Cream);
        part.Show("Foot", Forms.Box(new(0.46f, 0.12f, 0.14f), 0.03f), new(0, -0.59f, 0), Coral, ink: 3);
        Window(part, new(0, 0.22f, -0.05f), 0.15f);
        if (side < 0) return;
        part.Show("Rim", Forms.Cylinder(0.12f, 0.06f, 0.02f, 28), new(0.05f, -0.41f, -0.05f), Yellow, ink: 3).LocalAngles = Upright;
        part.Show("Hole", Forms.Cylinder(0.085f, 0.07f, 0.01f, 28), new(0.05f, -0.41f, -0.05f), "#5A3B4A", ink: 0).LocalAngles = Upright;
    }

    static void Window(SceneObject part, Vector3 at, float size)
    {
        part.Show("Frame", Forms.Cylinder(size, 0.07f, 0.025f, 36), at, Coral, ink: 3).LocalAngles = Upright;
        part.Show("Glass", Forms.Cylinder(size * 0.76f, 0.09f, 0.01f, 36), at, Glass, ink: 1, glow: 0.4f).LocalAngles = Upright;
        foreach (var turn in new[] { 0, 90 }) part.Show("Bar", Forms.Box(new(size * 1.5f, 0.03f, 0.14f), 0.01f), at, Coral, ink: 0).LocalAngles = new(0, 0, turn);
    }

    /// <summary>A wide round frame with a heart over it.</summary>
    static void Door(SceneObject part)
    {
        const float half = 0.5f, foot = -0.6f, bend = 0.1f;
        Vector3[] path = [new(-half, foot, 0), new(-half, -0.2f, 0), .. Enumerable.Range(0, 13).Select(i => new Vector3(-MathF.Cos(i * MathF.PI / 12) * half, bend + MathF.Sin(i * MathF.PI / 12) * half * 0.92f, 0)), new(half, -0.2f, 0), new(half, foot, 0)];
        part.Show("Frame", Forms.Tube(path, static _ => 0.07f, 14), default, Green);
        var heart = new SceneObject("Heart", part) { LocalPosition = new(0, 0.6f, -0.07f) };
        foreach (var side in new[] { -1, 1 }) heart.Show("Half", Forms.Capsule(0.06f, 0.2f, 20), new(side * 0.037f, 0, 0), Coral, ink: 3).LocalAngles = new(0, 0, side * 42);
    }

    static void Roof(SceneObject part)
    {
        part.Show("Tiles", Forms.Extruded([new(-1.28f, -0.38f), new(1.28f, -0.38f), new(0.72f, 0.34f), new(-0.72f, 0.34f)], 1.7f, 0.1f), default, Green);
        part.Show("Eaves", Forms.Box(new(2.62f, 0.12f, 1.78f), 0.05f), new(0, -0.36f, 0), "#35A08C");
        foreach (var (x, size) in new[] { (-0.5f, 0.8f), (-0.17f, 1), (0.17f, 0.8f) })
            part.Show("Plate", Forms.Cone(0.17f, 0.34f, 0, 0.05f, 24), new(x, 0.44f, -0.4f), Yellow, ink: 4).LocalScale = new(size, size, size * 0.5f);
        part.Show("LidLeft", Terrace.Arc(0.16f, 0.025f), new(-0.34f, 0.08f, -0.87f), "#2B7D70", ink: 0);
        part.Show("LidRight", Terrace.Arc(0.16f, 0.025f), new(0.34f, 0.08f, -0.87f), "#2B7D70", ink: 0);
    }

    static void Chimney(SceneObject part)
    {
        part.Show("Bricks", Forms.Box(new(0.26f, 0.42f, 0.26f), 0.04f), default, Coral);
        part.Show("Cap", Forms.Box(new(0.34f, 0.08f, 0.34f), 0.03f), new(0, 0.2f, 0), Cream, ink: 3);
    }
}
