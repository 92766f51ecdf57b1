namespace Places.Games.Drawing.Shared;

/// <summary>
/// Thick paint on a grid of pixels. Each pixel has a colour and a thickness; light from the upper left falls on the thickness, so ridges and bristles are seen.
/// All of it happens in the program, and only what has changed goes to the graphics card.
/// </summary>
sealed partial class WetPaint
{
    readonly int width, height;
    byte[] thick;
    // What lay there before the stroke that is being painted: a stroke that crosses itself doesn't pile up, and pieces that overlap don't show.
    readonly uint[] under;
    readonly byte[] thickUnder;
    readonly ushort[] strokeOf;
    // How much of that the stroke hides.
    readonly byte[] hides;
    ushort stroke;

    // For each pixel around the present piece: how near the line is, and which hair of the brush goes over it.
    float[] near = [], across = [], along = [];

    public WetPaint(int width, int height)
    {
        (this.width, this.height) = (width, height);
        (Colours, Shown) = (new(width, height) { Mips = false }, new(width, height) { Mips = false });
        var count = width * height;
        thick = new byte[count];
        under = new uint[count];
        thickUnder = new byte[count];
        strokeOf = new ushort[count];
        hides = new byte[count];
        Light(0, 0, width, height);
    }

    /// <summary>The colours alone. Where there is no paint they are transparent.</summary>
    public Texture Colours { get; }
    /// <summary>Paper and paint as the child sees them.</summary>
    public Texture Shown { get; }
    /// <summary>Which region each pixel belongs to; none without a page.</summary>
    public ushort[]? Regions { get; set; }

    /// <summary>A number for a new stroke.</summary>
    public int Begin()
    {
        if (++stroke != 0) return stroke;
        Array.Clear(strokeOf);
        return stroke = 1;
    }

    public void Clear()
    {
        Array.Clear(Colours.Pixels);
        Array.Clear(thick);
        Array.Clear(strokeOf);
        ShowAll();
    }

    /// <summary>Puts this paint on the sheet and returns what was there.</summary>
    public (uint[] Colours, byte[] Thick) Exchange((uint[] Colours, byte[] Thick)? other)
    {
        var before = (Colours.Pixels.ToArray(), thick);
        if (other is { } paint) (thick, _) = (paint.Thick, paint.Colours.AsSpan().TryCopyTo(Colours.Pixels));
        else
        {
            thick = new byte[width * height];
            Array.Clear(Colours.Pixels);
        }
        Array.Clear(strokeOf);
        ShowAll();
        return before;
    }

    void ShowAll()
    {
        Light(0, 0, width, height);
        Colours.Apply();
    }

    /// <summary>Paints a piece of a line. Every pixel is filled once, by its distance to the line.</summary>
    /// <param name="goesOn">The piece continues a line, so it doesn't begin with a round end.</param>
    /// <param name="colour">0 takes paint away.</param>
    /// <param name="region">The stroke stays in this region.</param>
    /// <param name="above">The first stroke that began later and is still being painted. Where two fingers go side by side, its paint stays above.</param>
    public void Lay(IReadOnlyList<LinePoint> line, bool goesOn, uint colour, int stroke, int region, int above = int.MaxValue)
    {
        if (line.Count < 2) return;
        float left = float.MaxValue, bottom = left, right = float.MinValue, top = right;
        foreach (var point in line)
        {
            (left, right) = (MathF.Min(left, point.At.X - point.Half), MathF.Max(right, point.At.X + point.Half));
            (bottom, top) = (MathF.Min(bottom, point.At.Y - point.Half), MathF.Max(top, point.At.Y + point.Half));
        }
        var (x, y) = (Math.Max(0, (int)left - 1), Math.Max(0, (int)bottom - 1));
        var (wide, high) = (Math.Min(width, (int)right + 3) - x, Math.Min(height, (int)top + 3) - y);
        if (wide <= 0 || high <= 0) return;
        if (near.Length < wide * high) (near, across, along) = (new float[wide * high * 2], new float[wide * high * 2], new float[wide * high * 2]);
        near.AsSpan(0, wide * high).Fill(float.MaxValue);
        for (var i = 1; i < line.Count; i++) Measure(line[i - 1], line[i], x, y, wide, high);
        if (goesOn) CutBefore(line[0].At, line[1].At - line[0].At, x, y, wide, high);
        Fill(x, y, wide, high, line[^1].Half, colour, (ushort)stroke, region, above);
        Light(x - 2, y - 2, wide + 4, high + 4);
        Colours.Apply(x, y, wide, high);
    }

