namespace Engine.Motions;

/// <summary>
/// A line through the world that knows its length. For each distance from its begin it gives the place and the direction there:
/// for trains, flights, a pointing hand. On a closed one the distance goes round and round; on an open one it stops at the ends.
/// </summary>
public sealed class Rail
{
    // So many parts that a straight line between two of them looks like the curve.
    const int Parts = 24;

    readonly Vector3[] points;
    readonly float[] distances;

    Rail(List<Vector3> points, bool closed)
    {
        this.points = [.. points];
        distances = new float[this.points.Length];
        for (var i = 1; i < this.points.Length; i++) distances[i] = distances[i - 1] + (this.points[i] - this.points[i - 1]).Length();
        Closed = closed;
    }

    public bool Closed { get; }
    public float Length => distances.Length == 0 ? 0 : distances[^1];

    public static Rail Straight(ReadOnlySpan<Vector3> points, bool closed = false)
    {
        var line = new List<Vector3>(points.Length + 1);
        line.AddRange(points);
        if (closed && points.Length > 1) line.Add(points[0]);
        return new(line, closed);
    }

    /// <summary>A smooth line through all points.</summary>
    public static Rail Smooth(ReadOnlySpan<Vector3> points, bool closed = false)
    {
        if (points.Length < 3) return Straight(points, closed);
        var row = points.ToArray();
        Vector3 Point(int i) => closed ? row[(i + row.Length) % row.Length] : i < 0 ? row[0] * 2 - row[1] : i >= row.Length ? row[^1] * 2 - row[^2] : row[i];
        var line = new List<Vector3> { row[0] };
        for (var i = 0; i < (closed ? row.Length : row.Length - 1); i++)
        {
            var (a, b, c, d) = (Point(i - 1), Point(i), Point(i + 1), Point(i + 2));
            // Time steps by the square root of the distance keep the line from making loops where points are close together.
            var t1 = Gap(a, b);
            var t2 = t1 + Gap(b, c);
            var t3 = t2 + Gap(c, d);
            for (var part = 1; part <= Parts; part++)
            {
                var t = t1 + (t2 - t1) * part / Parts;
                var (ab, bc, cd) = (Mix(a, b, 0, t1, t), Mix(b, c, t1, t2, t), Mix(c, d, t2, t3, t));
                line.Add(Mix(Mix(ab, bc, 0, t2, t), Mix(bc, cd, t1, t3, t), t1, t2, t));
            }
        }
        return new(line, closed);

        static float Gap(Vector3 a, Vector3 b) => MathF.Max(1e-4f, MathF.Sqrt((b - a).Length()));
        static Vector3 Mix(Vector3 a, Vector3 b, float from, float to, float t) => a + (b - a) * ((t - from) / (to - from));
    }

    /// <summary>A chain of Bezier curves: a point, two handles, a point, two handles, a point...</summary>
    public static Rail Bezier(ReadOnlySpan<Vector3> pointsAndHandles, bool closed = false)
    {
        var line = new List<Vector3>();
        if (pointsAndHandles.Length > 0) line.Add(pointsAndHandles[0]);
        for (var i = 0; i + 3 < pointsAndHandles.Length; i += 3)
        {
            var (a, b, c, d) = (pointsAndHandles[i], pointsAndHandles[i + 1], pointsAndHandles[i + 2], pointsAndHandles[i + 3]);
            for (var part = 1; part <= Parts; part++)
            {
                var t = (float)part / Parts;
                var u = 1 - t;
                line.Add(a * (u * u * u) + b * (3 * u * u * t) + c * (3 * u * t * t) + d * (t * t * t));
            }
        }
        return new(line, closed);
    }

    public Vector3 At(float distance)
    {
        if (points.Length == 0) return Vector3.Zero;
        var i = Find(ref distance);
        return i == 0 ? points[0] : Vector3.Lerp(points[i - 1], points[i], Share(i, distance));
    }

    /// <summary>The direction of the line at this distance, with length 1.</summary>
    public Vector3 DirectionAt(float distance)
    {
        if (points.Length < 2) return Vector3.UnitX;
        var i = Math.Max(1, Find(ref distance));
        // Changes the direction gradually from the middle of one part to the middle of the next, so that riders don't jerk.
        var share = Share(i, distance) - 0.5f;
        var other = share < 0 ? i - 1 : i + 1;
        if (Closed) other = other < 1 ? points.Length - 1 : other >= points.Length ? 1 : other;
        else other = Math.Clamp(other, 1, points.Length - 1);
        return Calc.Normal(Vector3.Lerp(Way(i), Way(other), MathF.Abs(share)));
    }

    /// <summary>The distance along the line at which it comes nearest to a point.</summary>
    public float Nearest(Vector3 point)
    {
        var (best, found) = (float.MaxValue, 0f);
        for (var i = 1; i < points.Length; i++)
        {
            var part = points[i] - points[i - 1];
            var share = part == Vector3.Zero ? 0 : Calc.Clamp01(Vector3.Dot(point - points[i - 1], part) / part.LengthSquared());
            var away = (points[i - 1] + part * share - point).LengthSquared();
            if (away < best) (best, found) = (away, distances[i - 1] + part.Length() * share);
        }
        return found;
    }

    Vector3 Way(int i) => Calc.Normal(points[i] - points[i - 1]);

    float Share(int i, float distance) => Calc.InverseLerp(distances[i - 1], distances[i], distance);

    /// <summary>The first point at or beyond the distance.</summary>
    int Find(ref float distance)
    {
        distance = Closed && Length > 0 ? Calc.Repeat(distance, Length) : Math.Clamp(distance, 0, Length);
        var at = Array.BinarySearch(distances, distance);
        return Math.Min(at < 0 ? ~at : at, points.Length - 1);
    }
}
