namespace Places.Games.Vehicles.CarsGame;

/// <summary>Houses as a child would knead them. Each fits on one tile; its door looks at the child. In the dark the windows shine.</summary>
static class TownHouses
{
    const string All = "House";

    static readonly (string Wall, string Roof)[] Colors =
        [("#FFE3B8", "#EE6A5B"), ("#CFEBFF", "#4E8FD8"), ("#FFD3DF", "#B065C9"), ("#FFF3C4", "#F29A3F"), ("#D8F2C6", "#3FA37A"), ("#F4DDF7", "#E2588F")];

    public static SceneObject Put(SceneObject all, Vector3 place, int number, bool dark) => Show(all, "House", place, Form(number), dark);
    public static SceneObject PutPostOffice(SceneObject all, Vector3 place, bool dark) => Show(all, "PostOffice", place, PostOffice(), dark);

    static SceneObject Show(SceneObject all, string name, Vector3 place, Mesh mesh, bool dark)
    {
        var house = new SceneObject(name, all) { LocalPosition = place };
        house.Add<Model>(m => (m.Mesh, m.Materials) = (mesh, [new() { Name = "House", Ink = 3, Gloss = 0.08f, Rim = 0.2f }, new() { Name = "Window", Ink = 0, Gloss = 0.3f, Glow = dark ? 1 : 0.15f, Color = dark ? Color.Of("#FFD978") : Color.Of("#9FDCFA") }]));
        house.Add<Shadow>(s => s.Size = new(0.52f, 0.4f));
        return house;
    }

    /// <summary>Four shapes: a gable, a mushroom, a tall one and a long one.</summary>
    static Mesh Form(int number)
    {
        var clay = new Clay([(All, Vector3.Zero)]) { Cell = 0.024f };
        var (wall, roof) = Colors[number % Colors.Length];
        var (plaster, tiles) = (clay.Flesh(Color.Of(wall), 0.02f), clay.Flesh(Color.Of(roof), 0.03f).Crisp);
        switch (number % 4)
        {
            case 0:
                plaster.Box(All, new(0, 0.2f, 0), new(0.64f, 0.46f, 0.5f), 0.05f);
                plaster.Box(All, new(0, 0.42f, 0), new(0.42f, 0.42f, 0.48f), 0.03f, new(0, 0, 45));
                foreach (var side in new[] { -1, 1 }) tiles.Box(All, new(side * 0.19f, 0.6f, 0), new(0.56f, 0.09f, 0.64f), 0.04f, new(0, 0, side * -45));
                Chimney(clay, new(0.2f, 0.76f, 0.1f));
                Front(clay, 0.27f, 0.2f, 0.26f);
                break;
            case 1:
                plaster.Limb(All, new(0, 0.1f, 0), new(0, 0.34f, 0), 0.29f, 0.25f);
                tiles.Ball(All, new(0, 0.52f, 0), new(0.45f, 0.3f, 0.42f));
                clay.Cut(0.03f).Box(All, new(0, 0.28f, 0), new(0.1f, 0.01f, 0.1f), 0.005f);
                foreach (var (x, y, z, size) in new[] { (-0.2f, 0.66f, -0.3f, 0.09f), (0.16f, 0.6f, -0.37f, 0.07f), (0.02f, 0.8f, -0.12f, 0.1f), (0.3f, 0.7f, -0.14f, 0.07f), (-0.33f, 0.55f, -0.22f, 0.06f) })
                    clay.Patch(Color.Of("#FFF8E8")).Ball(All, new(x, y, z), new(size));
                Front(clay, 0.29f, 0, 0.2f);
                break;
            case 2:
                plaster.Box(All, new(0, 0.36f, 0), new(0.52f, 0.78f, 0.46f), 0.07f);
                tiles.Limb(All, new(0, 0.8f, 0), new(0, 1.08f, 0), 0.34f, 0.03f);
                Front(clay, 0.24f, 0.15f, 0.3f);
                Window(clay, new(0, 0.6f, -0.24f), 0.08f);
                break;
            default:
                plaster.Box(All, new(0, 0.2f, 0), new(0.8f, 0.44f, 0.46f), 0.06f);
                tiles.Limb(All, new(-0.24f, 0.5f, 0), new(0.24f, 0.5f, 0), 0.24f, 0.24f);
                tiles.Box(All, new(0, 0.43f, 0), new(0.9f, 0.09f, 0.6f), 0.04f);
                Chimney(clay, new(-0.24f, 0.76f, 0));
                Front(clay, 0.24f, 0.26f, 0.28f);
                break;
        }
        return clay.Bake("town house");
    }

    /// <summary>Yellow, with an envelope over its door.</summary>
    static Mesh PostOffice()
    {
        var clay = new Clay([(All, Vector3.Zero)]) { Cell = 0.024f };
        clay.Flesh(Color.Of("#FFD75E"), 0.02f).Box(All, new(0, 0.26f, 0), new(0.84f, 0.58f, 0.5f), 0.06f);
        clay.Flesh(Color.Of("#F0703F"), 0.03f).Crisp.Box(All, new(0, 0.58f, 0), new(0.94f, 0.12f, 0.6f), 0.05f);
        clay.Flesh(Color.Of("#FFFFFF"), 0.01f).Crisp.Box(All, new(0, 0.76f, -0.14f), new(0.46f, 0.3f, 0.08f), 0.03f);
        foreach (var side in new[] { -1, 1 }) clay.Patch(Color.Of("#C9B7D9")).Limb(All, new(side * 0.2f, 0.87f, -0.18f), new(0, 0.75f, -0.18f), 0.016f, 0.016f);
        clay.Patch(Color.Of("#F25C6E")).Ball(All, new(0, 0.74f, -0.18f), new(0.045f));
        Front(clay, 0.26f, 0.28f, 0.28f);
        return clay.Bake("post office");
    }

    static void Chimney(Clay clay, Vector3 at) => clay.Flesh(Color.Of("#C9826A"), 0.02f).Crisp.Box(All, at, new(0.1f, 0.24f, 0.1f), 0.02f);

    /// <summary>A door with a step before it, and a window on each side when there is room.</summary>
    static void Front(Clay clay, float deep, float windows, float high)
    {
        clay.Flesh(Color.Of("#EBDCC8"), 0.01f).Crisp.Box(All, new(0, 0.01f, -deep - 0.05f), new(0.24f, 0.05f, 0.14f), 0.02f);
        clay.Patch(Color.Of("#A8603C")).Limb(All, new(0, 0.08f, -deep), new(0, 0.25f, -deep), 0.085f, 0.085f);
        clay.Patch(Color.Of("#FFE08A")).Ball(All, new(0.045f, 0.17f, -deep), new(0.018f, 0.018f, 0.1f));
        if (windows == 0) return;
        foreach (var side in new[] { -1, 1 }) Window(clay, new(side * windows, high, -deep), 0.07f);
    }

    static void Window(Clay clay, Vector3 at, float size)
    {
        clay.Patch(Color.Of("#FFFFFF")).Box(All, at, new(size * 2.3f, size * 2.5f, 0.1f), 0.03f);
        clay.Part(1).Box(All, at, new(size * 1.6f, size * 1.8f, 0.12f), 0.02f);
        clay.Patch(Color.White).Box(All, at, new(size * 1.6f, size * 1.8f, 0.12f), 0.02f);
    }
}
