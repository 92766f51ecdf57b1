namespace Game.Characters.Clothes;

// How hats are put together.
static partial class Hats
{
    /// <summary>A piece of a hat. All pieces of a part become one mesh.</summary>
    readonly record struct Bit(Mesh Mesh, Vector3 At, string Color, Vector3? Size = null, Vector3 Angles = default);

    static readonly Dictionary<string, Mesh> Made = [];

    static void Hat(string name, Action<SceneObject> make) => Template.List(name, () =>
    {
        var hat = new SceneObject(name);
        make(hat);
        return hat;
    });

    /// <summary>A part that moves by itself. Its mesh is made once for all hats of this kind.</summary>
    static SceneObject Show(SceneObject hat, string name, Func<Bit[]> bits, float gloss = 0.15f, float glow = 0, float ink = 6)
    {
        var part = new SceneObject(name, hat);
        var key = $"{hat.Name} {name}";
        if (!Made.TryGetValue(key, out var mesh)) Made[key] = mesh = Join(key, bits());
        part.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Gloss = gloss, Glow = glow, Ink = ink }));
        return part;
    }

    static Mesh Join(string name, Bit[] bits)
    {
        var builder = new MeshBuilder();
        foreach (var bit in bits)
        {
            builder.Color = Color.Of(bit.Color);
            builder.Add(bit.Mesh, Matrix4x4.CreateScale(bit.Size ?? Vector3.One) * Matrix4x4.CreateFromQuaternion(Turns.Of(bit.Angles)) * Matrix4x4.CreateTranslation(bit.At));
        }
        return builder.Done(name);
    }

    /// <summary>The same piece many times in a circle, each turned outwards.</summary>
    static IEnumerable<Bit> Around(int count, float radius, Func<int, Bit> make) => Enumerable.Range(0, count).Select(i =>
    {
        var (sin, cos) = MathF.SinCos(i * MathF.Tau / count);
        var bit = make(i);
        return bit with { At = bit.At + new Vector3(sin, 0, cos) * radius, Angles = bit.Angles with { Y = bit.Angles.Y + i * 360f / count } };
    });

    /// <summary>One on each side: -1 and 1.</summary>
    static IEnumerable<Bit> Pair(Func<int, Bit> make) => [make(-1), make(1)];

    static Bit Ball(float radius, Vector3 at, string color, Vector3? size = null, Vector3 angles = default) =>
        new(Forms.Ball(radius, radius > 0.04f ? 24 : radius > 0.02f ? 16 : 10), at, color, size, angles);

    static Bit Disc(float radius, float thick, float high, string color) => new(Forms.Cylinder(radius, thick, thick * 0.4f, 36), new(0, high, 0), color);

    static Mesh Dome(float radius, float height) =>
        Forms.Lathe([new(0, 0), .. Enumerable.Range(0, 13).Select(i => new Vector2(MathF.Cos(i * MathF.PI / 24) * radius, MathF.Sin(i * MathF.PI / 24) * height))]);

    /// <summary>A thick ring that lies flat.</summary>
    static Mesh Ring(float radius, float thick, float high) =>
        Forms.Lathe([.. Enumerable.Range(0, 13).Select(i => new Vector2(radius + MathF.Sin(i * MathF.Tau / 12) * thick, -MathF.Cos(i * MathF.Tau / 12) * high))]);

    /// <summary>A ball that ends at this angle from below. Less than a full bowl gets a flat top, as water has.</summary>
    static Mesh Bowl(float radius, float end)
    {
        var profile = Enumerable.Range(0, 21).Select(i => new Vector2(MathF.Sin(i * end / 20), -MathF.Cos(i * end / 20)) * radius).ToList();
        if (end < 2) profile.Add(profile[^1] with { X = 0 });
        return Forms.Lathe(profile);
    }

    static Mesh Star(float radius) => Forms.Extruded(
        [.. Enumerable.Range(0, 10).Select(i => new Vector2(MathF.Sin(-i * MathF.PI / 5), MathF.Cos(i * MathF.PI / 5)) * (i % 2 == 0 ? radius : radius * 0.52f))], 0.022f, 0.006f);
}
