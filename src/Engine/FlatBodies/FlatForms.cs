using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Common;
using nkast.Aether.Physics2D.Common.Decomposition;
using Point = nkast.Aether.Physics2D.Common.Vector2;
using Vector2 = System.Numerics.Vector2;
using Vector3 = System.Numerics.Vector3;

namespace Engine.FlatBodies;

/// <summary>
/// Converts flat shapes. For touches and rays each part becomes a sheet that is one unit thick, so that the code for shapes in space can be used;
/// the simulation needs shapes of its own kind.
/// </summary>
static class FlatForms
{
    /// <summary>The number of corners for an ellipse; with more of them it doesn't look any rounder.</summary>
    const int Corners = 16;
    /// <summary>A part that is smaller than this on one side is left out.</summary>
    const float Least = 0.002f;

    static FlatForms() => nkast.Aether.Physics2D.Settings.MaxPolygonVertices = Corners;

    public static Kernel Box(Vector2 center, Vector2 half, float radius = 0) => new(center.Deep(), half.Deep(0.5f), radius);

    /// <summary>The tightest skin around some points.</summary>
    public static Kernel Hull(ReadOnlySpan<Vector2> points, float radius = 0)
    {
        var middle = Vector2.Zero;
        foreach (var point in points) middle += point / points.Length;
        var sheet = new Vector3[points.Length * 2];
        var half = Vector2.Zero;
        for (var i = 0; i < points.Length; i++)
        {
            (sheet[i], sheet[points.Length + i]) = (points[i].Deep(-0.5f), points[i].Deep(0.5f));
            half = Vector2.Max(half, Vector2.Abs(points[i] - middle));
        }
        return new(middle.Deep(), half.Deep(0.5f), radius, sheet);
    }

    /// <summary>Cuts an outline that doesn't cross itself into convex pieces.</summary>
    public static IEnumerable<Vector2[]> Cut(IReadOnlyList<Vector2> outline)
    {
        var line = new Vertices(outline.Select(To));
        line.ForceCounterClockWise();
        if (line.IsConvex() && line.Count <= Corners) return [[.. outline]];
        return Triangulate.ConvexPartition(line, TriangulationAlgorithm.Bayazit).Select(part => part.Select(From).ToArray());
    }

    /// <summary>The matrix without depth. The thickness of the sheet grows with its width, so that balls stay balls.</summary>
    public static Matrix4x4 Flatten(in Matrix4x4 m) => new(
        m.M11, m.M12, 0, 0, m.M21, m.M22, 0, 0, 0, 0, MathF.Sqrt(m.M11 * m.M11 + m.M12 * m.M12), 0, m.M41, m.M42, 0, 1);

    public static Matrix3x2 Plan(in Matrix4x4 m) => new(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);

    /// <summary>Adds a part in the form that the simulation needs. A part that was shrunk to nothing is left out.</summary>
    public static void Cast(in Kernel part, in Matrix3x2 by, List<Shape> into)
    {
        var (center, half, radius) = (part.Center.Flat(), part.Half.Flat(), part.Radius);
        var (wide, high) = (new Vector2(by.M11, by.M12).Length(), new Vector2(by.M21, by.M22).Length());
        if (radius == 0 || part.Points is not null)
        {
            AddPolygon(part.Points is { } points ? [.. points.Take(points.Length / 2).Select(p => p.Flat())]
                : [center - half, center + half with { Y = -half.Y }, center + half, center + half with { X = -half.X }], by, into);
            return;
        }
        foreach (var end in half.Y > 0 ? new[] { -half.Y, half.Y } : [0f])
        {
            var middle = center + new Vector2(0, end);
            if (MathF.Abs(wide - high) > 0.01f * wide)
                AddPolygon([.. Enumerable.Range(0, Corners).Select(i => middle + Turned(radius, MathF.Tau * i / Corners))], by, into);
            else if (radius * wide > Least)
                into.Add(new CircleShape(radius * wide, 1) { Position = To(Vector2.Transform(middle, by)) });
        }
        if (half.Y > 0) Cast(Box(center, new(radius, half.Y)), by, into);
    }

    static void AddPolygon(Vector2[] points, in Matrix3x2 by, List<Shape> into)
    {
        var corners = new Vertices(points.Length);
        foreach (var point in points) corners.Add(To(Vector2.Transform(point, by)));
        if (corners.GetArea() < Least * Least) return;
        corners.ForceCounterClockWise();
        into.Add(new PolygonShape(corners, 1));
    }

    static Vector2 Turned(float radius, float angle) => new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * radius;

    public static Point To(Vector2 v) => new(v.X, v.Y);
    public static Vector2 From(Point v) => new(v.X, v.Y);
}
