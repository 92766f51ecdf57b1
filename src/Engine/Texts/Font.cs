using System.Text;
using Engine.Content;

namespace Engine.Texts;

/// <summary>
/// A font. On disk it is a folder under media/ that ends in ".font", with one or more font files (often one for each script) and their licence.
/// A character that it doesn't have is taken from the first other font that has it.
/// </summary>
public sealed class Font
{
    readonly List<FontFace> faces = [];

    public string Name { get; }

    internal Font(MediaFile folder)
    {
        Name = folder.Name;
        foreach (var file in folder.Parts)
            if (file.Ending is ".ttf" or ".otf")
                faces.Add(new FontFace(file.Bytes()));
        if (faces.Count == 0) throw new InvalidDataException("it holds no font");
    }

    /// <summary>The font for texts that don't choose one: it is named "Text".</summary>
    public static Font? Usual => Media.Find<Font>("Text");

    /// <summary>The height of a capital letter as a share of the font size.</summary>
    public float CapHeight => faces[0].CapHeight;

    public bool Has(Rune character) => faces.Exists(f => f.Has(character));

    internal FontFace FaceOf(Rune character)
    {
        foreach (var face in faces) if (face.Has(character)) return face;
        foreach (var name in Media.Names<Font>())
            if (name != Name && Media.TryFind<Font>(name, out var other))
                foreach (var face in other.faces) if (face.Has(character)) return face;
        return faces[0];
    }

    /// <summary>The size of one character and its place in a texture, for tools that arrange texts themselves.</summary>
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
/// A character at a font size. <paramref name="Bounds"/> is relative to the character's place on the line, y up; <paramref name="Part"/> is in texture pixels.
/// Both are empty for a blank. <paramref name="Advance"/> is the distance to the next character.
/// </summary>
public readonly record struct GlyphInfo(Rune Character, float Advance, Rect Bounds, Texture? Texture, Rect Part);
