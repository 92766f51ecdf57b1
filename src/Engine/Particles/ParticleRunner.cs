namespace Engine.Particles;

/// <summary>Moves all particles once a frame.</summary>
public static class ParticleRunner
{
    internal static readonly Crew<ParticleSource> Live = new(static source => source.Advance(Clock.Delta));

    /// <summary>The number of all particles in the world.</summary>
    public static int Count => Live.Sum(s => s.Count);

    internal static void Run() { if (Clock.Delta > 0) Live.Run(); }
    internal static void Clear() => Live.Clear();
}
