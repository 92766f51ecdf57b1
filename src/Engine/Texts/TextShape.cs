using Engine.Drawing;

namespace Engine.Texts;

/// <summary>Where a character is. <paramref name="At"/> is its index in the text; the box is relative to the lower left corner of the text.</summary>
public readonly record struct Letter(int At, Rect Box);

/// <summary>
/// A text whose letters have been arranged. That happens once, and then it can be drawn many times. Lines are centred by their capital
/// letters, so that a word sits in the middle of its button. (0, 0) is the lower left corner, and all measures have the unit of the style's size.
/// </summary>
public sealed class TextShape
{
    readonly TextPiece[] pieces;
    readonly float pixelsPerUnit;
    int pixels;

    public TextStyle Style { get; }
    /// <summary>The width is that of the widest line.</summary>
    public Vector2 Size { get; }
    public int Lines { get; }

    /// <param name="text">"\n" begins a new line.</param>
    /// <param name="style">Font, size and lines.</param>
    /// <param name="width">The width in which lines are broken and aligned. Without it no line is broken.</param>
    /// <param name="pixelsPerUnit">The resolution of the letters: 1 in the interface, about 100 in the world.</param>
    public TextShape(string text, TextStyle style, float width = 0, float pixelsPerUnit = 1)
    {
        Style = style;
        this.pixelsPerUnit = pixelsPerUnit;
        this.pieces = [];
        if (text.Length == 0 || style.Size <= 0 || (style.Font ?? Font.Usual) is not { } font) return;

        var size = style.Size;
        var (pieces, lines) = TextSetter.Set(text, style, font, width > 0 ? width / size : float.PositiveInfinity);
        this.pieces = pieces;
        Lines = lines.Count;
        Size = new Vector2(lines.Max(l => l.Width), lines.Count * style.LineHeight) * size;

        var room = (width > 0 ? width : Size.X) / size;
        for (var i = 0; i < lines.Count; i++)
        {
            var (from, to, wide) = lines[i];
            if (to == from) continue;
            var left = style.Align switch { TextAlign.Left => 0, TextAlign.Right => room - wide, _ => (room - wide) / 2 } - pieces[from].Pen.X;
            var ground = (lines.Count - i - 0.5f) * style.LineHeight - font.CapHeight / 2;
            for (var p = from; p < to; p++) pieces[p].Pen = (pieces[p].Pen + new Vector2(left, ground)) * size;
        }
    }

    /// <summary>The same with smaller letters when the text would not fit into the box.</summary>
    public static TextShape Fitted(string text, TextStyle style, Vector2 box, float pixelsPerUnit = 1)
    {
        while (true)
        {
            var shape = new TextShape(text, style, box.X, pixelsPerUnit);
            if (shape.Size.X <= box.X * 1.001f && shape.Size.Y <= box.Y * 1.001f || style.Size * pixelsPerUnit < 8) return shape;
            style = style with { Size = style.Size * 0.94f, Outline = style.Outline * 0.94f };
        }
    }

    /// <summary>The characters in order, for games that touch, light up or move them one by one.</summary>
    public IEnumerable<Letter> Letters
    {
        get
        {
            foreach (var p in pieces) yield return new(p.At, new(p.Pen.X, p.Pen.Y, p.Advance * Style.Size, (p.Face?.CapHeight ?? 1) * Style.Size));
        }
    }

    /// <summary>Draws it with its lower left corner at this place of the matrix.</summary>
    internal void Draw(Batch batch, in Matrix4x4 place, Vector2 corner, Color tint, Color outline = default)
    {
        if (pieces.Length == 0 || tint.A <= 0) return;
        Choose();
        // All outlines are drawn before all letters, so that none covers a neighbouring letter.
        if (Style.Outline > 0 && outline.A > 0)
            foreach (var p in pieces) Draw(batch, place, corner + p.Pen, p.Line, outline with { A = outline.A * tint.A });
        foreach (var p in pieces)
            if (p.Picture is { } picture)
            {
                var height = p.Advance * Style.Size / picture.Size.X * picture.Size.Y;
                batch.Quad(picture.Texture, place, new(corner.X + p.Pen.X, corner.Y + p.Pen.Y + (p.PictureMiddle * Style.Size) - height / 2, p.Advance * Style.Size, height),
                    picture.Part, Color.White.Fade(tint.A));
            }
            else Draw(batch, place, corner + p.Pen, p.Fill, p.Color is { } own ? own with { A = own.A * tint.A } : tint);
    }

    void Draw(Batch batch, in Matrix4x4 place, Vector2 pen, Glyph? glyph, Color color)
    {
        if (glyph is null || !glyph.Ready()) return;
        var scale = Style.Size / glyph.Pixels;
        var box = glyph.Bounds;
        batch.Quad(glyph.Texture!, place, new(pen.X + box.X * scale, pen.Y + box.Y * scale, box.Width * scale, box.Height * scale), glyph.Part, color);
    }

    /// <summary>Chooses the letters with the right resolution for the present screen.</summary>
    void Choose()
    {
        var pixels = GlyphSheets.PixelsFor(Style.Size * pixelsPerUnit);
        if (pixels == this.pixels) return;
        this.pixels = pixels;
        for (var i = 0; i < pieces.Length; i++)
        {
            ref var p = ref pieces[i];
            if (p.Face is null) continue;
            p.Fill = p.Face.Glyph(p.Number, pixels, 0);
            if (Style.Outline > 0) p.Line = p.Face.Glyph(p.Number, pixels, Style.Outline / Style.Size);
        }
    }
}
