using System.Text;

namespace Game.DevTools.Overlay;

/// <summary>The developers' inks.</summary>
public static class Color32Preset
{
    public static readonly Color White = Color.White, Black = Color.Black, Gray = Color.Of("#808080"), Red = Color.Of("#FF0000"), Green = Color.Of("#00FF00"), Blue = Color.Of("#0000FF"),
        Cyan = Color.Of("#00FFFF"), Magenta = Color.Of("#FF00FF"), Yellow = Color.Of("#FFFF00"), Orange = Color.Of("#FFA500"), Purple = Color.Of("#800080");
}

/// <summary>
/// Puts letters and rectangles over the picture, for one frame and without making any object. Places are pixels from the upper left corner. Most of it is easier through
/// <see cref="GizmoText"/>.
/// </summary>
public static class DrawTextUtility
{
    /// <summary>Letters become this share of a screen's dots per inch; desktops tell too few of them, so we take those that suit our picture.</summary>
    const float dpiScale = 0.07f, lineSpaceScale = 1.2f, DotsPerInch = 380;
    const int chunkSize = 256;

    static Font? font;
    static Vector2[] vertices = new Vector2[1024], uv = new Vector2[1024];
    static Color[] colors32 = new Color[1024];
    static int[] triangles = new int[1536];
    static int verticesIndex, trianglesIndex;
    /// <summary>The letters lie on a few pictures, and where the next one begins a new piece begins.</summary>
    static readonly List<(Texture? Sheet, int From)> pieces = [];

    public static int LineHeight { get; private set; }
    public static int FontSize { get; private set; }
    /// <summary>The ink of everything that is drawn next, also of <see cref="Gizmo3d"/>.</summary>
    public static Color color { get; set; } = Color32Preset.White;
    public static Color shadow { get; set; } = Color32Preset.Black;
    internal static int VerticesIndex => verticesIndex;

    /// <summary>Before this nothing is drawn, and every text is 0 wide.</summary>
    public static void Initialise(Font? font, float dotsPerInch = DotsPerInch)
    {
        FontSize = (int)MathF.Round(dotsPerInch * dpiScale);
        LineHeight = font is null ? 0 : (int)MathF.Round(FontSize * lineSpaceScale);
        DrawTextUtility.font = font;
        Log.Info($"DrawTextUtility font size in pixels : {FontSize}");
    }

    public static void GetTextWidth(ReadOnlySpan<char> text, out int width)
    {
        width = 0;
        if (LineHeight > 0) foreach (var letter in text.EnumerateRunes()) if (font!.Has(letter)) width += Advance(font.Measure(letter, FontSize));
    }

    static int Advance(GlyphInfo letter) => (int)MathF.Round(letter.Advance);

    /// <param name="width">How far it reaches.</param>
    public static void DrawTextShadow(ReadOnlySpan<char> text, int x, int y, out int width)
    {
        width = 0;
        if (LineHeight == 0) return;
        foreach (var letter in text.EnumerateRunes())
        {
            // What the font doesn't have is left out.
            if (!font!.Has(letter)) continue;
            var info = font.Measure(letter, FontSize);
            if (info.Texture is { } sheet)
            {
                var (box, part) = (info.Bounds, info.Part);
                var place = new Rect(x + width + box.X, y + FontSize - box.Top, box.Width, box.Height);
                var spots = new Rect(part.X / sheet.Width, part.Y / sheet.Height, part.Width / sheet.Width, part.Height / sheet.Height);
                Quad(place with { X = place.X + 1, Y = place.Y + 1 }, spots, shadow, sheet);
                Quad(place, spots, color, sheet);
            }
            width += Advance(info);
        }
    }

    public static void DrawTextShadow(string text, int x, int y, int start, int length, out int width) =>
        DrawTextShadow(start >= text.Length ? "" : text.AsSpan(start, Math.Min(length, text.Length - start)), x, y, out width);

    public static void DrawRect(int x, int y, int width, int height)
    {
        if (LineHeight > 0) Quad(new(x, y, width, height), default, color, null);
    }

    /// <param name="place">Its y is the upper edge, and grows downwards.</param>
    static void Quad(Rect place, Rect spots, Color ink, Texture? sheet)
    {
        if (verticesIndex + 4 > vertices.Length)
        {
            var size = 4 * chunkSize * ((verticesIndex + 4) / chunkSize + 1);
            Array.Resize(ref vertices, size);
            Array.Resize(ref uv, size);
            Array.Resize(ref colors32, size);
            Array.Resize(ref triangles, size / 4 * 6);
        }
        if (pieces.Count == 0 || pieces[^1].Sheet != sheet) pieces.Add((sheet, trianglesIndex));
        var top = Screen.Height - place.Y;
        for (var corner = 0; corner < 4; corner++)
        {
            // Upper left, upper right, lower right, lower left.
            var (right, low) = (corner is 1 or 2, corner >= 2);
            vertices[verticesIndex + corner] = new(place.X + (right ? place.Width : 0), top - (low ? place.Height : 0));
            uv[verticesIndex + corner] = new(spots.X + (right ? spots.Width : 0), spots.Y + (low ? 0 : spots.Height));
            colors32[verticesIndex + corner] = ink;
        }
        foreach (var corner in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3]) triangles[trianglesIndex++] = verticesIndex + corner;
        verticesIndex += 4;
    }

    /// <summary>Moves what has been drawn since then to the left.</summary>
    internal static void MoveLeft(int since, int distance)
    {
        for (var i = since; i < verticesIndex; i++) vertices[i].X -= distance;
    }

    /// <summary>Shows it all, and begins the next frame with nothing.</summary>
    internal static void Flush()
    {
        for (var i = 0; i < pieces.Count; i++)
        {
            var (sheet, from) = pieces[i];
            var to = i + 1 < pieces.Count ? pieces[i + 1].From : trianglesIndex;
            Sketch.Triangles(vertices, colors32, triangles.AsSpan(from, to - from), sheet, uv);
        }
        pieces.Clear();
        (verticesIndex, trianglesIndex) = (0, 0);
    }
}
