namespace Game.Effects;

/// <summary>
/// Shows and hides a group of things with a puff of particles: <c>gift.Get&lt;UnhideEffect&gt;()?.Unhide(0.5f, fastSound: false);</c>
/// Every effect may be missing. The last call wins.
/// </summary>
public sealed class UnhideEffect : Component
{
    float time;

    /// <summary>Parts that are made visible and invisible.</summary>
    public List<Visual> Rendereers { get; set; } = [];
    /// <summary>Objects that are switched on and off.</summary>
    public List<SceneObject> SceneObjects { get; set; } = [];
    public bool VisibleOnStart { get; set; }
    /// <summary>A hidden group shows itself so many seconds after the start.</summary>
    public bool AutoUnhide { get; set; }
    public float AutoUnhideTimeout { get; set; }

    public ParticleSource? unhideEffect { get; set; }
    public ParticleSource? unhideEffectFast { get; set; }
    /// <summary>Plays while the group waits to be hidden.</summary>
    public ParticleSource? hideEffect { get; set; }
    public ParticleSource? wrongEffect { get; set; }
    public ParticleSource? rightEffect { get; set; }
    /// <summary>Appears in place of the hidden group.</summary>
    public Template? unhideEffectTemplate { get; set; }
    /// <summary>Appears when this object is switched off.</summary>
    public Template? hideEffectTemplate { get; set; }

    static EffectsPlayerService? Player => ServiceLocator.Resolve<EffectsPlayerService>();

    public override void OnStart()
    {
        Show(VisibleOnStart, false, false);
        if (!VisibleOnStart && AutoUnhide) Unhide(AutoUnhideTimeout, false);
    }

    public void Show(bool show, bool withEffect, bool fastSound)
    {
        foreach (var part in Rendereers) part.Alive()?.Enabled = show;
        foreach (var thing in SceneObjects) thing.Alive()?.Active = show;
        if (show)
        {
            Rest(hideEffect);
            if (withEffect) Play(fastSound ? unhideEffectFast : unhideEffect);
        }
        else
        {
            Rest(unhideEffect);
            Rest(unhideEffectFast);
            if (withEffect) Player?.CreateEffect(unhideEffectTemplate, Object.Position, autoRemove: true);
        }
        // A hidden group can't be touched.
        Object.Get<Collider>()?.Enabled = show;
    }

    public void ShowWithNoEffect() => Show(true, false, false);

    public void Unhide(float time, bool fastSound) => Later(time, () => Show(true, true, fastSound));

    public void Hide(float time)
    {
        Play(hideEffect);
        Later(time, () => Show(false, true, false));
    }

    public void Right() => Answer(rightEffect);
    public void Wrong() => Answer(wrongEffect);

    void Later(float time, Action change)
    {
        StopRoutines();
        this.time = time;
        StartRoutine(Waiting(change));
    }

    IEnumerator<Wait> Waiting(Action change)
    {
        yield return Wait.Seconds(time);
        change();
    }

    static void Answer(ParticleSource? effect)
    {
        Play(effect);
        effect.Alive()?.Object.Get<Speaker>()?.Play();
    }

    static void Play(ParticleSource? effect)
    {
        if (effect.Alive() is null) return;
        effect!.Object.Active = true;
        effect.Play();
    }

    static void Rest(ParticleSource? effect) => effect.Alive()?.Object.Active = false;

    public override void OnDisabled()
    {
        if (unhideEffect.Alive() is { } place) Player?.CreateEffect(hideEffectTemplate, place.Object.Position, autoRemove: true);
        Rest(unhideEffect);
    }
}
