namespace Engine.Meshes;

/// <summary>Simple 3D shapes. Their middle is at (0, 0, 0) unless said otherwise. Make a mesh once and share it: equal meshes are drawn together.</summary>
public static class Forms
{
    public static Mesh Ball(float radius = 0.5f, int around = 32) =>
        Lathe([.. Arc(Vector2.Zero, radius, -90, 90, around / 2)], around, name: "ball");

    /// <summary>An upright capsule of this total height.</summary>
    public static Mesh Capsule(float radius = 0.5f, float height = 2, int around = 32)
    {
        var up = MathF.Max(0, height / 2 - radius);
        return Lathe([.. Arc(new(0, -up), radius, -90, 0, around / 4), .. Arc(new(0, up), radius, 0, 90, around / 4)], around, name: "capsule");
    }

    public static Mesh Cylinder(float radius = 0.5f, float height = 1, float round = 0.03f, int around = 32) =>
        Lathe(Rounded([new(0, -height / 2), new(radius, -height / 2), new(radius, height / 2), new(0, height / 2)], round), around, name: "cylinder");

    /// <summary>A cone. With a top radius it has the shape of a cup that stands on its head.</summary>
    public static Mesh Cone(float radius = 0.5f, float height = 1, float topRadius = 0, float round = 0.03f, int around = 32) =>
        Lathe(Rounded(topRadius > 0 ? [new(0, -height / 2), new(radius, -height / 2), new(topRadius, height / 2), new(0, height / 2)]
            : [new(0, -height / 2), new(radius, -height / 2), new(0, height / 2)], round), around, name: "cone");

    /// <summary>A box with round edges.</summary>
    public static Mesh Box(Vector3 size, float round = 0.05f, int steps = 2)
    {
        round = MathF.Max(0.0001f, MathF.Min(round, MathF.Min(size.X, MathF.Min(size.Y, size.Z)) / 2));
        var inner = size / 2 - new Vector3(round);
        var builder = new MeshBuilder();
        foreach (var (right, up) in new[]
        {
            (-Vector3.UnitZ, Vector3.UnitY), (Vector3.UnitZ, Vector3.UnitY), (Vector3.UnitX, -Vector3.UnitZ),
            (Vector3.UnitX, Vector3.UnitZ), (Vector3.UnitX, Vector3.UnitY), (-Vector3.UnitX, Vector3.UnitY),
        })
        {
            var front = Vector3.Cross(up, right);
            var rows = steps * 2 + 2;
            var first = -1;
            for (var y = 0; y < rows; y++)
                for (var x = 0; x < rows; x++)
                {
                    // Most of the steps are in the rounded edges; the flat part between them needs only one.
                    var (sx, ax) = Side(x);
                    var (sy, ay) = Side(y);
                    var way = Calc.Normal(right * ax + up * ay + front);
                    var corner = (right * sx + up * sy + front) * inner;
                    var at = builder.Corner(corner + way * round, new((x + 0.5f) / rows, (y + 0.5f) / rows));
                    if (first < 0) first = at;
                    if (x == 0 || y == 0) continue;
                    builder.Quad(at - rows - 1, at - 1, at, at - rows);
                }
            (float Side, float Slope) Side(int i) =>
                i <= steps ? (-1, MathF.Tan((i - steps) * 45f / steps * Calc.ToRadians)) : (1, MathF.Tan((i - steps - 1) * 45f / steps * Calc.ToRadians));
        }
        return builder.Done("box");
    }

    /// <summary>Turns a profile around the y axis. In the profile, x is the distance from the axis and y goes from the lower end to the upper one.</summary>
    public static Mesh Lathe(IReadOnlyList<Vector2> profile, int around = 32, float crease = 50, string name = "lathe")
    {
        var builder = new MeshBuilder();
        for (var turn = 0; turn <= around; turn++)
        {
            var angle = turn % around * MathF.Tau / around;
            var (sin, cos) = (MathF.Sin(angle), MathF.Cos(angle));
            for (var i = 0; i < profile.Count; i++)
            {
                var at = builder.Corner(new(profile[i].X * sin, profile[i].Y, profile[i].X * cos), new((float)turn / around, i / (profile.Count - 1f)));
                if (turn > 0 && i > 0) builder.Quad(at - 1 - profile.Count, at - 1, at, at - profile.Count);
            }
        }
        return builder.Done(name, crease);
    }

