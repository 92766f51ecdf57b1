using Game.Sets;

namespace Game.Edu.Places;

/// <summary>What grows and stands in the landscapes of the exercises. Each form is made once.</summary>
static class Growth
{
    static readonly Dictionary<string, Mesh> Forms_ = new(StringComparer.Ordinal);

    internal static Mesh Once(string name, Action<Clay> form, float cell = 0.034f)
    {
        if (Forms_.TryGetValue(name, out var known)) return known;
        var clay = new Clay([("All", Vector3.Zero)]) { Cell = cell };
        form(clay);
        return Forms_[name] = clay.Bake(name);
    }

    public static SceneObject Put(SceneObject land, Mesh mesh, float x, float z, float size)
    {
        var thing = new SceneObject(mesh.Name, land) { LocalPosition = new(x, -0.05f, z), LocalScale = new(size), LocalAngles = new(0, x * 37, 0) };
        thing.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Name = mesh.Name, Ink = 5, Gloss = 0.1f }));
        thing.Add<Shadow>(s => s.Size = new Vector2(1.2f, 0.7f) * size);
        return thing;
    }

    /// <summary>A crown like an umbrella on a forked trunk.</summary>
    public static Mesh Acacia => Once("acacia", clay =>
    {
        var (leaves, shine, bark) = (clay.Flesh(Color.Of("#7FA63F"), 0.06f), clay.Flesh(Color.Of("#A9C957"), 0.08f), clay.Flesh(Color.Of("#9A6A48"), 0.05f));
        foreach (var (x, y, z, wide) in new[] { (0f, 1.28f, 0f, 0.5f), (-0.55f, 1.18f, 0.05f, 0.42f), (0.58f, 1.16f, -0.05f, 0.44f), (0.1f, 1.15f, 0.3f, 0.42f) }) leaves.Ball("All", new(x, y, z), new(wide, 0.13f, wide * 0.8f));
        foreach (var (x, y, wide) in new[] { (-0.3f, 1.34f, 0.36f), (0.35f, 1.32f, 0.38f) }) shine.Ball("All", new(x, y, 0), new(wide, 0.1f, wide * 0.75f));
        bark.Crisp.Limb("All", new(0.03f, -0.1f, 0), new(0, 0.62f, 0), 0.085f, 0.06f);
        bark.Crisp.Limb("All", new(0, 0.6f, 0), new(-0.36f, 1.1f, 0), 0.06f, 0.035f);
        bark.Crisp.Limb("All", new(0, 0.6f, 0), new(0.34f, 1.1f, 0), 0.06f, 0.035f);
    });

    public static Mesh Palm => Once("palm", clay =>
    {
        var (bark, leaf) = (clay.Flesh(Color.Of("#B98A5B"), 0.05f), clay.Flesh(Color.Of("#5DB04C"), 0.03f));
        bark.Crisp.Limb("All", new(0, -0.1f, 0), new(0.1f, 0.7f, 0), 0.085f, 0.065f);
        bark.Crisp.Limb("All", new(0.1f, 0.7f, 0), new(0.26f, 1.34f, 0), 0.065f, 0.05f);
        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 7 + 0.3f);
            Vector3 top = new(0.26f, 1.36f, 0), bend = top + new Vector3(cos * 0.34f, 0.14f, sin * 0.34f), tip = top + new Vector3(cos * 0.66f, -0.16f, sin * 0.66f);
            leaf.Limb("All", top, bend, 0.045f, 0.07f);
            leaf.Limb("All", bend, tip, 0.07f, 0.025f);
        }
    });

    /// <summary>Leaves that bend to all sides.</summary>
    public static Mesh Fern => Once("fern", clay =>
    {
        var leaf = clay.Flesh(Color.Of("#4FAE58"), 0.02f);
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 9);
            var bend = new Vector3(cos * 0.22f, 0.34f + i % 2 * 0.08f, sin * 0.22f);
            leaf.Limb("All", new(0, -0.05f, 0), bend, 0.03f, 0.055f);
            leaf.Limb("All", bend, new(cos * 0.5f, 0.2f, sin * 0.5f), 0.055f, 0.02f);
        }
    });

    public static Mesh Reed => Once("reed", clay =>
    {
        var (stalk, head) = (clay.Flesh(Color.Of("#8DB552"), 0.01f), clay.Flesh(Color.Of("#9A623C"), 0.01f));
        foreach (var (x, z, tall, lean) in new[] { (0f, 0f, 0.85f, 0.05f), (0.12f, 0.05f, 0.7f, 0.12f), (-0.12f, 0.02f, 0.76f, -0.1f) })
        {
            stalk.Limb("All", new(x, -0.1f, z), new(x + lean, tall, z), 0.034f, 0.028f);
            head.Limb("All", new(x + lean, tall, z), new(x + lean * 1.3f, tall + 0.2f, z), 0.05f, 0.05f);
        }
    });

    public static Mesh Rock(string dark, string light) => Once($"rock{dark}", clay =>
    {
        var (stone, top) = (clay.Flesh(Color.Of(dark), 0.1f), clay.Flesh(Color.Of(light), 0.12f));
        stone.Ball("All", new(0, 0.16f, 0), new(0.55f, 0.36f, 0.42f));
        stone.Ball("All", new(0.42f, 0.06f, 0.05f), new(0.32f, 0.24f, 0.3f));
        top.Ball("All", new(-0.08f, 0.36f, 0), new(0.38f, 0.2f, 0.3f));
    });

    /// <summary>A clay hut with a pointed straw roof. A light burns inside.</summary>
    public static SceneObject Hut(SceneObject land, float x, float z, float size)
    {
        var hut = new SceneObject("Hut", land) { LocalPosition = new(x, -0.05f, z), LocalScale = new(size) };
        hut.Show("Wall", Forms.Cylinder(0.72f, 0.95f, 0.06f, 40), new(0, 0.45f, 0), "#E8B98A");
        hut.Show("Band", Forms.Cylinder(0.735f, 0.12f, 0.02f, 40), new(0, 0.72f, 0), "#D4694A", ink: 2);
        for (var i = 0; i < 4; i++) hut.Show("Straw", Forms.Cylinder(1.06f - i * 0.27f, 0.24f, 0.09f, 40), new(0, 1.02f + i * 0.2f, 0), i % 2 == 0 ? "#D9AE57" : "#C99A45", ink: 3);
        hut.Show("Door", Forms.Capsule(0.22f, 0.85f), new(0, 0.28f, -0.62f), "#6B4030", ink: 3, glow: 0.1f);
        hut.Add<Shadow>(s => s.Size = new Vector2(1.7f, 1) * size);
        return hut;
    }
}
