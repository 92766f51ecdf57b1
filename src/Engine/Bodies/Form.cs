using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Engine.Bodies;

/// <summary>
/// A <see cref="Kernel"/> after a matrix has turned, scaled and moved it: the form in which the simulation knows a shape.
/// A ball that a tween squashes is an egg for that moment.
/// </summary>
readonly struct Form : ISupportMappable
{
    /// <summary>Nothing is thinner than this, not even a flat picture: a sheet without thickness has no inside.</summary>
    const float Thinnest = 0.005f;

    readonly Vector3 _center, _x, _y, _z, _origin;
    readonly Matrix4x4 _round;
    readonly float _radius;
    readonly bool _even;
    readonly Vector3[]? _points;

    public Form(in Kernel kernel, in Matrix4x4 by)
    {
        _center = Vector3.Transform(kernel.Center, by);
        var (x, y, z) = (new Vector3(by.M11, by.M12, by.M13), new Vector3(by.M21, by.M22, by.M23), new Vector3(by.M31, by.M32, by.M33));
        var thick = kernel.Radius == 0;
        (_x, _y, _z) = (Half(x, kernel.Half.X, thick), Half(y, kernel.Half.Y, thick), Half(z, kernel.Half.Z, thick));
        _round = by;
        _round.Translation = default;
        var (a, b, c) = (x.Length(), y.Length(), z.Length());
        _even = MathF.Abs(a - b) + MathF.Abs(b - c) < 1e-3f * a;
        _radius = _even ? kernel.Radius * a : kernel.Radius;
        _points = kernel.Points;
        _origin = by.Translation;
    }

    static Vector3 Half(Vector3 axis, float half, bool thick)
    {
        var length = axis.Length() * half;
        if (!thick || length >= Thinnest) return axis * half;
        return axis == Vector3.Zero ? new(Thinnest, 0, 0) : Vector3.Normalize(axis) * Thinnest;
    }

    /// <summary>The point that lies farthest in a direction.</summary>
    public Vector3 Farthest(Vector3 direction)
    {
        if (_points is { } points)
        {
            var inside = Vector3.TransformNormal(direction, Matrix4x4.Transpose(_round));
            var (best, most) = (points[0], Vector3.Dot(points[0], inside));
            for (var i = 1; i < points.Length; i++)
                if (Vector3.Dot(points[i], inside) is var reach && reach > most) (best, most) = (points[i], reach);
            return Vector3.TransformNormal(best, _round) + _origin;
        }
        var point = _center
            + (Vector3.Dot(_x, direction) < 0 ? -_x : _x)
            + (Vector3.Dot(_y, direction) < 0 ? -_y : _y)
            + (Vector3.Dot(_z, direction) < 0 ? -_z : _z);
        if (_radius == 0) return point;
        if (_even) return point + direction * (_radius / MathF.Max(direction.Length(), 1e-9f));
        var home = Vector3.TransformNormal(direction, Matrix4x4.Transpose(_round));
        return point + Vector3.TransformNormal(home * (_radius / MathF.Max(home.Length(), 1e-9f)), _round);
    }

    public void SupportMap(in JVector direction, out JVector result) => result = Farthest(direction);
    public void GetCenter(out JVector point) => point = _center;

    /// <summary>The space it takes, and how far its matter is spread from the origin (the sum of x*x, x*y... over the volume).</summary>
    public float Volume(out Matrix4x4 spread)
    {
        var (a, b, c) = (_x.Length(), _y.Length(), _z.Length());
        var r = _even ? _radius : _radius * MathF.Cbrt(MathF.Abs(_round.GetDeterminant()));
        var volume = 8 * a * b * c + 8 * r * (a * b + b * c + c * a) + 2 * MathF.PI * r * r * (a + b + c) + 4f / 3 * MathF.PI * r * r * r;
        var ball = r * r / 5;
        spread = (Outer(_x) + Outer(_y) + Outer(_z)) * (1f / 3) + Outer(_center) + new Matrix4x4(ball, 0, 0, 0, 0, ball, 0, 0, 0, 0, ball, 0, 0, 0, 0, 0);
        spread *= volume;
        return volume;
    }

    public Vector3 Center => _center;

    /// <summary>Half of the thinnest way through it.</summary>
    public float Narrow => _radius + MathF.Min(_x.Length(), MathF.Min(_y.Length(), _z.Length()));

    static Matrix4x4 Outer(Vector3 v) => new(v.X * v.X, v.X * v.Y, v.X * v.Z, 0, v.Y * v.X, v.Y * v.Y, v.Y * v.Z, 0, v.Z * v.X, v.Z * v.Y, v.Z * v.Z, 0, 0, 0, 0, 0);
}
