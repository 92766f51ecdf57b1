namespace Engine.Drawing;

/// <summary>Colours as four bytes, red first. The program keeps them apart from their cover, the card multiplied by it.</summary>
static class Inks
{
    public static uint Cover(uint c)
    {
        var a = c >> 24;
        if (a == 255) return c;
        // Red and blue at once, then green; with the added half, 255 stays 255.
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
