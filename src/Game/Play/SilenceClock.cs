namespace Game.Play;

/// <summary>Calls for help when a child who could act does nothing for a while, or tries in vain for long. The last help comes again and again.</summary>
public sealed class SilenceClock : Component
{
    /// <summary>So many seconds a child may try on his own.</summary>
    const float Longest = 20;

    readonly List<(float Seconds, Action Help)> steps = [];
    float silence;
    // Seconds since he began to try in vain; none while he does nothing or gets on.
    float? trying;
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
    public void Restart() => (silence, trying, next) = (0, null, 0);

    /// <summary>Called when he has done something that didn't bring him on. However busy he is, the next help comes some time.</summary>
    public void Tried() => (silence, trying) = (0, trying ?? 0);

    /// <summary>Called when a long help has been said to its end: only now it is silent again.</summary>
    public void Wait() => silence = 0;

    public override void OnFrame()
    {
        if (steps.Count == 0 || !Counts()) return;
        silence += Clock.Delta;
        trying += Clock.Delta;
        var (seconds, help) = steps[next];
        if (silence < seconds && (trying ?? 0) < Longest) return;
        (silence, trying, next) = (0, null, Math.Min(next + 1, steps.Count - 1));
        help();
    }
}
