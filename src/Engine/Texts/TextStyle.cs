namespace Engine.Texts;

public enum TextAlign { Left, Center, Right }

/// <summary>How a text looks, in the units of its place: pixels in the interface, metres in the world. Colours come when it is drawn.</summary>
public sealed record TextStyle
{
    /// <summary>Null: <see cref="Font.Usual"/>.</summary>
    public Font? Font { get; init; }
    public float Size { get; init; } = 48;
    public TextAlign Align { get; init; } = TextAlign.Center;
    /// <summary>The width of a line round the letters; 0 for none.</summary>
    public float Outline { get; init; }
    /// <summary>From line to line, as a share of the size.</summary>
    public float LineHeight { get; init; } = 1.25f;
    /// <summary>More room between letters, as a share of the size.</summary>
    public float Spacing { get; init; }
    /// <summary>Understands &lt;color=#FF8800&gt;...&lt;/color&gt; and &lt;picture=Name&gt;.</summary>
    public bool Rich { get; init; }
}
