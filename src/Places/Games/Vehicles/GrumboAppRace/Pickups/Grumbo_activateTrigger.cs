using Places.Games.Vehicles.GrumboAppRace.Trucks;

namespace Places.Games.Vehicles.GrumboAppRace.Pickups;

/// <summary>Tells once that a truck has come.</summary>
public sealed class Grumbo_activateTrigger : Grumbo_pickup
{
    public Signal OnActivate { get; set; } = new();
    public bool activated { get; private set; }

    protected override void OnTruck(Grumbo_obstacleDetector truck)
    {
        if (activated) return;
        activated = true;
        OnActivate.Send();
    }
}
