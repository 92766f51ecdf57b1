using System.Runtime.InteropServices;

namespace Engine.Modelling;

/// <summary>
/// Removes corners where the skin is nearly flat and all of it looks the same. A third of the triangles is enough and is drawn three times as fast.
/// To remove a corner, it is moved along an edge onto one of its neighbours.
/// </summary>
sealed class Thinning
{
    /// <summary>How far the skin may move, in cells.</summary>
    const float Give = 0.05f;
    /// <summary>When the normals of two neighbours differ more than this (cosine), both are needed for the light.</summary>
    const float Alike = 0.95f;
    const int Rounds = 6;

    readonly Mesh mesh;
    readonly float give, longest;
    readonly List<int[]>[] around;
    readonly int[] partOf;
    readonly bool[] @fixed, gone;

    public static Mesh Thin(Mesh mesh, float cell)
    {
        var thinning = new Thinning(mesh, cell);
        for (var round = 0; round < Rounds; round++) if (!thinning.Round()) break;
        return thinning.Rest();
    }

    Thinning(Mesh mesh, float cell)
    {
        (this.mesh, give, longest) = (mesh, cell * Give, cell * 7);
        var count = mesh.Positions.Length;
        (around, partOf, @fixed, gone) = (new List<int[]>[count], new int[count], new bool[count], new bool[count]);
        for (var i = 0; i < count; i++) around[i] = new(8);
        Array.Fill(partOf, -1);
        var edges = new Dictionary<(int, int), int>(count * 3);
        for (var part = 0; part < mesh.Parts.Length; part++)
            for (var t = 0; t < mesh.Parts[part].Length; t += 3)
            {
                int[] triangle = [mesh.Parts[part][t], mesh.Parts[part][t + 1], mesh.Parts[part][t + 2], part];
                for (var k = 0; k < 3; k++)
                {
                    var (a, b) = (triangle[k], triangle[(k + 1) % 3]);
                    around[a].Add(triangle);
                    // Where two materials meet, both need the corner.
                    if (partOf[a] >= 0 && partOf[a] != part) @fixed[a] = true;
                    partOf[a] = part;
                    CollectionsMarshal.GetValueRefOrAddDefault(edges, a < b ? (a, b) : (b, a), out _)++;
                }
            }
        // A corner on an open edge must stay where it is.
        foreach (var ((a, b), triangles) in edges) if (triangles != 2) @fixed[a] = @fixed[b] = true;
    }

    bool Round()
    {
        var any = false;
        var touched = new bool[gone.Length];
        for (var i = 0; i < gone.Length; i++)
        {
            if (gone[i] || @fixed[i] || touched[i] || around[i].Count == 0) continue;
            var (best, least) = (-1, float.MaxValue);
            foreach (var triangle in around[i])
                for (var k = 0; k < 3; k++)
                    if (triangle[k] != i && Cost(i, triangle[k]) is var cost && cost < least) (best, least) = (triangle[k], cost);
            if (best < 0) continue;
            // The neighbours are left alone until the next round, so that corners are removed evenly everywhere.
            foreach (var triangle in around[i]) touched[triangle[0]] = touched[triangle[1]] = touched[triangle[2]] = true;
            Slide(i, best);
            any = true;
        }
        return any;
    }

    /// <summary>How much the skin would change; infinite when the corner must stay.</summary>
    float Cost(int from, int to)
    {
        var m = mesh;
        if (Vector3.Dot(m.Normals[from], m.Normals[to]) < Alike || !SameSkin(from, to)) return float.MaxValue;
        var (place, nearest, shared) = (m.Positions[from], float.MaxValue, 0);
        foreach (var triangle in around[from])
        {
            if (triangle[0] == to || triangle[1] == to || triangle[2] == to) { shared++; continue; }
            var (a, b, c) = (At(triangle[0]), At(triangle[1]), At(triangle[2]));
            var face = Vector3.Cross(b - a, c - a);
            var area = face.Length();
            if (area < 1e-9f) return float.MaxValue;
            face /= area;
            // Triangles must not turn over, get too thin or get too long.
            var longest = MathF.Max((b - a).LengthSquared(), MathF.Max((c - b).LengthSquared(), (a - c).LengthSquared()));
            if (Vector3.Dot(face, m.Normals[from]) < 0.8f || area < longest * 0.18f || longest > this.longest * this.longest) return float.MaxValue;
            nearest = MathF.Min(nearest, MathF.Abs(Vector3.Dot(place - a, face)));
        }
        // With more than two common triangles the mesh would be pinched together.
        // A part with a material of its own is looked at closely, so it may change less.
        return shared != 2 || nearest > (partOf[from] > 0 ? give * 0.25f : give) ? float.MaxValue : nearest + (place - m.Positions[to]).Length() * 1e-3f;

        Vector3 At(int corner) => m.Positions[corner == from ? to : corner];
    }

    bool SameSkin(int a, int b)
    {
        var m = mesh;
        if (m.Patches.Length > 0)
        {
            var (p, q) = (m.Patches[a], m.Patches[b]);
            // Near the edge of a patch all corners are needed.
            if (p.Inside > 0 != q.Inside > 0 || p.Color != q.Color || MathF.Min(MathF.Abs(p.Inside), MathF.Abs(q.Inside)) < longest * 0.2f) return false;
        }
        if ((m.Colors[a].Vector - m.Colors[b].Vector).LengthSquared() > 0.002f || MathF.Abs(m.Openness[a] - m.Openness[b]) > 0.12f) return false;
        var (s, t) = (m.Skin!.Shares[a], m.Skin.Shares[b]);
        return s.A == t.A && MathF.Abs(s.Weights.X - t.Weights.X) < 0.12f && (s.B == t.B || s.Weights.Y + t.Weights.Y < 0.12f);
    }

    void Slide(int from, int to)
    {
        foreach (var triangle in around[from])
        {
            if (triangle[0] == to || triangle[1] == to || triangle[2] == to)
            {
                for (var k = 0; k < 3; k++) if (triangle[k] != from) around[triangle[k]].Remove(triangle);
                continue;
            }
            for (var k = 0; k < 3; k++) if (triangle[k] == from) triangle[k] = to;
            around[to].Add(triangle);
        }
        around[from].Clear();
        gone[from] = true;
    }

    Mesh Rest()
    {
        var kept = Enumerable.Range(0, gone.Length).Where(i => around[i].Count > 0).ToArray();
        var number = new int[gone.Length];
        for (var i = 0; i < kept.Length; i++) number[kept[i]] = i;
        var parts = mesh.Parts.Select(_ => new List<int>()).ToArray();
        foreach (var i in kept)
            foreach (var triangle in around[i])
                if (triangle[0] == i) parts[triangle[3]].AddRange([number[triangle[0]], number[triangle[1]], number[triangle[2]]]);
        T[] Of<T>(T[] all) => all.Length == 0 ? all : [.. kept.Select(i => all[i])];
        return new Mesh
        {
            Name = mesh.Name, Positions = Of(mesh.Positions), Normals = Of(mesh.Normals), Spots = Of(mesh.Spots), Colors = Of(mesh.Colors),
            Patches = Of(mesh.Patches), Openness = Of(mesh.Openness), Parts = [.. parts.Select(p => p.ToArray())], Skin = mesh.Skin! with { Shares = Of(mesh.Skin.Shares) },
        };
    }
}
