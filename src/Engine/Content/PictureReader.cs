using System.Globalization;
using System.Text.Json;
using System.Xml;
using SkiaSharp;
using Svg.Skia;

namespace Engine.Content;

/// <summary>
/// Turns picture files into pixels. 100 units of a drawing, or 100 pixels of a PNG file, are one unit of the world. The first tag of a drawing can have
/// <c>data-pivot="0.5 0"</c> (the point that lies on the object's place), <c>data-border="20 20 20 20"</c> (left, bottom, right, top: the parts that keep
/// their size when the picture is stretched) and <c>data-sharpness="0.5"</c> (fewer pixels, for pictures that are soft anyway). For a PNG file the same words,
/// without "data-", stand in a file beside it: Tree.png.json.
/// </summary>
static class PictureReader
{
    public static bool Knows(MediaFile file) => file.Ending is ".svg" or ".png" or ".jpg";

    /// <summary>Pixels for each unit of a drawing. A little more than the screen needs, because things get bigger when they bounce.</summary>
    public static float Sharpness => Math.Clamp(MathF.Ceiling(Screen.Picture.Height / Screen.Height * 1.1f * 4) / 4, 0.75f, 2);

    public static Raster Read(MediaFile file)
    {
        var bytes = file.Bytes();
        var beside = file.Ending == ".svg" ? null : file.Beside(".json");
        var sharpness = Sharpness;
        var key = DiskCache.Key(sharpness, DiskCache.Key(bytes, DiskCache.Key(beside)));
        return DiskCache.Of("picture1", key, () => file.Ending == ".svg" ? Drawing(bytes, sharpness) : Photo(bytes, beside), Raster.Write, Raster.Read);
    }

    static Raster Drawing(byte[] bytes, float sharpness)
    {
        using var head = XmlReader.Create(new MemoryStream(bytes), new() { DtdProcessing = DtdProcessing.Ignore });
        head.MoveToContent();
        float[] Numbers(string name, params float[] otherwise) => head.GetAttribute(name) is { } text
            ? Array.ConvertAll(text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries), t => float.Parse(t, CultureInfo.InvariantCulture)) : otherwise;

        using var svg = new SKSvg();
        if (svg.Load(new MemoryStream(bytes)) is not { } drawing) throw new InvalidDataException("it is no drawing");
        var size = drawing.CullRect;
        if (size.Width * sharpness > 1500) sharpness /= 1.25f;  // scenery that fills the screen doesn't bounce
        sharpness *= Numbers("data-sharpness", 1)[0];
        using var bitmap = Raster.Empty((int)MathF.Ceiling(size.Width * sharpness - 0.01f), (int)MathF.Ceiling(size.Height * sharpness - 0.01f));
        using (var canvas = new SKCanvas(bitmap))
        {
            // When the size isn't a whole number of pixels, the rest is at the top and on the right, where the picture's rectangle ends.
            canvas.Translate(0, bitmap.Height - size.Height * sharpness);
            canvas.Scale(sharpness);
            canvas.Translate(-size.Left, -size.Top);
            canvas.DrawPicture(drawing);
        }
        var (pivot, border) = (Numbers("data-pivot", 0.5f, 0.5f), Numbers("data-border", 0, 0, 0, 0));
        return Raster.Of(bitmap) with
        {
            Size = new Vector2(size.Width, size.Height) * sharpness, PixelsPerUnit = 100 * sharpness,
            Pivot = new(pivot[0], pivot[1]), Border = new Vector4(border) * sharpness,
        };
    }

    sealed record Words(float[]? Pivot, float[]? Border, float PixelsPerUnit = 100);

    static Raster Photo(byte[] bytes, byte[]? beside)
    {
        using var codec = SKCodec.Create(new MemoryStream(bytes)) ?? throw new InvalidDataException("it is no picture");
        using var bitmap = Raster.Empty(codec.Info.Width, codec.Info.Height);
        codec.GetPixels(bitmap.Info, bitmap.GetPixels());
        var words = beside is null ? null : JsonSerializer.Deserialize<Words>(beside, JsonSerializerOptions.Web);
        return Raster.Of(bitmap) with
        {
            PixelsPerUnit = words?.PixelsPerUnit ?? 100, Pivot = new(words?.Pivot ?? [0.5f, 0.5f]), Border = new(words?.Border ?? [0, 0, 0, 0]),
        };
    }

    /// <summary>A card with a pink and white cross, so that nobody can overlook that a picture is missing.</summary>
    public static Picture Missing(string name)
    {
        using var bitmap = Raster.Empty(100, 100);
        using var canvas = new SKCanvas(bitmap);
        using var pink = new SKPaint { Color = new(255, 0, 160), StrokeWidth = 12, IsStroke = true };
        canvas.Clear(SKColors.White);
        canvas.DrawRect(6, 6, 88, 88, pink);
        canvas.DrawLine(6, 6, 94, 94, pink);
        canvas.DrawLine(6, 94, 94, 6, pink);
        return PictureSheets.Alone(Raster.Of(bitmap), name);
    }
}
