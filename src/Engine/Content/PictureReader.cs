using System.Runtime.InteropServices;
using SkiaSharp;
using Svg.Skia;

namespace Engine.Content;

/// <summary>Turns picture files into pixels.</summary>
static class PictureReader
{
    /// <summary>100 units of a drawing are one unit of the world; a little finer than a screen of 1080 lines shows it.</summary>
    const float Sharpness = 1.25f;

    public static Picture? Svg(MediaFile file)
    {
        using var svg = new SKSvg();
        using var stream = new MemoryStream(file.Bytes());
        if (svg.Load(stream) is not { } drawing) throw new InvalidDataException("not a drawing");
        var size = drawing.CullRect;
        using var bitmap = Empty((int)MathF.Ceiling(size.Width * Sharpness), (int)MathF.Ceiling(size.Height * Sharpness));
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(Sharpness);
        canvas.Translate(-size.Left, -size.Top);
        canvas.DrawPicture(drawing);
        return Of(file, bitmap, 100 * Sharpness);
    }

    public static Picture? Pixels(MediaFile file)
    {
        using var codec = SKCodec.Create(new MemoryStream(file.Bytes())) ?? throw new InvalidDataException("not a picture");
        using var bitmap = Empty(codec.Info.Width, codec.Info.Height);
        codec.GetPixels(bitmap.Info, bitmap.GetPixels());
        return Of(file, bitmap, 100);
    }

    /// <summary>A pink and white crossed card: nobody can overlook that a picture is missing.</summary>
    public static Picture Missing(string name)
    {
        using var bitmap = Empty(100, 100);
        using var canvas = new SKCanvas(bitmap);
        using var pink = new SKPaint { Color = new(255, 0, 160), StrokeWidth = 12, IsStroke = true };
        canvas.Clear(SKColors.White);
        canvas.DrawRect(6, 6, 88, 88, pink);
        canvas.DrawLine(6, 6, 94, 94, pink);
        canvas.DrawLine(6, 94, 94, 6, pink);
        return new(Texture.Of(100, 100, MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan()))) { Name = name };
    }

    static SKBitmap Empty(int width, int height) => new(new SKImageInfo(Math.Max(1, width), Math.Max(1, height), SKColorType.Rgba8888, SKAlphaType.Premul));

    static Picture Of(MediaFile file, SKBitmap bitmap, float pixelsPerUnit) =>
        new(Texture.Of(bitmap.Width, bitmap.Height, MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan()))) { Name = file.Name, PixelsPerUnit = pixelsPerUnit };
}
