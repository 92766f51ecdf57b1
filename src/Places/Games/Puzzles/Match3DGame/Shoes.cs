namespace Places.Games.Puzzles.Match3DGame;

/// <summary>
/// Twelve kinds of shoes with their noses along z. Each is made once. Seen from above, every kind has an outline of its own.
/// Where the first part of a mesh is white, the shoe takes the colour of its pair.
/// </summary>
static class Shoes
{
    public static readonly Vector3 Size = new(0.47f, 0.37f, 1.03f);
    static readonly Matrix4x4 Larger = Matrix4x4.CreateScale(1.48f);
    static readonly (string, Vector3)[] Bone = [("Shoe", Vector3.Zero)];
    static readonly Color White = Color.White, Cream = Color.Of("#FFF3DC"), Dark = Color.Of("#4A2F52"), Gold = Color.Of("#FFC93D"), Rose = Color.Of("#FF9FC2");

    public static readonly (string Name, Func<Mesh> Form, bool Tinted)[] Kinds =
    [
        ("Sneaker", Sneaker, true), ("FrogBoot", FrogBoot, true), ("Sandal", Sandal, true), ("Flipper", Flipper, true), ("RollerSkate", RollerSkate, true),
        ("BalletShoe", BalletShoe, false), ("BunnySlipper", BunnySlipper, false), ("Clog", Clog, false), ("ElfShoe", ElfShoe, false), ("Pump", Pump, false),
        ("FurBoot", FurBoot, false), ("MonsterPaw", MonsterPaw, false)
    ];

    static Mesh Sneaker()
    {
        var more = new Clay(Bone);
        var body = Slipper(more, White, 1);
        Sole(more, Cream, 1.06f);
        more.Flesh(Cream, 0).Ball("Shoe", new(0, -0.035f, 0.215f), new(0.135f, 0.095f, 0.13f));
        Laces(more, Cream);
        return Joined(body, more);
    }

    /// <summary>A rubber boot that looks back at whoever looks into it.</summary>
    static Mesh FrogBoot()
    {
        var more = new Clay(Bone);
        var body = new Clay(Bone);
        var rubber = body.Flesh(White, 0.07f);
        rubber.Ball("Shoe", new(0, 0, -0.15f), new(0.165f, 0.16f, 0.175f));
        rubber.Ball("Shoe", new(0, -0.03f, 0.14f), new(0.165f, 0.11f, 0.2f));
        Hole(body, more, new(0, 0.12f, -0.15f), new(0.11f, 0.16f, 0.12f));
        more.Flesh(Cream, 0).Twice.Ball("Shoe", new(-0.085f, 0.075f, 0.19f), new(0.062f));
        more.Flesh(Dark, 0).Twice.Ball("Shoe", new(-0.08f, 0.115f, 0.205f), new(0.034f));
        return Joined(body, more);
    }

    static Mesh Sandal()
    {
        var body = new Clay(Bone);
        Sole(body, White, 1.05f, thick: 0.055f, at: -0.06f);
        var more = new Clay(Bone);
        var strap = more.Flesh(Dark, 0.01f);
        strap.Twice.Bow("Shoe", new(0, 0, 0.17f), new(-0.12f, 0.07f, 0.1f), new(-0.13f, -0.03f, -0.06f), 0.027f, 0.027f);
        var petals = more.Flesh(Rose, 0.01f);
        for (var i = 0; i < 5; i++) petals.Ball("Shoe", new(MathF.Sin(i * MathF.Tau / 5) * 0.05f, 0.05f, 0.15f + MathF.Cos(i * MathF.Tau / 5) * 0.05f), new(0.04f, 0.025f, 0.04f));
        more.Flesh(Gold, 0).Ball("Shoe", new(0, 0.07f, 0.15f), new(0.03f));
        return Joined(body, more);
    }

    static Mesh Flipper()
    {
        var more = new Clay(Bone);
        var body = new Clay(Bone);
        var rubber = body.Flesh(White, 0.05f);
        rubber.Ball("Shoe", new(0, 0, -0.19f), new(0.125f, 0.12f, 0.17f));
        foreach (var x in new[] { -0.17f, 0, 0.17f })
        {
            rubber.Limb("Shoe", new(x * 0.4f, -0.06f, -0.1f), new(x, -0.08f, 0.33f), 0.045f, 0.032f);
            if (x < 0.1f) rubber.Box("Shoe", new(x * 0.5f + 0.04f, -0.085f, 0.14f), new(0.15f, 0.035f, 0.36f), 0.015f, new(0, x < 0 ? -12 : 12, 0));
        }
        Hole(body, more, new(0, 0.11f, -0.21f), new(0.08f, 0.15f, 0.1f));
        return Joined(body, more);
    }

