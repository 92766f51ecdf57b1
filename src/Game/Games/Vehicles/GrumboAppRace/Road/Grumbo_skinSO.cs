namespace Game.Games.Vehicles.GrumboAppRace.Road;

/// <summary>The colours of a background.</summary>
public sealed record Grumbo_backgroundSkin(Color sky, Color cloud);
