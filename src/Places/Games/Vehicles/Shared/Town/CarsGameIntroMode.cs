namespace Places.Games.Vehicles.Shared.Town;

/// <summary>Whether the host greets and explains, or only says what to do.</summary>
public enum CarsGameIntroMode { Full, Short }
