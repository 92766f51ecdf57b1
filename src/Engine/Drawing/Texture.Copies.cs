using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Single pixels, copies and files.</summary>
public sealed partial class Texture
{
    /// <summary>
    /// A single pixel; to change many, use <see cref="Pixels"/>. Reading outside of the texture gives the nearest pixel, writing there does nothing.
    /// </summary>
    public Color this[int x, int y]
    {
        get => Color.Unpacked(Pixels[Math.Clamp(y, 0, Height - 1) * Width + Math.Clamp(x, 0, Width - 1)]);
        set { if (x >= 0 && y >= 0 && x < Width && y < Height) Pixels[y * Width + x] = value.Packed; }
    }

    public void Fill(Color color)
    {
        Pixels.AsSpan().Fill(color.Packed);
        Apply();
    }

    /// <summary>A new texture with a copy of all or some pixels. Paint on that one, because pictures share their textures with others.</summary>
    public Texture Copy(Rect? part = null)
    {
        var area = ReadBack.Within(part, Width, Height);
        var copy = new Texture(area.Width, area.Height) { Smooth = Smooth, Mips = false };
        var (from, to) = (pixels ?? Fetch(), copy.Pixels);
        for (var y = 0; y < area.Height; y++) from.AsSpan((area.Y + y) * Width + area.X, area.Width).CopyTo(to.AsSpan(y * area.Width));
        return copy;
    }

    /// <summary>The same picture in another size.</summary>
    public Texture Scaled(int width, int height)
    {
        using var from = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        Pixels.CopyTo(MemoryMarshal.Cast<byte, uint>(from.GetPixelSpan()));
        var copy = new Texture(width, height) { Smooth = Smooth, Repeat = Repeat, Mips = Mips, pixels = new uint[width * height] };
        using var to = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        from.ScalePixels(to, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        MemoryMarshal.Cast<byte, uint>(to.GetPixelSpan()).CopyTo(copy.pixels);
        return copy;
    }

    public byte[] ToPng() => Png.Encode(Width, Height, Pixels);

    /// <summary>From the bytes of a picture file, or null when they are none.</summary>
    public static Texture? OfFile(byte[] bytes) => Png.Decode(bytes);
}
