namespace Game.Play;

/// <summary>Calls for help when a child who could act does nothing for a while. The last help comes again and again.</summary>
public sealed class SilenceClock : Component
{
    readonly List<(float Seconds, Action Help)> steps = [];
    float silence;
    int next;

    /// <summary>Whether the child could act now. Otherwise the clock stands still.</summary>
    public Func<bool> Counts { get; set; } = static () => true;

    /// <param name="seconds">Seconds since the last touch or since the last help.</param>
    public SilenceClock After(float seconds, Action help)
    {
        steps.Add((seconds, help));
        return this;
    }

    /// <summary>Called when the child has done something.</summary>
    public void Restart() => (silence, next) = (0, 0);

    /// <summary>Called when a long help has been said to its end: only now it is silent again.</summary>
    public void Wait() => silence = 0;

    public override void OnFrame()
    {
        if (steps.Count == 0 || !Counts()) return;
        silence += Clock.Delta;
        var (seconds, help) = steps[next];
        if (silence < seconds) return;
        (silence, next) = (0, Math.Min(next + 1, steps.Count - 1));
        help();
    }
}
