namespace Places.House.Bathroom;

/// <summary>What stands in the bathroom. Its tub is a wooden one, because a boat builder made it.</summary>
static class BathroomLook
{
    /// <summary>The middle of the tub, on the floor.</summary>
    public static readonly Vector3 Tub = new(0.22f, 0, 0.02f);
    public const float Water = 0.4f, Wide = 1.5f, Inside = 0.4f;

    static readonly Mesh FoamBall = Forms.Ball(0.045f, 12);
    static readonly Material Foam = new() { Color = Color.Of("#FFFFFF"), Ink = 0, Gloss = 0.3f, Rim = 0.4f, Glow = 0.25f };

    /// <summary>Tiles up to the height of a friend.</summary>
    public static void Tiles(SceneObject wall)
    {
        wall.Show("Tiles", Forms.Box(new(6.6f, 0.8f, 0.03f), 0.01f), new(0, 0.55f, -0.02f), "#BFE8E6", ink: 0);
        for (var i = 0; i < 26; i++)
            for (var k = 0; k < 3; k++)
                if ((i + k) % 2 == 0) wall.Show("Tile", Forms.Box(new(0.25f, 0.25f, 0.02f), 0.008f), new(i * 0.26f - 3.2f, 0.3f + k * 0.26f, -0.04f), (i * 7 + k * 3) % 11 == 0 ? "#FFD2B8" : "#DDF5F1", ink: 0);
        wall.Show("Ledge", Forms.Box(new(6.6f, 0.07f, 0.1f), 0.025f), new(0, 0.98f, -0.05f), HouseLook.Wood, ink: 3);
    }

    public static SceneObject PutTub(SceneObject tub)
    {
        // One side goes up, the other one down again, so that it is open above.
        var side = Forms.Lathe(Forms.Rounded([new(0.001f, 0), new(0.36f, 0), new(0.45f, 0.42f), new(0.40f, 0.42f), new(0.32f, 0.05f), new(0.001f, 0.05f)], 0.022f), 64);
        tub.Show("Staves", side, new(0, 0.03f, 0), "#D9965A").LocalScale = new(Wide, 1, 1);
        foreach (var (y, radius) in new[] { (0.12f, 0.385f), (0.36f, 0.438f) })
            tub.Show("Hoop", Forms.Lathe([new(radius - 0.02f, -0.02f), new(radius + 0.008f, -0.02f), new(radius + 0.014f, 0.02f), new(radius - 0.02f, 0.02f)], 64), new(0, y, 0), "#F2C14E", ink: 2).LocalScale = new(Wide, 1, 1);
        tub.Add<Shadow>(s => (s.Size, s.Strength) = (new(0.75f, 0.5f), 0.5f));
        return tub;
    }

    public static SceneObject PutWater(SceneObject tub)
    {
        var water = tub.Show("Bathwater", Forms.Cylinder(Inside, 0.02f, 0.005f, 48), new(0, Water - 0.01f, 0), "#8FD9F2", ink: 0, glow: 0.15f);
        water.LocalScale = new(Wide, 1, 1);
        return water;
    }

    public static void PutSoap(SceneObject soap)
    {
        soap.Show("Bar", Forms.Box(new(0.19f, 0.075f, 0.12f), 0.035f, 4), default, "#FF8FB8", ink: 4);
        soap.Show("Star", Forms.Ball(0.035f, 16), new(0, 0.038f, 0), "#FFC4DA", ink: 0).LocalScale = new(1.5f, 0.2f, 1);
    }

    /// <summary>Its rose looks down.</summary>
    public static void PutShower(SceneObject head)
    {
        head.Show("Rose", Forms.Cone(0.115f, 0.07f, 0.05f, 0.02f), default, "#F7D76B", ink: 4);
        head.Show("Holes", Forms.Cylinder(0.09f, 0.012f, 0.004f), new(0, -0.037f, 0), "#8FC7D9", ink: 0);
        head.Show("Handle", Forms.Tube([new(0, 0.03f, 0), new(0.05f, 0.09f, 0), new(0.16f, 0.13f, 0)], _ => 0.026f, 12), default, "#F7D76B", ink: 4);
    }

