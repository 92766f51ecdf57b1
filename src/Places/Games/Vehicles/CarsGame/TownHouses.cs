/*
 * Models the houses and the post office out of simple forms, each around its own origin on the
 * ground, with the front towards negative Z. Walls, roof and chimney go into one Clay, while door,
 * frames and ornaments collect in one MeshBuilder and the panes in another. Show comes last: it
 * bakes the three into meshes and puts them under one house object, which the caller gets back.
 * The panes stay apart because only their material depends on the dark.
 */
namespace Places.Games.Vehicles.CarsGame;

/// <summary>Houses as a child would knead them. Each fits on one tile; its door looks at the child. In the dark the windows shine.</summary>
static class TownHouses
{
    /// <summary>
    /// The name of the clay's single part, at the house's origin. Each form names it, so it must
    /// match the one given to new Clay.
    /// </summary>
    const string All = "House";

    static readonly (string Wall, string Roof)[] Colors =
        [("#FFE3B8", "#EE6A5B"), ("#CFEBFF", "#4E8FD8"), ("#FFD3DF", "#B065C9"), ("#FFF3C4", "#F29A3F"), ("#D8F2C6", "#3FA37A"), ("#F4DDF7", "#E2588F")];

    static readonly Material Clay = new() { Name = "House", Ink = 3, Gloss = 0.08f, Rim = 0.2f }, Wood = new() { Name = "Door", Ink = 2, Gloss = 0.08f, Rim = 0 };

    /// <summary>Four shapes: a gable, a mushroom, a tall one and a long one.</summary>
    public static SceneObject Put(SceneObject all, Vector3 place, int number, bool dark)
    {
        var clay = new Clay([(All, Vector3.Zero)]) { Cell = 0.024f };
        // The number must not be negative. Shape goes by 4 and colours by 6, so the looks repeat
        // after 12: number 11 gives the long house with the last pair, and so does 23.
        var (wall, roof) = Colors[number % Colors.Length];
        var (plaster, tiles, bits, glass) = (clay.Flesh(Color.Of(wall), 0.02f), clay.Flesh(Color.Of(roof), 0.03f).Crisp, new MeshBuilder(), new MeshBuilder());
        switch (number % 4)
        {
            case 0:
                plaster.Box(All, new(0, 0.2f, 0), new(0.64f, 0.46f, 0.5f), 0.05f);
                // A box turned by 45 degrees makes the gable: half its diagonal is 0.42 * 0.71 =
                // 0.3, so its tip is at 0.72 and its lower half hides in the walls.
                plaster.Box(All, new(0, 0.42f, 0), new(0.42f, 0.42f, 0.48f), 0.03f, new(0, 0, 45));
                // Each slab reaches 0.28 * 0.71 = 0.2 to both sides of its middle at 0.19, so the
                // two meet over the tip, at a height of about 0.8.
                foreach (var side in new[] { -1, 1 }) tiles.Box(All, new(side * 0.19f, 0.6f, 0), new(0.56f, 0.09f, 0.64f), 0.04f, new(0, 0, side * -45));
                Chimney(clay, new(0.2f, 0.76f, 0.1f));
                Front(bits, glass, 0.25f, 0.21f, 0.26f);
                Window(bits, glass, new(0, 0.5f, -0.24f), 0.055f);
                break;
            case 1:
                plaster.Limb(All, new(0, 0.1f, 0), new(0, 0.34f, 0), 0.29f, 0.25f);
                // Spot repeats this middle height and these three half sizes. Change them
                // together, or the spots float or sink in.
                tiles.Ball(All, new(0, 0.52f, 0), new(0.45f, 0.3f, 0.42f));
                foreach (var (turn, up, size) in new[] { (-32f, 38f, 0.085f), (18, 24, 0.07f), (8, 68, 0.09f), (62, 42, 0.07f), (-74, 20, 0.06f), (-120, 50, 0.08f), (140, 40, 0.08f) }) Spot(bits, turn, up, size);
                Front(bits, glass, 0.28f, 0, 0.2f);
                break;
            case 2:
                plaster.Box(All, new(0, 0.32f, 0), new(0.52f, 0.7f, 0.46f), 0.07f);
                tiles.Limb(All, new(0, 0.7f, 0), new(0, 0.98f, 0), 0.3f, 0.03f);
                Front(bits, glass, 0.23f, 0.16f, 0.3f);
                Window(bits, glass, new(0, 0.55f, -0.23f), 0.07f);
                break;
            default:
                plaster.Box(All, new(0, 0.2f, 0), new(0.8f, 0.44f, 0.46f), 0.06f);
                tiles.Limb(All, new(-0.24f, 0.5f, 0), new(0.24f, 0.5f, 0), 0.24f, 0.24f);
                // A flat slab under the lying roll makes the eaves.
                tiles.Box(All, new(0, 0.43f, 0), new(0.9f, 0.09f, 0.6f), 0.04f);
                Chimney(clay, new(-0.24f, 0.76f, 0));
                Front(bits, glass, 0.23f, 0.25f, 0.24f);
                break;
        }
        return Show(all, "House", place, clay, bits, glass, dark);
    }

