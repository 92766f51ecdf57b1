namespace Places.Games.Learning.LettersGame;

/// <summary>Paints the pictures on which a child writes. Their edges are hard, because each pixel either takes paint or doesn't.</summary>
public static class LetterPicture
{
    public const int Size = 1024;
    public static readonly Color Mask = new(132 / 255f, 205 / 255f, 1, 0);

    public static Texture Sheet() => new(Size, Size) { Mips = false };

    public static Texture Paint(Texture sheet, IEnumerable<BezierData> written, BezierData? line)
    {
        Array.Clear(sheet.Pixels);
        if (line is not null) Draw(sheet, line, Mask);
        foreach (var done in written) Draw(sheet, done, Color.White);
        return sheet;
    }

    /// <summary>Sets one round dot beside the other.</summary>
    static void Draw(Texture texture, BezierData line, Color color)
    {
        // So near to each other that the edge is straight to a tenth of a pixel.
        const float step = 8f / Size;
        var (way, radius, pixels, ink) = (line.Way(), (int)(LetterStrokes.Width / 2 * Size), texture.Pixels, color.Packed);
        for (var at = 0f; ; at += step)
        {
            var middle = way.At(at) * Size;
            for (var y = -radius; y <= radius; y++)
            {
                var half = (int)MathF.Sqrt(radius * radius - y * y);
                var (row, left, right) = ((int)middle.Y + y, Math.Max(0, (int)middle.X - half), Math.Min(Size, (int)middle.X + half));
                if (row is >= 0 and < Size) pixels.AsSpan(row * Size + left, right - left).Fill(ink);
            }
            if (at >= way.Length) return;
        }
    }
}
