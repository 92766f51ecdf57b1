namespace Places.Games.Drawing.DrawingGame;

/// <summary>Small copies of what the child has painted last. They hang in the studio until the program ends.</summary>
static class PhotoLine
{
    const int Most = 9, High = 150;

    static readonly List<Texture> Kept = [];

    public static void Keep(Texture photo)
    {
        Kept.Add(photo.Scaled(photo.Width * High / photo.Height, High));
        if (Kept.Count > Most) Kept.RemoveAt(0);
    }

    /// <summary>Hangs them on a line from one place to the other, the last one first. The line sags a little, and they sway.</summary>
    public static void Put(SceneObject wall, IReadOnlyList<Vector2> places, int order)
    {
        foreach (var (place, photo) in places.Zip(Enumerable.Reverse(Kept)))
        {
            var hangs = new SceneObject("Photo", wall) { LocalPosition = place.Deep(), LocalAngles = new(0, 0, World.Looks.Float(-4, 4)) };
            var size = new Vector2(1.05f * photo.Width / photo.Height, 1.05f);
            Sheet(hangs, null, size + new Vector2(0.2f), size.Y / 2 + 0.1f, order);
            Sheet(hangs, photo, size, size.Y / 2 + 0.1f, order + 1);
            hangs.AddSprite(Pictures.StudioPeg, 0, 0, order + 2).Object.LocalScale = new(0.8f);
            hangs.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (2.5f, 0, World.Looks.Float(3, 5)));
        }
    }

    static void Sheet(SceneObject hangs, Texture? photo, Vector2 size, float below, int order) =>
        new SceneObject("Sheet", hangs) { LocalPosition = new(0, -below, 0) }.Add<Sprite>(s => (s.Picture, s.FixedSize, s.Order) = (new(photo ?? Texture.White), size, order));
}
