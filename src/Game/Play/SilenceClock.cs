namespace Game.Play;

/// <summary>Calls for help when a child who could act does nothing for a while, or tries in vain for long. The last help comes again and again.</summary>
public sealed class SilenceClock : Component
{
    /// <summary>So many seconds a child may try on his own.</summary>
    const float Trying = 20;

    readonly List<(float Seconds, Action Help)> steps = [];
    float silence, tried;
    bool tries;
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
    public void Restart() => (silence, tried, tries, next) = (0, 0, false, 0);

    /// <summary>Called when he has done something that didn't bring him on. However busy he is, the next help comes some time.</summary>
    public void Tried() => (silence, tries) = (0, true);

    /// <summary>Called when a long help has been said to its end: only now it is silent again.</summary>
    public void Wait() => silence = 0;

    public override void OnFrame()
    {
        if (steps.Count == 0 || !Counts()) return;
        silence += Clock.Delta;
        if (tries) tried += Clock.Delta;
        var (seconds, help) = steps[next];
        if (silence < seconds && tried < Trying) return;
        (silence, tried, tries, next) = (0, 0, false, Math.Min(next + 1, steps.Count - 1));
        help();
    }
}
