namespace Engine.Texts;

/// <summary>A texture that fills with letters, row by row. They are white: the colour comes when they are drawn.</summary>
sealed class GlyphSheet
{
    public const int Side = 1024;
    int _x, _y, _rowHeight;

    public Texture Texture { get; } = new(Side, Side) { Mips = false };
    public bool Dropped { get; private set; }

    public Rect? Add(int width, int height, ReadOnlySpan<byte> cover, int rowBytes)
    {
        if (_x + width > Side) (_x, _y, _rowHeight) = (0, _y + _rowHeight, 0);
        if (_y + height > Side) return null;
        var pixels = Texture.Pixels;
        for (var row = 0; row < height; row++)
            for (var column = 0; column < width; column++)
                pixels[(_y + height - 1 - row) * Side + _x + column] = 0xFFFFFF | (uint)cover[row * rowBytes + column] << 24;
        Texture.Apply(_x, _y, width, height);
        var part = new Rect(_x, _y, width, height);
        _x += width;
        _rowHeight = Math.Max(_rowHeight, height);
        return part;
    }

    public void Drop()
    {
        Dropped = true;
        Texture.Dispose();
    }
}

/// <summary>All letters of all fonts share a few textures, so that a page of text is one call to the card.</summary>
static class GlyphSheets
{
    const int Most = 6, Biggest = 384;
    static readonly List<GlyphSheet> Sheets = [];

    /// <summary>
    /// The height in pixels at which a letter is drawn for a text of this size on a screen of 1080 lines: whole numbers for small text, which must be
    /// crisp, in steps for large. On finer screens letters get finer too.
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

    /// <summary>Between two pictures: when many sizes have piled up, the oldest letters go; who still needs one draws it anew.</summary>
    public static void Turn()
    {
        if (Sheets.Count <= Most) return;
        foreach (var sheet in Sheets[..(Most / 2)]) sheet.Drop();
        Sheets.RemoveRange(0, Most / 2);
    }
}
