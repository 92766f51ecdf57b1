using Game.Audio;

namespace Game.Unplayed;

/// <summary>Plays a sound when drops hit something other than the ground.</summary>
public sealed class ParticlesSoundPlayer : Component
{
    public ParticleSource? particleSystem { get; set; }
    public Speaker? audioSource { get; set; }
    public Sound? deathSound { get; set; }

    public override void OnStart()
    {
        particleSystem ??= Object.Get<ParticleSource>();
        if (particleSystem is not null) particleSystem.Hit += OnHit;
    }

    void OnHit(ParticleHit hit)
    {
        if (hit.Object.Layer != Layers.Named("Ground")) audioSource.Alive()?.PlayOnce(deathSound);
    }
}
