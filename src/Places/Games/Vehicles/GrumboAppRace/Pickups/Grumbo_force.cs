using Places.Games.Vehicles.GrumboAppRace.Trucks;

namespace Places.Games.Vehicles.GrumboAppRace.Pickups;

/// <summary>A bottle of fizz that drives a truck forward. The first truck drinks it; one soon after another sounds higher.</summary>
public sealed class Grumbo_force : Grumbo_pickup
{
    static readonly LastTime taken = new();

    public Sound? firstActiveClip { get; set; }
    public Sound? secondActiveClip { get; set; }
    public Sound? finishActiveClip { get; set; }
    public float clipsDelay { get; set; } = 2;
    public bool isFinishBooster { get; set; }

    public bool timerComplete => !taken.Within(clipsDelay);

    protected override void OnTruck(Grumbo_obstacleDetector truck)
    {
        if (!UseOnce()) return;
        Vanish();
        if (isFinishBooster)
        {
            Play(finishActiveClip);
            return;
        }
        Play(timerComplete ? firstActiveClip : secondActiveClip);
        taken.Now();
    }
}
