using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>A point of a curve. Before and After are the handles that bend the curve, relative to the place; without them the point is a corner.</summary>
public readonly record struct Knot(Vector2 Place, Vector2 Before = default, Vector2 After = default)
{
    /// <summary>A smooth point, with handles of the same length on both sides.</summary>
    public static Knot Smooth(float x, float y, float handleX, float handleY = 0) => new(new(x, y), new(-handleX, -handleY), new(handleX, handleY));
}

/// <summary>How a <see cref="SpriteShape"/> looks. Many shapes can share one look, and a shape can get another one at any time.</summary>
public sealed class ShapeLook
{
    /// <summary>Repeated inside the shape, so it should have <see cref="Texture.Repeat"/>. With null the inside is plain.</summary>
    public Texture? Fill { get; init; }
    public Color FillColor { get; init; } = Color.White;
    /// <summary>The height of one repetition of the fill, in the shape's units.</summary>
    public float FillHeight { get; init; } = 2;
    /// <summary>Drawn along the edge, with its top outwards. With null the edge is plain.</summary>
    public Texture? Edge { get; init; }
    public Color EdgeColor { get; init; } = Color.White;
    /// <summary>With 0 there is no edge.</summary>
    public float EdgeWidth { get; init; } = 0.4f;
    /// <summary>How far the edge reaches beyond the curve. With 0, things that stand on the curve touch the picture exactly.</summary>
    public float EdgeOut { get; init; }
}

/// <summary>
/// Solid ground below a curve that goes from left to right: a hill, a road, an island. Its <see cref="Outline"/> is what a collider stands on.
/// </summary>
public sealed class SpriteShape : Visual, ITinted
{
    /// <summary>The ground reaches a little below the next piece of the same road, or a thin line would be seen between them.</summary>
    const float Overlap = 0.04f;

    readonly List<Vector2> outline = [], fill = [], outwards = [];
    readonly List<Vector3> edge = [];
    int[] triangles = [];
    Bounds bounds;
    bool stale = true;

    /// <summary>Call <see cref="Reshape"/> after changing them one by one.</summary>
    public List<Knot> Knots { get; set { field = value; Reshape(); } } = [];
    /// <summary>How deep the ground reaches, from the curve's lowest point.</summary>
    public float Depth { get; set { field = value; Reshape(); } } = 3;
    /// <summary>The curve is cut into straight pieces of about this length.</summary>
    public float Fineness { get; set { field = value; Reshape(); } } = 0.15f;
    public ShapeLook Look { get; set; } = new();
    /// <summary>The length of the edge in the shapes before this one. When a road consists of several shapes, this hides the joints.</summary>
    public float EdgeBegun { get; set; }
    /// <summary>Where the fill begins. With the object's place here, the fills of shapes side by side fit together.</summary>
    public Vector2 FillFrom { get; set; }
    public Color Tint { get; set; } = Color.White;
    public MaskUse MaskUse { get; set; }

    /// <summary>The curve as straight pieces, relative to the object.</summary>
    public IReadOnlyList<Vector2> Outline { get { Measure(); return outline; } }
    /// <summary>Changes whenever the outline changes.</summary>
    public int Version { get; private set; }

    public void Reshape()
    {
        stale = true;
        Version++;
    }

    /// <summary>The length of the outline.</summary>
    public float EdgeLength
    {
        get
        {
            Measure();
            var length = 0f;
            for (var i = 1; i < outline.Count; i++) length += (outline[i] - outline[i - 1]).Length();
            return length;
        }
    }

    public override Bounds LocalBounds { get { Measure(); return bounds; } }

