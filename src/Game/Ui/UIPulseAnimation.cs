namespace Game.Ui;

/// <summary>A button that breathes until it is pressed: so a child who can't read finds it.</summary>
public sealed class UIPulseAnimation : Component
{
    Tween? pulse;
    Vector3 rest;

    /// <summary>How much bigger it gets, and how many seconds that takes.</summary>
    public float scaleAmount { get; set; } = 0.1f;
    public float cycleTime { get; set; } = 2;

    public override void OnWake()
    {
        if (Object.Get<Button>() is { } btn) btn.Clicked += _ => Stop();
    }

    public void Play()
    {
        Stop();
        rest = Object.LocalScale;
        pulse = Object.ScaleTo(rest + new Vector3(scaleAmount), cycleTime).Ease(Ease.SineBoth).Loop(back: true);
    }

    public void Stop()
    {
        if (pulse is not { Running: true }) return;
        pulse.Stop();
        Object.LocalScale = rest;
    }
}
