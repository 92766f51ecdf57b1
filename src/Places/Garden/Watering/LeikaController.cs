namespace Places.Garden.Watering;

/// <summary>A watering can. Water runs while it is held over a plant; while nobody holds it, it hops now and then.</summary>
public sealed class LeikaController : Component, IDraggable
{
    static readonly int Ground = Layers.Named("Ground");

    ParticleSource? emitter;
    Speaker? emitterAudio;
    Animator? animator;
    Routine? jumps;
    bool canPlayFallSound;

    public Template? fxTemplate { get; set; } = FxPlayer.Template;
    public Sound? fallSound { get; set; }
    public Sound? takeSound { get; set; }
    public Sound? hintSound { get; set; }

    public bool IsDragging
    {
        get;
        set
        {
            if (field != value) animator?.Set("IsDragging", value);
            field = value;
            Check();
        }
    }

    /// <summary>It is over the plant.</summary>
    public bool IsColliding
    {
        get;
        set
        {
            field = value;
            Check();
        }
    }

    public bool IsWatering
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            animator?.Set("IsWatering", value);
            if (value)
            {
                emitter?.Play();
                emitterAudio?.Play();
            }
            else
            {
                emitter?.Stop();
                emitterAudio?.Stop();
            }
        }
    }

    public override void OnStart()
    {
        (emitter, animator) = (Object.GetBelow<ParticleSource>(), Object.GetBelow<Animator>());
        emitterAudio = emitter?.Object.Get<Speaker>();
    }

    void Check() => IsWatering = IsColliding && IsDragging;

    public bool StartDrag()
    {
        IsDragging = true;
        Play(takeSound);
        return true;
    }

    public void StopDrag() => IsDragging = false;

    /// <summary>Whether it hops.</summary>
    public void SetActive(bool active)
    {
        jumps?.Stop();
        jumps = active ? StartRoutine(Jump()) : null;
    }

    IEnumerator<Wait> Jump()
    {
        while (true)
        {
            yield return Wait.Seconds(World.Looks.Float(3, 7));
            if (IsDragging) continue;
            animator?.Fire("Jump");
            Play(hintSound);
        }
    }

    public override void OnContactStart(Contact contact)
    {
        if (contact.Other.Object.Layer == Ground && canPlayFallSound) Play(fallSound);
    }

    public override void OnContactEnd(Contact contact) => canPlayFallSound |= contact.Other.Object.Layer == Ground;

    void Play(Sound? sound) => fxTemplate?.Create(Object).Get<FxPlayer>()?.PlaySound(sound);
}
