using Places.Games.Drawing.Shared;

namespace Places.Games.Drawing.ColoringBookGame;

/// <summary>The open book. Beside it there is room for the one who holds the light, below it for the colours; on a narrow screen its corner makes way for the back button.</summary>
sealed class TentBook
{
    /// <summary>The shape of all pages.</summary>
    const float Shape = 1.6f;
    const float Beside = 4.1f, Rim = 0.28f, Rings = 0.62f;

    public SceneObject Board { get; }
    public Paper Paper { get; }
    /// <summary>Where its middle lies, in the board's units from the middle of the picture.</summary>
    public float Middle { get; }

    public TentBook(SceneObject board)
    {
        Board = board;
        var half = 5.4f * Screen.Width / Screen.Height;
        var wide = MathF.Min(12.1f, 2 * half - Beside - 0.9f);
        var size = new Vector2(wide, wide / Shape);
        Middle = MathF.Min(half - Beside - wide / 2, 2.95f - half + wide / 2);
        var book = new SceneObject("Book", board) { LocalPosition = new(Middle, wide > 11 ? 0.62f : -0.1f, 0) };
        new SceneObject("Cover", book) { LocalPosition = new(-0.2f, 0, 0) }.Add<Sprite>(s =>
            (s.Picture, s.Filling, s.FixedSize, s.Order) = (Media.Find<Picture>(Pictures.TentBook), Filling.Sliced, size + new Vector2(Rim * 2 + 0.4f, Rim * 2), 10));
        Paper = new SceneObject("Paper", book).Add<Paper>(p => (p.Size, p.Order) = (size, 12));
        var rings = (int)(size.Y / Rings);
        for (var i = 0; i < rings; i++) book.AddSprite(Pictures.TentRing, -wide / 2 - 0.44f, (i - (rings - 1) / 2f) * Rings, 14);
    }
}
