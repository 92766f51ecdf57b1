namespace Engine.Modelling;

/// <summary>
/// Finds the skin of a field with the "surface nets" method: each cell through which the skin passes
/// gets one corner, which is then moved exactly onto the skin. All cores work on it, and the mesh is always the same.
/// </summary>
sealed class Nets
{
    const int Block = 4;

    /// <summary>A cell with skin, and the pieces that matter there.</summary>
    readonly record struct Seed(Vector3 Place, int[] Near, int Forming, float Cell);
    readonly record struct Corner(Vector3 Place, Vector3 Normal, Color Color, Patch Patch, int Part, float Openness, BoneShare Share);

    readonly Clay clay;
    readonly Field field;
    readonly Bounds box;
    readonly List<Seed> seeds = [];
    readonly List<(int A, int B, int C, int D)> squares = [];

    public static Mesh Mesh(Clay clay, string name) => new Nets(clay).Make(name);

    Nets(Clay clay) => (this.clay, field, box) = (clay, new(clay), Around(clay));

    Mesh Make(string name)
    {
        Cover(clay.Cell, fine: false);
        // The fine and the coarse mesh lie on the same skin and overlap a little, so there is no gap between them.
        if (field.HasFine) Cover(clay.Cell / 2, fine: true);
        var corners = new Corner[seeds.Count];
        Parallel.For(0, corners.Length, i => corners[i] = Grow(seeds[i]));
        var size = new Vector2(box.Size.X, box.Size.Y);
        return new Mesh
        {
            Name = name, Positions = Of(c => c.Place), Normals = Of(c => c.Normal), Colors = Of(c => c.Color), Patches = field.HasPatches ? Of(c => c.Patch) : [], Openness = Of(c => c.Openness),
            // The texture is projected from the front. Dirt and water are soft enough for that.
            Spots = Of(c => (c.Place - box.Min).Flat() / size),
            Parts = Triangles(corners),
            Skin = new([.. clay.Bones.Select(b => b.Name)], [.. clay.Bones.Select(b => Matrix4x4.CreateTranslation(-b.Place))], Of(c => c.Share)),
        };

        T[] Of<T>(Converter<Corner, T> value) => Array.ConvertAll(corners, value);
    }

    int[][] Triangles(Corner[] corners)
    {
        var parts = Enumerable.Range(0, field.Parts).Select(_ => new List<int>()).ToArray();
        foreach (var (a, b, c, d) in squares)
        {
            var part = parts[Math.Max(Math.Max(corners[a].Part, corners[b].Part), Math.Max(corners[c].Part, corners[d].Part))];
            // Divides the square along its shorter diagonal.
            part.AddRange((corners[a].Place - corners[c].Place).LengthSquared() < (corners[b].Place - corners[d].Place).LengthSquared() ? [a, b, c, a, c, d] : [b, c, d, b, d, a]);
        }
        return [.. parts.Select(p => p.ToArray())];
    }

    void Cover(float cell, bool fine)
    {
        var (nx, ny, nz) = ((int)(box.Size.X / cell) + 2, (int)(box.Size.Y / cell) + 2, (int)(box.Size.Z / cell) + 2);
        var values = new float[nx * ny * nz];
        var (bx, by, bz) = ((nx + Block - 1) / Block, (ny + Block - 1) / Block, (nz + Block - 1) / Block);
        // In each block only a few pieces matter, and in most blocks none.
        var lumps = new (int[] All, int Forming)[bx * by * bz];
        var half = Block * cell * 0.87f;
        Parallel.For(0, bz, k =>
        {
            Span<int> near = new int[field.Count];
            for (var j = 0; j < by; j++)
                for (var i = 0; i < bx; i++)
                {
                    var middle = box.Min + (new Vector3(i, j, k) + new Vector3(0.5f)) * Block * cell;
                    var toFine = field.HasFine ? field.ToFine(middle) : float.MaxValue;
                    var some = field.Near(middle, half, near, out var count, out var forming, out var sign) && (fine ? toFine < half * 1.3f + cell : toFine > -half * 1.3f - cell * 2);
                    lumps[(k * by + j) * bx + i] = some ? (near[..count].ToArray(), forming) : ([], 0);
                    for (var z = k * Block; z < Math.Min(nz, (k + 1) * Block); z++)
                        for (var y = j * Block; y < Math.Min(ny, (j + 1) * Block); y++)
                            for (var x = i * Block; x < Math.Min(nx, (i + 1) * Block); x++)
                                values[(z * ny + y) * nx + x] = some ? field.Distance(box.Min + new Vector3(x, y, z) * cell, near[..forming]) : sign;
                }
        });

        var corners = new int[values.Length];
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
            if (field.HasFine)
            {
                var toFine = field.ToFine(Place(a));
                if (fine ? toFine > cell : toFine < -cell) return;
            }
            (a, b, c, d) = inside ? (At(a), At(b), At(c), At(d)) : (At(a), At(d), At(c), At(b));
            if (a >= 0 && b >= 0 && c >= 0 && d >= 0) squares.Add((a, b, c, d));
        }

        Vector3 Place(int at) => box.Min + new Vector3(at % nx, at / nx % ny, at / nx / ny) * cell;

        // A corner is created when the first triangle needs it. 0 means "not yet"; other values are the corner's number plus one.
        int At(int at)
        {
            if (corners[at] != 0) return corners[at] - 1;
            var own = lumps[(at / nx / ny / Block * by + at / nx % ny / Block) * bx + at % nx / Block];
            if (own.Forming == 0 || !Crossing(values, at, nx, ny, out var offset)) return -1;
            seeds.Add(new(Place(at) + offset * cell, own.All, own.Forming, cell));
            return (corners[at] = seeds.Count) - 1;
        }
    }

    Corner Grow(Seed seed)
    {
        var (p, near, cell) = (seed.Place, seed.Near, seed.Cell);
        var forming = near.AsSpan(0, seed.Forming);
        var slope = field.Slope(p, forming, cell * 0.5f);
        for (var pull = 0; pull < 2; pull++)
        {
            p -= slope * (field.Distance(p, forming) / MathF.Max(slope.LengthSquared(), 0.05f));
            slope = field.Slope(p, forming, cell * 0.5f);
        }
        var normal = Calc.Normal(slope);
        var color = field.ColorAt(p, forming);
        var share = field.SharesAt(p, near);
        var patch = field.HasPatches ? field.PatchAt(p, share.A, ref color) : default;
        return new(p, normal, color, patch, field.PartAt(p), Openness(p, normal, near), share);
    }

    static bool Crossing(float[] values, int at, int nx, int ny, out Vector3 offset)
    {
        Span<float> v = [values[at], values[at + 1], values[at + nx], values[at + nx + 1],
            values[at + nx * ny], values[at + nx * ny + 1], values[at + nx * ny + nx], values[at + nx * ny + nx + 1]];
        var inside = 0;
        foreach (var value in v) if (value < 0) inside++;
        offset = default;
        if (inside is 0 or 8) return false;
        // The corner is the mean of all points where the skin crosses an edge of the cell.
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

    /// <summary>Measures how much light gets to a point by looking outwards: the sooner it meets another part of the body, the darker it is.</summary>
    float Openness(Vector3 p, Vector3 normal, ReadOnlySpan<int> near)
    {
        var closed = 0f;
        for (var i = 1; i <= 4; i++)
        {
            var far = 0.025f * i;
            closed += MathF.Max(0, far - field.Distance(p + normal * far, near)) / far;
        }
        return Calc.Clamp01(1 - closed * 0.32f);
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
