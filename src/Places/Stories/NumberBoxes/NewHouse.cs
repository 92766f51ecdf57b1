using Engine.Texts;

namespace Places.Stories.NumberBoxes;

/// <summary>A house on its first morning: walls, a window, an empty shelf with nine places, and no roof yet. So the boxes come from above.</summary>
static class NewHouse
{
    /// <summary>The new colour of the walls.</summary>
    const string Fresh = "#FFE08A";
    const float Back = 1.9f, WallTop = 2.06f, High = 0.45f, Low = 0.56f;

    /// <summary>On a narrow screen the shelf is narrower, and so are the rows on it.</summary>
    static float Fit => MathF.Min(1, Screen.Width / 1920f);
    static float Wide => 1.02f * Fit;
    /// <summary>How many things of each kind stand side by side, how large they are there, and how far apart. What doesn't fit into the row stands behind it.</summary>
    static readonly (int InRow, float Size, float Apart)[] Rows =
        [(1, 1.3f, 0), (2, 1.3f, 0.28f), (3, 1, 0.24f), (2, 1.15f, 0.3f), (3, 0.98f, 0.235f), (6, 1.25f, 0.115f), (4, 0.9f, 0.18f), (4, 0.95f, 0.18f), (4, 0.73f, 0.178f)];

    /// <summary>How large a thing of this kind is on the shelf: on the floor it is 1.</summary>
    public static float Size(int number) => Rows[number - 1].Size * MathF.Sqrt(Fit);

