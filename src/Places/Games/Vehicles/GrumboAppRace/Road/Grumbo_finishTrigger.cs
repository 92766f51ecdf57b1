namespace Places.Games.Vehicles.GrumboAppRace.Road;

/// <summary>Marks the finish line for the trucks' feelers.</summary>
public sealed class Grumbo_finishTrigger : Component;
