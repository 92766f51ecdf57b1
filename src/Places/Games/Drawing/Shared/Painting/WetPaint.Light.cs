namespace Places.Games.Drawing.Shared;

// How paint and paper look in the light of a window at the upper left.
sealed partial class WetPaint
{
    const int Grain = 128;
    static readonly byte[] PaperGrain = [.. Enumerable.Range(0, Grain * Grain).Select(i => (byte)(248 + Bristles.Noise(i) * 5 + Bristles.Noise(i / 3 + 70000) * 3))];
    // For each slope from -255 to 255: how bright it is, in 256ths, and how much it shines.
    static readonly int[] Bright = [.. Enumerable.Range(-255, 511).Select(static slope => 256 + Math.Clamp(slope * 7 / 4, -96, 44))],
        // Wet paint mirrors the window only where it leans just so.
        Shine = [.. Enumerable.Range(-255, 511).Select(static slope => (int)(105 * MathF.Exp(-MathF.Pow((slope - 35) / 13f, 2))))];

    void Light(int x, int y, int wide, int high)
    {
        var (right, top) = (Math.Min(width, x + wide), Math.Min(height, y + high));
        (x, y) = (Math.Max(0, x), Math.Max(0, y));
        if (right <= x || top <= y) return;
        var (colours, shown) = (Colours.Pixels, Shown.Pixels);
        for (var row = y; row < top; row++)
        {
            var (above, below) = (Math.Min(height - 1, row + 1) * width, Math.Max(0, row - 1) * width);
            for (var column = x; column < right; column++)
            {
                var at = row * width + column;
                var (left, next) = (Math.Max(0, column - 1), Math.Min(width - 1, column + 1));
                // Four neighbours make it softer than two.
                var slope = (2 * (thick[below + next] - thick[above + left]) + thick[row * width + next] - thick[row * width + left] + thick[below + column] - thick[above + column]) / 4;
                // Valleys are a little darker, so that also lines along the light are seen.
                var (bright, shine, colour) = (Bright[slope + 255] + (thick[at] - 130 >> 2), Shine[slope + 255], colours[at]);
                var cover = colour >> 24;
                if (cover < 255)
                {
                    uint grain = PaperGrain[(row & Grain - 1) * Grain + (column & Grain - 1)];
                    var paper = grain | grain * 247 / 255 << 8 | grain * 232 / 255 << 16;
                    colour = cover == 0 ? paper : Mix(paper, colour, cover);
                    // Paper doesn't shine, but paint throws its shadow on it.
                    if (cover < 128) bright = Math.Min(256, Bright[slope + 255]);
                    shine = shine * Math.Max(0, (int)cover * 2 - 255) >> 8;
                }
                shown[at] = 0xFF000000 | Lit(colour & 255, bright, shine) | Lit(colour >> 8 & 255, bright, shine) << 8 | Lit(colour >> 16 & 255, bright, shine) << 16;
            }
        }
        Shown.Apply(x, y, right - x, top - y);
    }

    static uint Lit(uint part, int bright, int shine) => (uint)Math.Min(255, ((int)part * bright >> 8) + shine);

    static uint Mix(uint a, uint b, uint share)
    {
        uint Part(int shift) => ((a >> shift & 255) * (255 - share) + (b >> shift & 255) * share) / 255 << shift;
        return Part(0) | Part(8) | Part(16);
    }
}
