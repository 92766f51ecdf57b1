namespace Engine.Animation;

/// <summary>Mixes several clips by one or two numbers of the animator: a walk becomes a run, a body leans to any side.</summary>
public sealed class Blend
{
    public string X { get; }
    public string? Y { get; }
    public IReadOnlyList<(Vector2 At, Clip Clip)> Clips { get; }

    public Blend(string number, params ReadOnlySpan<(float At, Clip Clip)> clips)
    {
        X = number;
        var row = new List<(Vector2, Clip)>();
        foreach (var (at, clip) in clips) row.Add((new(at, 0), clip));
        Clips = row;
    }

    public Blend(string x, string y, params ReadOnlySpan<(float X, float Y, Clip Clip)> clips)
    {
        (X, Y) = (x, y);
        var row = new List<(Vector2, Clip)>();
        foreach (var (atX, atY, clip) in clips) row.Add((new(atX, atY), clip));
        Clips = row;
    }

    /// <summary>
    /// Computes the share of each clip; together they are 1. At its own point a clip plays alone, and it fades out towards each of the others.
    /// With points on a line this is the plain mixture of the two neighbours.
    /// </summary>
    public void Weigh(Vector2 point, Span<float> shares)
    {
        var sum = 0f;
        for (var i = 0; i < Clips.Count; i++)
        {
            var share = 1f;
            for (var j = 0; j < Clips.Count; j++)
            {
                var way = Clips[j].At - Clips[i].At;
                if (way.LengthSquared() > 0) share = MathF.Min(share, 1 - Vector2.Dot(point - Clips[i].At, way) / way.LengthSquared());
            }
            sum += shares[i] = Calc.Clamp01(share);
        }
        for (var i = 0; i < Clips.Count; i++) shares[i] = sum > 0 ? shares[i] / sum : i == 0 ? 1 : 0;
    }
}
