using SkiaSharp;

namespace Engine.Texts;

/// <summary>The shape of a letter at one size, plain or made thicker for an outline. It is drawn into a texture when it is first needed.</summary>
sealed class Glyph(FontFace face, ushort number, int pixels, float outline)
{
    GlyphSheet? sheet;
    bool blank;

    public ushort Number => number;
    public int Pixels => pixels;
    /// <summary>Relative to the letter's place on the line, in pixels, y up.</summary>
    public Rect Bounds { get; private set; }
    public Texture? Texture => sheet?.Texture;
    public Rect Part { get; private set; }

    /// <summary>Makes sure that it is drawn. False for a blank.</summary>
    public bool Ready()
    {
        if (blank) return false;
        if (sheet is { Dropped: false }) return true;
        using var path = face.Path(number, pixels);
        if (path is null) { blank = true; return false; }
        var box = path.Bounds;
        box.Inflate(outline * pixels + 1, outline * pixels + 1);
        var (left, top) = ((int)MathF.Floor(box.Left), (int)MathF.Floor(box.Top));
        var (width, height) = ((int)MathF.Ceiling(box.Right) - left, (int)MathF.Ceiling(box.Bottom) - top);

        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Alpha8, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        using (var paint = new SKPaint { IsAntialias = true, Color = SKColors.White, StrokeJoin = SKStrokeJoin.Round, StrokeWidth = 2 * outline * pixels })
        {
            paint.Style = outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            canvas.Translate(-left, -top);
            canvas.DrawPath(path, paint);
        }
        (sheet, Part) = GlyphSheets.Add(width, height, bitmap.GetPixelSpan(), bitmap.RowBytes);
        Bounds = new(left, -top - height, width, height);
        return true;
    }
}
