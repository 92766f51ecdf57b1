using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>
/// Pixels for the graphics card, rows from the bottom up. Game code reads and writes <see cref="Pixels"/> (red, green, blue, alpha in memory order,
/// colours not multiplied by the cover) and then calls <see cref="Apply()"/>.
/// </summary>
public sealed class Texture(int width, int height) : IDisposable
{
    uint _handle;
    uint[]? _pixels;
    uint[]? _upload;  // already multiplied by the cover, waiting for the card

    /// <summary>One white pixel: for shapes that only have colours.</summary>
    public static Texture White { get; } = new(1, 1) { _pixels = [uint.MaxValue] };

    public int Width { get; } = width;
    public int Height { get; } = height;
    public bool Smooth { get; init; } = true;
    public bool Repeat { get; init; }
    /// <summary>Keeps smaller copies for drawing it small. Not for a texture that changes often: they are made only once.</summary>
    public bool Mips { get; init; } = true;

    /// <summary>The copy that the program may read and paint. It is the truth; the card follows on <see cref="Apply()"/>.</summary>
    public uint[] Pixels => _pixels ??= ReadBack();

    /// <summary>From a decoded picture: rows from the bottom, colours multiplied by the cover. May be called on a worker.</summary>
    internal static Texture Of(int width, int height, uint[] pixels, int copies = 12, bool repeat = false) =>
        new(width, height) { _upload = pixels, _copies = copies, Repeat = repeat };
    int _copies = 12;

    /// <summary>A new texture with a copy of these pixels, to paint on: pictures share their textures with others.</summary>
    public Texture Copy(Rect part)
    {
        var (left, bottom) = ((int)part.X, (int)part.Y);
        var copy = new Texture((int)MathF.Ceiling(part.Right) - left, (int)MathF.Ceiling(part.Top) - bottom) { Mips = false };
        var (from, to) = (_pixels ?? ReadBack(), copy.Pixels);
        for (var y = 0; y < copy.Height; y++) from.AsSpan((bottom + y) * Width + left, copy.Width).CopyTo(to.AsSpan(y * copy.Width));
        return copy;
    }

    public void Apply() => Apply(0, 0, Width, Height);

    /// <summary>Only this part has changed.</summary>
    public void Apply(int x, int y, int width, int height)
    {
        if (_pixels is null || !Gpu.Ready) return;
        var part = new uint[width * height];
        for (var row = 0; row < height; row++)
            for (var column = 0; column < width; column++)
                part[row * width + column] = Cover(_pixels[(y + row) * Width + x + column]);
        Bind(0);
        Gpu.GL.TexSubImage2D<uint>(TextureTarget.Texture2D, 0, x, y, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, part);
    }

    internal uint Handle => _handle;

    /// <summary>Makes it usable for drawing; the first time it goes to the card.</summary>
    internal void Bind(int slot)
    {
        var gl = Gpu.GL;
        gl.ActiveTexture(TextureUnit.Texture0 + slot);
        if (_handle != 0) { gl.BindTexture(TextureTarget.Texture2D, _handle); return; }
        _handle = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, _handle);
        var first = _upload ?? (_pixels is null ? null : Array.ConvertAll(_pixels, Cover));
        gl.TexImage2D<uint>(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)Width, (uint)Height, 0,
            PixelFormat.Rgba, PixelType.UnsignedByte, first ?? new uint[Width * Height]);
        var wrap = (int)(Repeat ? GLEnum.Repeat : GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)(Smooth ? GLEnum.Linear : GLEnum.Nearest));
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)(!Smooth ? GLEnum.Nearest : Mips ? GLEnum.LinearMipmapLinear : GLEnum.Linear));
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, _copies);
        if (Smooth && Mips) gl.GenerateMipmap(TextureTarget.Texture2D);
        _upload = null;
    }

    uint[] ReadBack()
    {
        if (_upload is not null) return Array.ConvertAll(_upload, Uncover);
        var pixels = new uint[Width * Height];
        if (_handle == 0 || !Gpu.Ready) return pixels;
        Bind(0);
        Gpu.GL.GetTexImage<uint>(TextureTarget.Texture2D, 0, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        return Array.ConvertAll(pixels, Uncover);
    }

    static uint Cover(uint c)
    {
        var a = c >> 24;
        return a == 255 ? c : (c & 255) * a / 255 | (c >> 8 & 255) * a / 255 << 8 | (c >> 16 & 255) * a / 255 << 16 | a << 24;
    }

    static uint Uncover(uint c)
    {
        var a = c >> 24;
        return a is 255 or 0 ? c : Part(0) | Part(8) << 8 | Part(16) << 16 | a << 24;
        uint Part(int shift) => Math.Min(255, (c >> shift & 255) * 255 / a);
    }

    public void Dispose()
    {
        if (_handle != 0 && Gpu.Ready) Gpu.GL.DeleteTexture(_handle);
        _handle = 0;
        GC.SuppressFinalize(this);
    }

    /// <summary>Nobody shows it any more: the card's memory is freed at the next chance.</summary>
    ~Texture()
    {
        if (_handle != 0) Gpu.Orphans.Enqueue(_handle);
    }
}
