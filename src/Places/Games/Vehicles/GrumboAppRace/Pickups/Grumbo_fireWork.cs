using Places.Games.Vehicles.GrumboAppRace.Trucks;

namespace Places.Games.Vehicles.GrumboAppRace.Pickups;

/// <summary>A rocket at the roadside. The first truck lights it.</summary>
public sealed class Grumbo_fireWork : Grumbo_pickup
{
    static readonly ClipTurn getClipCounter = new();

    /// <summary>What bursts in the sky, one after another.</summary>
    public List<ParticleSource> effects { get; set; } = [];
    public List<Sound?> getClips { get; set; } = [];

    protected override void OnTruck(Grumbo_obstacleDetector truck)
    {
        if (!UseOnce()) return;
        Vanish();
        Play(getClipCounter.Next(getClips));
        StartRoutine(Burst());
    }

    IEnumerator<Wait> Burst()
    {
        yield return Wait.Seconds(0.5f);
        foreach (var effect in effects)
        {
            effect.Play();
            yield return Wait.Seconds(0.2f);
        }
    }
}
