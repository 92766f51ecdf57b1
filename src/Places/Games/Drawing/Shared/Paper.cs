namespace Places.Games.Drawing.Shared;

/// <summary>How thick a brush is, in the units of the sheet's size, and whether it takes paint away.</summary>
public sealed record PaintTool(float Width, bool Erases = false);

/// <summary>The colour and the brush of the next strokes. Without a colour nothing is painted, except by an eraser.</summary>
public sealed class LineConfig
{
    public Color? Color { get; set; }
    public PaintTool brush { get; set; } = new(0.62f);

    /// <summary>What the paint takes: 0 for nothing.</summary>
    internal uint Ink => brush.Erases ? 0 : (Color ?? default).Fade(1).Packed;
    internal bool Paints => brush.Erases || Color is not null;
}

/// <summary>
/// A sheet that takes wet paint from all fingers. It stands upright in the scene, facing the camera:
/// <code>
/// var paper = board.Add&lt;Paper>(p => p.Size = new(11, 7.6f));
/// paper.LineConfig.Color = Color.Of("#E8483F");
/// </code>
/// With a page it is a colouring book: a stroke stays in the region in which it began, and a tap pours the colour in.
/// </summary>
public sealed partial class Paper : Component, IPaintedByFingers
{
    /// <summary>The sheet's pixels from bottom to top.</summary>
    const int High = 840;

    readonly Dictionary<int, StrokePath> strokes = [];
    WetPaint? wet;
    bool painted;

    WetPaint Wet => wet ??= new((int)(High * Size.X / Size.Y), High);
    Vector2 Pixels => new(Wet.Shown.Width, Wet.Shown.Height);

    /// <summary>Width and height, before the object's scale. It is set once.</summary>
    public Vector2 Size { get; set; } = new(11, 7.6f);
    /// <summary>The place among the sprites around it. The page's lines are one above.</summary>
    public int Order { get; set; }
    public LineConfig LineConfig { get; } = new();
    /// <summary>The colours without ridges and light. Where there is no paint they are transparent.</summary>
    public Texture Painting => Wet.Colours;
    /// <summary>False while something else wants the fingers. The dot of a finger that has just begun goes, and one that painted begins anew after that.</summary>
    public bool TakesFingers
    {
        get;
        set
        {
            field = value;
            if (!value) foreach (var (finger, hand) in hands) if (hand.Taps) TakeBackDot(finger);
        }
    } = true;
    /// <summary>Sent in each frame in which paint went on.</summary>
    public Signal Painted { get; set; } = new();

    public override void OnWake()
    {
        Object.Add<Sprite>(s => (s.Picture, s.FixedSize, s.Order) = (new(Wet.Shown), Size, Order));
        // Nobody behind the sheet is touched through it.
        Object.Add<BoxShape>(b => b.Size = new(Size.X, Size.Y, 0.02f));
        Object.Add<InteractableObject>();
    }

    public override void OnFrame()
    {
        FollowFingers();
        SpreadPours();
    }

    public override void OnLateFrame()
    {
        if (painted) Painted.Send();
        painted = false;
    }

    public void Clear()
    {
        Wet.Clear();
        strokes.Clear();
        pours.Clear();
    }

    /// <summary>Paints from one place of the sheet to another, (0, 0) bottom left to (1, 1). A finger that goes on where it was draws one smooth line. Friends and helpers may paint, too.</summary>
    public void Stroke(int finger, Vector2 from, Vector2 to)
    {
        if (!LineConfig.Paints) return;
        var (start, place) = (from * Pixels, to * Pixels);
        var goesOn = strokes.TryGetValue(finger, out var path) && Vector2.DistanceSquared(path.End, start) < 100;
        if (!goesOn)
        {
            strokes[finger] = path = new(Wet.Begin(), start, LineConfig.brush.Width / Size.Y * High / 2) { Region = RegionAt(from) };
            Lay(path, path.Dot());
        }
        if (place != start || goesOn) Lay(path!, path!.To(place));
    }

    void Lay(StrokePath path, IReadOnlyList<LinePoint> piece)
    {
        if (piece.Count == 0) return;
        var above = int.MaxValue;
        foreach (var other in strokes.Values) if (other.Number > path.Number) above = Math.Min(above, other.Number);
        Wet.Lay(piece, path.GoesOn, LineConfig.Ink, path.Number, path.Region, above);
        painted = true;
    }
}