    /// <summary>A tube along a path, with round ends. The radius can change on the way (0 to 1).</summary>
    public static Mesh Tube(IReadOnlyList<Vector3> path, Func<float, float> radius, int around = 16)
    {
        var builder = new MeshBuilder();
        var side = Calc.Normal(Vector3.Cross(path[1] - path[0], MathF.Abs(Calc.Normal(path[1] - path[0]).Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY));
        var rings = new List<(Vector3 Middle, Vector3 Way, float Radius, float At)>();
        var (start, end) = (Calc.Normal(path[1] - path[0]), Calc.Normal(path[^1] - path[^2]));
        const int cap = 5;
        for (var i = 0; i < cap; i++) rings.Add(End(path[0], start, radius(0), -90 + i * 90f / cap, 0));
        for (var i = 0; i < path.Count; i++)
        {
            var way = Calc.Normal(path[Math.Min(i + 1, path.Count - 1)] - path[Math.Max(i - 1, 0)]);
            rings.Add((path[i], way, radius(i / (path.Count - 1f)), i / (path.Count - 1f)));
        }
        for (var i = 1; i <= cap; i++) rings.Add(End(path[^1], end, radius(1), i * 90f / cap, 1));
        for (var r = 0; r < rings.Count; r++)
        {
            var ring = rings[r];
            // Takes over the direction from the ring before, so that the tube doesn't twist.
            side = Calc.Normal(side - ring.Way * Vector3.Dot(side, ring.Way));
            var up = Vector3.Cross(ring.Way, side);
            for (var i = 0; i <= around; i++)
            {
                var angle = i % around * MathF.Tau / around;
                var at = builder.Corner(ring.Middle + (side * MathF.Cos(angle) + up * MathF.Sin(angle)) * ring.Radius, new((float)i / around, ring.At));
                if (r > 0 && i > 0) builder.Quad(at - around - 2, at - around - 1, at, at - 1);
            }
        }
        return builder.Done("tube");

        static (Vector3, Vector3, float, float) End(Vector3 middle, Vector3 way, float radius, float angle, float at) =>
            (middle + way * radius * MathF.Sin(angle * Calc.ToRadians), way, angle <= -90 || angle >= 90 ? 0 : radius * MathF.Cos(angle * Calc.ToRadians), at);
    }

    /// <summary>Makes a thick plate with round edges from an outline (counter-clockwise, without holes). Its front looks towards -z.</summary>
    public static Mesh Extruded(IReadOnlyList<Vector2> outline, float depth, float round = 0.02f)
    {
        var builder = new MeshBuilder();
        round = MathF.Min(round, depth / 2);
        const int steps = 3;
        var rings = new List<(float Shrink, float Z)>();
        for (var i = 0; i <= steps; i++) { var (s, c) = MathF.SinCos(i * 90f / steps * Calc.ToRadians); rings.Add((round * (1 - s), -depth / 2 + round * (1 - c))); }
        for (var i = steps; i >= 0; i--) { var (s, c) = MathF.SinCos(i * 90f / steps * Calc.ToRadians); rings.Add((round * (1 - s), depth / 2 - round * (1 - c))); }
        var count = outline.Count;
        for (var r = 0; r < rings.Count; r++)
            for (var i = 0; i <= count; i++)
            {
                var p = Shrunk(i % count, rings[r].Shrink);
                var at = builder.Corner(p.Deep(rings[r].Z), p);
                if (r > 0 && i > 0) builder.Quad(at - count - 2, at - count - 1, at, at - 1);
            }
        var flat = Enumerable.Range(0, count).Select(i => Shrunk(i, round)).ToArray();
        var back = (rings.Count - 1) * (count + 1);
        foreach (var (a, b, c) in Polygons.Triangles(flat))
        {
            builder.Triangle(a, c, b);
            builder.Triangle(back + a, back + b, back + c);
        }
        return builder.Done("extruded");

        Vector2 Shrunk(int i, float by)
        {
            var before = outline[i] - outline[(i + count - 1) % count];
            var after = outline[(i + 1) % count] - outline[i];
            Vector2 a = Vector2.Normalize(new(-before.Y, before.X)), b = Vector2.Normalize(new(-after.Y, after.X));
            var mean = a + b;
            return outline[i] + mean * (by / MathF.Max(0.5f, 1 + Vector2.Dot(a, b)));
        }
    }

    /// <summary>The height of a round hill at this place, 1 in its middle: <c>Forms.Ground(90, 24, 30, (x, z) => 2.5f * Forms.Hill(x + 12, z, 10))</c></summary>
    public static float Hill(float x, float z, float wide) => MathF.Exp(-(x * x + z * z * 1.5f) / (wide * wide));

    /// <summary>A flat page, one unit wide and high, that shows its whole texture to who looks along z.</summary>
    public static Mesh Page()
    {
        var page = new MeshBuilder();
        int Corner(float x, float y) => page.Corner(new(x - 0.5f, y - 0.5f, 0), new(x, y));
        page.Quad(Corner(0, 0), Corner(0, 1), Corner(1, 1), Corner(1, 0));
        return page.Done("page");
    }

    /// <summary>Flat ground around (0, 0, 0), visible from above. A function can give the height of each point.</summary>
    public static Mesh Ground(float width, float depth, int steps = 1, Func<float, float, float>? height = null)
    {
        var builder = new MeshBuilder();
        for (var z = 0; z <= steps; z++)
            for (var x = 0; x <= steps; x++)
            {
                var (px, pz) = ((x / (float)steps - 0.5f) * width, (z / (float)steps - 0.5f) * depth);
                var at = builder.Corner(new(px, height?.Invoke(px, pz) ?? 0, pz), new(x / (float)steps, z / (float)steps));
                if (x > 0 && z > 0) builder.Quad(at - steps - 2, at - 1, at, at - steps - 1);
            }
        return builder.Done("ground", 180);
    }

    static IEnumerable<Vector2> Arc(Vector2 middle, float radius, float from, float to, int steps)
    {
        for (var i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos((from + (to - from) * i / steps) * Calc.ToRadians);
            yield return middle + new Vector2(MathF.Abs(cos) < 1e-6f ? 0 : cos, sin) * radius;
        }
    }

    /// <summary>The same line with round inner corners.</summary>
    public static IReadOnlyList<Vector2> Rounded(IReadOnlyList<Vector2> line, float radius, int steps = 4)
    {
        if (radius <= 0) return line;
        var round = new List<Vector2> { line[0] };
        for (var i = 1; i < line.Count - 1; i++)
        {
            var (back, on) = (line[i - 1] - line[i], line[i + 1] - line[i]);
            var most = MathF.Min(back.Length(), on.Length()) * 0.49f;
            Vector2 from = line[i] + Vector2.Normalize(back) * MathF.Min(radius, most), to = line[i] + Vector2.Normalize(on) * MathF.Min(radius, most);
            for (var s = 0; s <= steps; s++)
            {
                var t = s / (float)steps;
                round.Add(Vector2.Lerp(Vector2.Lerp(from, line[i], t), Vector2.Lerp(line[i], to, t), t));
            }
        }
        round.Add(line[^1]);
        return round;
    }
}
