using Places.Games.Vehicles.GrumboAppRace.Trucks;

namespace Places.Games.Vehicles.GrumboAppRace.Pickups;

/// <summary>A magnet lies on the road until the first truck takes it. For the child's truck, <see cref="Grumbo_magnetArea"/> then begins to pull.</summary>
public sealed class Grumbo_magnet : Grumbo_pickup
{
    public Sound? getClip { get; set; }

    protected override void OnTruck(Grumbo_obstacleDetector truck)
    {
        if (!UseOnce()) return;
        Vanish();
        Play(getClip);
    }
}
