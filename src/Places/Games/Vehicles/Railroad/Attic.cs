namespace Places.Games.Vehicles.Railroad;

/// <summary>
/// The attic on a late afternoon. The low sun comes through the round window and shows all the dust. On the old table lies a patchwork quilt: that is the country through which
/// the train goes.
/// </summary>
static class Attic
{
    /// <summary>The edges of the table.</summary>
    const float Front = -3.4f, Back = 2.35f, Left = -5.6f, Right = 3.95f;

    static readonly string[] Patches = ["#9BD46A", "#F7D66B", "#7CC98A", "#B9E37A", "#F2A97E", "#8AD0C4", "#D9E58A"];

    /// <returns>The stack of books on which Red sits.</returns>
    public static SceneObject Put(Scene scene)
    {
        scene.Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.2f, 0.98f, 0.72f), new(30, 48, 0)));
        scene.Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.72f, 0.56f, 0.8f)));
        var all = scene.Put("Attic");
        Room(all);
        Table(all);
        Quilt(all);
        Dust(all);
        Stack(all, new(-4.35f, 0, -0.75f), 20, (1, 0.2f, "#4FA88A"), (0.85f, 0.16f, "#F2C94E"));
        return Stack(all, new(-4.35f, 0, 1.35f), 8, (1.25f, 0.26f, "#5B7FD6"), (1.1f, 0.2f, "#F2B04E"), (1.2f, 0.24f, "#D9536A"), (0.9f, 0.16f, "#6CBF8A"));
    }

    static void Room(SceneObject all)
    {
        var far = new SceneObject("Room", all) { LocalPosition = new(0, 0, 8.5f) };
        far.Show("Wall", Forms.Box(new(30, 14, 0.2f), 0.01f), new(0, 0, 0.2f), "#8F5B4E", ink: 0);
        for (var i = -9; i <= 9; i++) far.Show("Gap", Forms.Box(new(0.06f, 14, 0.05f), 0.01f), new(i * 1.25f, 0, 0.08f), "#7A4A45", ink: 0);
        // The roof comes down on both sides.
        foreach (var side in new[] { -1, 1 })
        {
            far.Show("Roof", Forms.Box(new(0.6f, 16, 7), 0.05f), new(side * 8.6f, 2.5f, -3), "#6E4247", ink: 0).LocalAngles = new(0, 0, side * 32);
            far.Show("Beam", Forms.Box(new(0.5f, 16, 0.5f), 0.08f), new(side * 7.4f, 2.5f, -0.6f), "#B5785A", ink: 3).LocalAngles = new(0, 0, side * 32);
        }
        far.Show("Beam", Forms.Box(new(30, 0.5f, 0.5f), 0.08f), new(0, 5.1f, -0.5f), "#B5785A", ink: 3);
        far.Show("Floor", Forms.Box(new(30, 0.2f, 16), 0.01f), new(0, -5, -8), "#744249", ink: 0);
        for (var i = -6; i <= 6; i++) far.Show("Gap", Forms.Box(new(0.08f, 0.02f, 16), 0.005f), new(i * 1.4f, -4.89f, -8), "#5A3440", ink: 0);
        var window = new SceneObject("Window", far) { LocalPosition = new(3.3f, 1.7f, -0.1f) };
        window.Show("Frame", Forms.Cylinder(1.5f, 0.3f, 0.08f, 48), default, "#E0A070", ink: 3).LocalAngles = new(90, 0, 0);
        window.Show("Sky", Forms.Cylinder(1.24f, 0.34f, 0.02f, 48), new(0, 0, -0.02f), "#FFE9A8", ink: 0, glow: 1).LocalAngles = new(90, 0, 0);
        window.Show("Sun", Forms.Cylinder(0.5f, 0.35f, 0.02f, 32), new(0.3f, -0.25f, -0.03f), "#FFFDF0", ink: 0, glow: 1).LocalAngles = new(90, 0, 0);
        foreach (var turn in new[] { 0, 90 }) window.Show("Bar", Forms.Box(new(0.14f, 2.6f, 0.12f), 0.03f), new(0, 0, -0.2f), "#E0A070", ink: 2).LocalAngles = new(0, 0, turn);
        var beam = window.AddSprite(Pictures.AtticBeam, 0.2f, 0.9f, -5);
        (beam.Object.LocalPosition, beam.Object.LocalScale, beam.Object.LocalAngles, beam.Glow) = (new(-0.2f, 0.6f, -1.2f), new(1.5f), new(0, 0, -34), 0.7f);
        // What nobody needs and nobody throws away.
        foreach (var (x, y, size, color) in new[] { (-5.2f, 0.2f, new Vector3(2.4f, 2, 1.4f), "#C98A5B"), (-5.6f, 1.7f, new(1.5f, 1, 1.1f), "#8E7CC8"), (5.4f, 0.4f, new(2.2f, 2.4f, 1.4f), "#B0704F"), (5, 2, new(1.4f, 0.9f, 1), "#D9A05B") })
        {
            far.Show("Box", Forms.Box(size, 0.08f), new(x, y, -1.4f), color, ink: 3);
            far.Show("Lid", Forms.Box(new(size.X + 0.12f, 0.2f, size.Z + 0.1f), 0.05f), new(x, y + size.Y / 2, -1.4f), "#E8C08A", ink: 3);
        }
    }

    static void Table(SceneObject all)
    {
        var planks = new MeshBuilder();
        for (var i = 0; i < 5; i++)
            planks.Bit(Forms.Box(new(Right - Left, 0.3f, (Back - Front) / 5 - 0.02f), 0.05f), new((Left + Right) / 2, -0.19f, Front + (i + 0.5f) * (Back - Front) / 5), i % 2 == 0 ? "#A9664A" : "#B57052");
        planks.Show("Table", all);
    }

    /// <summary>Patches in soft colours, with white stitches between them.</summary>
    static void Quilt(SceneObject all)
    {
        const float size = 0.68f;
        const int columns = 11, rows = 6;
        var quilt = new MeshBuilder();
        for (var x = 0; x < columns; x++)
            for (var z = 0; z < rows; z++)
            {
                var middle = new Vector3((x - (columns - 1) / 2f) * size, -0.035f, 0.2f + (z - (rows - 1) / 2f) * size);
                quilt.Bit(Forms.Box(new(size - 0.01f, 0.06f, size - 0.01f), 0.03f, 1), middle, Patches[(x * 3 + z * 5 + x * z) % Patches.Length]);
                for (var i = -2; i <= 2; i++)
                    quilt.Bit(Forms.Box(new(0.07f, 0.01f, 0.016f), 0.004f, 1), middle + new Vector3(i * 0.13f, 0.03f, size / 2 - 0.05f), "#FFF6E0");
            }
        quilt.Show("Quilt", all).Get<Model>()!.Material = new() { Name = "Quilt", Ink = 0, Gloss = 0, Rim = 0 };
    }

    static SceneObject Stack(SceneObject all, Vector3 place, float turn, params ReadOnlySpan<(float Wide, float High, string Color)> books)
    {
        var stack = new SceneObject("Books", all) { LocalPosition = place };
        var bits = new MeshBuilder();
        var high = 0f;
        foreach (var (wide, thick, color) in books)
        {
            var turned = new Vector3(0, turn += 9, 0);
            bits.Bit(Forms.Box(new(wide, thick, wide * 0.72f), 0.03f), new(0, high + thick / 2, 0), color, turned)
                .Bit(Forms.Box(new(wide * 0.96f, thick * 0.64f, wide * 0.74f), 0.02f), new(0, high + thick / 2, 0), "#FFF3DC", turned);
            high += thick;
        }
        bits.Show("Pages", stack);
        return stack.Answers(Sounds.Thud_1, () => Puff(stack, high));
    }

    /// <summary>Old books are full of dust.</summary>
    static void Puff(SceneObject stack, float high)
    {
        var puff = Bursts.Puff.Create(stack);
        (puff.LocalPosition, puff.LocalScale) = (new(0, high, -0.2f), new(0.4f));
    }

    static void Dust(SceneObject all) => new SceneObject("Dust", all) { LocalPosition = new(0, 1.6f, 0.5f) }.Add<ParticleSource>(p =>
    {
        p.Rate = 9;
        p.Life = (5, 9);
        p.Glow = 0.9f;
        p.Tint = Color.Of("#FFE9B0");
        p.Ahead = 8;
        (p.Shape, p.Speed, p.Sway, p.Pull) = (EmitShape.Box(9, 3), (0.02f, 0.12f), 0.25f, new(0, 0.006f, 0));
        (p.Size, p.SizeOverLife) = ((0.025f, 0.06f), Curve.Smooth((0, 0), (0.2f, 1), (0.5f, 0.5f), (0.8f, 1), (1, 0)));
    });
}
