using System.Text;
using Engine.Content;

namespace Engine.Texts;

/// <summary>
/// A family of letters: a folder under media/ that ends in ".font" with its files (one for each script is common) and their licence.
/// A character that it lacks comes from the first other font that has it.
/// </summary>
public sealed class Font
{
    readonly List<FontFace> _faces = [];

    public string Name { get; }

    internal Font(MediaFile folder)
    {
        Name = folder.Name;
        foreach (var file in folder.Parts)
            if (file.Ending is ".ttf" or ".otf")
                _faces.Add(new FontFace(file.Bytes()));
        if (_faces.Count == 0) throw new InvalidDataException("it holds no font");
    }

    /// <summary>For texts that choose none: the one named "Text".</summary>
    public static Font? Usual => Media.Find<Font>("Text");

    /// <summary>Height of a capital letter as a share of the size.</summary>
    public float CapHeight => _faces[0].CapHeight;

    public bool Has(Rune character) => _faces.Exists(f => f.Has(character));

    internal FontFace FaceOf(Rune character)
    {
        foreach (var face in _faces) if (face.Has(character)) return face;
        foreach (var name in Media.Names<Font>())
            if (name != Name && Media.TryFind<Font>(name, out var other))
                foreach (var face in other._faces) if (face.Has(character)) return face;
        return _faces[0];
    }

    /// <summary>
    /// Draws the letters of a text into the letter sheets now, behind the wipe, so that none has to be made in play.
    /// Size and outline as the text will have them.
    /// </summary>
    public void Prepare(string letters, float size, float outline = 0, float pixelsPerUnit = 1)
    {
        foreach (var character in letters.EnumerateRunes())
        {
            var face = FaceOf(character);
            var glyph = face.Glyph(face.Number(character), GlyphSheets.PixelsFor(size * pixelsPerUnit), 0);
            glyph.Ready();
            if (outline > 0) face.Glyph(glyph.Number, glyph.Pixels, outline / size).Ready();
        }
    }

    /// <summary>One character's measures and its place in a texture, for tools that build text themselves.</summary>
    public GlyphInfo Measure(Rune character, float size)
    {
        var face = FaceOf(character);
        var glyph = face.Glyph(face.Number(character), GlyphSheets.PixelsFor(size), 0);
        glyph.Ready();
        var scale = size / glyph.Pixels;
        return new(character, face.Advance(glyph.Number) * size,
            new(glyph.Bounds.X * scale, glyph.Bounds.Y * scale, glyph.Bounds.Width * scale, glyph.Bounds.Height * scale), glyph.Texture, glyph.Part);
    }
}

/// <summary>
/// A character at a size. <paramref name="Bounds"/> counts from the pen on the line, y up; <paramref name="Part"/> is in texture pixels,
/// and both are empty for a blank. <paramref name="Advance"/> leads to the next character.
/// </summary>
public readonly record struct GlyphInfo(Rune Character, float Advance, Rect Bounds, Texture? Texture, Rect Part);