    /// <summary>Yellow, with an envelope on its roof.</summary>
    public static SceneObject PutPostOffice(SceneObject all, Vector3 place, bool dark)
    {
        var clay = new Clay([(All, Vector3.Zero)]) { Cell = 0.024f };
        clay.Flesh(Color.Of("#FFD75E"), 0.02f).Box(All, new(0, 0.26f, 0), new(0.84f, 0.58f, 0.5f), 0.06f);
        clay.Flesh(Color.Of("#F0703F"), 0.03f).Crisp.Box(All, new(0, 0.58f, 0), new(0.94f, 0.12f, 0.6f), 0.05f);
        var (bits, glass) = (new MeshBuilder(), new MeshBuilder());
        // The envelope's front is at -0.14 - 0.035 = -0.175. The line of its flap and the heart
        // are centred at -0.178 and -0.18, so that they stand out from the paper.
        Bit(bits, Forms.Box(new(0.44f, 0.3f, 0.07f), 0.03f), new(0, 0.78f, -0.14f), "#FFFFFF");
        Bit(bits, Forms.Tube([new(-0.19f, 0.12f, 0), new(0, -0.01f, 0), new(0.19f, 0.12f, 0)], _ => 0.012f, 8), new(0, 0.78f, -0.178f), "#D9909A");
        // Two balls and a cone with its tip down make a heart.
        foreach (var side in new[] { -1, 1 }) Bit(bits, Forms.Ball(0.035f, 14), new(side * 0.022f, 0.765f, -0.18f), "#F2496F");
        Bit(bits, Forms.Cone(0.052f, 0.06f, 0, 0.01f, 14), new(0, 0.73f, -0.18f), "#F2496F", new(180, 0, 0));
        Front(bits, glass, 0.25f, 0.28f, 0.28f);
        return Show(all, "PostOffice", place, clay, bits, glass, dark);
    }

    /// <summary>
    /// Door and glass get no offset, because their forms are already measured from the house's
    /// origin. Everything must be in the clay and the builders before this call.
    /// </summary>
    static SceneObject Show(SceneObject all, string name, Vector3 place, Clay body, MeshBuilder bits, MeshBuilder glass, bool dark)
    {
        var house = new SceneObject(name, all) { LocalPosition = place };
        house.Add<Model>(m => (m.Mesh, m.Material) = (body.Bake("town house"), Clay));
        new SceneObject("Door", house).Add<Model>(m => (m.Mesh, m.Material) = (bits.Done("door"), Wood));
        // The panes are painted white in the mesh, so the colour comes from this material: warm
        // and glowing in the dark, pale blue by day.
        new SceneObject("Glass", house).Add<Model>(m => (m.Mesh, m.Material) = (glass.Done("glass"), new() { Color = Color.Of(dark ? "#FFD978" : "#9FDCFA"), Ink = 0, Gloss = 0.3f, Rim = 0, Glow = dark ? 1 : 0.2f }));
        house.Add<Shadow>(s => s.Size = new(0.52f, 0.4f));
        return house;
    }

