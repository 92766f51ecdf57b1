namespace Engine.Particles;

/// <summary>Lets all particles fly on, once a frame.</summary>
public static class ParticleRunner
{
    internal static readonly List<ParticleSource> Live = [];

    /// <summary>How many particles there are in the world.</summary>
    public static int Count => Live.Sum(s => s.Count);

    internal static void Run()
    {
        if (Clock.Delta <= 0) return;
        // Callbacks may switch sources on and off meanwhile.
        for (var i = Live.Count - 1; i >= 0; i--)
            if (i < Live.Count) Live[i].Advance(Clock.Delta);
    }

    internal static void Clear() => Live.Clear();
}
