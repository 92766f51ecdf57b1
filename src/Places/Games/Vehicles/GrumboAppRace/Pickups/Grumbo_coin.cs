using Places.Games.Vehicles.GrumboAppRace.Trucks;

namespace Places.Games.Vehicles.GrumboAppRace.Pickups;

/// <summary>A coin rings its note for every truck that passes. A row of coins is a tune.</summary>
public sealed class Grumbo_coin : Grumbo_pickup
{
    public SceneObject? idleEffect { get; set; }
    public Sound? getClip { get; set; }

    protected override void OnTruck(Grumbo_obstacleDetector truck)
    {
        idleEffect.Alive()?.Active = false;
        Vanish();
        Play(getClip, truck.IsPlayerCar ? 0.8f : 0.25f);
    }
}
