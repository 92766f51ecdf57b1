namespace Places.Games.Drawing.Shared.Roof;

/// <summary>The photo of the picture gets a tail, and the wind takes it.</summary>
public sealed class Kite : Component
{
    const float Rises = 4.5f, Wide = 3;

    /// <summary>The flat world in which it flies, and the sheet where it begins.</summary>
    public SceneObject Board { get; set; } = null!;
    public Paper From { get; set; } = null!;

    public void Fly(Texture photo)
    {
        // The wind takes the sheet off the line.
        From.Object.Parent!.Active = false;
        var kite = new SceneObject("Kite", Board) { LocalPosition = Board.ToLocal(From.PlaceOf(new(0.5f))) };
        var size = new Vector2(Wide, Wide * photo.Height / photo.Width);
        new SceneObject("Frame", kite).Add<Sprite>(s => (s.Picture, s.FixedSize, s.Order) = (new(Texture.White), size + new Vector2(0.24f), 50));
        new SceneObject("Photo", kite).Add<Sprite>(s => (s.Picture, s.FixedSize, s.Order) = (new(photo), size, 51));
        var tail = kite.AddSprite(Pictures.KiteTail, 0, -size.Y / 2, 49).Object;
        tail.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (14, 0.06f, 0.9f));
        kite.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (7, 0, 1.3f));
        kite.LocalScale = new(0.3f);
        kite.ScaleTo(1.1f, 0.7f).Ease(Ease.BackOut);
        var edge = 5.4f * Screen.Width / Screen.Height;
        kite.MoveTo(new(edge - 2.6f, 2.6f, 0), Rises, local: true).Ease(Ease.SineBoth);
    }
}
