using System.Runtime.InteropServices;
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;

namespace Engine.Texts;

/// <summary>One font file, with the numbers, shapes and distances of its letters. All measures are shares of the font size.</summary>
sealed class FontFace
{
    const int Unit = 1000;

    // Many fonts join "fi" into one sign. That would confuse a child who learns f and i.
    static readonly Feature[] Features = [new(new Tag('l', 'i', 'g', 'a'), 0), new(new Tag('k', 'e', 'r', 'n'), 1)];

    readonly SKFont skia;
    readonly HarfBuzzSharp.Font setter;
    readonly Dictionary<(ushort, int, int), Glyph> glyphs = [];

    public FontFace(byte[] file)
    {
        var type = SKTypeface.FromData(SKData.CreateCopy(file)) ?? throw new InvalidDataException("not a font");
        skia = new(type, Unit) { Subpixel = true, Hinting = SKFontHinting.None, LinearMetrics = true };
        // This memory is never freed, because the library reads from it until the program ends.
        var memory = Marshal.AllocHGlobal(file.Length);
        Marshal.Copy(file, 0, memory, file.Length);
        setter = new(new Face(new Blob(memory, file.Length, MemoryMode.ReadOnly), 0));
        setter.SetScale(Unit, Unit);
        setter.SetFunctionsOpenType();
        CapHeight = skia.Metrics.CapHeight / Unit;
    }

    public float CapHeight { get; }

    public ushort Number(Rune character) => skia.GetGlyph(character.Value);
    public bool Has(Rune character) => Number(character) != 0;
    public float Advance(ushort glyph) => skia.GetGlyphWidths([glyph])[0] / Unit;

    /// <summary>The shape of a letter at a size in whole pixels. The width of the outline is a share of the size.</summary>
    public Glyph Glyph(ushort number, int pixels, float outline)
    {
        var key = (number, pixels, (int)MathF.Round(outline * 1000));
        return glyphs.TryGetValue(key, out var known) ? known : glyphs[key] = new(this, number, pixels, outline);
    }

    /// <summary>The path around a letter in pixels, y down. Null for a blank.</summary>
    public SKPath? Path(ushort glyph, float pixels)
    {
        var path = skia.GetGlyphPath(glyph);
        if (path is null or { IsEmpty: true }) return null;
        path.Transform(SKMatrix.CreateScale(pixels / Unit, pixels / Unit));
        return path;
    }

    /// <summary>
    /// Arranges letters with the right distances. For each it returns its number, its first character in the text, its place and the distance to the next.
    /// </summary>
    public (ushort Glyph, int At, Vector2 Shift, float Advance)[] Shape(ReadOnlySpan<char> text)
    {
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf16(text);
        buffer.GuessSegmentProperties();
        setter.Shape(buffer, Features);
        var (letters, places) = (buffer.GlyphInfos, buffer.GlyphPositions);
        var set = new (ushort, int, Vector2, float)[letters.Length];
        for (var i = 0; i < set.Length; i++)
            set[i] = ((ushort)letters[i].Codepoint, (int)letters[i].Cluster, new Vector2(places[i].XOffset, places[i].YOffset) / Unit, places[i].XAdvance / (float)Unit);
        return set;
    }
}