    /// <summary>Takes the paint of this stroke away again, up to so many pixels from a point.</summary>
    public void TakeBack(int stroke, Vector2 from, float reach)
    {
        var (x, y) = (Math.Max(0, (int)(from.X - reach)), Math.Max(0, (int)(from.Y - reach)));
        var (wide, high) = (Math.Min(width, (int)(from.X + reach) + 1) - x, Math.Min(height, (int)(from.Y + reach) + 1) - y);
        if (wide <= 0 || high <= 0) return;
        for (var at = 0; at < wide * high; at++)
        {
            var pixel = (y + at / wide) * width + x + at % wide;
            if (strokeOf[pixel] == stroke) (strokeOf[pixel], Colours.Pixels[pixel], thick[pixel]) = (0, under[pixel], thickUnder[pixel]);
        }
        Light(x - 2, y - 2, wide + 4, high + 4);
        Colours.Apply(x, y, wide, high);
    }

    /// <summary>What lies behind the beginning was painted with the piece before.</summary>
    void CutBefore(Vector2 start, Vector2 way, int x, int y, int wide, int high)
    {
        for (var row = 0; row < high; row++)
        {
            var (side, dy) = (row * wide, (y + row - start.Y) * way.Y);
            for (var column = 0; column < wide; column++) if ((x + column - start.X) * way.X + dy < 0) near[side + column] = float.MaxValue;
        }
    }

    void Measure(LinePoint from, LinePoint to, int x, int y, int wide, int high)
    {
        var way = to.At - from.At;
        var length = MathF.Max(1e-3f, way.Length());
        var (share, most) = (1 / (length * length), MathF.Max(from.Half, to.Half) + 1);
        var (first, last) = (Math.Max(0, (int)(MathF.Min(from.At.Y, to.At.Y) - most) - y), Math.Min(high - 1, (int)(MathF.Max(from.At.Y, to.At.Y) + most) + 1 - y));
        var (leftmost, rightmost) = (MathF.Min(from.At.X, to.At.X) - most, MathF.Max(from.At.X, to.At.X) + most);
        for (var row = first; row <= last; row++)
        {
            var dy = y + row - from.At.Y;
            // A long slanting piece fills only a band of its box.
            var (a, b) = (leftmost, rightmost);
            if (MathF.Abs(way.Y) > 1e-3f)
            {
                var (middle, reach) = (from.At.X + dy * way.X / way.Y, MathF.Abs(most * length / way.Y));
                (a, b) = (MathF.Max(a, middle - reach), MathF.Min(b, middle + reach));
            }
            var (begin, end) = (Math.Max(0, (int)a - x), Math.Min(wide - 1, (int)b + 1 - x));
            for (var column = begin; column <= end; column++)
            {
                var dx = x + column - from.At.X;
                var t = (dx * way.X + dy * way.Y) * share;
                var on = Math.Clamp(t, 0, 1);
                var half = from.Half + (to.Half - from.Half) * on;
                var (ex, ey) = (dx - way.X * on, dy - way.Y * on);
                var distance = (ex * ex + ey * ey) / (half * half);
                var at = row * wide + column;
                if (distance >= near[at]) continue;
                near[at] = distance;
                across[at] = (dx * way.Y - dy * way.X) / (length * half);
                along[at] = from.Along + t * length;
            }
        }
    }

