namespace Places.Games.Drawing.Shared;

/// <summary>A part of a colouring page, in the sheet's pixels.</summary>
sealed class PageRegion
{
    public int Left = int.MaxValue, Bottom = int.MaxValue, Right = -1, Top = -1, Pixels;
    /// <summary>The place that is farthest from its edge.</summary>
    public int Deepest;

    public bool IsAtEdge(int width, int height) => Left == 0 || Bottom == 0 || Right == width - 1 || Top == height - 1;
}

/// <summary>
/// The regions of a colouring page, at the sheet's own size. In the page's texture each region has a colour of its own; the colours themselves mean nothing.
/// </summary>
sealed class PageRegions
{
    readonly int width;

    public ushort[] Of { get; }
    public List<PageRegion> All { get; } = [];

    public PageRegions(Texture texture, int width, int height)
    {
        this.width = width;
        Of = new ushort[width * height];
        var (numbers, pixels) = (new Dictionary<uint, ushort>(), texture.Pixels);
        var (lastColour, last) = (0u, (ushort)0);
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var colour = pixels[y * texture.Height / height * texture.Width + x * texture.Width / width];
                if (All.Count == 0 || colour != lastColour)
                {
                    if (!numbers.TryGetValue(colour, out last))
                    {
                        numbers[colour] = last = (ushort)All.Count;
                        All.Add(new());
                    }
                    lastColour = colour;
                }
                Of[y * width + x] = last;
                var region = All[last];
                region.Pixels++;
                (region.Left, region.Right) = (Math.Min(region.Left, x), Math.Max(region.Right, x));
                (region.Bottom, region.Top) = (Math.Min(region.Bottom, y), y);
            }
        FindDeepest(height);
    }

    /// <summary>Steps from each pixel to the nearest edge: once from the lower left and once back.</summary>
    void FindDeepest(int height)
    {
        var deep = new ushort[Of.Length];
        var most = new ushort[All.Count];
        for (var i = 0; i < Of.Length; i++)
            deep[i] = i % width == 0 || i < width ? (ushort)1 : (ushort)(1 + Math.Min(Of[i - 1] == Of[i] ? deep[i - 1] : 0, Of[i - width] == Of[i] ? deep[i - width] : 0));
        for (var i = Of.Length - 1; i >= 0; i--)
        {
            var back = i % width == width - 1 || i >= width * (height - 1) ? 1 : 1 + Math.Min(Of[i + 1] == Of[i] ? deep[i + 1] : 0, Of[i + width] == Of[i] ? deep[i + width] : 0);
            deep[i] = (ushort)Math.Min(deep[i], back);
            if (deep[i] <= most[Of[i]]) continue;
            (most[Of[i]], All[Of[i]].Deepest) = (deep[i], i);
        }
    }

    /// <summary>How much of each region has no paint yet, looking at one pixel in 25.</summary>
    public float[] Bare(uint[] colours)
    {
        var (bare, seen) = (new int[All.Count], new int[All.Count]);
        for (var y = 2; y < Of.Length / width; y += 5)
            for (var x = 2; x < width; x += 5)
            {
                var at = y * width + x;
                seen[Of[at]]++;
                if (colours[at] >> 24 < 128) bare[Of[at]]++;
            }
        return [.. bare.Select((count, i) => seen[i] > 0 ? (float)count / seen[i] : colours[All[i].Deepest] >> 24 < 128 ? 1 : 0)];
    }
}
