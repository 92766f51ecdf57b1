using Places.Games.Vehicles.GrumboAppRace.Trucks;

namespace Places.Games.Vehicles.GrumboAppRace.Pickups;

/// <summary>Confetti and fireworks at the finish, for the child's truck only.</summary>
public sealed class Grumbo_finishEffectTrigger : Grumbo_pickup
{
    public List<ParticleSource> effects { get; set; } = [];
    public List<ParticleSource> fireworks { get; set; } = [];
    public Sound? finishFireworkClip { get; set; }
    public Sound? applauseCLip { get; set; }

    protected override void OnTruck(Grumbo_obstacleDetector truck)
    {
        if (truck.IsPlayerCar && UseOnce()) StartRoutine(Party());
    }

    IEnumerator<Wait> Party()
    {
        Play(applauseCLip, 0.6f);
        foreach (var effect in effects)
        {
            effect.Play();
            yield return Wait.Seconds(0.1f);
        }
        Play(finishFireworkClip, 0.6f);
        foreach (var firework in fireworks)
        {
            firework.Play();
            yield return Wait.Seconds(0.5f);
        }
    }
}
