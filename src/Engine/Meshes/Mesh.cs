namespace Engine.Meshes;

/// <summary>
/// The corners and triangles of a 3D thing. Each material of the model has a part of its own with a list of triangles.
/// Seen from outside, the corners of a triangle go clockwise. Once it has been drawn, it stays as it is.
/// </summary>
public sealed partial class Mesh : IDisposable
{
    MeshOnCard? card;
    Bounds? bounds;

    public string Name { get; init; } = "";
    public Vector3[] Positions { get { Await(); return field; } set { Await(); field = value; } } = [];
    public Vector3[] Normals { get { Await(); return field; } set { Await(); field = value; } } = [];
    /// <summary>For each corner a place in the texture, (0, 0) bottom left; can be left empty.</summary>
    public Vector2[] Spots { get { Await(); return field; } set { Await(); field = value; } } = [];
    /// <summary>A colour for each corner, with soft changes between them; empty means white.</summary>
    public Color[] Colors { get { Await(); return field; } set { Await(); field = value; } } = [];
    /// <summary>A second colour with a sharp edge, for example for a belly; can be left empty.</summary>
    public Patch[] Patches { get { Await(); return field; } set { Await(); field = value; } } = [];
    /// <summary>How much light gets to each corner, from 0 in a deep fold to 1; empty means 1 everywhere.</summary>
    public float[] Openness { get { Await(); return field; } set { Await(); field = value; } } = [];
    /// <summary>Three corners for each triangle, a list for each part.</summary>
    public int[][] Parts { get { Await(); return field; } set { Await(); field = value; } } = [[]];
    /// <summary>For bodies that bend: which bones move which corner.</summary>
    public Skin? Skin { get { Await(); return field; } set { Await(); field = value; } }
    /// <summary>Other shapes of the same mesh that can be mixed in.</summary>
    public BlendShape[] Shapes { get { Await(); return field; } set { Await(); field = value; } } = [];

    public Bounds Bounds => bounds ??= Around(Positions);

    internal MeshOnCard OnCard => card ??= new MeshOnCard(this);

    public void Dispose()
    {
        card?.Dispose();
        card = null;
    }

    static Bounds Around(Vector3[] points)
    {
        if (points.Length == 0) return default;
        var box = new Bounds(points[0], points[0]);
        foreach (var p in points) box = box.With(p);
        return box;
    }
}

/// <summary>The colour shows where <paramref name="Inside"/> (a distance in metres) is above 0.</summary>
public readonly record struct Patch(Color Color, float Inside);

/// <summary>The four bones that move a corner, and the share of each.</summary>
public record struct BoneShare(byte A, byte B, byte C, byte D, Vector4 Weights);

/// <summary>The names of the bones, the matrix from the mesh into each bone at rest, and the shares for each corner.</summary>
public sealed record Skin(string[] Bones, Matrix4x4[] ToBone, BoneShare[] Shares);

/// <summary>How far each corner and its normal move at full weight.</summary>
public sealed record BlendShape(string Name, Vector3[] Moves, Vector3[] Turns);
