namespace Game.Effects.Pulses;

/// <summary>A hint in a bubble, with a sound.</summary>
public sealed class SimpleBubble : Component
{
    float timeout;

    public SceneObject Pad { get; set; } = null!;
    public Speaker? audioSource { get; set; }
    public Sound? hintSound { get; set; }

    public override void OnWake() => Hide();

    /// <param name="time">In seconds; 0 shows it until <see cref="Hide"/>.</param>
    public void Show(float time)
    {
        (Pad.Active, timeout) = (true, time);
        audioSource.Alive()?.PlayOnce(hintSound);
    }

    public void Hide() => (Pad.Active, timeout) = (false, 0);

    public override void OnFrame()
    {
        if (timeout > 0 && (timeout -= Clock.Delta) <= 0) Hide();
    }
}

/// <summary>Sets the colour of a light and keeps it for other components.</summary>
public sealed class ColoredEffect : Component
{
    Light? light;

    public Light? Light { get => light ??= Object.Get<Light>(); set => light = value; }

    public Color Color
    {
        get;
        set
        {
            field = value;
            Light.Alive()?.Color = value;
        }
    } = Color.White;
}