    public static void PutHook(SceneObject hook)
    {
        hook.Show("Plate", Forms.Box(new(0.16f, 0.09f, 0.03f), 0.015f), default, HouseLook.DarkWood, ink: 3);
        hook.Show("Peg", Forms.Capsule(0.022f, 0.12f, 12), new(0, 0, -0.05f), "#F2C14E", ink: 3).LocalAngles = new(90, 0, 0);
    }

    public static void PutTowel(SceneObject towel)
    {
        // It hangs by its middle, so it is narrow above.
        towel.Show("Cloth", Forms.Extruded([new(-0.17f, -0.52f), new(0.17f, -0.52f), new(0.15f, -0.2f), new(0.05f, 0.01f), new(-0.05f, 0.01f), new(-0.15f, -0.2f)], 0.07f, 0.03f), new(0, 0, -0.06f), "#FF7F7F");
        foreach (var y in new[] { -0.45f, -0.38f }) towel.Show("Stripe", Forms.Box(new(0.335f, 0.03f, 0.08f), 0.012f), new(0, y, -0.06f), "#FFF4DC", ink: 0);
    }

    /// <summary>Folded in a hand.</summary>
    public static void PutBundle(SceneObject towel)
    {
        towel.Show("Cloth", Forms.Box(new(0.38f, 0.32f, 0.08f), 0.038f, 4), default, "#FF7F7F");
        towel.Show("Fold", Forms.Box(new(0.3f, 0.13f, 0.1f), 0.045f, 4), new(-0.03f, 0.12f, -0.02f), "#FF9A94").LocalAngles = new(0, 0, 7);
        foreach (var y in new[] { -0.11f, -0.06f }) towel.Show("Stripe", Forms.Box(new(0.385f, 0.026f, 0.086f), 0.012f), new(0, y, 0), "#FFF4DC", ink: 0);
        towel.LocalAngles = new(0, 0, -8);
    }

    public static void PutStool(SceneObject stool, float high, float wide)
    {
        stool.Show("Seat", Forms.Cylinder(wide, 0.05f, 0.02f), new(0, high - 0.025f, 0), HouseLook.Wood);
        foreach (var (x, z) in new[] { (-1, -0.6f), (1, -0.6f), (0, 0.8f) })
            stool.Show("Leg", Forms.Cylinder(0.022f, high - 0.03f, 0.008f, 12), new(x * wide * 0.65f, high / 2 - 0.02f, z * wide * 0.65f), HouseLook.DarkWood, ink: 3);
    }

    public static void PutBottle(SceneObject bottle)
    {
        bottle.Show("Bottle", Forms.Lathe(Forms.Rounded([new(0.001f, 0), new(0.075f, 0), new(0.075f, 0.13f), new(0.045f, 0.17f), new(0.045f, 0.2f), new(0.03f, 0.2f), new(0.03f, 0.05f), new(0.001f, 0.05f)], 0.012f)), default, "#8E7BE0", ink: 4);
        bottle.Show("Label", Forms.Cylinder(0.077f, 0.06f, 0.004f), new(0, 0.075f, 0), "#FFE37A", ink: 0);
    }

    public static void PutWand(SceneObject wand)
    {
        wand.Show("Stick", Forms.Capsule(0.014f, 0.24f, 10), new(0, -0.08f, 0), "#FF6FA3", ink: 3);
        var ring = Enumerable.Range(0, 21).Select(i => new Vector3(MathF.Sin(i * MathF.Tau / 20), 1 - MathF.Cos(i * MathF.Tau / 20), 0) * 0.055f + new Vector3(0, 0.04f, 0)).ToArray();
        wand.Show("Ring", Forms.Tube(ring, _ => 0.014f, 10), default, "#FF6FA3", ink: 3);
        var skin = wand.Show("Skin", Forms.Cylinder(0.05f, 0.004f, 0.001f), new(0, 0.095f, 0), "#BFEFFF70", ink: 0, glow: 0.5f);
        skin.LocalAngles = new(90, 0, 0);
    }

