namespace Game.Effects;

/// <summary>Destroys an effect one second after its end, or when it is switched off.</summary>
public sealed class EffectAutoRemover : Component
{
    ParticleSource? particleSystem;
    Speaker? audioSource;
    float timeToDestroy = 1;
    bool destroyed;

    public override void OnStart() => (particleSystem, audioSource) = (Object.Get<ParticleSource>(), Object.Get<Speaker>());

    public override void OnFrame()
    {
        if (particleSystem.Alive() is { Finished: false } || audioSource.Alive() is { Enabled: true, Silent: false }) return;
        if ((timeToDestroy -= Clock.Delta) <= 0) Remove();
    }

    public override void OnDisabled() => Remove();

    void Remove()
    {
        if (destroyed) return;
        destroyed = true;
        Object.Destroy();
    }
}

/// <summary>Several bursts that start together, with one sound.</summary>
public sealed class ComplexEffect : Component
{
    public List<ParticleSource> ImmediateEffectsList { get; set; } = [];
    public Speaker? audioSource { get; set; }

    public override void OnWake()
    {
        foreach (var source in ImmediateEffectsList) source.Object.Active = false;
    }

    public void Play()
    {
        foreach (var source in ImmediateEffectsList)
        {
            source.Object.Active = true;
            source.Play();
        }
        audioSource.Alive()?.Play();
    }
}

/// <summary>Destroys its object some time after it was switched on.</summary>
public sealed class GOLifeTimer : Component
{
    /// <summary>In seconds; with a negative number it stays for ever.</summary>
    public float lifeTime { get; set; }
    public bool destroyOnDisable { get; set; }

    public override void OnEnabled()
    {
        if (lifeTime >= 0) StartRoutine(Live());
    }

    IEnumerator<Wait> Live()
    {
        yield return Wait.Seconds(lifeTime);
        Object.Destroy();
    }

    public override void OnDisabled()
    {
        StopRoutines();
        if (destroyOnDisable) Object.Destroy();
    }
}
