using System.Runtime.InteropServices;

namespace Engine.Meshes;

/// <summary>Collects corners and triangles. The normals are computed at the end: faces that meet at a small angle look round, others have a sharp edge.</summary>
public sealed class MeshBuilder
{
    readonly List<Vector3> places = [];
    readonly List<Vector2> spots = [];
    readonly List<Color> colors = [];
    readonly List<List<int>> parts = [[]];

    /// <summary>The colour of the corners that follow.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>The part for the triangles that follow. Each part has its own material.</summary>
    public int Part
    {
        get;
        set { field = value; while (parts.Count <= value) parts.Add([]); }
    }

    /// <summary>Adds a corner and returns its number.</summary>
    public int Corner(Vector3 place, Vector2 spot = default)
    {
        places.Add(place);
        spots.Add(spot);
        colors.Add(Color);
        return places.Count - 1;
    }

    /// <summary>Adds a triangle whose corners go clockwise as seen from outside. Triangles without an area are left out.</summary>
    public void Triangle(int a, int b, int c)
    {
        if (Vector3.Cross(places[b] - places[a], places[c] - places[a]).LengthSquared() < 1e-18f) return;
        parts[Part].AddRange([a, b, c]);
    }

    public void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>Adds a finished mesh at a place.</summary>
    public void Add(Mesh mesh, in Matrix4x4 place)
    {
        var first = places.Count;
        var before = Color;
        for (var i = 0; i < mesh.Positions.Length; i++)
        {
            Color = mesh.Colors.Length > 0 ? mesh.Colors[i] * before : before;
            Corner(Vector3.Transform(mesh.Positions[i], place), mesh.Spots.Length > 0 ? mesh.Spots[i] : default);
        }
        Color = before;
        foreach (var part in mesh.Parts)
            for (var i = 0; i < part.Length; i += 3) Triangle(first + part[i], first + part[i + 1], first + part[i + 2]);
    }

    /// <param name="name">For logs.</param>
    /// <param name="crease">Faces that meet at a larger angle than this, in degrees, have a sharp edge.</param>
    public Mesh Done(string name = "", float crease = 50)
    {
        // Corners at the same place share their normals, even when they have different places in the texture.
        var around = new Dictionary<Vector3, List<Vector3>>();
        foreach (var part in this.parts)
            for (var i = 0; i < part.Count; i += 3)
            {
                var (a, b, c) = (places[part[i]], places[part[i + 1]], places[part[i + 2]]);
                var face = Calc.Normal(Vector3.Cross(b - a, c - a));
                Meet(a, face * Angle(b - a, c - a));
                Meet(b, face * Angle(c - b, a - b));
                Meet(c, face * Angle(a - c, b - c));
            }
        var split = new Dictionary<(int, Vector3), int>();
        var (normals, from) = (new List<Vector3>(), new List<int>());
        var limit = MathF.Cos(crease * Calc.ToRadians);
        var parts = new int[this.parts.Count][];
        for (var p = 0; p < parts.Length; p++)
        {
            parts[p] = new int[this.parts[p].Count];
            for (var i = 0; i < parts[p].Length; i++)
            {
                var t = i / 3 * 3;
                var (a, b, c) = (places[this.parts[p][t]], places[this.parts[p][t + 1]], places[this.parts[p][t + 2]]);
                var face = Calc.Normal(Vector3.Cross(b - a, c - a));
                var corner = this.parts[p][i];
                var sum = Vector3.Zero;
                foreach (var other in around[places[corner]])
                    if (Vector3.Dot(Calc.Normal(other), face) > limit) sum += other;
                var normal = Calc.Normal(sum);
                // Rounded, because the same sum in another order gives a slightly different result.
                var key = new Vector3(MathF.Round(normal.X, 3), MathF.Round(normal.Y, 3), MathF.Round(normal.Z, 3));
                ref var at = ref CollectionsMarshal.GetValueRefOrAddDefault(split, (corner, key), out var known);
                if (!known) { at = from.Count; from.Add(corner); normals.Add(normal); }
                parts[p][i] = at;
            }
        }
        return new Mesh
        {
            Name = name, Positions = [.. from.Select(i => places[i])], Normals = [.. normals], Spots = [.. from.Select(i => spots[i])],
            Colors = colors.TrueForAll(c => c == Color.White) ? [] : [.. from.Select(i => colors[i])], Parts = parts,
        };

        void Meet(Vector3 place, Vector3 weighted)
        {
            ref var list = ref CollectionsMarshal.GetValueRefOrAddDefault(around, place, out _);
            (list ??= []).Add(weighted);
        }
        static float Angle(Vector3 a, Vector3 b) => Calc.Angle(a, b) * Calc.ToRadians;
    }
}
