namespace Places.Games.Puzzles.LabyrinthGame;

/// <summary>What the maze and the garden around it are made of. The ground lies one block above the foot of the blocks.</summary>
static class PalaceGarden
{
    public const float FriendSize = 1.8f;

    static readonly Material Leaves = new() { Name = "Hedge", Ink = 3, Gloss = 0.04f, Rim = 0.25f }, Soil = new() { Name = "Soil", Ink = 0, Gloss = 0, Rim = 0 };
    static readonly Lazy<Mesh> TileForm = new(static () => Forms.Ground(1, 1)), ShadeForm = new(static () => Forms.Ground(0.9f, 1)), HedgeForm = new(static () => MakeHedge("#2F8A55", "#6FBF5E", 0.2f)),
        PaleHedgeForm = new(static () => MakeHedge("#36935A", "#86CC68", 0.9f)), TreeForm = new(static () => Game.Sets.RoundTree.Form("#A5DB62", "#4FAE55", 0.7f));

    /// <summary>One of them lives in each maze.</summary>
    public static IReadOnlyList<Template> Dwellers(SceneObject runner) =>
    [
        Dweller(Pictures.Snail, Pictures.SnailAtHome, Sounds.Pop_3, 1.8f, runner), Dweller(Pictures.Mole, Pictures.MoleCheers, Sounds.Squeak_1, 2, runner)
    ];

    static Template Dweller(string rests, string answers, string sound, float high, SceneObject runner) => new(rests, () =>
    {
        var all = new SceneObject(rests);
        var dweller = Painted(all, rests, default, high);
        // He leans back less than a flower, or he would lean into the hedge.
        dweller.LocalAngles = new(25, 0, 0);
        dweller.Add<MazeDweller>(d => (d.Rests, d.Answers, d.Sound, d.Runner) = (rests, answers, sound, runner));
        return all;
    });

