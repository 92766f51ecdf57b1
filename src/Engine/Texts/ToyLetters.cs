using Engine.Content;
using SkiaSharp;

namespace Engine.Texts;

/// <summary>
/// Paints letters, digits and words as pictures that look like toys, for games in which they are dragged, popped and collected.
/// Each call paints a new picture, so call it while the scene is built.
/// <code>sprite.Picture = ToyLetters.Paint("Ж", size: 2, Color.Of("#FF7A4D"));</code>
/// </summary>
public static class ToyLetters
{
    const float Fineness = 125;  // pixels per metre, as drawings have them

    /// <param name="text">One line.</param>
    /// <param name="size">The font's size in metres; a capital letter is about 0.7 of it high.</param>
    /// <param name="color">The main colour; the letter is lighter at the top and darker at the bottom.</param>
    /// <param name="line">The line around it; without it a dark shade of the colour.</param>
    /// <param name="font">Without it, the font for titles is used.</param>
    public static Picture Paint(string text, float size, Color color, Color? line = null, Font? font = null)
    {
        font ??= Media.Find<Font>("Title");
        var pixels = size * Fineness;
        using var letters = new SKPathBuilder();
        if (font is not null)
            foreach (var piece in TextSetter.Set(text, new TextStyle(), font, float.PositiveInfinity).Pieces)
            {
                if (piece.Face?.Path(piece.Number, pixels) is { } letter) letters.AddPath(letter, piece.Pen.X * pixels, -piece.Pen.Y * pixels);
            }

        using var form = letters.Detach();
        var edge = pixels * 0.06f;
        var box = form.IsEmpty ? new SKRect(0, -1, 1, 0) : form.TightBounds;
        box.Inflate(edge + 1, edge + 1);
        using var bitmap = Raster.Empty((int)MathF.Ceiling(box.Width), (int)MathF.Ceiling(box.Height));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Translate(-box.Left, -box.Top);
            Fill(canvas, form, color, line ?? Deeper(color, 0.5f), edge);
        }
        return PictureSheets.Alone(Raster.Of(bitmap) with { PixelsPerUnit = Fineness }, text);
    }

    static void Fill(SKCanvas canvas, SKPath form, Color color, Color line, float edge)
    {
        var box = form.Bounds;
        using var paint = new SKPaint { IsAntialias = true, Color = Of(line), Style = SKPaintStyle.StrokeAndFill, StrokeWidth = edge * 2, StrokeJoin = SKStrokeJoin.Round };
        canvas.DrawPath(form, paint);

        paint.Style = SKPaintStyle.Fill;
        using var light = SKShader.CreateLinearGradient(new(0, box.Top), new(0, box.Bottom),
            [Of(Color.Lerp(color, Color.White, 0.35f)), Of(color), Of(Deeper(color, 0.9f))], [0, 0.5f, 1], SKShaderTileMode.Clamp);
        paint.Shader = light;
        canvas.DrawPath(form, paint);

        // A bright rim along the upper left edges. It is the shape without a copy of itself that is moved down and to the right.
        canvas.Save();
        canvas.ClipPath(form, antialias: true);
        using var moved = new SKPath(form);
        moved.Transform(SKMatrix.CreateTranslation(edge * 0.45f, edge * 0.6f));
        canvas.ClipPath(moved, SKClipOperation.Difference, antialias: true);
        paint.Shader = null;
        paint.Color = SKColors.White.WithAlpha(150);
        canvas.DrawPath(form, paint);
        canvas.Restore();
    }

    /// <summary>A darker and richer colour: yellow becomes amber and never grey.</summary>
    static Color Deeper(Color c, float light)
    {
        var most = MathF.Max(MathF.Max(c.R, c.G), MathF.Max(c.B, 0.01f));
        float Part(float part) => most * light * MathF.Pow(part / most, 1 + (1 - light) * 1.6f);
        return new(Part(c.R), Part(c.G), Part(c.B), c.A);
    }

    static SKColor Of(Color c) => new((byte)(c.R * 255), (byte)(c.G * 255), (byte)(c.B * 255), (byte)(c.A * 255));
}
