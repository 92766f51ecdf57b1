using Places.Games.Vehicles.GrumboAppRace.Trucks;

namespace Places.Games.Vehicles.GrumboAppRace.Pickups;

/// <summary>A diamond hangs where one flies. Several that are caught in one jump make one sound.</summary>
public sealed class Grumbo_diamond : Grumbo_pickup
{
    static readonly ClipTurn clipCounter = new();
    static readonly LastTime sounded = new();

    public SceneObject? idleEffect { get; set; }
    public List<Sound?> getClips { get; set; } = [];
    public float busyTime { get; set; } = 1;

    /// <summary>True while the last diamond still sounds.</summary>
    public bool isBusy => sounded.Within(busyTime);

    protected override void OnTruck(Grumbo_obstacleDetector truck)
    {
        idleEffect.Alive()?.Active = false;
        Vanish();
        if (isBusy) return;
        Play(clipCounter.Next(getClips));
        sounded.Now();
    }
}
