namespace Engine.Core;

/// <summary>A random source that gives the same numbers for the same seed on every machine (xorshift).</summary>
public sealed class Chance(ulong seed = 1)
{
    ulong state = Mix(seed);

    public void Seed(ulong seed) => state = Mix(seed);

    /// <summary>A whole number, at least <paramref name="from"/> and less than <paramref name="below"/>.</summary>
    public int Int(int from, int below) => below <= from ? from : from + (int)(Next() % (ulong)((long)below - from));

    /// <summary>A number between the two, both included.</summary>
    public float Float(float from = 0, float to = 1) => from + (to - from) * ((Next() >> 40) / (float)((1 << 24) - 1));

    public T Of<T>(IReadOnlyList<T> list) => list[Int(0, list.Count)];

    /// <summary>True with this probability, 0 to 1.</summary>
    public bool Likely(float share) => Float() < share;

    public Vector2 InCircle(float radius = 1)
    {
        var angle = Float(0, MathF.Tau);
        return new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * radius * MathF.Sqrt(Float());
    }

    public Vector3 InSphere(float radius = 1)
    {
        while (true)
        {
            var p = new Vector3(Float(-1), Float(-1), Float(-1));
            if (p.LengthSquared() <= 1) return p * radius;
        }
    }

    public void Shuffle<T>(IList<T> list)
    {
        for (var i = 0; i < list.Count - 1; i++)
        {
            var j = Int(i, list.Count);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    ulong Next()
    {
        state ^= state << 13;
        state ^= state >> 7;
        state ^= state << 17;
        return state * 0x2545F4914F6CDD1D;
    }

    static ulong Mix(ulong seed)
    {
        seed += 0x9E3779B97F4A7C15;
        seed = (seed ^ seed >> 30) * 0xBF58476D1CE4E5B9;
        seed = (seed ^ seed >> 27) * 0x94D049BB133111EB;
        return (seed ^ seed >> 31) | 1;
    }
}
