namespace Places.Games.Vehicles.Shared.Town;

/// <summary>One step of a drive.</summary>
public sealed class CarAction
{
    public CarsGameDirection direction { get; set; }
    /// <summary>The place in the world to which the car drives.</summary>
    public Vector3 target { get; set; }
    /// <summary>There is no road in that direction: the drive ends here.</summary>
    public bool error { get; set; }
    /// <summary>The step ends at the goal.</summary>
    public bool finish { get; set; }
    public CarsGameLevelElementRoad? road { get; set; }
}

/// <summary>A point of the way that the cards describe, for the arrows that show it.</summary>
public sealed class CarsGameRouteElement
{
    public Vector3 Position { get; set; }
    /// <summary>The next card; none after the last one.</summary>
    public CarsGameDirection Direction { get; set; }
    public bool Finish { get; set; }
    /// <summary>From here the next card leads nowhere.</summary>
    public bool Broken { get; set; }
}
