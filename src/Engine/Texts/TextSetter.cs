using System.Text;

namespace Engine.Texts;

/// <summary>One letter or picture of a text that is being arranged.</summary>
struct TextPiece
{
    public int At;
    public Vector2 Pen;
    public float Advance;
    public FontFace? Face;
    public ushort Number;
    public Color? Color;
    public Picture? Picture;
    public float PictureMiddle;
    public Glyph? Fill, Line;
}

/// <summary>Arranges letters side by side and breaks them into lines. All measures are shares of the font size.</summary>
static class TextSetter
{
    public readonly record struct Line(int From, int To, float Width);

    public static (TextPiece[] Pieces, List<Line> Lines) Set(string text, TextStyle style, Font font, float width)
    {
        var (plain, spans) = style.Rich ? RichText.Read(text) : (text, [new TextSpan(0, text.Length, null, null)]);
        var pieces = new List<TextPiece>(plain.Length);
        var lines = new List<Line>();
        for (var from = 0; from <= plain.Length;)
        {
            var end = plain.IndexOf('\n', from);
            if (end < 0) end = plain.Length;
            var first = pieces.Count;
            var pen = 0f;
            foreach (var span in spans)
                if (span.To > from && span.From < end) Add(pieces, plain, span with { From = Math.Max(span.From, from), To = Math.Min(span.To, end) }, font, style.Spacing, ref pen);
            Break(pieces, first, plain, width, lines);
            from = end + 1;
        }
        return ([.. pieces], lines);
    }

    static void Add(List<TextPiece> pieces, string text, TextSpan span, Font font, float spacing, ref float pen)
    {
        if (span.Picture is { } picture)
        {
            var wide = font.CapHeight * 1.4f * picture.Size.X / MathF.Max(picture.Size.Y, 1e-3f);
            pieces.Add(new() { At = span.From, Pen = new(pen, 0), Advance = wide, Picture = picture, PictureMiddle = font.CapHeight / 2 });
            pen += wide;
            return;
        }
        for (var from = span.From; from < span.To;)
        {
            // Characters from the same font file are arranged together, because only that file knows the distances between them.
            var face = font.FaceOf(CharacterAt(text, from));
            var to = from;
            while (to < span.To && CharacterAt(text, to) is var character && font.FaceOf(character) == face) to += character.Utf16SequenceLength;
            foreach (var (number, at, shift, advance) in face.Shape(text.AsSpan(from, to - from)))
            {
                pieces.Add(new() { At = from + at, Pen = shift with { X = pen + shift.X }, Advance = advance + spacing, Face = face, Number = number, Color = span.Color });
                pen += advance + spacing;
            }
            from = to;
        }
    }

    static Rune CharacterAt(string text, int at) => Rune.TryGetRuneAt(text, at, out var character) ? character : Rune.ReplacementChar;

    /// <summary>Breaks a paragraph after blanks and hyphens. A word that is wider than the line isn't broken, because children read it as a whole.</summary>
    static void Break(List<TextPiece> pieces, int first, string text, float width, List<Line> lines)
    {
        var (from, chance) = (first, first);
        for (var i = first; i < pieces.Count; i++)
        {
            var letter = text[pieces[i].At];
            if (letter == ' ') { chance = i + 1; continue; }
            if (chance > from && pieces[i].Pen.X + pieces[i].Advance - pieces[from].Pen.X > width * 1.0001f)
            {
                lines.Add(Measure(pieces, from, chance, text));
                from = chance;
            }
            if (letter == '-' && i > from) chance = i + 1;
        }
        lines.Add(Measure(pieces, from, pieces.Count, text));
    }

    static Line Measure(List<TextPiece> pieces, int from, int to, string text)
    {
        var last = to;
        while (last > from && text[pieces[last - 1].At] == ' ') last--;
        return new(from, to, last == from ? 0 : pieces[last - 1].Pen.X + pieces[last - 1].Advance - pieces[from].Pen.X);
    }
}