    /// <summary>It looks along its z.</summary>
    public static void PutDuck(SceneObject duck)
    {
        duck.Show("Body", Forms.Ball(0.1f, 24), new(0, 0.03f, 0), "#FFD93B").LocalScale = new(0.85f, 0.72f, 1.15f);
        duck.Show("Tail", Forms.Cone(0.04f, 0.08f), new(0, 0.07f, -0.11f), "#FFD93B", ink: 4).LocalAngles = new(-50, 0, 0);
        duck.Show("Head", Forms.Ball(0.072f, 24), new(0, 0.145f, 0.055f), "#FFD93B");
        duck.Show("Beak", Forms.Ball(0.032f, 16), new(0, 0.133f, 0.13f), "#FF8A3C", ink: 3).LocalScale = new(1.15f, 0.5f, 1);
        foreach (var side in new[] { -1, 1 })
        {
            duck.Show("Eye", Forms.Ball(0.013f, 12), new(side * 0.038f, 0.165f, 0.113f), "#3A2A4F", ink: 0);
            duck.Show("Wing", Forms.Ball(0.055f, 16), new(side * 0.078f, 0.045f, -0.015f), "#FFC71F", ink: 3).LocalScale = new(0.35f, 0.7f, 1.1f);
        }
    }

    /// <summary>A lump of foam that is hidden until the soap comes; a few bubbles fly up with it.</summary>
    public static readonly Template FoamPiece = new("Foam", () =>
    {
        var piece = new SceneObject("Foam") { Active = false, LocalScale = new(World.Looks.Float(0.75f, 1.25f)) };
        piece.Add<Model>(m => (m.Mesh, m.Material) = (FoamBall, Foam));
        piece.Add<ZoomEffect>();
        piece.Add<SoapFoamPartController>();
        new SceneObject("Bubbles", piece).Add<ParticleSource>(p =>
        {
            (p.PlaysItself, p.Loop, p.Bursts, p.Picture) = (false, false, [(0, 1)], Media.Find<Picture>(Pictures.SoapBubble));
            (p.Life, p.Speed, p.Pull, p.Size) = ((0.5f, 1.1f), (0.05f, 0.2f), new(0, 0.25f, 0), (0.02f, 0.055f));
        });
        return piece;
    });

    /// <summary>Curls of foam for the head.</summary>
    public static void PutWig(SceneObject wig)
    {
        foreach (var (x, y, z, size) in new[]
        {
            (0f, 0.02f, 0f, 0.13f), (-0.13f, -0.03f, 0f, 0.1f), (0.13f, -0.03f, 0f, 0.1f), (-0.07f, 0.09f, -0.02f, 0.09f), (0.07f, 0.09f, -0.02f, 0.09f), (0f, 0.15f, -0.02f, 0.075f),
            (-0.21f, -0.13f, 0f, 0.08f), (0.21f, -0.13f, 0f, 0.08f), (-0.235f, -0.24f, 0.01f, 0.06f), (0.235f, -0.24f, 0.01f, 0.06f), (-0.06f, 0.01f, 0.11f, 0.07f), (0.06f, 0.02f, 0.11f, 0.065f)
        })
            wig.Show("Curl", Forms.Ball(size, 20), new(x, y, z), "#FFFFFF", ink: 3, glow: 0.2f);
    }

    public static readonly Template Ring = new("Ring", () =>
    {
        var ring = new SceneObject("Ring") { Active = false };
        ring.Show("Wave", Forms.Lathe([new(0.5f, 0), new(0.465f, 0.012f), new(0.43f, 0)], 40), default, "#FFFFFFB0", ink: 0, glow: 0.4f);
        ring.Add<ZoomEffect>();
        ring.Add<WaterCircleSimple>(w => (w.finalScale, w.speed) = (0.5f, 0.6f));
        return ring;
    });
}
