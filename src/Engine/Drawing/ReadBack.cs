using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>Copies pixels from the graphics card back into the program.</summary>
static class ReadBack
{
    public readonly record struct Area(int X, int Y, int Width, int Height);

    /// <summary>All pixels that the part touches and that lie inside the picture.</summary>
    public static Area Within(Rect? part, int width, int height)
    {
        const float tiny = 0.01f;
        var p = part ?? new Rect(0, 0, width, height);
        var (x, y) = (Math.Clamp((int)MathF.Floor(p.X + tiny), 0, width - 1), Math.Clamp((int)MathF.Floor(p.Y + tiny), 0, height - 1));
        return new(x, y, Math.Clamp((int)MathF.Ceiling(p.Right - tiny) - x, 1, width - x), Math.Clamp((int)MathF.Ceiling(p.Top - tiny) - y, 1, height - y));
    }

    /// <summary>Reads from the frame buffer that is bound for reading.</summary>
    public static Texture Texture(Area part, bool opaque)
    {
        var texture = new Texture(part.Width, part.Height) { Mips = false };
        var pixels = texture.Pixels;
        Gpu.GL.ReadPixels(part.X, part.Y, (uint)part.Width, (uint)part.Height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels.AsSpan());
        for (var i = 0; i < pixels.Length; i++) pixels[i] = opaque ? pixels[i] | 0xFF000000 : Inks.Uncover(pixels[i]);
        return texture;
    }
}
