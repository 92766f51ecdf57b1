namespace Engine.Meshes;

/// <summary>
/// Corners and triangles of a thing with volume. Triangles are listed by part: a part for each material of the model.
/// Seen from outside, the corners of a triangle go clockwise. Game code may change the arrays and then calls <see cref="Apply"/>.
/// </summary>
public sealed class Mesh : IDisposable
{
    MeshOnCard? _card;
    Bounds? _bounds;

    public string Name { get; init; } = "";
    public Vector3[] Positions { get; set; } = [];
    public Vector3[] Normals { get; set; } = [];
    /// <summary>Places in the texture, (0, 0) bottom left; may be empty.</summary>
    public Vector2[] Spots { get; set; } = [];
    /// <summary>Melts from corner to corner; empty means white.</summary>
    public Color[] Colors { get; set; } = [];
    /// <summary>A second colour with a clean edge, as a belly has; may be empty.</summary>
    public Patch[] Patches { get; set; } = [];
    /// <summary>How open each corner lies, 0 in a deep fold to 1; empty means open.</summary>
    public float[] Openness { get; set; } = [];
    /// <summary>Three corners for each triangle, a list for each part.</summary>
    public int[][] Parts { get; set; } = [[]];
    /// <summary>For bodies that bend: which bones carry which corner.</summary>
    public Skin? Skin { get; set; }
    /// <summary>Other forms of the same corners, mixed in by weight.</summary>
    public BlendShape[] Shapes { get; set; } = [];

    /// <summary>Call it after changing the arrays; nothing is sent before the next picture.</summary>
    public void Apply()
    {
        _bounds = null;
        if (_card is not null) _card.Stale = true;
    }

    public Bounds Bounds => _bounds ??= Around(Positions);

    internal MeshOnCard OnCard => _card ??= new MeshOnCard(this);

    public void Dispose()
    {
        _card?.Dispose();
        _card = null;
    }

    static Bounds Around(Vector3[] points)
    {
        if (points.Length == 0) return default;
        var box = new Bounds(points[0], points[0]);
        foreach (var p in points) box = box.With(p);
        return box;
    }
}

/// <summary>The patch shows where <paramref name="Inside"/> (a distance in metres) is above 0, with an edge as soft as the material says.</summary>
public readonly record struct Patch(Color Color, float Inside);

/// <summary>The four bones that carry a corner, and how much each does.</summary>
public record struct BoneShare(byte A, byte B, byte C, byte D, Vector4 Weights);

/// <summary>Names of the bones, the way from the mesh into each bone as they stand at rest, and a share for each corner.</summary>
public sealed record Skin(string[] Bones, Matrix4x4[] ToBone, BoneShare[] Shares);

/// <summary>How far each corner and its normal move at full weight.</summary>
public sealed record BlendShape(string Name, Vector3[] Moves, Vector3[] Turns);
