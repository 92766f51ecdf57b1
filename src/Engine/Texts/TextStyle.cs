namespace Engine.Texts;

public enum TextAlign { Left, Center, Right }

/// <summary>
/// How a text looks. Lengths are pixels in the interface and metres in the world. The colour isn't part of it; it is chosen when the text is drawn.
/// </summary>
public sealed record TextStyle
{
    /// <summary>Null means <see cref="Font.Usual"/>.</summary>
    public Font? Font { get; init; }
    public float Size { get; init; } = 48;
    public TextAlign Align { get; init; } = TextAlign.Center;
    /// <summary>The width of a line around the letters; 0 for none.</summary>
    public float Outline { get; init; }
    /// <summary>The distance from line to line, as a share of the font size.</summary>
    public float LineHeight { get; init; } = 1.25f;
    /// <summary>Additional space between letters, as a share of the font size.</summary>
    public float Spacing { get; init; }
    /// <summary>Understands &lt;color=#FF8800&gt;...&lt;/color&gt; and &lt;picture=Name&gt;.</summary>
    public bool Rich { get; init; }
}
