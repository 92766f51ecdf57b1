namespace Engine.Interface;

/// <summary>The direction in which a picture is filled when <see cref="Image.Fill"/> is less than 1.</summary>
public enum FillWay { ToRight, ToLeft, ToTop, ToBottom, Clockwise, Anticlockwise }

/// <summary>A picture in a box. Without a picture it is a plain area in the colour of its tint.</summary>
public sealed class Image : Element
{
    /// <summary>Converts the size of a picture in the world to the canvas, so that 100 units of a drawing are 100 pixels.</summary>
    const float Unit = 100;

    /// <summary>A box without a size gets the size of the picture.</summary>
    public Picture? Picture
    {
        get;
        set
        {
            field = value;
            if (Box.Sized) return;
            TakeOwnSize();
            Box.Sized = false;
        }
    }

    public Filling Filling { get; set; }
    /// <summary>How much of the picture is visible, 0 to 1: for jars that fill, clocks that run. <see cref="FillWay.Clockwise"/> begins at the top.</summary>
    public float Fill { get; set; } = 1;
    public FillWay FillWay { get; set; }
    /// <summary>0 covers what lies behind, 1 only adds its light to it.</summary>
    public float Glow { get; set; }
    /// <summary>Makes it as big as the box allows without distorting it.</summary>
    public bool KeepsShape { get; set; }

    /// <summary>The picture's own size.</summary>
    public Vector2 OwnSize => Picture is { } picture ? picture.Size * Unit : Box.Size;

    /// <summary>Gives the box the picture's own size.</summary>
    public void TakeOwnSize() => Box.Size = OwnSize;

    internal override void Draw(Painter painter)
    {
        if (Tint.A <= 0 || Fill <= 0) return;
        var area = Box.Area;
        if (area.Width <= 0 || area.Height <= 0) return;
        if (KeepsShape && Picture is { } shape)
        {
            var size = shape.Size * MathF.Min(area.Width / shape.Size.X, area.Height / shape.Size.Y);
            area = Rect.Around(area.Center, size);
        }
        var frame = new Vector4(area.X, area.Y, area.Width, area.Height);
        var (batch, ink) = (painter.Batch, Batch.Ink(Tint, Glow));
        ref readonly var place = ref Object.World;
        // Stretched and cut off, the round ends of a sliced picture would become a wedge: it is drawn in a smaller frame.
        if (Fill < 1 && Filling == Filling.Sliced && Picture is { } sliced && FillWay < FillWay.Clockwise)
            Tiles.Draw(batch, sliced, place, FillPainter.Shown(frame, Fill, FillWay), Filling, ink, Unit / sliced.PixelsPerUnit);
        else if (Fill < 1) FillPainter.Draw(batch, Picture, place, frame, ink, Fill, FillWay);
        else if (Picture is { } picture) Tiles.Draw(batch, picture, place, frame, Filling, ink, Unit / picture.PixelsPerUnit);
        else batch.Quad(Texture.White, place, frame, new(0, 0, 1, 1), ink);
    }
}
