using Places.Games.Drawing.Shared;

namespace Places.Games.Drawing.DrawingGame;

/// <summary>The easel stands between the model and the host, and its sheet is as wide as they leave room for.</summary>
static class Easel
{
    const float High = 7.7f, Rim = 0.42f;

    /// <summary>The width of the sheet.</summary>
    public static float Wide => Math.Clamp(10.8f * Screen.Width / Screen.Height - 8.2f, 7.2f, 12);

    public static Paper Put(SceneObject board)
    {
        var wide = Wide;
        var easel = new SceneObject("Sheet", board) { LocalPosition = new(0, 0.62f, 0) };
        easel.AddSprite(Pictures.EaselLegs, 0, -0.9f, 10);
        new SceneObject("Board", easel).Add<Sprite>(s => (s.Picture, s.Filling, s.FixedSize, s.Order) = (Media.Find<Picture>(Pictures.EaselBoard), Filling.Sliced, new(wide + Rim * 2, High + Rim * 2), 11));
        new SceneObject("Tray", easel) { LocalPosition = new(0, -High / 2 - 0.5f, 0) }.Add<Sprite>(s => (s.Picture, s.Filling, s.FixedSize, s.Order) = (Media.Find<Picture>(Pictures.EaselTray), Filling.Sliced, new(wide + 1.3f, 0.76f), 14));
        return new SceneObject("Paper", easel).Add<Paper>(p => (p.Size, p.Order) = (new(wide, High), 12));
    }
}
