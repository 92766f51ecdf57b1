namespace Places.Games.Drawing.Shared;

// Paint that is poured into a region and spreads from the finger.
sealed partial class WetPaint
{
    /// <summary>Poured paint lies in soft rings around the place where it came down.</summary>
    static readonly byte[] Rings = [.. Enumerable.Range(0, 64).Select(i => (byte)(112 + 10 * MathF.Sin(i * MathF.Tau / 64)))];

    /// <summary>Fills a region between these two distances from a point.</summary>
    public void Spread(PageRegion region, int number, Vector2 from, float inner, float outer, uint colour)
    {
        var (x, y) = (Math.Max(region.Left, (int)(from.X - outer)), Math.Max(region.Bottom, (int)(from.Y - outer)));
        var (right, top) = (Math.Min(region.Right, (int)(from.X + outer) + 1), Math.Min(region.Top, (int)(from.Y + outer) + 1));
        if (Regions is not { } regions || right < x || top < y) return;
        var pixels = Colours.Pixels;
        for (var row = y; row <= top; row++)
            for (var column = x; column <= right; column++)
            {
                var at = row * width + column;
                if (regions[at] != number) continue;
                var (dx, dy) = (column - from.X, row - from.Y);
                var distance = MathF.Sqrt(dx * dx + dy * dy);
                if (distance < inner || distance >= outer) continue;
                (pixels[at], thick[at]) = (colour, colour == 0 ? (byte)0 : Rings[(int)distance & 63]);
            }
        Light(x - 2, y - 2, right - x + 5, top - y + 5);
        Colours.Apply(x, y, right - x + 1, top - y + 1);
    }
}
