namespace Places.Games.Drawing.TrianglesDrawGame;

/// <summary>A colour of the palette. Panes in the first one count as not painted.</summary>
/// <param name="BlockedColor">How a pane in this colour looks while it can't be painted.</param>
public sealed record TrianglesDrawGameColorInfo(int index, Color ActiveColor, Color BlockedColor);
