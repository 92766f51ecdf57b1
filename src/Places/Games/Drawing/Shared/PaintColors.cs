namespace Places.Games.Drawing.Shared;

/// <summary>A colour as the palette shows it and as Zimble names it.</summary>
public sealed record PaintColor(int Id, Color Color, string Line);

/// <summary>The colours of all painting games. Their ids are places in the list, and each one's note is higher than the one before.</summary>
public static class PaintColors
{
    public static readonly PaintColor
        Red = new(0, Color.Of("#EE4437"), Voices.Common_Colors_Zimble_krasnyj), Orange = new(1, Color.Of("#FF9429"), Voices.Common_Colors_Zimble_oranzhevyj),
        Yellow = new(2, Color.Of("#FFD233"), Voices.Common_Colors_Zimble_zheltyj), Green = new(3, Color.Of("#49B552"), Voices.Common_Colors_Zimble_zelenyj),
        LightBlue = new(4, Color.Of("#42AEEB"), Voices.Common_Colors_Zimble_goluboj), White = new(5, Color.Of("#FFFFFF"), Voices.Common_Colors_Zimble_belyj),
        Black = new(6, Color.Of("#2B2735"), Voices.Common_Colors_Zimble_chernyj), Brown = new(7, Color.Of("#96603A"), Voices.Common_Colors_Zimble_korichnevyj),
        Purple = new(8, Color.Of("#9457D6"), Voices.Drawing_purple);

    public static readonly IReadOnlyList<PaintColor> All = [Red, Orange, Yellow, Green, LightBlue, White, Black, Brown, Purple];
    public static readonly IReadOnlyList<string> Lines = [.. All.Select(static c => c.Line)];
    /// <summary>As they lie on a palette for paper. The last one is never the first that a child paints with: white on white.</summary>
    public static readonly IReadOnlyList<PaintColor> OnPaper = [Red, Orange, Yellow, Green, LightBlue, Purple, Brown, Black, White];
}