    static Mesh RollerSkate()
    {
        var more = new Clay(Bone);
        var body = Slipper(more, White, 0.92f);
        Laces(more, Cream);
        more.Flesh(Gold, 0).Twice.Ball("Shoe", new(-0.15f, -0.09f, 0.19f), new(0.06f, 0.075f, 0.085f));
        more.Flesh(Gold, 0).Twice.Ball("Shoe", new(-0.14f, -0.09f, -0.21f), new(0.06f, 0.075f, 0.085f));
        more.Flesh(Dark, 0).Ball("Shoe", new(0, -0.05f, 0.33f), new(0.055f));
        return Joined(body, more);
    }

    static Mesh BalletShoe()
    {
        var more = new Clay(Bone);
        var body = new Clay(Bone);
        var silk = body.Flesh(Rose, 0.1f);
        silk.Ball("Shoe", new(0, -0.04f, -0.19f), new(0.095f, 0.09f, 0.15f));
        silk.Ball("Shoe", new(0, -0.05f, 0.15f), new(0.115f, 0.08f, 0.2f));
        Hole(body, more, new(0, 0.07f, -0.08f), new(0.07f, 0.12f, 0.2f), Color.Of("#FFE3EC"));
        var bow = more.Flesh(Color.Of("#E8588F"), 0.01f);
        bow.Twice.Ball("Shoe", new(-0.06f, 0.045f, 0.16f), new(0.06f, 0.025f, 0.04f), new(0, 25, 0));
        bow.Ball("Shoe", new(0, 0.055f, 0.16f), new(0.026f));
        return Joined(body, more);
    }

    static Mesh BunnySlipper()
    {
        var more = new Clay(Bone);
        var fur = Color.Of("#F4F1FA");
        var body = Slipper(more, fur, 1.15f);
        more.Flesh(fur, 0.01f).Twice.Ball("Shoe", new(-0.1f, 0.1f, 0.04f), new(0.045f, 0.035f, 0.15f), new(0, 22, 0));
        more.Flesh(Rose, 0).Twice.Ball("Shoe", new(-0.1f, 0.125f, 0.04f), new(0.025f, 0.02f, 0.11f), new(0, 22, 0));
        more.Flesh(Dark, 0).Twice.Ball("Shoe", new(-0.06f, 0.06f, 0.22f), new(0.025f));
        more.Flesh(Rose, 0).Ball("Shoe", new(0, 0.025f, 0.3f), new(0.035f, 0.03f, 0.028f));
        return Joined(body, more);
    }

    static Mesh Clog()
    {
        var more = new Clay(Bone);
        var body = new Clay(Bone);
        var wood = body.Flesh(Color.Of("#E3A45C"), 0.08f);
        wood.Ball("Shoe", new(0, -0.02f, -0.17f), new(0.135f, 0.12f, 0.17f));
        wood.Ball("Shoe", new(0, -0.02f, 0.1f), new(0.155f, 0.12f, 0.17f));
        wood.Limb("Shoe", new(0, -0.02f, 0.18f), new(0, 0.07f, 0.34f), 0.09f, 0.03f);
        Hole(body, more, new(0, 0.12f, -0.14f), new(0.095f, 0.16f, 0.14f), Color.Of("#8A5527"));
        var heart = more.Flesh(Color.Of("#E5484D"), 0.01f);
        heart.Twice.Ball("Shoe", new(-0.042f, 0.088f, 0.11f), new(0.056f, 0.03f, 0.05f));
        heart.Limb("Shoe", new(0, 0.085f, 0.1f), new(0, 0.095f, 0.03f), 0.05f, 0.014f);
        return Joined(body, more);
    }

    static Mesh ElfShoe()
    {
        var more = new Clay(Bone);
        var body = new Clay(Bone);
        var felt = body.Flesh(Color.Of("#8E5BD6"), 0.07f);
        felt.Ball("Shoe", new(0, -0.02f, -0.19f), new(0.12f, 0.12f, 0.15f));
        felt.Ball("Shoe", new(0, -0.04f, 0.04f), new(0.125f, 0.09f, 0.18f));
        felt.Bow("Shoe", new(0, -0.05f, 0.14f), new(0.02f, -0.03f, 0.42f), new(0.13f, 0.05f, 0.27f), 0.08f, 0.03f, 7);
        Hole(body, more, new(0, 0.11f, -0.18f), new(0.08f, 0.15f, 0.1f));
        more.Flesh(Gold, 0).Ball("Shoe", new(0.14f, 0.06f, 0.24f), new(0.058f));
        var collar = more.Flesh(Color.Of("#B6E04C"), 0.01f);
        for (var i = 0; i < 7; i++) collar.Ball("Shoe", new(MathF.Sin(i * MathF.Tau / 7) * 0.11f, 0.08f, -0.18f + MathF.Cos(i * MathF.Tau / 7) * 0.13f), new(0.04f, 0.025f, 0.04f));
        return Joined(body, more);
    }

