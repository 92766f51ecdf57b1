namespace Engine.Texts;

/// <summary>A texture that is filled with letters, row by row. The letters are white and get their colour when a text is drawn.</summary>
sealed class GlyphSheet
{
    // The biggest letter fits with a thick outline.
    const int Width = 1024, Height = 640;
    int x, y, rowHeight;

    public Texture Texture { get; } = new(Width, Height) { Mips = false };
    public bool Dropped { get; private set; }

    public Rect? Add(int width, int height, ReadOnlySpan<byte> cover, int rowBytes)
    {
        if (x + width > Width) (x, y, rowHeight) = (0, y + rowHeight, 0);
        if (y + height > Height) return null;
        var pixels = Texture.Pixels;
        for (var row = 0; row < height; row++)
            for (var column = 0; column < width; column++)
                pixels[(y + height - 1 - row) * Width + x + column] = 0xFFFFFF | (uint)cover[row * rowBytes + column] << 24;
        Texture.Apply(x, y, width, height);
        var part = new Rect(x, y, width, height);
        x += width;
        rowHeight = Math.Max(rowHeight, height);
        return part;
    }

    public void Drop()
    {
        Dropped = true;
        Texture.Dispose();
    }
}

/// <summary>The letters of all fonts share a few textures, so that a page of text needs only one draw call.</summary>
static class GlyphSheets
{
    const int Most = 10, Biggest = 384;
    static readonly List<GlyphSheet> Sheets = [];

    /// <summary>
    /// The size in pixels at which letters are drawn for a text of this size on a screen with 1080 lines. Small text must be sharp, so it uses every whole
    /// number; large text uses bigger steps. On screens with more lines, letters get more pixels too.
    /// </summary>
    public static int PixelsFor(float size)
    {
        var finer = Math.Clamp(MathF.Ceiling(Screen.Picture.Height / Screen.Height * 2 - 0.2f) / 2, 1, 3);
        var pixels = Math.Clamp(size * finer, 6, Biggest);
        var step = pixels <= 64 ? 1 : 8;
        return (int)MathF.Ceiling(pixels / step - 0.01f) * step;
    }

    public static (GlyphSheet, Rect) Add(int width, int height, ReadOnlySpan<byte> cover, int rowBytes)
    {
        if (Sheets.Count > 0 && Sheets[^1].Add(width, height, cover, rowBytes) is { } part) return (Sheets[^1], part);
        Sheets.Add(new());
        return (Sheets[^1], Sheets[^1].Add(width, height, cover, rowBytes)!.Value);
    }

    /// <summary>Called between two pictures. When there are too many sizes, the oldest letters are removed. Texts that still need them draw them again.</summary>
    public static void Turn()
    {
        if (Sheets.Count <= Most) return;
        foreach (var sheet in Sheets[..(Most / 2)]) sheet.Drop();
        Sheets.RemoveRange(0, Most / 2);
    }
}
