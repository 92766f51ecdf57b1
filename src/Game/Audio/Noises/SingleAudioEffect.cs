namespace Game.Audio.Noises;

/// <summary>Removes its object some time after the sound on it has ended.</summary>
public sealed class SingleAudioEffect : Component
{
    Speaker? audioSource;
    bool ended;

    public string Name { get; set; } = "";
    public float Timeout { get; set; }
    public Signal<SingleAudioEffect> OnRemove { get; set; } = new();

    public override void OnWake() => audioSource = Object.Get<Speaker>();

    public override void OnFrame()
    {
        if (ended || audioSource is { Playing: true }) return;
        ended = true;
        if (Timeout <= 0) Remove();
        else After(Timeout, Remove);
    }

    void Remove()
    {
        OnRemove.Send(this);
        Object.Destroy();
    }
}

/// <summary>Plays a sound of <see cref="SingleAudioEffectsService"/> when its object appears.</summary>
public sealed class SingleAudioEffectInvoker : Component
{
    public string Name { get; set; } = "";

    public override void OnStart() => ServiceLocator.Resolve<SingleAudioEffectsService>()?.CreateEffect(Name);
}
