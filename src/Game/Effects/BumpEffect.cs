namespace Game.Effects;

public enum BumpEffectType { Bump, BumpOut }

/// <summary>
/// Lets its object pop up from nothing like rubber, or shrink until it is gone: <c>star.Get&lt;BumpEffect&gt;()?.Bump();</c>
/// It pops up to the size that the object had when it woke. A new pop ends the last one.
/// </summary>
public sealed class BumpEffect : Component, IEffectComplete
{
    const float PopSpeed = 2, GrowSpeed = 6, ShrinkSpeed = 10;

    Vector3 originalScale;
    float scaleKoeficient = 1;
    Routine? effectCoroutine;
    SceneObject? particleEffectInstance;
    bool reseted;

    /// <summary>An effect that is shown with each pop. It begins when the thing has popped up to a third of its size, and is made as much smaller.</summary>
    public Template? particleEffectPref { get; set; }
    public float particleEffectLifeTime { get; set; } = 10;
    /// <summary>The kind of pop that was started last.</summary>
    public BumpEffectType type { get; set; }

    public Signal<IEffectComplete> OnEffectComplete { get; set; } = new();

    public override void OnWake() => originalScale = Object.LocalScale;

    public void Bump()
    {
        Begin(BumpEffectType.Bump);
        scaleKoeficient = 1;
        BumpToScale(originalScale);
    }

    /// <summary>Changes to a share of the normal size. When the object has that size already, nothing happens.</summary>
    public void Bump(float newScaleKoeficient)
    {
        if (Calc.Near(newScaleKoeficient, scaleKoeficient)) return;
        Begin(BumpEffectType.Bump);
        scaleKoeficient = newScaleKoeficient;
        BumpToScale(originalScale * newScaleKoeficient);
    }

    /// <summary>Changes evenly from one size, which becomes the normal one, to a share of it.</summary>
    public void Bump(Vector3 from, float newScaleKoeficient)
    {
        Begin(BumpEffectType.Bump);
        originalScale = from;
        BumpToScaleSpecial(from, from * newScaleKoeficient);
    }

    public void BumpOut()
    {
        Begin(BumpEffectType.BumpOut);
        BumpFromScaleOut(originalScale);
    }

    public void BumpAfterDelay(float delay)
    {
        Begin(BumpEffectType.Bump);
        After(delay, Bump);
    }

    /// <summary>Pops to any size, without ending a pop that is still running.</summary>
    public void BumpToScale(Vector3 scale)
    {
        TryInvokeParticleEffect();
        Play(PopSpeed, share => EasingFunctions.Elastic.Out(share) * scale, scale);
    }

    public void BumpToScaleSpecial(Vector3 from, Vector3 to) => Play(GrowSpeed, share => Calc.Lerp(from, to, share), to);

    public void BumpFromScaleOut(Vector3 scale)
    {
        TryInvokeParticleEffect();
        Play(ShrinkSpeed, share => EasingFunctions.Sinusoidal.In(1 - share) * scale, Vector3.Zero);
    }

    public void StopEffect() => effectCoroutine?.Stop();

    /// <summary>Sets the size at once; it also becomes the normal one.</summary>
    public void Reset(Vector3 scale)
    {
        StopEffect();
        Object.LocalScale = originalScale = scale;
        reseted = true;
    }

    void Begin(BumpEffectType type)
    {
        reseted = false;
        StopEffect();
        this.type = type;
    }

    void Play(float speed, Func<float, Vector3> size, Vector3 end)
    {
        var running = EffectsUtility.EffectCallback(speed, (share, complete) =>
        {
            if (this.Alive() is null) return;
            Object.LocalScale = reseted ? originalScale : complete ? end : size(share);
            if (complete && !reseted) OnEffectComplete.Send(this);
        });
        // A very short effect may have ended already, and its listener may have started the next one.
        if (running is { Running: true }) effectCoroutine = running;
    }

    public void TryInvokeParticleEffect()
    {
        if (particleEffectPref is null) return;
        var burst = particleEffectInstance = particleEffectPref.Create(Object);
        burst.Active = true;
        burst.Get<ParticleSource>()?.Play();
        burst.Get<Speaker>()?.Play();
        After(particleEffectLifeTime, () => DestroyParticle(burst));
    }

    public void DestroyParticle() => DestroyParticle(particleEffectInstance);

    void DestroyParticle(SceneObject? burst)
    {
        if (burst.Alive() is null) return;
        Log.Info($"BumpEffect: destroy particle on {Object.Name}");
        burst!.Destroy();
    }
}
