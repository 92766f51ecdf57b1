using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Drawing;

public static class Png
{
    /// <summary>Rows start at the bottom, as in textures.</summary>
    public static byte[] Encode(int width, int height, ReadOnlySpan<uint> pixels, bool opaque = false)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, opaque ? SKAlphaType.Opaque : SKAlphaType.Unpremul));
        var rows = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        for (var y = 0; y < height; y++) pixels.Slice(y * width, width).CopyTo(rows[((height - 1 - y) * width)..]);
        using var data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    /// <summary>Reads any kind of picture file; null when the bytes are none.</summary>
    public static Texture? Decode(byte[] bytes)
    {
        using var codec = SKCodec.Create(new MemoryStream(bytes));
        if (codec is null) return null;
        var (width, height) = (codec.Info.Width, codec.Info.Height);
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        if (codec.GetPixels(bitmap.Info, bitmap.GetPixels()) != SKCodecResult.Success) return null;
        var texture = new Texture(width, height);
        var rows = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        for (var y = 0; y < height; y++) rows.Slice((height - 1 - y) * width, width).CopyTo(texture.Pixels.AsSpan(y * width));
        return texture;
    }

    /// <summary>What the window shows, as a PNG file.</summary>
    public static byte[] OfScreen()
    {
        var (width, height, pixels) = Painting.ReadScreen();
        return Encode(width, height, pixels, opaque: true);
    }
}
