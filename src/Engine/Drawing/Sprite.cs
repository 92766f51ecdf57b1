namespace Engine.Drawing;

/// <summary>A flat picture in the world.</summary>
public sealed class Sprite : Visual, ITinted
{
    public Picture? Picture { get; set; }
    public Color Tint { get; set; } = Color.White;

    public override Bounds LocalBounds
    {
        get
        {
            if (Picture is null) return default;
            var corner = -Picture.Pivot * Picture.Size;
            return new(corner.Deep(), (corner + Picture.Size).Deep());
        }
    }

    internal override void Draw(Painter painter)
    {
        if (Picture is null || Tint.A <= 0) return;
        var corner = -Picture.Pivot * Picture.Size;
        painter.Batch.Quad(Picture.Texture, Object.Matrix, new(corner.X, corner.Y, Picture.Size.X, Picture.Size.Y), Picture.Part, Tint);
    }
}
