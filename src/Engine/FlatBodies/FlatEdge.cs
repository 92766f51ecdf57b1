using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Common;
using Vector2 = System.Numerics.Vector2;

namespace Engine.FlatBodies;

/// <summary>
/// A line on which things stand and roll, on both sides: a floor, a road, the rim of a bowl. Without points it follows the outline of
/// its object's <see cref="SpriteShape"/>, also when that changes.
/// </summary>
public class FlatEdge : FlatShape
{
    /// <summary>A line has no inside, so a thing touches it when it is as near as this.</summary>
    const float Thickness = 0.005f;

    IReadOnlyList<Vector2>? points;
    Kernel[] parts = [default];
    Bounds bounds;
    int seen = -1;
    Vector2? before, after;

    /// <summary>To change it, set a new list.</summary>
    public IReadOnlyList<Vector2> Points
    {
        get => points ?? Outlined?.Outline ?? [];
        set => (points, seen) = (value.Count == 0 ? null : value, -1);
    }

    SpriteShape? Outlined => Object?.Get<SpriteShape>();

    void Measure()
    {
        var version = points is null ? Outlined?.Version ?? 0 : 0;
        if (version == seen) return;
        seen = version;
        var (line, count) = (Points, Points.Count - 1);
        parts = count < 1 ? [default] : new Kernel[count];
        for (var i = 0; i < count; i++) parts[i] = FlatForms.Hull([line[i], line[i + 1]], Thickness);
        bounds = parts[0].Bounds;
        foreach (var part in parts) bounds = bounds.With(part.Bounds);
    }

    internal override int Parts { get { Measure(); return parts.Length; } }
    internal override Kernel Part(int index) => parts[index];
    internal override Bounds LocalBounds { get { Measure(); return bounds; } }

    internal override float TopAt(float x)
    {
        var (line, top) = (Points, float.MinValue);
        for (var i = 1; i < line.Count; i++)
        {
            var (a, b) = (line[i - 1], line[i]);
            if (MathF.Min(a.X, b.X) > x || MathF.Max(a.X, b.X) < x) continue;
            top = MathF.Max(top, a.X == b.X ? MathF.Max(a.Y, b.Y) : a.Y + (b.Y - a.Y) * (x - a.X) / (b.X - a.X));
        }
        return top == float.MinValue ? LocalBounds.Max.Y : top;
    }

    /// <summary>Makes one chain whose pieces know their neighbours. So wheels don't feel the joints.</summary>
    internal override void Cast(in Matrix3x2 by, List<Shape> into)
    {
        var line = new Vertices();
        foreach (var point in Points)
        {
            var place = FlatForms.To(Vector2.Transform(point, by));
            if (line.Count == 0 || (place - line[^1]).LengthSquared() > 1e-4f) line.Add(place);
        }
        if (line.Count < 2) return;
        var chain = new ChainShape(line);
        if (this.before is { } before) chain.PrevVertex = FlatForms.To(Vector2.Transform(before, by));
        if (this.after is { } after) chain.NextVertex = FlatForms.To(Vector2.Transform(after, by));
        into.Add(chain);
    }

    /// <summary>Where one edge begins at the end of another, each gets to know the next point of the other, so that wheels don't feel the joint.</summary>
    internal static void Join(List<FlatShape> shapes)
    {
        foreach (var shape in shapes)
        {
            if (shape is not FlatEdge { Points: { Count: > 1 } line } edge) continue;
            var (before, after) = (edge.Beyond(line[0], shapes), edge.Beyond(line[^1], shapes));
            if (before == edge.before && after == edge.after) continue;
            (edge.before, edge.after, edge.seen) = (before, after, -1);
        }
    }

    Vector2? Beyond(Vector2 end, List<FlatShape> shapes)
    {
        var place = Object.ToWorld(end.Deep()).Flat();
        foreach (var shape in shapes)
        {
            if (shape is not FlatEdge { Points: { Count: > 1 } line } other || ReferenceEquals(other, this)) continue;
            if (Meets(line[0])) return Home(line[1]);
            if (Meets(line[^1])) return Home(line[^2]);

            bool Meets(Vector2 point) => (other.Object.ToWorld(point.Deep()).Flat() - place).LengthSquared() < 1e-4f;
            Vector2 Home(Vector2 point) => Object.ToLocal(other.Object.ToWorld(point.Deep())).Flat();
        }
        return null;
    }
}
