namespace Game.Games.Vehicles.GrumboAppRace.Pickups;

// The trucks' feelers ask for these two; they move into files of their own together with what they do.
public sealed class Grumbo_magnet : Component;
public sealed class Grumbo_force : Component;
