namespace Places.Games.Vehicles.CarsGame;

/// <summary>Trees, flowers and ponds. They consist of few triangles, because a town has many of them.</summary>
static class TownPlants
{
    public static SceneObject Tree(SceneObject all, Vector3 place, float size, bool blooms)
    {
        var tree = Put(all, "Tree", place, size, blooms ? Crown("#FFC2D6", "#F08DB2") : Crown("#8FD65E", "#4FAF55"));
        tree.Add<Shadow>(s => s.Size = new(0.32f, 0.26f));
        return tree;
    }

    static Mesh Crown(string light, string dark)
    {
        var clay = new Clay([("Tree", Vector3.Zero)]) { Cell = 0.042f };
        var (leaves, shine) = (clay.Flesh(Color.Of(dark), 0.05f), clay.Flesh(Color.Of(light), 0.07f));
        leaves.Ball("Tree", new(0, 0.42f, 0), new(0.26f, 0.22f, 0.24f));
        leaves.Ball("Tree", new(0.17f, 0.36f, -0.06f), new(0.15f, 0.13f, 0.15f));
        shine.Ball("Tree", new(-0.08f, 0.58f, -0.02f), new(0.19f, 0.16f, 0.18f));
        shine.Ball("Tree", new(0.12f, 0.55f, 0.02f), new(0.15f, 0.13f, 0.14f));
        clay.Flesh(Color.Of("#A9714B"), 0.03f).Crisp.Limb("Tree", new(0, -0.05f, 0), new(0, 0.3f, 0), 0.07f, 0.05f);
        return clay.Bake("town tree");
    }

    /// <summary>A bed of tulips.</summary>
    public static SceneObject Flowers(SceneObject all, Vector3 place, int seed)
    {
        var mesh = new MeshBuilder();
        var (leaf, bloom) = (Forms.Ball(0.05f, 12), Forms.Ball(0.05f, 16));
        for (var i = 0; i < 9; i++)
        {
            var at = new Vector3((i % 3 - 1) * 0.2f + i / 3 % 2 * 0.07f, 0, (i / 3 - 1) * 0.2f);
            mesh.Color = Color.Of("#58A84C");
            mesh.Add(leaf, Matrix4x4.CreateScale(1.2f, 1.1f, 1.2f) * Matrix4x4.CreateTranslation(at + new Vector3(0, 0.03f, 0)));
            mesh.Color = Color.Of(((i + seed) % 3) switch { 0 => "#FF6F86", 1 => "#FFD34E", _ => "#FFFFFF" });
            mesh.Add(bloom, Matrix4x4.CreateScale(0.9f, 1.25f, 0.9f) * Matrix4x4.CreateTranslation(at + new Vector3(0, 0.12f, 0)));
        }
        return Put(all, "Flowers", place, 1, mesh.Done("tulips"));
    }

    /// <summary>A paddling pool, for who likes to be wet also before his door.</summary>
    public static void Pool(SceneObject under)
    {
        var rim = Forms.Tube([.. Enumerable.Range(0, 33).Select(i => new Vector3(MathF.Sin(i * MathF.Tau / 32) * 0.31f, 0, MathF.Cos(i * MathF.Tau / 32) * 0.19f))], _ => 0.035f, 10);
        under.Show("Pool", rim, new(0, 0.03f, 0), "#FF8FB3", ink: 2);
        under.Show("Water", Forms.Cylinder(0.3f, 0.02f, 0.004f), new(0, 0.03f, 0), "#7FD3F2", ink: 0, glow: 0.2f).LocalScale = new(1, 1, 0.6f);
    }

    /// <summary>A pond with a duck that swims in circles.</summary>
    public static SceneObject Pond(SceneObject all, Vector3 place)
    {
        var pond = new SceneObject("Pond", all) { LocalPosition = place };
        pond.Show("Shore", Forms.Cylinder(0.46f, 0.02f, 0.01f), new(0, -0.022f, 0), "#E9D9A8", ink: 0).LocalScale = new(1, 1, 0.84f);
        pond.Show("Water", Forms.Cylinder(0.4f, 0.02f, 0.01f), new(0, -0.014f, 0), "#6CC6EC", ink: 0, glow: 0.1f).LocalScale = new(1, 1, 0.82f);
        var duck = new SceneObject("Duck", pond) { LocalPosition = new(0.2f, 0, 0) };
        duck.Show("Body", Forms.Ball(0.075f, 14), new(0, 0.035f, 0), "#FFD84A", ink: 2).LocalScale = new(0.8f, 0.8f, 1.2f);
        duck.Show("Head", Forms.Ball(0.05f, 12), new(0, 0.12f, 0.06f), "#FFD84A", ink: 2);
        duck.Show("Beak", Forms.Ball(0.025f, 10), new(0, 0.11f, 0.115f), "#F2803A", ink: 0).LocalScale = new(1.2f, 0.6f, 1.2f);
        duck.Add<Swimming>();
        return pond;
    }

    static SceneObject Put(SceneObject all, string name, Vector3 place, float size, Mesh mesh)
    {
        var plant = new SceneObject(name, all) { LocalPosition = place, LocalScale = new(size) };
        plant.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Name = "Plant", Ink = 2.5f, Gloss = 0.05f, Rim = 0.2f }));
        return plant;
    }

    sealed class Swimming : Component
    {
        float way;

        public override void OnFrame()
        {
            way += Clock.Delta * 0.7f;
            Object.LocalPosition = new(0.22f * MathF.Cos(way), 0.004f * MathF.Sin(way * 6), 0.17f * MathF.Sin(way));
            Object.LocalAngles = new(0, -way * Calc.ToDegrees, 0);
        }
    }
}