    void Measure()
    {
        if (!stale) return;
        stale = false;
        outline.Clear();
        fill.Clear();
        for (var i = 1; i < Knots.Count; i++) Bend(Knots[i - 1], Knots[i]);
        if (Knots.Count > 0) outline.Add(Knots[^1].Place);
        fill.AddRange(outline);
        if (outline.Count > 1)
        {
            var (floor, end) = (outline.Min(p => p.Y) - Depth, outline[^1] + new Vector2(Overlap, 0));
            fill.Add(end with { Y = end.Y - 0.1f });
            fill.Add(end with { Y = floor });
            fill.Add(new(outline[0].X, floor));
        }
        triangles = fill.Count < 3 ? [] : FlatMesh.Inside(fill);
        outwards.Clear();
        for (var i = 0; i < outline.Count; i++)
        {
            var way = outline[Math.Min(i + 1, outline.Count - 1)] - outline[Math.Max(i - 1, 0)];
            way /= MathF.Max(1e-6f, way.Length());
            outwards.Add(new(-way.Y, way.X));
        }
        bounds = default;
        if (fill.Count == 0) return;
        var (least, most) = (fill[0], fill[0]);
        foreach (var point in fill) (least, most) = (Vector2.Min(least, point), Vector2.Max(most, point));
        bounds = new(least.Deep(), most.Deep());
    }

    void Bend(Knot from, Knot to)
    {
        var (a, b, c, d) = (from.Place, from.Place + from.After, to.Place + to.Before, to.Place);
        var straight = from.After == default && to.Before == default;
        var length = ((b - a).Length() + (c - b).Length() + (d - c).Length() + (d - a).Length()) / 2;
        var pieces = straight ? 1 : Math.Clamp((int)MathF.Ceiling(length / MathF.Max(0.01f, Fineness)), 1, 400);
        for (var i = 0; i < pieces; i++)
        {
            var (t, u) = ((float)i / pieces, 1 - (float)i / pieces);
            outline.Add(u * u * u * a + 3 * u * u * t * b + 3 * u * t * t * c + t * t * t * d);
        }
    }

    internal override void Draw(Painter painter)
    {
        Measure();
        if (outline.Count < 2 || Tint.A <= 0) return;
        // Most pieces of a long track are outside of the picture and needn't be drawn.
        var edge = new Vector3(Look.EdgeWidth + MathF.Abs(Look.EdgeOut));
        if (painter.Camera is not null && !painter.Sees(new Bounds(bounds.Min - edge, bounds.Max + edge).Moved(Object.World))) return;
        painter.Batch.Inside(MaskUse);
        DrawFill(painter.Batch, Object.World);
        if (Look.EdgeWidth > 0) DrawEdge(painter, Object.World);
    }

    void DrawFill(Batch batch, in Matrix4x4 world)
    {
        var texture = Look.Fill ?? Texture.White;
        var ink = Batch.Ink(Look.FillColor * Tint);
        // The fill ends a little inside the edge, because its own border is hard and would be seen beside it.
        var back = MathF.Min(0.05f, Look.EdgeWidth / 4);
        var scale = new Vector2((float)texture.Height / texture.Width, 1) / MathF.Max(1e-3f, Look.FillHeight);
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var corners = batch.Add(texture);
            for (var corner = 0; corner < 3; corner++)
            {
                var at = triangles[i + corner];
                var point = at < outwards.Count ? fill[at] - outwards[at] * back : fill[at];
                corners[corner] = new(Vector3.Transform(point.Deep(), world), (point + FillFrom) * scale, ink);
            }
            corners[3] = corners[2];
        }
    }

    void DrawEdge(Painter painter, in Matrix4x4 world)
    {
        edge.Clear();
        foreach (var point in outline) edge.Add(Vector3.Transform(point.Deep(), world));
        var width = Look.EdgeWidth * new Vector3(world.M21, world.M22, world.M23).Length();
        Stroke.Draw(painter, CollectionsMarshal.AsSpan(edge), width, width, Look.Edge ?? Texture.White, Batch.Ink(Look.EdgeColor * Tint),
            round: false, leftShare: Look.EdgeOut / Look.EdgeWidth, begun: EdgeBegun,
            // Where another piece of the same road continues, both must end at the same angle.
            setsOut: Vector3.TransformNormal(Knots[0].After.Deep(), world), arrives: Vector3.TransformNormal(-Knots[^1].Before.Deep(), world));
    }
}
