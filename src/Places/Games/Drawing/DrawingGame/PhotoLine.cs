namespace Places.Games.Drawing.DrawingGame;

/// <summary>Small copies of what the child has painted last. They hang in the studio until the program ends.</summary>
static class PhotoLine
{
    const int Most = 9, Row = 3;
    /// <summary>The height of a copy in pixels and on the wall.</summary>
    const int Pixels = 110;
    const float High = 0.78f;

    static readonly List<Texture> Kept = [];

    public static void Keep(Texture photo)
    {
        Kept.Add(photo.Scaled(photo.Width * Pixels / photo.Height, Pixels));
        if (Kept.Count > Most) Kept.RemoveAt(0);
    }

    /// <summary>Hangs them on three lines, the last one first. They sway a little.</summary>
    /// <param name="from">Where the lines begin and end on the wall.</param>
    public static void Put(SceneObject wall, float from, float to, float top, int order)
    {
        foreach (var (row, photos) in Enumerable.Reverse(Kept).Chunk(Row).Index())
        {
            var line = new SceneObject("Line", wall) { LocalPosition = new((from + to) / 2, top - row * 1.12f, 0), LocalAngles = new(0, 0, row % 2 * 2 - 1) };
            Sheet(line, Texture.White, new(to - from, 0.035f), 0, order).Tint = Color.Of("#7D452D");
            foreach (var (column, photo) in photos.Index())
            {
                var hangs = new SceneObject("Photo", line) { LocalPosition = new((column - 1) * (to - from) / Row, 0, 0), LocalAngles = new(0, 0, World.Looks.Float(-4, 4)) };
                var size = new Vector2(High * photo.Width / photo.Height, High);
                Sheet(hangs, Texture.White, size + new Vector2(0.12f), size.Y / 2 + 0.04f, order + 1);
                Sheet(hangs, photo, size, size.Y / 2 + 0.04f, order + 2);
                hangs.AddSprite(Pictures.StudioPeg, 0, 0, order + 3).Object.LocalScale = new(0.5f);
                hangs.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (2.5f, 0, World.Looks.Float(3, 5)));
            }
        }
    }

    static Sprite Sheet(SceneObject under, Texture shown, Vector2 size, float below, int order) =>
        new SceneObject("Sheet", under) { LocalPosition = new(0, -below, 0) }.Add<Sprite>(s => (s.Picture, s.FixedSize, s.Order) = (new(shown), size, order));
}
