namespace Engine.Maths;

/// <summary>
/// Small calculations that games need all the time. The world is left-handed: x right, y up, z into the screen. Angles are degrees.
/// A positive turn around y goes to the right, around z it goes anticlockwise on the screen, around x it makes a thing look down.
/// </summary>
public static class Calc
{
    public const float ToRadians = MathF.PI / 180;
    public const float ToDegrees = 180 / MathF.PI;

    public static float Clamp01(float value) => Math.Clamp(value, 0, 1);
    public static float Lerp(float from, float to, float share) => from + (to - from) * Clamp01(share);
    public static Vector3 Lerp(Vector3 from, Vector3 to, float share) => from + (to - from) * Clamp01(share);

    /// <summary>Where <paramref name="value"/> lies between the two, from 0 to 1; 0 when they are equal.</summary>
    public static float InverseLerp(float from, float to, float value) => from == to ? 0 : Clamp01((value - from) / (to - from));

    /// <summary>How high a thrown thing is at a share of its way: 0 at both ends and 1 in the middle. A slack rope hangs in the same curve.</summary>
    public static float Arc(float share) => 4 * share * (1 - share);

    public static float MoveTowards(float from, float to, float most) =>
        MathF.Abs(to - from) <= most ? to : from + MathF.Sign(to - from) * most;

    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float most)
    {
        var way = to - from;
        var length = way.Length();
        return length <= most || length == 0 ? to : from + way / length * most;
    }

    /// <summary>The remainder of a division, never negative: -1 with length 10 is 9.</summary>
    public static float Repeat(float value, float length) => Math.Clamp(value - MathF.Floor(value / length) * length, 0, length);

    /// <summary>Goes from 0 to the length and back again, for ever.</summary>
    public static float PingPong(float value, float length) => length - MathF.Abs(Repeat(value, length * 2) - length);

    /// <summary>The shorter way from one angle to the other, -180 to 180.</summary>
    public static float AngleBetween(float from, float to)
    {
        var way = Repeat(to - from, 360);
        return way > 180 ? way - 360 : way;
    }

    public static float LerpAngle(float from, float to, float share) => from + AngleBetween(from, to) * Clamp01(share);

    public static float MoveTowardsAngle(float from, float to, float most)
    {
        var way = AngleBetween(from, to);
        return MathF.Abs(way) <= most ? to : from + MathF.Sign(way) * most;
    }

    /// <summary>Moves towards a goal like a spring that doesn't swing past it. Pass the same speed variable in every call.</summary>
    public static float SmoothDamp(float from, float to, ref float speed, float smoothTime, float delta, float topSpeed = float.PositiveInfinity)
    {
        if (delta <= 0) return from;
        smoothTime = MathF.Max(0.0001f, smoothTime);
        var omega = 2 / smoothTime;
        var x = omega * delta;
        var decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        var most = topSpeed * smoothTime;
        var change = Math.Clamp(from - to, -most, most);
        var goal = from - change;
        var push = (speed + omega * change) * delta;
        speed = (speed - omega * push) * decay;
        var next = goal + (change + push) * decay;
        if (to - from > 0 != next > to) return next;
        speed = 0;
        return to;
    }

    public static Vector3 SmoothDamp(Vector3 from, Vector3 to, ref Vector3 speed, float smoothTime, float delta) => new(
        SmoothDamp(from.X, to.X, ref speed.X, smoothTime, delta),
        SmoothDamp(from.Y, to.Y, ref speed.Y, smoothTime, delta),
        SmoothDamp(from.Z, to.Z, ref speed.Z, smoothTime, delta));

    public static bool Near(float a, float b) => MathF.Abs(a - b) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);
    public static bool Near(Vector3 a, Vector3 b) => (a - b).LengthSquared() < 1e-10f;

    /// <summary>The angle between two directions, 0 to 180.</summary>
    public static float Angle(Vector3 a, Vector3 b)
    {
        var lengths = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
        return lengths < 1e-15f ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(a, b) / lengths, -1, 1)) * ToDegrees;
    }

    /// <summary>The same angle with a sign: positive when the turn from a to b around the axis is positive.</summary>
    public static float SignedAngle(Vector3 a, Vector3 b, Vector3 axis) =>
        Angle(a, b) * (Vector3.Dot(Vector3.Cross(a, b), axis) < 0 ? -1 : 1);

    public static Vector3 Normal(Vector3 v) => v.LengthSquared() < 1e-12f ? Vector3.Zero : Vector3.Normalize(v);
    public static Vector2 Flat(this Vector3 v) => new(v.X, v.Y);
    public static Vector3 Deep(this Vector2 v, float z = 0) => new(v.X, v.Y, z);
}