    static void Chimney(Clay clay, Vector3 at) => clay.Flesh(Color.Of("#C9826A"), 0.02f).Crisp.Box(All, at, new(0.1f, 0.24f, 0.1f), 0.02f);

    /// <summary>A door with a step before it, and a window on each side when there is room.</summary>
    static void Front(MeshBuilder bits, MeshBuilder glass, float deep, float windows, float high)
    {
        // deep is half the depth of the walls, 0.25 for a box 0.5 deep. With another value the
        // door would float before the wall or vanish in it.
        Bit(bits, Forms.Box(new(0.24f, 0.05f, 0.13f), 0.02f), new(0, 0.01f, -deep - 0.05f), "#F4E6D2");
        // Pressed to 0.3 of its depth, the door stands 0.085 * 0.3 = 0.026 out of the wall, and
        // the knob at 0.03 sits just on it.
        Bit(bits, Forms.Capsule(0.085f, 0.34f, 20), new(0, 0.16f, -deep), "#B5693F", default, new(1, 1, 0.3f));
        Bit(bits, Forms.Ball(0.014f, 10), new(0.045f, 0.15f, -deep - 0.03f), "#FFE08A");
        // The mushroom passes 0, because its round stem has no flat wall for windows.
        if (windows == 0) return;
        foreach (var side in new[] { -1, 1 }) Window(bits, glass, new(side * windows, high, -deep), 0.06f);
    }

    /// <summary>
    /// Size 0.06 gives a frame 0.15 wide and two panes 0.053 wide, with their middles 0.065 apart.
    /// The 0.012 left between them shows the frame as a bar.
    /// </summary>
    static void Window(MeshBuilder bits, MeshBuilder glass, Vector3 at, float size)
    {
        Bit(bits, Forms.Box(new(size * 2.5f, size * 2.7f, 0.04f), 0.015f), at, "#FFFFFF");
        foreach (var side in new[] { -1, 1 }) Bit(glass, Forms.Box(new(size * 0.88f, size * 2, 0.02f), 0.008f), at + new Vector3(side * size * 0.54f, 0, -0.018f), "#FFFFFF");
    }

    /// <summary>A white spot on the mushroom's cap.</summary>
    static void Spot(MeshBuilder bits, float turn, float up, float size)
    {
        // A direction from the cap's middle: turn 0 is the front, up lifts it in degrees. Only the
        // upper half of the cap is used, so Y is made positive.
        var way = Turns.Of(-up, turn, 0).Apply(-Vector3.UnitZ);
        way.Y = MathF.Abs(way.Y);
        var at = way * new Vector3(0.45f, 0.3f, 0.42f);
        // On a squashed ball the normal is not the direction from the middle, so each axis is
        // divided by its half size squared. Without this the spots would lie askew on the slopes.
        var normal = Calc.Normal(at / new Vector3(0.45f * 0.45f, 0.3f * 0.3f, 0.42f * 0.42f));
        bits.Color = Color.Of("#FFF8E8");
        // The order counts: first flatten the ball to a disc, then turn it to the normal, then
        // move it onto the cap, whose middle is at 0.52.
        bits.Add(Forms.Ball(1, 18), Matrix4x4.CreateScale(size, size, 0.02f) * Matrix4x4.CreateFromQuaternion(Turns.Look(normal)) * Matrix4x4.CreateTranslation(at + new Vector3(0, 0.52f, 0)));
    }

    static void Bit(MeshBuilder bits, Mesh form, Vector3 at, string color, Vector3 angles = default, Vector3? scale = null)
    {
        // The colour must be set before Add, because the builder paints with its current colour.
        bits.Color = Color.Of(color);
        bits.Add(form, Matrix4x4.CreateScale(scale ?? Vector3.One) * Matrix4x4.CreateFromQuaternion(Turns.Of(angles)) * Matrix4x4.CreateTranslation(at));
    }
}
