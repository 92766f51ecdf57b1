namespace Places.Games.Vehicles.GrumboAppRace.Pickups;

/// <summary>A box that bursts when the body or a wheel of a truck touches it.</summary>
public sealed class Grumbo_boxTrap : Grumbo_pickup
{
    static readonly ClipTurn clipCounter = new(before: 0);

    public ParticleSource? explosionEffect { get; set; }
    public List<Sound?> clips { get; set; } = [];

    public override void OnTriggerStart(Collider other)
    {
        Log.Info($"Grumbo: enter in {other.Object.Name}");
        if (other.Object.Name is "Body" or "Wheel" && UseOnce()) StartRoutine(Burst());
    }

    IEnumerator<Wait> Burst()
    {
        yield return Wait.Seconds(0.1f);
        view.Alive()?.Active = false;
        explosionEffect.Alive()?.Play();
        Play(clipCounter.Next(clips));
    }
}
