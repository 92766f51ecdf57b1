using Places.Games.Drawing.Shared;

namespace Places.Games.Drawing.ColoringBookGame;

/// <summary>The page, its photo, and how each colour was used.</summary>
public sealed class ColoringBookGameOutputParameters : DrawingGameOutputParameters;
