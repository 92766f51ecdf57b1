using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>
/// Pixels for the graphics card, rows from the bottom up. Game code reads and writes <see cref="Pixels"/> (red, green, blue, alpha in memory order,
/// colours not multiplied by the cover) and then calls <see cref="Apply()"/>. A texture that nobody holds any more frees the card's memory by itself.
/// </summary>
public sealed partial class Texture(int width, int height) : IDisposable
{
    static uint[] _stage = [];

    uint _handle;
    uint[]? _pixels;
    uint[]? _upload;  // already multiplied by the cover, waiting for the card
    int _copies = 12;
    bool _settled;

    /// <summary>One white pixel: for shapes that only have colours.</summary>
    public static Texture White { get; } = new(1, 1) { _pixels = [uint.MaxValue] };

    public int Width { get; } = width;
    public int Height { get; } = height;
    public bool Smooth { get; init; } = true;
    /// <summary>Goes on and on beyond its edges.</summary>
    public bool Repeat { get; set { field = value; _settled = false; } }
    /// <summary>
    /// Laid along lines: only its length repeats, or the long sides would bleed into each other. In tight bends the card thinks it sees the texture
    /// from far away, so of the smaller copies only the first ones are used.
    /// </summary>
    internal bool Band { get; set { if (field == value) return; field = value; _settled = false; } }
    /// <summary>Keeps smaller copies, so that it looks calm when drawn small. They are made once: the first <see cref="Apply()"/> gives them up.</summary>
    public bool Mips { get; init; } = true;

    /// <summary>The copy that the program may read and paint. It is the truth; the card follows on <see cref="Apply()"/>.</summary>
    public uint[] Pixels => _pixels ??= Fetch();

    /// <summary>From a decoded picture: rows from the bottom, colours multiplied by the cover. May be called on a worker.</summary>
    internal static Texture Of(int width, int height, uint[] pixels, int copies = 12, bool repeat = false) =>
        new(width, height) { _upload = pixels, _copies = copies, Repeat = repeat };

    public void Apply() => Apply(0, 0, Width, Height);

    /// <summary>Only this part has changed. What lies outside of the texture is left out.</summary>
    public void Apply(int x, int y, int width, int height)
    {
        var (right, top) = (Math.Min(Width, x + width), Math.Min(Height, y + height));
        (x, y) = (Math.Max(0, x), Math.Max(0, y));
        // Before its first use there is nothing on the card that could be out of date.
        if (_pixels is null || _handle == 0 || !Gpu.Ready || right <= x || top <= y) return;
        (width, height) = (right - x, top - y);
        if (_stage.Length < width * height) _stage = new uint[width * height];
        for (var row = 0; row < height; row++)
            Inks.Cover(_pixels.AsSpan((y + row) * Width + x, width), _stage.AsSpan(row * width));
        if (_copies > 0) (_copies, _settled) = (0, false);
        Bind(0);
        Gpu.GL.TexSubImage2D<uint>(TextureTarget.Texture2D, 0, x, y, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, _stage);
    }

    internal uint Handle => _handle;

    /// <summary>Makes it usable for drawing; the first time it goes to the card.</summary>
    internal void Bind(int slot)
    {
        var gl = Gpu.GL;
        gl.ActiveTexture(TextureUnit.Texture0 + slot);
        if (_handle == 0) Create();
        else gl.BindTexture(TextureTarget.Texture2D, _handle);
        if (!_settled) Settle();
    }

    void Create()
    {
        var gl = Gpu.GL;
        _handle = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, _handle);
        if (_pixels is not null)
        {
            _upload = new uint[Width * Height];
            Inks.Cover(_pixels, _upload);
        }
        gl.TexImage2D<uint>(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)Width, (uint)Height, 0,
            PixelFormat.Rgba, PixelType.UnsignedByte, _upload ?? new uint[Width * Height]);
        _upload = null;
        if (!Smooth || !Mips) _copies = 0;
        Settle();
        if (_copies > 0) gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    void Settle()
    {
        var wrap = (int)(Repeat ? GLEnum.Repeat : GLEnum.ClampToEdge);
        Set(TextureParameterName.TextureWrapS, wrap);
        Set(TextureParameterName.TextureWrapT, Band ? (int)GLEnum.ClampToEdge : wrap);
        Set(TextureParameterName.TextureMagFilter, (int)(Smooth ? GLEnum.Linear : GLEnum.Nearest));
        Set(TextureParameterName.TextureMinFilter, (int)(!Smooth ? GLEnum.Nearest : _copies > 0 ? GLEnum.LinearMipmapLinear : GLEnum.Linear));
        Set(TextureParameterName.TextureMaxLevel, Band ? Math.Min(2, _copies) : _copies);
        _settled = true;

        static void Set(TextureParameterName name, int value) => Gpu.GL.TexParameter(TextureTarget.Texture2D, name, value);
    }

    uint[] Fetch()
    {
        var pixels = new uint[Width * Height];
        if (_upload is not null) _upload.CopyTo(pixels, 0);
        else if (_handle != 0 && Gpu.Ready)
        {
            Bind(0);
            Gpu.GL.GetTexImage<uint>(TextureTarget.Texture2D, 0, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        }
        for (var i = 0; i < pixels.Length; i++) pixels[i] = Inks.Uncover(pixels[i]);
        return pixels;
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
        var handle = _handle;
        if (handle != 0) Gpu.FreeLater(() => Gpu.GL.DeleteTexture(handle));
    }
}