    public static void Furnish(MazeSpawnerHorizontal maze)
    {
        var hidden = World.Looks.Int(0, 3);
        Action<SceneObject>[] friends = [Hideout.Vavo, Hideout.Zuri, Hideout.Red];
        maze.WallCubes = [Tile("#F3DDB0"), Tile("#EFD6A6")];
        maze.FloorCubes = [Block(HedgeForm), Block(PaleHedgeForm)];
        maze.BorderElements = [new("Hedge", MakeBorder)];
        maze.BorderElementsNoSquares = [Grown("Tree", TreeForm, 0.9f, 1.9f), Flowers, Wild(Pictures.FlowerWhite, Pictures.FlowerPink, Pictures.Grass), Wild(Pictures.Mushroom, Pictures.Grass, Pictures.FlowerBlue)];
        maze.BorderElementEntrance = new("Entrance", MakeEntrance);
        maze.BorderElementExit = new("Exit", () => MakeExit(friends[hidden++ % friends.Length]));
        maze.MazeCellCube = new("Cell", static () =>
        {
            var cell = new SceneObject("Cell");
            cell.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.05f, 0), new(3, 0.1f, 3), true));
            cell.Add<LabyrinthCell>();
            cell.Add<InteractableObject>();
            return cell;
        });
        maze.Prizes = [new("Key", MakeKey)];
    }

    static Template Tile(string color) => new("Ground", () =>
    {
        var tile = new SceneObject("Ground");
        new SceneObject("Look", tile) { LocalPosition = new(0, 1, 0) }.Add<Model>(m => (m.Mesh, m.Material) = (TileForm.Value, Soil.In(color)));
        tile.Add<LabyrinthGrassCell>();
        return tile;
    });

    static Material In(this Material material, string color)
    {
        var own = material.Copy();
        own.Color = Color.Of(color);
        return own;
    }

    /// <summary>Roses climb over some of the corners, in other colours than the dots of the way.</summary>
    static Template Block(Lazy<Mesh> form) => new("Hedge", () =>
    {
        var hedge = Hedge(form);
        hedge.Add<LabyrinthGrassCell>(c => c.extraDecors = Roses);
        return hedge;
    });

    static readonly List<Template> Roses = [.. new[] { Pictures.FlowerPink, Pictures.FlowerWhite }.Select(static picture => new Template("Roses", () =>
    {
        var all = new SceneObject("Roses");
        foreach (var (x, z, size) in new[] { (0.05f, -0.1f, 0.46f), (-0.26f, -0.42f, 0.5f), (0.24f, -0.5f, 0.42f) }) Painted(all, picture, new(x, 0.95f, z), size);
        return all;
    }))];

    /// <summary>A drawing that looks at the child, who sees the garden from above.</summary>
    static SceneObject Painted(SceneObject under, string picture, Vector3 place, float high)
    {
        var drawing = new SceneObject(picture, under) { LocalPosition = place, LocalAngles = new(52, 0, 0) };
        drawing.Add<Sprite>(p =>
        {
            p.Picture = Media.Find<Picture>(picture);
            drawing.LocalScale = new(high / p.Picture!.Size.Y);
        });
        return drawing;
    }

    /// <summary>Under the low sun its shadow is nearly as long as it is high. It lies on the gravel to its right.</summary>
    static SceneObject Hedge(Lazy<Mesh> form, SceneObject? under = null, Vector3 place = default, bool shadow = true)
    {
        var hedge = new SceneObject("Hedge", under) { LocalPosition = place };
        hedge.Add<Model>(m => (m.Mesh, m.Material) = (form.Value, Leaves));
        // It has been lifted out of the ground by the height of the walls.
        if (under?.Name != "Column") new SceneObject("Soil", hedge) { LocalPosition = new(0, -0.297f, 0) }.Add<Model>(m => (m.Mesh, m.Material) = (TileForm.Value, Soil.In("#E3CF9A")));
        if (shadow) new SceneObject("Shade", hedge) { LocalPosition = new(0.85f, 0.01f - 0.3f, 0.05f) }.Add<Model>(m => (m.Mesh, m.Material) = (ShadeForm.Value, Soil.In("#DAC6A8")));
        return hedge;
    }

    /// <summary>A piece of hedge for the curtain.</summary>
    public static SceneObject CurtainHedge(SceneObject curtain, Vector3 place, bool pale) => Hedge(pale ? PaleHedgeForm : HedgeForm, curtain, place, shadow: false);

    /// <summary>A leafy bush, dark below and golden on top. Beside others it grows into one hedge. It reaches into the ground, however high it is lifted.</summary>
    static Mesh MakeHedge(string dark, string light, float turn)
    {
        var clay = new Clay([("Hedge", Vector3.Zero)]) { Cell = 0.075f };
        var (leaves, shine) = (clay.Flesh(Color.Of(dark), 0.05f), clay.Flesh(Color.Of(light), 0.04f));
        leaves.Ball("Hedge", new(0, 0, 0), new(0.62f, 0.62f, 0.62f));
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(turn + i * MathF.Tau / 5);
            leaves.Ball("Hedge", new(sin * 0.34f, 0.32f, cos * 0.34f), new(0.31f, 0.3f, 0.31f));
            shine.Ball("Hedge", new(sin * 0.3f, 0.62f, cos * 0.3f), new(0.22f, 0.17f, 0.22f));
        }
        shine.Ball("Hedge", new(0.04f, 0.74f, 0.02f), new(0.25f, 0.16f, 0.25f));
        return clay.Bake($"hedge{dark}");
    }

    /// <summary>A hedge on each side. The maze keeps one of them.</summary>
    static SceneObject MakeBorder()
    {
        var all = new SceneObject("Border");
        var piece = all.Add<LabyrinthBorderElement>();
        for (var x = -1; x <= 1; x++)
            for (var z = -1; z <= 1; z++)
            {
                if (x == 0 && z == 0) continue;
                var square = Hedge((x + z) % 2 == 0 ? HedgeForm : PaleHedgeForm, all, new(x, 1, z), shadow: x > 0);
                piece.AllElements.Add(square);
                if (x < 0) piece.LeftElements.Add(square);
                if (x > 0) piece.RightElements.Add(square);
                if (z < 0) piece.DownElements.Add(square);
                if (z > 0) piece.UpElements.Add(square);
            }
        return all;
    }

    /// <summary>What the gardener has overlooked.</summary>
    static Template Wild(params string[] pictures) => new("Wild", () =>
    {
        var all = new SceneObject("Wild");
        foreach (var picture in pictures) Painted(all, picture, new(World.Looks.Float(-1.3f, 1.3f), 1.25f, World.Looks.Float(-1.3f, 1.3f)), World.Looks.Float(0.6f, 0.85f));
        return all;
    });

    static Template Grown(string name, Lazy<Mesh> form, float shadow, float size = 1) => new(name, () =>
    {
        var all = new SceneObject(name);
        var plant = new SceneObject("Plant", all) { LocalPosition = new(World.Looks.Float(-0.4f, 0.4f), 1, World.Looks.Float(-0.4f, 0.4f)) };
        plant.LocalScale = new(size);
        plant.Add<Model>(m => (m.Mesh, m.Material) = (form.Value, Leaves));
        if (shadow > 0) plant.Add<Shadow>(s => s.Size = new Vector2(1, 0.8f) * shadow);
        return all;
    });

    static readonly Template Flowers = new("Flowers", static () =>
    {
        var all = new SceneObject("Flowers");
        Bed(new("Bed", all) { LocalPosition = new(0, 1, 0) });
        return all;
    });

    /// <summary>A round bed of flowers.</summary>
    static void Bed(SceneObject all)
    {
        all.Show("Bed", Forms.Ball(1, 18), default, "#4FAE55", ink: 3).LocalScale = new(1.25f, 0.22f, 1);
        // The nearer ones stand before the others.
        for (var i = 0; i < 9; i++) Painted(all, i % 2 == 0 ? Pictures.FlowerPink : Pictures.FlowerWhite, new((i % 3 - 1) * 0.66f + i / 3 % 2 * 0.2f, 0.3f, 0.05f - i / 3 * 0.42f), 0.85f);
    }

    /// <summary>A white post with a pot on it.</summary>
    static void Post(SceneObject all, float x, float z)
    {
        all.Show("Foot", Forms.Box(new(1, 0.5f, 1), 0.08f), new(x, 1.2f, z), "#F4EDE6", ink: 3);
        all.Show("Post", Forms.Box(new(0.78f, 1.3f, 0.78f), 0.06f), new(x, 1.65f, z), "#FFFAF2", ink: 3);
        all.Show("Top", Forms.Box(new(1, 0.2f, 1), 0.06f), new(x, 2.3f, z), "#F4EDE6", ink: 3);
        Pot(all, new(x, 2.4f, z));
    }

    /// <summary>A clay pot full of roses.</summary>
    static void Pot(SceneObject all, Vector3 place)
    {
        var pot = new SceneObject("Pot", all) { LocalPosition = place };
        pot.Show("Clay", Forms.Cone(0.3f, 0.42f, 0.4f, around: 20), new(0, 0.2f, 0), "#E08A5B", ink: 3);
        pot.Show("Leaves", Forms.Ball(0.42f, 16), new(0, 0.5f, 0), "#3E9C52", ink: 3).LocalScale = new(1, 0.7f, 1);
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 1.25f);
            pot.Show("Rose", Forms.Ball(0.16f, 12), i == 0 ? new(0, 0.82f, 0) : new(sin * 0.27f, 0.7f, cos * 0.27f), i % 2 == 0 ? "#FF6F86" : "#FFE27A", ink: 2);
        }
    }

    /// <summary>A path through the gate, and a round place at its end.</summary>
    static void Pave(SceneObject all, Vector3 middle, Vector2 size, Vector3 end)
    {
        all.Show("Path", Forms.Ground(size.X, size.Y), middle, "#F3DDB0", ink: 0);
        all.Show("Place", Forms.Cylinder(1.9f, 0.02f, 0, 40), end, "#F3DDB0", ink: 0);
    }

    static SceneObject MakeEntrance()
    {
        var all = new SceneObject("Entrance");
        Pave(all, new(-2, 1, 0.5f), new(5, 2), new(-4, 0.985f, 0.5f));
        Post(all, 0, -1);
        Post(all, 0, 2);
        for (var z = 3; z <= 4; z++) Hedge(HedgeForm, all, new(0, 1.3f, z));
        all.Add<LabyrinthExit>(e => e.ExitPoint = new("ExitPoint", all) { LocalPosition = new(-3.2f, 1, 0.5f) });
        return all;
    }

    static SceneObject MakeExit(Action<SceneObject> settle)
    {
        var all = new SceneObject("Exit");
        Pave(all, new(0.5f, 1, 0), new(2, 3), new(0.5f, 0.985f, 1.6f));
        for (var x = -4; x <= -2; x++) Hedge(HedgeForm, all, new(x, 1.3f, -1), shadow: false);
        Post(all, -1, -1);
        Post(all, 2, -1);

        var lattice = new SceneObject("Lattice", all) { LocalPosition = new(0.5f, 1, -1) };
        for (var x = -0.9f; x < 1; x += 0.45f)
        {
            lattice.Show("Bar", Forms.Cylinder(0.06f, 1.7f, around: 10), new(x, 0.85f, 0), "#FFC93D", ink: 3);
            lattice.Show("Tip", Forms.Ball(0.11f, 10), new(x, 1.75f, 0), "#FFE08A", ink: 3);
        }
        foreach (var y in new[] { 0.35f, 1.4f }) lattice.Show("Rail", Forms.Box(new(2.1f, 0.1f, 0.1f), 0.02f), new(0, y, 0), "#E8A92E", ink: 3);
        var light = new SceneObject("Light", all);
        foreach (var x in new[] { -1, 2 }) light.Show("Lantern", Forms.Ball(0.2f, 20), new(x, 3.3f, -1), "#FFD84A", ink: 4, glow: 0.45f);

        settle(new("Hideout", all) { LocalPosition = new(0, 1, 0) });
        all.Add<Speaker>();
        all.Add<LabyrinthExit>(e =>
        {
            (e.ExitPoint, e.Light, e.Lattice, e.latticeFinalY) = (new("ExitPoint", all) { LocalPosition = new(0.5f, 1, 1.2f) }, light, lattice, -2);
            (e.RemoveStartClip, e.removeEffect, e.effectPlace) = (Media.Find<Sound>(Sounds.Ratchet), Bursts.Stars, new("EffectPlace", all) { LocalPosition = new(0.5f, 2, -1) });
        });
        all.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0.5f, 1.05f, 0.8f), new(3, 0.1f, 4), true));
        all.Add<LabyrinthCell>();
        all.Add<InteractableObject>();
        return all;
    }

    /// <summary>A golden key that floats and turns.</summary>
    static SceneObject MakeKey()
    {
        var all = new SceneObject("Key");
        var key = new SceneObject("Look", all) { LocalPosition = new(0, 0.75f, 0), LocalAngles = new(0, 0, 0) };
        var ring = Enumerable.Range(0, 17).Select(static i => new Vector3(0.3f * MathF.Sin(i * MathF.Tau / 16), 0.45f + 0.3f * MathF.Cos(i * MathF.Tau / 16), 0)).ToList();
        key.Show("Ring", Forms.Tube(ring, static _ => 0.09f, 10), default, "#FFC93D", ink: 4, glow: 0.15f);
        key.Show("Shaft", Forms.Cylinder(0.085f, 0.85f, around: 12), new(0, -0.25f, 0), "#FFC93D", ink: 4, glow: 0.15f);
        foreach (var y in new[] { -0.6f, -0.35f }) key.Show("Tooth", Forms.Box(new(0.3f, 0.13f, 0.12f), 0.03f), new(0.17f, y, 0), "#FFC93D", ink: 4, glow: 0.15f);
        key.TurnBy(new(0, 360, 0), 3).Loop();
        key.MoveBy(new(0, 0.2f, 0), 0.9f).Ease(Ease.SineBoth).Loop(back: true);
        all.Add<Shadow>(s => s.Size = new(0.45f, 0.35f));
        all.Add<LabyrinthPrize>(p => (p.removeEffect, p.effectPlace) = (Bursts.Stars, key));
        return all;
    }

    /// <summary>The lawn, and the low sun over it.</summary>
    public static void PutGround(Scene scene)
    {
        scene.Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.16f, 0.95f, 0.72f), new(36, 62, 0)));
        scene.Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.72f, 0.62f, 0.86f)));
        var lawn = Forms.Ground(90, 60, 40);
        var (near, far) = (Color.Of("#86C766"), Color.Of("#B5D973"));
        // The gardener has mown it in stripes.
        lawn.Colors = [.. lawn.Positions.Select(p => Color.Lerp(near, far, 0.35f + 0.25f * MathF.Sin((p.X + p.Z) * 0.9f)))];
        var garden = scene.Put("Garden");
        new SceneObject("Lawn", garden) { LocalPosition = new(13, -0.03f, 10) }.Add<Model>(m => (m.Mesh, m.Material) = (lawn, Soil));
        for (var x = -6; x < 34; x += 4) Bed(new("Flowers", garden) { LocalPosition = new(x, -0.05f, -2.1f - x / 4 % 2 * 0.5f), LocalScale = new(0.55f) });
    }
}
