namespace Engine.Motions;

/// <summary>A point of a curve. The slopes say how steep the curve is just before and just after it.</summary>
public readonly record struct CurveKey(float Time, float Value, float SlopeIn = 0, float SlopeOut = 0);

/// <summary>A value that changes over time, given by keys. Before the first and after the last key it stays the same.</summary>
public sealed class Curve
{
    readonly CurveKey[] keys;

    public Curve(params ReadOnlySpan<CurveKey> keys)
    {
        this.keys = keys.ToArray();
        Array.Sort(this.keys, static (a, b) => a.Time.CompareTo(b.Time));
    }

    public float Length => keys.Length == 0 ? 0 : keys[^1].Time;

    /// <summary>Starts and ends slowly.</summary>
    public static Curve Soft(float from = 0, float to = 1, float seconds = 1) => new(new CurveKey(0, from), new CurveKey(seconds, to));

    public static Curve Straight(float from = 0, float to = 1, float seconds = 1) => Straight((0, from), (seconds, to));

    /// <summary>Straight lines from point to point.</summary>
    public static Curve Straight(params ReadOnlySpan<(float Time, float Value)> points)
    {
        var keys = new CurveKey[points.Length];
        for (var i = 0; i < keys.Length; i++)
            keys[i] = new(points[i].Time, points[i].Value, i == 0 ? 0 : Slope(points[i - 1], points[i]), i == keys.Length - 1 ? 0 : Slope(points[i], points[i + 1]));
        return new(keys);
    }

    /// <summary>One smooth line through all points, which never goes beyond the highest or lowest of them.</summary>
    public static Curve Smooth(params ReadOnlySpan<(float Time, float Value)> points)
    {
        var keys = new CurveKey[points.Length];
        for (var i = 0; i < keys.Length; i++)
        {
            var slope = 0f;
            if (i > 0 && i < keys.Length - 1)
            {
                var (before, after) = (Slope(points[i - 1], points[i]), Slope(points[i], points[i + 1]));
                if (before * after > 0) slope = 2 * before * after / (before + after);
            }
            keys[i] = new(points[i].Time, points[i].Value, slope, slope);
        }
        return new(keys);
    }

    static float Slope((float Time, float Value) a, (float Time, float Value) b) => b.Time > a.Time ? (b.Value - a.Value) / (b.Time - a.Time) : 0;

    public float At(float time)
    {
        if (keys.Length == 0) return 0;
        if (!(time > keys[0].Time)) return keys[0].Value;
        for (var i = 1; i < keys.Length; i++)
        {
            if (time >= keys[i].Time) continue;
            var (a, b) = (keys[i - 1], keys[i]);
            var length = b.Time - a.Time;
            // An infinite slope is a step: the value stays until the next key.
            if (!float.IsFinite(a.SlopeOut) || !float.IsFinite(b.SlopeIn)) return a.Value;
            var t = (time - a.Time) / length;
            var (t2, t3) = (t * t, t * t * t);
            return a.Value * (2 * t3 - 3 * t2 + 1) + a.SlopeOut * length * (t3 - 2 * t2 + t)
                + b.Value * (3 * t2 - 2 * t3) + b.SlopeIn * length * (t3 - t2);
        }
        return keys[^1].Value;
    }
}
