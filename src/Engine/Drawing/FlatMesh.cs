namespace Engine.Drawing;

/// <summary>Triangles with a colour at each corner: a gradient sky, a shard of a broken picture, a chart.</summary>
public sealed class FlatMesh : Visual, ITinted
{
    /// <summary>The corners of the mesh that is being drawn.</summary>
    static Corner[] ready = [];

    /// <summary>The corners, relative to its object.</summary>
    public Vector3[] Places { get; set; } = [];
    /// <summary>Where each corner lies in the texture, 0 to 1; can be left empty.</summary>
    public Vector2[] Spots { get; set; } = [];
    /// <summary>A colour for each corner; can be left empty.</summary>
    public Color[] Colors { get; set; } = [];
    /// <summary>Three corners for each triangle, clockwise or not.</summary>
    public int[] Triangles { get; set; } = [];
    public Texture? Texture { get; set; }
    public Color Tint { get; set; } = Color.White;
    public MaskUse MaskUse { get; set; }

    public override Bounds LocalBounds
    {
        get
        {
            if (Places.Length == 0) return default;
            var box = new Bounds(Places[0], Places[0]);
            foreach (var place in Places) box = box.With(place);
            return box;
        }
    }

    /// <summary>Divides the inside of an outline into triangles. The points must follow each other along the outline, in either direction.</summary>
    public static int[] Inside(IReadOnlyList<Vector2> outline)
    {
        var area = 0f;
        for (var i = 0; i < outline.Count; i++)
        {
            var (a, b) = (outline[i], outline[(i + 1) % outline.Count]);
            area += a.X * b.Y - b.X * a.Y;
        }
        if (area >= 0) return [.. Meshes.Polygons.Triangles(outline).SelectMany(t => new[] { t.A, t.B, t.C })];
        var last = outline.Count - 1;
        return [.. Meshes.Polygons.Triangles([.. outline.Reverse()]).SelectMany(t => new[] { last - t.A, last - t.B, last - t.C })];
    }

    internal override void Draw(Painter painter)
    {
        if (Tint.A <= 0) return;
        painter.Batch.Inside(MaskUse);
        Draw(painter.Batch, Texture ?? Texture.White, Object.World);
    }

    void Draw(Batch batch, Texture texture, in Matrix4x4 world)
    {
        // Most corners belong to several triangles.
        if (ready.Length < Places.Length) ready = new Corner[Places.Length * 2];
        var ink = Batch.Ink(Tint);
        for (var i = 0; i < Places.Length; i++)
            ready[i] = new(Vector3.Transform(Places[i], world), i < Spots.Length ? Spots[i] : default, i < Colors.Length ? Batch.Ink(Colors[i] * Tint) : ink);
        for (var i = 0; i + 2 < Triangles.Length; i += 3)
        {
            var corners = batch.Add(texture);
            (corners[0], corners[1]) = (ready[Triangles[i]], ready[Triangles[i + 1]]);
            corners[2] = corners[3] = ready[Triangles[i + 2]];
        }
    }
}
