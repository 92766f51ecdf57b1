using Places.Games.Drawing.Shared;

namespace Places.Games.Drawing.DrawingGame;

/// <summary>The easel stands between the model and the host, and its sheet is as wide as they leave room for. The model needs more.</summary>
static class Easel
{
    const float High = 7.6f, Rim = 0.42f, ForModel = 4.35f, ForHost = 3.25f;

    /// <summary>The width of the sheet.</summary>
    static float Wide => Math.Clamp(10.8f * Screen.Width / Screen.Height - ForModel - ForHost - Rim * 2, 7, 12);
    static float Middle => (ForModel - ForHost) / 2;
    /// <summary>Its right edge.</summary>
    public static float Right => Middle + Wide / 2 + Rim;

    public static Paper Put(SceneObject board)
    {
        var wide = Wide;
        var easel = new SceneObject("Sheet", board) { LocalPosition = new(Middle, 0.7f, 0) };
        easel.AddSprite(Pictures.EaselLegs, 0, -0.9f, 10);
        new SceneObject("Board", easel).Add<Sprite>(s => (s.Picture, s.Filling, s.FixedSize, s.Order) = (Media.Find<Picture>(Pictures.EaselBoard), Filling.Sliced, new(wide + Rim * 2, High + Rim * 2), 11));
        new SceneObject("Tray", easel) { LocalPosition = new(0, -High / 2 - 0.5f, 0) }.Add<Sprite>(s => (s.Picture, s.Filling, s.FixedSize, s.Order) = (Media.Find<Picture>(Pictures.EaselTray), Filling.Sliced, new(wide + 1.3f, 0.76f), 14));
        return new SceneObject("Paper", easel).Add<Paper>(p => (p.Size, p.Order) = (new(wide, High), 12));
    }
}
