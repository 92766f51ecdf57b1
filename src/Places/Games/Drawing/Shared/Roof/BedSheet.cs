namespace Places.Games.Drawing.Shared.Roof;

/// <summary>A sheet on the washing line, with some socks beside it.</summary>
sealed class BedSheet
{
    const float Beside = 4.3f, Hem = 0.24f;

    public Paper Paper { get; }
    /// <summary>The pegs, which aren't in the photo.</summary>
    public SceneObject Frame { get; }
    /// <summary>Where its middle lies, in the board's units from the middle of the picture.</summary>
    public float Middle { get; }

    public BedSheet(SceneObject board, float shape)
    {
        var half = 5.4f * Screen.Width / Screen.Height;
        var wide = MathF.Min(11.6f, 2 * half - Beside - 0.9f);
        var size = new Vector2(wide, wide / shape);
        Middle = MathF.Min(half - Beside - wide / 2, 2.7f - half + wide / 2);
        var hangs = new SceneObject("BedSheet", board) { LocalPosition = new(Middle, wide > 10 ? 0.75f : 0.2f, 0) };
        var top = size.Y / 2 + Hem;
        Frame = new("Frame", hangs);
        new SceneObject("Line", hangs).Add<Line>(l =>
        {
            l.Own = true;
            l.Points = [new(-half * 2, top + 0.5f, 0), new(0, top - 0.02f, 0), new(half * 2, top + 0.5f, 0)];
            l.Width = 0.022f;
            l.Tint = Color.Of("#8A6A5B");
            l.Order = 9;
        });
        new SceneObject("Hem", hangs).Add<Sprite>(s => (s.Picture, s.Filling, s.FixedSize, s.Order) = (Media.Find<Picture>(Pictures.RoofSheet), Filling.Sliced, size + new Vector2(Hem * 2), 10));
        Paper = new SceneObject("Paper", hangs).Add<Paper>(p => (p.Size, p.Order) = (size, 12));
        foreach (var x in new[] { -0.46f, -0.15f, 0.15f, 0.46f }) Frame.AddSprite(Pictures.RoofPeg, x * wide, top, 16);
        foreach (var (x, lean) in new[] { (0.9f, 16f), (1.9f, 21) })
        {
            var sock = hangs.AddSprite(Pictures.RoofSock, wide / 2 + x, top + 0.06f + x * 0.04f, 11).Object;
            (sock.LocalScale, sock.LocalAngles) = (new(0.72f), new(0, 0, lean));
            sock.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (9, 0.03f, 0.7f + x * 0.15f));
            hangs.AddSprite(Pictures.RoofPeg, wide / 2 + x, top + 0.1f + x * 0.04f, 16).Object.LocalScale = new(0.8f);
        }
    }
}