    public static void Put(Scene scene)
    {
        scene.Put("Sky").Add<Sky>(s => s.Look = new(Color.Of("#4FA9F2"), Color.Of("#A5DDFB"), Color.Of("#FFF3DA")) { SunSize = 0 });
        scene.Put("Sunlight").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.1f, 1.03f, 0.9f), new(48, 36, 0)));
        var all = scene.Put("House");
        all.Show("Floor", Forms.Box(new(14, 0.1f, 8), 0.01f), new(0, -0.085f, 0.2f), "#D9A066", ink: 0);
        for (var i = 0; i < 12; i++) all.Show("Gap", Forms.Box(new(14, 0.01f, 0.014f), 0.002f), new(0, -0.032f, -2.3f + i * 0.38f), "#BC8149", ink: 0);
        all.Show("Wall", Forms.Box(new(14, WallTop, 0.14f), 0.02f), new(0, WallTop / 2, Back + 0.3f), "#8ED8C4", ink: 0);
        all.Show("Beam", Forms.Box(new(14, 0.12f, 0.26f), 0.02f), new(0, WallTop, Back + 0.3f), "#E8B06C");
        all.Show("Skirting", Forms.Box(new(14, 0.16f, 0.06f), 0.02f), new(0, 0.05f, Back + 0.2f), "#FFFFFF", ink: 2);
        // Somebody hasn't finished painting.
        all.Show("Paint", Forms.Box(new(4, WallTop, 0.02f), 0.01f), new(-4.91f, WallTop / 2, Back + 0.226f), Fresh, ink: 0);
        float[] ends = [0.55f, 1.2f, 0.85f, 1.5f];
        for (var i = 0; i < ends.Length; i++) Stroke(all, -2.74f + i * 0.32f, ends[i]);
        Bucket(new("Bucket", all) { LocalPosition = new(-1.95f, -0.03f, 1.35f) });
        Window(new("Window", all) { LocalPosition = new(2.3f, 1.3f, Back + 0.2f) });
        Shelf(new("Shelf", all) { LocalPosition = new(0, 0, Back) });
    }

    /// <summary>A stroke of the brush, from the beam down to its round end.</summary>
    static void Stroke(SceneObject wall, float x, float end)
    {
        wall.Show("Paint", Forms.Box(new(0.34f, WallTop - end, 0.02f), 0.01f), new(x, (WallTop + end) / 2, Back + 0.226f), Fresh, ink: 0);
        wall.Show("Paint", Forms.Ball(0.17f, 26), new(x, end, Back + 0.226f), Fresh, ink: 0).LocalScale = new(1, 0.8f, 0.06f);
    }

    static void Bucket(SceneObject bucket)
    {
        bucket.Show("Tin", Forms.Cone(0.13f, 0.26f, 0.16f, 0.015f, 24), new(0, 0.13f, 0), "#C9D3E6");
        bucket.Show("Paint", Forms.Cylinder(0.145f, 0.012f, 0.004f, 24), new(0, 0.262f, 0), Fresh, ink: 0);
        bucket.Show("Brush", Forms.Cylinder(0.016f, 0.3f, 0.005f, 10), new(0.05f, 0.36f, 0), "#E2574C", ink: 2).LocalAngles = new(0, 0, -18);
        bucket.Add<Shadow>(s => s.Size = new(0.4f, 0.26f));
        bucket.Answers(Sounds.Clank_3);
    }

    static void Window(SceneObject window)
    {
        window.Show("Frame", Forms.Box(new(1, 1.1f, 0.1f), 0.05f), default, "#FFFFFF");
        window.Show("Pane", Forms.Box(new(0.82f, 0.92f, 0.06f), 0.03f), new(0, 0, -0.04f), "#B5E6FB", ink: 1, glow: 0.7f);
        window.Show("Hill", Forms.Ball(0.3f, 24), new(0, -0.33f, -0.06f), "#8FD36A", ink: 0, glow: 0.4f).LocalScale = new(1.3f, 0.4f, 0.05f);
        foreach (var size in new[] { new Vector3(0.05f, 0.92f, 0.05f), new Vector3(0.82f, 0.05f, 0.05f) }) window.Show("Bar", Forms.Box(size, 0.01f), new(0, 0, -0.08f), "#FFFFFF", ink: 2);
        window.Answers(Sounds.Knock_2);
    }

    static void Shelf(SceneObject shelf)
    {
        shelf.Show("Back", Forms.Box(new(3 * Wide, 3 * High, 0.03f), 0.01f), new(0, Low + 1.5f * High, 0.14f), "#C98746", ink: 0);
        for (var i = 0; i <= 3; i++)
        {
            shelf.Show("Board", Forms.Box(new(3 * Wide + 0.1f, 0.05f, 0.34f), 0.014f), new(0, Low + i * High, 0), "#F0BC78", ink: 4);
            shelf.Show("Side", Forms.Box(new(0.05f, 3 * High, 0.33f), 0.014f), new((i - 1.5f) * Wide, Low + 1.5f * High, 0), "#F0BC78", ink: 4);
        }
        foreach (var side in new[] { -1, 1 }) shelf.Show("Leg", Forms.Box(new(0.09f, Low, 0.26f), 0.02f), new(side * 1.42f * Wide, Low / 2 - 0.03f, 0), "#D99C58", ink: 4);
        for (var number = 1; number <= 9; number++)
            new SceneObject("Number", shelf) { LocalPosition = Place(number) + new Vector3(-Wide / 2 + 0.13f * Fit, High / 2 - 0.03f, -0.15f) }.Add<Sprite>(s => s.Picture = Sign($"{number}", 0.32f * Fit, "#FFF3D0"));
    }

    public static Picture Sign(string text, float size, string colour) => ToyLetters.Paint(text, size, Color.Of(colour), Color.Of("#7A4420"), Media.Find<Font>(Fonts.Letters));

    /// <summary>The middle of the board on which so many things belong, seen from the middle of the shelf.</summary>
    static Vector3 Place(int number) => new(((number - 1) % 3 - 1) * Wide, Low + 0.03f + (2 - (number - 1) / 3) * High, 0);

    /// <summary>Where one of them stands in the world, beside the number.</summary>
    public static Vector3 Place(int number, int which)
    {
        var (most, _, apart) = Rows[number - 1];
        var (row, inRow) = (which / most, Math.Min(most, number - which / most * most));
        return Place(number) + new Vector3(((which % most - (inRow - 1) / 2f) * apart + 0.09f) * Fit + row * 0.04f, row * 0.1f, Back - 0.08f + row * 0.12f);
    }
}
