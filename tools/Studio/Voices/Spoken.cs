namespace Studio.Voices;

/// <summary>What a speaker has said, 24,000 samples a second, and when each of its sounds was heard.</summary>
sealed record Spoken(float[] Samples, List<Segment> Sounds)
{
    public const int Rate = 24000;

    /// <summary>The same out of a smaller throat.</summary>
    public Spoken Through(double throat) => new(Throat.Change(Samples, throat), Sounds.ConvertAll(s => s with { Start = s.Start / throat, End = s.End / throat }));

    /// <summary>From here on there is silence.</summary>
    public double Silence => (Array.FindLastIndex(Samples, s => Math.Abs(s) > 0.01f) + 1.0) / Rate;
}

/// <summary>A sound from when to when, in seconds, and the number of its word in the line.</summary>
readonly record struct Segment(char Sound, double Start, double End, int Word);
