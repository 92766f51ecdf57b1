namespace Places.Games.Vehicles.Railroad;

/// <summary>A pair of wheels on the track. The first one of a train moves all others.</summary>
public sealed class RailroadDriver : Component
{
    /// <summary>Units in a second; a negative speed moves the train back.</summary>
    public float Speed { get; set; } = 0.5f;
    /// <summary>True for the one that moves its train.</summary>
    public bool selfMoving { get; set; }
    public Cart dollyCart { get; private set; } = null!;
    public RailroadElementBase currentRail { get; private set; } = null!;
    /// <summary>1 when the piece of track was laid in the direction of the train, -1 when it was laid against it.</summary>
    public float railDirectionSpeedMultiplier { get; private set; } = 1;
    /// <summary>All wheels that this one moves, itself first.</summary>
    public List<RailroadDriver> movingCars { get; } = [];

    public void SetOnRail(RailroadElementBase rail, float distance)
    {
        dollyCart = Object.Get<Cart>()!;
        currentRail = rail;
        PutOn(rail.GetPath(null), distance);
        movingCars.Add(this);
    }

    /// <param name="range">How far ahead of this one it is; behind it the range is negative.</param>
    public void AddCar(RailroadDriver car, float range)
    {
        car.selfMoving = false;
        car.SetOnRail(currentRail, dollyCart.Distance);
        car.Move(range);
        movingCars.Add(car);
    }

    public override void OnFrame()
    {
        if (!selfMoving) return;
        var step = Speed * Clock.Delta;
        var leader = step > 0 ? movingCars[0] : movingCars[^1];
        // Before a closed end the whole train stands.
        if (!leader.Move(step)) return;
        foreach (var driver in movingCars) if (driver != leader) driver.Move(step);
    }

    /// <summary>Moves on, also to the next piece of track. False before a closed end.</summary>
    public bool Move(float range)
    {
        var (length, place) = (dollyCart.Rail!.Length, dollyCart.Distance + railDirectionSpeedMultiplier * range);
        if (place >= 0 && place <= length)
        {
            PutOn(dollyCart.Rail, place);
            return true;
        }
        if (currentRail.GetNextConnector(railDirectionSpeedMultiplier * range > 0)?.Connected is not { } entry) return false;
        currentRail = entry.Base;
        railDirectionSpeedMultiplier = entry.DirectedForward != range < 0 ? 1 : -1;
        var (path, over) = (currentRail.GetPath(entry), place > length ? place - length : -place);
        PutOn(path, entry.DirectedForward ? over : path.Length - over);
        return true;
    }

    void PutOn(Rail rail, float distance)
    {
        (dollyCart.Rail, dollyCart.Distance) = (rail, distance);
        dollyCart.Place();
    }
}
