namespace Engine.Animation;

/// <summary>The curve of one number of one thing over the length of a clip.</summary>
sealed class Track
{
    readonly float[] times, values, slopes;
    readonly Ease?[] eases;

    public readonly int Target;
    public readonly Part Part;

    /// <param name="keys">Sorted by time. An ease shapes the part that leads to its key; without one the curve is smooth.</param>
    /// <param name="loop">The length of the loop, whose end leads back to its begin; 0 when the clip is no loop.</param>
    public Track(int target, Part part, List<(float Time, float Value, Ease? Ease)> keys, float loop)
    {
        (Target, Part) = (target, part);
        if (loop > 0 && keys.Count > 1)
        {
            if (keys[^1].Time >= loop && keys[0].Time <= 0) keys.RemoveAt(keys.Count - 1);
            var (first, second, beforeLast, last) = (keys[0], keys[1 % keys.Count], keys[Math.Max(0, keys.Count - 2)], keys[^1]);
            keys = [beforeLast with { Time = beforeLast.Time - loop }, last with { Time = last.Time - loop }, .. keys,
                first with { Time = first.Time + loop }, second with { Time = second.Time + loop }];
        }
        times = [.. keys.Select(k => k.Time)];
        values = [.. keys.Select(k => k.Value)];
        eases = [.. keys.Select(k => k.Ease)];
        slopes = new float[keys.Count];
        for (var i = 1; i < keys.Count - 1; i++)
        {
            var (before, after) = (Slope(i - 1), Slope(i));
            // The curve never goes beyond the highest or lowest key: a foot on the ground stays on the ground.
            if (before * after > 0) slopes[i] = 2 * before * after / (before + after);
        }
    }

    float Slope(int i) => (values[i + 1] - values[i]) / MathF.Max(times[i + 1] - times[i], 1e-5f);

    public float At(float time)
    {
        if (time <= times[0]) return values[0];
        for (var i = 1; i < times.Length; i++)
        {
            if (time >= times[i]) continue;
            var length = times[i] - times[i - 1];
            var t = (time - times[i - 1]) / length;
            var (a, b) = (values[i - 1], values[i]);
            if (eases[i] is { } ease) return a + (b - a) * ease.At(t);
            var (t2, t3) = (t * t, t * t * t);
            return a + (b - a) * (3 * t2 - 2 * t3) + length * (slopes[i - 1] * (t3 - 2 * t2 + t) + slopes[i] * (t3 - t2));
        }
        return values[^1];
    }
}
