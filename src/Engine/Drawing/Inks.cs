namespace Engine.Drawing;

/// <summary>Converts colours of four bytes, red first. In the program they are not premultiplied by alpha, on the graphics card they are.</summary>
static class Inks
{
    public static uint Cover(uint c)
    {
        var a = c >> 24;
        if (a == 255) return c;
        // Computes red and blue at once, then green. The added half makes sure that 255 stays 255.
        var rb = (c & 0xFF00FF) * a + 0x800080;
        var g = (c >> 8 & 0xFF) * a + 0x80;
        return (rb + (rb >> 8 & 0xFF00FF) >> 8 & 0xFF00FF) | (g + (g >> 8) & 0xFF00) | a << 24;
    }

    public static void Cover(ReadOnlySpan<uint> from, Span<uint> to)
    {
        for (var i = 0; i < from.Length; i++) to[i] = Cover(from[i]);
    }

    public static uint Uncover(uint c)
    {
        var a = c >> 24;
        return a is 255 or 0 ? c : Part(0) | Part(8) << 8 | Part(16) << 16 | a << 24;
        uint Part(int shift) => Math.Min(255, ((c >> shift & 255) * 255 + a / 2) / a);
    }
}
