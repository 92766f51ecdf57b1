namespace Engine.Drawing;

/// <summary>Triangles with a colour at each corner: a gradient sky, a shard of a broken picture, a chart.</summary>
public sealed class FlatMesh : Visual, ITinted
{
    /// <summary>The corners of the mesh that is being drawn.</summary>
    static Corner[] ready = [];

    int[]? pairedFrom;
    int[] paired = [];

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
        if (Tint.A <= 0 || painter.Camera is not null && !painter.Sees(Bounds)) return;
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
        if (pairedFrom != Triangles) (pairedFrom, paired) = (Triangles, Pairs(Triangles));
        for (var i = 0; i < paired.Length; i += 4)
        {
            var corners = batch.Add(texture);
            for (var j = 0; j < 4; j++) corners[j] = ready[paired[i + j]];
        }
    }

    /// <summary>The batch takes shapes of four corners: two triangles with a common side, or a single one that repeats its last corner.</summary>
    static int[] Pairs(int[] triangles)
    {
        var shapes = new List<int>();
        for (var i = 0; i + 2 < triangles.Length; i += 3)
        {
            var (one, next) = (triangles[i..(i + 3)], i + 5 < triangles.Length ? triangles[(i + 3)..(i + 6)] : []);
            if (one.Intersect(next).ToArray() is [var from, var to] && one.Except(next).ToArray() is [var first] && next.Except(one).ToArray() is [var second])
            {
                shapes.AddRange([from, first, to, second]);
                i += 3;
            }
            else shapes.AddRange([one[0], one[1], one[2], one[2]]);
        }
        return [.. shapes];
    }
}
