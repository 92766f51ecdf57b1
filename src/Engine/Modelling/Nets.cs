using System.Runtime.InteropServices;

namespace Engine.Modelling;

/// <summary>Finds the skin of a field with surface nets: one corner in each cell that the skin passes, pulled exactly onto it.</summary>
static class Nets
{
    const int Block = 8;

    public static Mesh Mesh(Clay clay, string name)
    {
        var field = new Field(clay);
        var cell = clay.Cell;
        var box = Around(clay);
        var (nx, ny, nz) = ((int)(box.Size.X / cell) + 2, (int)(box.Size.Y / cell) + 2, (int)(box.Size.Z / cell) + 2);
        var values = new float[nx * ny * nz];
        var (bx, by, bz) = ((nx + Block - 1) / Block, (ny + Block - 1) / Block, (nz + Block - 1) / Block);
        // Only a few lumps matter in each block, and none in most.
        var lumps = new int[bx * by * bz][];
        Span<int> near = new int[field.Count];
        for (var k = 0; k < bz; k++)
            for (var j = 0; j < by; j++)
                for (var i = 0; i < bx; i++)
                {
                    var middle = box.Min + (new Vector3(i, j, k) + new Vector3(0.5f)) * Block * cell;
                    var count = field.Near(middle, Block * cell * 0.9f, near, out var sign);
                    var own = lumps[(k * by + j) * bx + i] = near[..count].ToArray();
                    for (var z = k * Block; z < Math.Min(nz, (k + 1) * Block); z++)
                        for (var y = j * Block; y < Math.Min(ny, (j + 1) * Block); y++)
                            for (var x = i * Block; x < Math.Min(nx, (i + 1) * Block); x++)
                                values[(z * ny + y) * nx + x] = count == 0 ? sign : field.Distance(box.Min + new Vector3(x, y, z) * cell, own);
                }

        var corners = new int[values.Length];
        List<Vector3> places = [], normals = [];
        List<Color> colors = [];
        List<Patch> patches = [];
        List<float> open = [];
        List<BoneShare> shares = [];
        List<bool> inPart = [];
        for (var z = 0; z < nz - 1; z++)
            for (var y = 0; y < ny - 1; y++)
                for (var x = 0; x < nx - 1; x++)
                {
                    var at = (z * ny + y) * nx + x;
                    corners[at] = -1;
                    if (!Crossing(values, at, nx, ny, out var offset)) continue;
                    var p = box.Min + (new Vector3(x, y, z) + offset) * cell;
                    var own = lumps[(z / Block * by + y / Block) * bx + x / Block];
                    var slope = field.Slope(p, own, cell * 0.5f);
                    for (var pull = 0; pull < 2; pull++)
                    {
                        p -= slope * (field.Distance(p, own) / MathF.Max(slope.LengthSquared(), 0.05f));
                        slope = field.Slope(p, own, cell * 0.5f);
                    }
                    corners[at] = places.Count;
                    var normal = Calc.Normal(slope);
                    places.Add(p);
                    normals.Add(normal);
                    colors.Add(field.ColorAt(p, own));
                    if (field.HasPatches) patches.Add(field.PatchAt(p));
                    if (field.HasParts) inPart.Add(field.InPart(p));
                    open.Add(Openness(field, p, normal, own));
                    shares.Add(field.SharesAt(p, own));
                }

        List<int>[] parts = field.HasParts ? [[], []] : [[]];
        for (var z = 1; z < nz - 1; z++)
            for (var y = 1; y < ny - 1; y++)
                for (var x = 1; x < nx - 1; x++)
                {
                    var at = (z * ny + y) * nx + x;
                    var inside = values[at] < 0;
                    if (inside != values[at + 1] < 0) Quad(at, at - nx, at - nx - nx * ny, at - nx * ny, inside);
                    if (inside != values[at + nx] < 0) Quad(at, at - nx * ny, at - nx * ny - 1, at - 1, inside);
                    if (inside != values[at + nx * ny] < 0) Quad(at, at - 1, at - 1 - nx, at - nx, inside);
                }
        void Quad(int a, int b, int c, int d, bool inside)
        {
            (a, b, c, d) = inside ? (corners[a], corners[b], corners[c], corners[d]) : (corners[a], corners[d], corners[c], corners[b]);
            var part = field.HasParts && (inPart[a] || inPart[b] || inPart[c] || inPart[d]) ? parts[1] : parts[0];
            // Cut along the shorter way across.
            part.AddRange((places[a] - places[c]).LengthSquared() < (places[b] - places[d]).LengthSquared() ? [a, b, c, a, c, d] : [b, c, d, b, d, a]);
        }

        var size = new Vector2(box.Size.X, box.Size.Y);
        return new Mesh
        {
            Name = name, Positions = [.. places], Normals = [.. normals], Colors = [.. colors], Patches = [.. patches], Openness = [.. open],
            // The texture lies on it as seen from the front: soft dirt and water need no seams.
            Spots = [.. places.Select(p => (p - box.Min).Flat() / size)],
            Parts = [.. parts.Select(p => p.ToArray())],
            Skin = new([.. clay.Bones.Select(b => b.Name)], [.. clay.Bones.Select(b => Matrix4x4.CreateTranslation(-b.Place))], [.. shares]),
        };
    }

    static bool Crossing(float[] values, int at, int nx, int ny, out Vector3 offset)
    {
        Span<float> v = [values[at], values[at + 1], values[at + nx], values[at + nx + 1],
            values[at + nx * ny], values[at + nx * ny + 1], values[at + nx * ny + nx], values[at + nx * ny + nx + 1]];
        var inside = 0;
        foreach (var value in v) if (value < 0) inside++;
        offset = default;
        if (inside is 0 or 8) return false;
        // The middle of all points where an edge of the cell meets the skin.
        var count = 0;
        for (var a = 0; a < 8; a++)
            for (var axis = 1; axis < 8; axis <<= 1)
            {
                if ((a & axis) != 0 || v[a] < 0 == v[a | axis] < 0) continue;
                var share = v[a] / (v[a] - v[a | axis]);
                offset += new Vector3((a & 1) + (axis == 1 ? share : 0), (a >> 1 & 1) + (axis == 2 ? share : 0), (a >> 2) + (axis == 4 ? share : 0));
                count++;
            }
        offset /= count;
        return true;
    }

    /// <summary>Looks outwards from the skin: flesh that is met early closes the view.</summary>
    static float Openness(Field field, Vector3 p, Vector3 normal, ReadOnlySpan<int> near)
    {
        var closed = 0f;
        for (var i = 1; i <= 4; i++)
        {
            var far = 0.018f * i * i;
            closed += MathF.Max(0, far - field.Distance(p + normal * far, near)) / far / i;
        }
        return Calc.Clamp01(1 - closed * 0.8f);
    }

    static Bounds Around(Clay clay)
    {
        Bounds? box = null;
        foreach (var lump in clay.Lumps)
        {
            if (lump.Use != Use.Flesh) continue;
            var reach = new Vector3(lump.Form == Form.Limb ? MathF.Max(lump.Radius, lump.EndRadius) : lump.Form == Form.Box ? lump.Size.Length() : MathF.Max(lump.Size.X, MathF.Max(lump.Size.Y, lump.Size.Z)));
            var own = new Bounds(lump.A - reach, lump.A + reach);
            if (lump.Form == Form.Limb) own = own.With(new Bounds(lump.B - reach, lump.B + reach));
            box = box?.With(own) ?? own;
        }
        var edge = new Vector3(clay.Cell * 3);
        return box is { } all ? new(all.Min - edge, all.Max + edge) : default;
    }
}