    static Mesh Pump()
    {
        var more = new Clay(Bone);
        var body = new Clay(Bone);
        var patent = body.Flesh(Color.Of("#E0344F"), 0.07f);
        patent.Ball("Shoe", new(0, 0, -0.22f), new(0.09f, 0.12f, 0.12f));
        patent.Limb("Shoe", new(0, -0.05f, 0.02f), new(0, -0.07f, 0.31f), 0.105f, 0.025f);
        Hole(body, more, new(0, 0.08f, -0.12f), new(0.068f, 0.13f, 0.17f), Color.Of("#FFD9B8"));
        var dots = more.Flesh(White, 0);
        foreach (var (x, z) in new[] { (-0.05f, 0.1f), (0.05f, 0.1f), (0, 0.18f), (-0.075f, 0.01f), (0.075f, 0.01f) }) dots.Ball("Shoe", new(x, 0.02f - z * 0.12f, z), new(0.024f));
        return Joined(body, more);
    }

    static Mesh FurBoot()
    {
        var more = new Clay(Bone);
        var body = Slipper(more, Color.Of("#9A6A4B"), 1.08f);
        var fur = more.Flesh(Cream, 0.03f);
        for (var i = 0; i < 9; i++) fur.Ball("Shoe", new(MathF.Sin(i * MathF.Tau / 9) * 0.125f, 0.08f, -0.16f + MathF.Cos(i * MathF.Tau / 9) * 0.135f), new(0.06f, 0.05f, 0.06f));
        fur.Twice.Ball("Shoe", new(-0.045f, 0.085f, 0.13f), new(0.045f));
        return Joined(body, more);
    }

    static Mesh MonsterPaw()
    {
        var more = new Clay(Bone);
        var body = new Clay(Bone);
        var fur = body.Flesh(Color.Of("#6CBF4B"), 0.05f);
        fur.Ball("Shoe", new(0, -0.01f, -0.16f), new(0.14f, 0.13f, 0.17f));
        fur.Ball("Shoe", new(0, -0.03f, 0.08f), new(0.165f, 0.11f, 0.17f));
        var claws = more.Flesh(Cream, 0);
        foreach (var x in new[] { -0.125f, 0, 0.125f })
        {
            var z = x == 0 ? 0.23f : 0.19f;
            fur.Ball("Shoe", new(x, -0.03f, z), new(0.07f, 0.08f, 0.08f));
            claws.Limb("Shoe", new(x * 1.05f, -0.01f, z + 0.05f), new(x * 1.15f, -0.05f, z + 0.13f), 0.036f, 0.016f);
        }
        Hole(body, more, new(0, 0.12f, -0.16f), new(0.09f, 0.16f, 0.11f));
        more.Flesh(Color.Of("#FF9D42"), 0).Ball("Shoe", new(0.05f, 0.065f, 0.06f), new(0.05f, 0.025f, 0.045f));
        more.Flesh(Color.Of("#FF9D42"), 0).Ball("Shoe", new(-0.07f, 0.06f, 0.1f), new(0.035f, 0.025f, 0.035f));
        return Joined(body, more);
    }

    // ---- what many have in common ----

    static Clay Slipper(Clay more, Color skin, float wide)
    {
        var clay = new Clay(Bone);
        var upper = clay.Flesh(skin, 0.08f);
        upper.Ball("Shoe", new(0, -0.01f, -0.17f), new(0.125f * wide, 0.13f, 0.165f));
        upper.Ball("Shoe", new(0, -0.03f, 0.13f), new(0.145f * wide, 0.1f, 0.2f));
        Hole(clay, more, new(0, 0.12f, -0.17f), new(0.085f * wide, 0.16f, 0.115f));
        return clay;
    }

    /// <summary>Where the foot goes in.</summary>
    static void Hole(Clay shoe, Clay more, Vector3 at, Vector3 radii, Color? inside = null)
    {
        shoe.Cut(0.015f).Ball("Shoe", at, radii);
        more.Flesh(inside ?? Dark, 0).Ball("Shoe", at - new Vector3(0, radii.Y * 0.65f, 0), radii with { Y = 0.03f });
    }

    static void Sole(Clay clay, Color color, float wide, float thick = 0.045f, float at = -0.1f)
    {
        var sole = clay.Flesh(color, 0.06f);
        sole.Ball("Shoe", new(0, at, -0.18f), new(0.135f * wide, thick, 0.165f));
        sole.Ball("Shoe", new(0, at, 0), new(0.12f * wide, thick, 0.2f));
        sole.Ball("Shoe", new(0, at, 0.15f), new(0.165f * wide, thick, 0.2f));
    }

    static void Laces(Clay clay, Color color)
    {
        var laces = clay.Flesh(color, 0.005f);
        foreach (var z in new[] { -0.01f, 0.055f }) laces.Bow("Shoe", new(-0.08f, 0.06f, z), new(0, 0.13f, z), new(0.08f, 0.06f, z), 0.018f, 0.018f);
    }

    static Mesh Joined(Clay body, Clay more)
    {
        var builder = new MeshBuilder();
        builder.Add(body.Bake("shoe"), Larger);
        builder.Part = 1;
        builder.Add(more.Bake("shoe"), Larger);
        return builder.Done("shoe");
    }
}
