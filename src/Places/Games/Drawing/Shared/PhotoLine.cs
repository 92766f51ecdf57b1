namespace Places.Games.Drawing.Shared;

/// <summary>Small pictures on lines in the studio. What the child has painted hangs there.</summary>
static class PhotoLine
{
    const int Row = 3, Least = 6;

    /// <summary>Hangs them on three lines, the last one first. They sway a little.</summary>
    /// <param name="from">Where the lines begin and end on the wall.</param>
    public static void Put(SceneObject wall, float from, float to, float top, int order)
    {
        var apart = (to - from) / Row;
        foreach (var (row, pictures) in OwnPictures.All(Least).Chunk(Row).Index())
        {
            var line = new SceneObject("Line", wall) { LocalPosition = new((from + to) / 2, top - row * 1.12f, 0), LocalAngles = new(0, 0, row % 2 * 2 - 1) };
            Sheet(line, new(Texture.White), new(to - from, 0.035f), 0, order).Tint = Color.Of("#7D452D");
            foreach (var (column, picture) in pictures.Index())
            {
                var hangs = new SceneObject("Photo", line) { LocalPosition = new((column - (Row - 1) / 2f) * apart, 0, 0), LocalAngles = new(0, 0, World.Looks.Float(-4, 4)) };
                // Beside each other in any shape of picture, and not too high for the next line.
                var size = picture.Size * MathF.Min(apart * 0.86f / picture.Size.X, 0.78f / picture.Size.Y);
                Sheet(hangs, new(Texture.White), size + new Vector2(0.12f), size.Y / 2 + 0.04f, order + 1);
                Sheet(hangs, picture, size, size.Y / 2 + 0.04f, order + 2);
                hangs.AddSprite(Pictures.StudioPeg, 0, 0, order + 3).Object.LocalScale = new(0.5f);
                hangs.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (2.5f, 0, World.Looks.Float(3, 5)));
            }
        }
    }

    static Sprite Sheet(SceneObject under, Picture shown, Vector2 size, float below, int order) =>
        new SceneObject("Sheet", under) { LocalPosition = new(0, -below, 0) }.Add<Sprite>(s => (s.Picture, s.FixedSize, s.Order) = (shown, size, order));
}