    void Fill(int x, int y, int wide, int high, float half, uint colour, ushort stroke, int region, int above)
    {
        var (pixels, regions) = (Colours.Pixels, Regions);
        for (var row = 0; row < high; row++)
            for (var column = 0; column < wide; column++)
            {
                var at = row * wide + column;
                if (near[at] > 1.1f) continue;
                var distance = near[at] * Bristles.Edge(across[at], along[at]);
                // The square is measured, so it falls twice as fast at the edge.
                var cover = MathF.Min(1, (1 - distance) * half * 0.5f + 0.5f);
                if (cover <= 0) continue;
                var pixel = (y + row) * width + x + column;
                if (regions is not null && regions[pixel] != region) continue;
                var beneath = strokeOf[pixel] >= above;
                if (strokeOf[pixel] != stroke && !beneath) (strokeOf[pixel], under[pixel], thickUnder[pixel], hides[pixel]) = (stroke, pixels[pixel], thick[pixel], 0);
                if (colour == 0)
                {
                    pixels[pixel] = Thinner(pixels[pixel], cover);
                    thick[pixel] = (byte)(thick[pixel] * (1 - cover));
                    continue;
                }
                // A line begins as a round blob, and the hairs leave their traces on the way.
                var hair = Bristles.At(across[at], along[at]) * Math.Clamp(along[at] / half, 0, 1) * (1 - distance * distance);
                var ridge = Bristles.Across(distance) + hair * 0.42f;
                // Between the hairs old paint shows through.
                var hiding = hair < -50 && under[pixel] >> 24 == 255 ? cover * (1 + (hair + 50) / 110) : cover;
                if (beneath) LayBeneath(pixel, colour, ridge, cover, hiding);
                else LayOn(pixel, colour, ridge, cover, hiding);
            }
    }

    void LayOn(int pixel, uint colour, float ridge, float cover, float hiding)
    {
        // Where the line crosses itself, its edge lies on paint.
        var hidden = hides[pixel] / 255f;
        int below = hidden > cover + 0.01f ? thick[pixel] : thickUnder[pixel];
        hiding = MathF.Max(hiding, hidden);
        thick[pixel] = Thickness((ridge + thickUnder[pixel] * 0.25f) * cover + below * (1 - cover));
        (Colours.Pixels[pixel], hides[pixel]) = (Over(under[pixel], colour, hiding), (byte)(hiding * 255));
    }

    /// <summary>The stroke above stays, but it is lifted a little, as if it had come later, and one sees through its edge what is under it now.</summary>
    void LayBeneath(int pixel, uint colour, float ridge, float cover, float hiding)
    {
        var (hidden, before) = (hides[pixel] / 255f, thickUnder[pixel]);
        thickUnder[pixel] = Thickness(MathF.Max(before, ridge * cover));
        thick[pixel] = Thickness(thick[pixel] + (thickUnder[pixel] - before) * (1 - 0.75f * hidden));
        under[pixel] = Over(under[pixel], colour, hiding);
        Colours.Pixels[pixel] = Over(under[pixel], colour, hidden);
    }

    static byte Thickness(float sum) => (byte)Math.Clamp(sum, 0, 255);

    static uint Thinner(uint colour, float taken) => colour & 0xFFFFFF | (uint)((colour >> 24) * (1 - taken)) << 24;

    /// <summary>Paint on paint, or on paper, which is transparent.</summary>
    static uint Over(uint below, uint colour, float cover)
    {
        if (cover >= 1) return colour;
        var old = (below >> 24) / 255f * (1 - cover);
        var all = cover + old;
        if (all <= 0) return 0;
        var share = cover / all;
        uint Part(int shift) => (uint)((colour >> shift & 255) * share + (below >> shift & 255) * (1 - share) + 0.5f) << shift;
        return Part(0) | Part(8) | Part(16) | (uint)(all * 255 + 0.5f) << 24;
    }
}
