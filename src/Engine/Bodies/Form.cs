using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Engine.Bodies;

/// <summary>
/// A <see cref="Kernel"/> after a matrix has turned, scaled and moved it: this is how the simulation sees a shape.
/// So a ball that a tween squashes really is an egg for that moment.
/// </summary>
readonly struct Form : ISupportMappable
{
    /// <summary>Nothing may be thinner than this, not even a flat picture, because a shape without thickness has no inside.</summary>
    const float Thinnest = 0.005f;

    // Half of each side of the box as a direction in space, and the radius that is added around it.
    readonly Vector3 center, x, y, z;
    readonly float radius;
    // Only for shapes that are no box with a radius: a squashed ball, or a cloud of points.
    readonly Matrix4x4 matrix;
    readonly Vector3[]? points;
    readonly bool egg;

    public Form(in Kernel kernel, in Matrix4x4 by)
    {
        center = Vector3.Transform(kernel.Center, by);
        var (x, y, z) = (new Vector3(by.M11, by.M12, by.M13), new Vector3(by.M21, by.M22, by.M23), new Vector3(by.M31, by.M32, by.M33));
        var (a, b, c) = (x.Length(), y.Length(), z.Length());
        var least = kernel.Radius == 0 ? Thinnest : 0;
        (this.x, this.y, this.z) = (Half(x, a, kernel.Half.X, least), Half(y, b, kernel.Half.Y, least), Half(z, c, kernel.Half.Z, least));
        egg = kernel.Radius > 0 && MathF.Abs(a - b) + MathF.Abs(b - c) > 1e-3f * a;
        radius = egg ? kernel.Radius : kernel.Radius * a;
        (matrix, points) = (by, kernel.Points);
    }

    static Vector3 Half(Vector3 axis, float length, float half, float least) =>
        length * half >= least ? axis * half : length == 0 ? new(least, 0, 0) : axis * (least / length);

    public Vector3 Center => center;

    /// <summary>Half of its thickness at the thinnest place.</summary>
    public float Narrow => radius + MathF.Min(x.Length(), MathF.Min(y.Length(), z.Length()));

    /// <summary>The point that lies farthest in a direction.</summary>
    public Vector3 Farthest(Vector3 direction)
    {
        var point = points is not null ? FarthestPoint(direction) : center
            + (Vector3.Dot(x, direction) < 0 ? -x : x)
            + (Vector3.Dot(y, direction) < 0 ? -y : y)
            + (Vector3.Dot(z, direction) < 0 ? -z : z);
        if (radius == 0) return point;
        var way = egg ? Inside(direction) : direction;
        way *= radius / MathF.Max(way.Length(), 1e-9f);
        return point + (egg ? Vector3.TransformNormal(way, matrix) : way);
    }

    Vector3 FarthestPoint(Vector3 direction)
    {
        var way = Inside(direction);
        var (best, most) = (0, float.MinValue);
        for (var i = 0; i < points!.Length; i++)
            if (Vector3.Dot(points[i], way) is var reach && reach > most) (best, most) = (i, reach);
        return Vector3.Transform(points[best], matrix);
    }

    /// <summary>Turns a direction of the world into one of the shape's own space.</summary>
    Vector3 Inside(Vector3 d) => new(
        d.X * matrix.M11 + d.Y * matrix.M12 + d.Z * matrix.M13,
        d.X * matrix.M21 + d.Y * matrix.M22 + d.Z * matrix.M23,
        d.X * matrix.M31 + d.Y * matrix.M32 + d.Z * matrix.M33);

    public void SupportMap(in JVector direction, out JVector result) => result = Farthest(direction);
    public void GetCenter(out JVector point) => point = center;

    /// <summary>The volume, and how far the mass is spread around the origin (the sum of x*x, x*y... over the volume).</summary>
    public float Volume(out Matrix4x4 spread)
    {
        var (a, b, c) = (x.Length(), y.Length(), z.Length());
        var r = egg ? radius * MathF.Cbrt(MathF.Abs(matrix.GetDeterminant())) : radius;
        var volume = 8 * a * b * c + 8 * r * (a * b + b * c + c * a) + 2 * MathF.PI * r * r * (a + b + c) + 4f / 3 * MathF.PI * r * r * r;
        var ball = r * r / 5;
        spread = ((Square(x) + Square(y) + Square(z)) * (1f / 3) + Square(center) + new Matrix4x4(ball, 0, 0, 0, 0, ball, 0, 0, 0, 0, ball, 0, 0, 0, 0, 0)) * volume;
        return volume;
    }

    static Matrix4x4 Square(Vector3 v) => new(v.X * v.X, v.X * v.Y, v.X * v.Z, 0, v.Y * v.X, v.Y * v.Y, v.Y * v.Z, 0, v.Z * v.X, v.Z * v.Y, v.Z * v.Z, 0, 0, 0, 0, 0);
}
