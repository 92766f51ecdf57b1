namespace Game.Effects.Glows;

/// <summary>While it is on, a line around the thing comes and goes.</summary>
public abstract class PulsingLine : Component
{
    /// <summary>How often a second the line gets from nothing to full strength.</summary>
    public float speed { get; set; } = 2;
    public Color color { get; set; } = Color.White;

    float phase;

    public override void OnFrame()
    {
        phase = (phase + speed * Clock.Delta) % 2;
        Show(color.Fade(color.A * Calc.PingPong(phase, 1)));
    }

    public override void OnDisabled() => Show(color with { A = 0 });

    protected abstract void Show(Color line);
}

/// <summary>The line around a model pulses.</summary>
public sealed class PulsingOutlineEffect : PulsingLine
{
    List<Outline>? lines;

    protected override void Show(Color line)
    {
        foreach (var outline in lines ??= [.. Object.AllBelow<Outline>(sleeping: true)]) outline.Tint = line;
    }
}

/// <summary>The line around a picture pulses.</summary>
public sealed class PulsingOutline2DEffect : PulsingLine
{
    Sprite? sprite;

    protected override void Show(Color line) => (sprite ??= Object.Get<Sprite>())?.Outline = line;
}
