using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>
/// Pixels for the graphics card, rows from the bottom up. Game code changes <see cref="Pixels"/> (red, green, blue, alpha in memory order, not premultiplied)
/// and then calls <see cref="Apply()"/>. When nobody uses a texture any more, the card's memory is freed automatically.
/// </summary>
public sealed partial class Texture(int width, int height) : IDisposable
{
    static uint[] stage = [];

    uint handle;
    uint[]? pixels;
    uint[]? upload;  // already premultiplied by alpha, waiting for the card
    uint[][]? smaller;  // the mipmaps of upload
    int copies = 12;
    bool settled;

    /// <summary>One white pixel: for shapes that only have colours.</summary>
    public static Texture White { get; } = new(1, 1) { pixels = [uint.MaxValue] };

    public int Width { get; } = width;
    public int Height { get; } = height;
    public bool Smooth { get; init; } = true;
    /// <summary>The texture repeats beyond its edges.</summary>
    public bool Repeat { get; set { field = value; settled = false; } }
    /// <summary>
    /// For textures along lines. They repeat only lengthwise, otherwise the long sides would mix with each other. In tight bends the card takes too small a
    /// copy of the texture, as if it were far away, so only the first copies may be used.
    /// </summary>
    internal bool Band { get; set { if (field == value) return; field = value; settled = false; } }
    /// <summary>
    /// Keeps smaller copies, so that it doesn't flicker when it is drawn small. They are made only once: the first <see cref="Apply()"/> drops them.
    /// </summary>
    public bool Mips { get; init; } = true;

    /// <summary>The pixels for reading and painting. The graphics card gets changes only with <see cref="Apply()"/>.</summary>
    public uint[] Pixels => pixels ??= Fetch();

    /// <summary>Makes a texture of a decoded picture: rows from the bottom, colours premultiplied by alpha. Workers may call this.</summary>
    internal static Texture Of(int width, int height, uint[] pixels, int copies = 12, bool repeat = false) =>
        new(width, height) { upload = pixels, smaller = SmallerCopies.Of(pixels, width, height, copies), copies = copies, Repeat = repeat };

    public void Apply() => Apply(0, 0, Width, Height);

    /// <summary>Sends only this part to the card. It may reach beyond the texture.</summary>
    public void Apply(int x, int y, int width, int height)
    {
        var (right, top) = (Math.Min(Width, x + width), Math.Min(Height, y + height));
        (x, y) = (Math.Max(0, x), Math.Max(0, y));
        // A texture that was never drawn isn't on the card yet, so nothing there is out of date.
        if (pixels is null || handle == 0 || !Gpu.Ready || right <= x || top <= y) return;
        (width, height) = (right - x, top - y);
        if (stage.Length < width * height) stage = new uint[width * height];
        for (var row = 0; row < height; row++)
            Inks.Cover(pixels.AsSpan((y + row) * Width + x, width), stage.AsSpan(row * width));
        if (copies > 0) (copies, settled) = (0, false);
        Bind(0);
        Gpu.GL.TexSubImage2D<uint>(TextureTarget.Texture2D, 0, x, y, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, stage);
    }

    internal uint Handle => handle;

    /// <summary>Makes it ready for drawing; the first time it is uploaded to the card.</summary>
    internal void Bind(int slot)
    {
        var gl = Gpu.GL;
        gl.ActiveTexture(TextureUnit.Texture0 + slot);
        if (handle == 0) Create();
        else gl.BindTexture(TextureTarget.Texture2D, handle);
        if (!settled) Settle();
    }

    void Create()
    {
        var gl = Gpu.GL;
        handle = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, handle);
        if (pixels is not null)
        {
            upload = new uint[Width * Height];
            Inks.Cover(pixels, upload);
            smaller = null;
        }
        if (!Smooth || !Mips) copies = 0;
        upload ??= new uint[Width * Height];
        if (copies > 0) smaller ??= SmallerCopies.Of(upload, Width, Height, copies);
        // Before the upload, because the driver then knows that copies follow and doesn't reserve memory twice.
        Settle();
        Upload(0, upload);
        for (var i = 0; i < smaller?.Length; i++) Upload(i + 1, smaller[i]);
        (upload, smaller) = (null, null);
    }

    void Upload(int copy, ReadOnlySpan<uint> pixels) => Gpu.GL.TexImage2D(TextureTarget.Texture2D, copy, InternalFormat.Rgba8,
        (uint)Math.Max(1, Width >> copy), (uint)Math.Max(1, Height >> copy), 0, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);

    void Settle()
    {
        var wrap = (int)(Repeat ? GLEnum.Repeat : GLEnum.ClampToEdge);
        Set(TextureParameterName.TextureWrapS, wrap);
        Set(TextureParameterName.TextureWrapT, Band ? (int)GLEnum.ClampToEdge : wrap);
        Set(TextureParameterName.TextureMagFilter, (int)(Smooth ? GLEnum.Linear : GLEnum.Nearest));
        Set(TextureParameterName.TextureMinFilter, (int)(!Smooth ? GLEnum.Nearest : copies > 0 ? GLEnum.LinearMipmapLinear : GLEnum.Linear));
        Set(TextureParameterName.TextureMaxLevel, Band ? Math.Min(2, copies) : copies);
        settled = true;

        static void Set(TextureParameterName name, int value) => Gpu.GL.TexParameter(TextureTarget.Texture2D, name, value);
    }

    uint[] Fetch()
    {
        var pixels = new uint[Width * Height];
        if (upload is not null) upload.CopyTo(pixels, 0);
        else if (handle != 0 && Gpu.Ready)
        {
            Bind(0);
            Gpu.GL.GetTexImage<uint>(TextureTarget.Texture2D, 0, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        }
        else return pixels;
        for (var i = 0; i < pixels.Length; i++) pixels[i] = Inks.Uncover(pixels[i]);
        return pixels;
    }

    public void Dispose()
    {
        if (handle != 0 && Gpu.Ready) Gpu.GL.DeleteTexture(handle);
        handle = 0;
        GC.SuppressFinalize(this);
    }

    /// <summary>Nobody uses it any more: the card's memory is freed as soon as possible.</summary>
    ~Texture()
    {
        var handle = this.handle;
        if (handle != 0) Gpu.FreeLater(() => Gpu.GL.DeleteTexture(handle));
    }
}
