namespace Places.Games.Vehicles.Shared.Town;

/// <summary>Where a card sends the car, as the child sees the town: up is away from him.</summary>
public enum CarsGameDirection { None, Left, Up, Right, Down }
