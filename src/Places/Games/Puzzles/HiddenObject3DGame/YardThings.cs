namespace Places.Games.Puzzles.HiddenObject3DGame;

/// <summary>What the storm has blown onto the shelves. The things are seen from the front, and about one unit large. Each is made once.</summary>
static class YardThings
{
    const string Part = "Thing";
    static readonly (string, Vector3)[] Bone = [(Part, Vector3.Zero)];
    static readonly Color Steel = Color.Of("#9DB0CC"), Dark = Color.Of("#46395C"), White = Color.White, Cream = Color.Of("#FFF3DC"), Gold = Color.Of("#FFC53D"), Red = Color.Of("#EE4B4B"),
        Orange = Color.Of("#FF9440"), Blue = Color.Of("#3F86E0"), Green = Color.Of("#58B84E"), Wood = Color.Of("#D99750"), Rose = Color.Of("#FF93B0"), Brown = Color.Of("#A9703F");

    /// <summary>A tool with the sound of its work, and how it moves: the way of its strokes, and their angle.</summary>
    public static readonly (string Name, Action<Clay> Form, string Sound, Vector3 Stroke, float Swing)[] Tools =
    [
        ("Hammer", Hammer, Sounds.Knock_1, default, 48), ("Saw", Saw, Sounds.Rustle, new(0.1f, 0, 0), 0), ("Spanner", Spanner, Sounds.Spanner_1, default, 60),
        ("Screwdriver", Screwdriver, Sounds.Ratchet, new(0, 0.03f, 0), 14), ("Pliers", Pliers, Sounds.Clank_2, new(0, 0.05f, 0), 20), ("OilCan", OilCan, Sounds.Squeak_1, default, 24),
        ("Brush", Brush, Sounds.Sponge_1, new(0, 0.08f, 0), 8), ("Pump", Pump, Sounds.Deflate, new(0, 0.07f, 0), 0)
    ];

    /// <summary>Everything else, and how it joins in.</summary>
    public static readonly (string Name, Action<Clay> Form, string Sound)[] Others =
    [
        ("Trumpet", Trumpet, Sounds.Trumpet), ("Duck", Duck, Sounds.Quack_1), ("Ball", Ball, Sounds.Boing_1), ("Teapot", Teapot, Sounds.Toot_2), ("Umbrella", Umbrella, Sounds.SlideUp),
        ("Boot", Boot, Sounds.Frog_2), ("Cactus", Cactus, Sounds.Hiccup_1), ("Banana", Banana, Sounds.SlideDown), ("Bell", Bell, Sounds.BellRing), ("Drum", Drum, Sounds.Drum_1),
        ("Snail", Snail, Sounds.Snore), ("Car", Car, Sounds.CarHorn_2), ("Cup", Cup, Sounds.Star_5), ("Teddy", Teddy, Sounds.Giggle_1), ("Apple", Apple, Sounds.Munch_1)
    ];

    public static Mesh Make(string name, Action<Clay> form)
    {
        var clay = new Clay(Bone);
        form(clay);
        return clay.Bake(name);
    }

    // ---- tools ----

    static void Hammer(Clay clay)
    {
        clay.Flesh(Orange, 0).Limb(Part, new(0, -0.42f, 0), new(0, -0.06f, 0), 0.085f, 0.07f);
        clay.Flesh(Wood, 0.01f).Limb(Part, new(0, -0.08f, 0), new(0, 0.3f, 0), 0.05f, 0.05f);
        var head = clay.Flesh(Steel, 0.02f);
        head.Box(Part, new(0, 0.3f, 0), new(0.3f, 0.17f, 0.18f), 0.04f);
        head.Box(Part, new(-0.24f, 0.3f, 0), new(0.16f, 0.26f, 0.24f), 0.05f);
        head.Bow(Part, new(0.12f, 0.33f, 0), new(0.32f, 0.36f, 0), new(0.4f, 0.2f, 0), 0.075f, 0.03f);
    }

    static void Saw(Clay clay)
    {
        var blade = clay.Flesh(Steel, 0);
        blade.Box(Part, new(0.12f, 0.02f, 0), new(0.66f, 0.2f, 0.06f), 0.02f);
        for (var i = 0; i < 7; i++) blade.Box(Part, new(-0.13f + i * 0.085f, -0.08f, 0), new(0.075f, 0.075f, 0.05f), 0.01f, new(0, 0, 45));
        var grip = clay.Flesh(Red, 0.04f);
        grip.Box(Part, new(-0.32f, 0, 0), new(0.3f, 0.4f, 0.14f), 0.07f, new(0, 0, 12));
        clay.Cut(0.01f).Box(Part, new(-0.33f, 0, 0), new(0.11f, 0.2f, 0.4f), 0.05f, new(0, 0, 12));
    }

    static void Spanner(Clay clay)
    {
        var steel = clay.Flesh(Color.Of("#8FB4DC"), 0.05f);
        steel.Limb(Part, new(0, -0.3f, 0), new(0, 0.25f, 0), 0.075f, 0.075f, 0.8f);
        steel.Ball(Part, new(0, 0.3f, 0), new(0.2f, 0.18f, 0.08f));
        steel.Ball(Part, new(0, -0.33f, 0), new(0.15f, 0.15f, 0.08f));
        clay.Cut(0.01f).Box(Part, new(0, 0.43f, 0), new(0.15f, 0.26f, 0.4f), 0.02f);
        clay.Cut(0.01f).Ball(Part, new(0, -0.33f, 0), new(0.07f, 0.07f, 0.3f));
    }

    static void Screwdriver(Clay clay)
    {
        var grip = clay.Flesh(Gold, 0.03f);
        grip.Limb(Part, new(0, 0.4f, 0), new(0, 0.08f, 0), 0.13f, 0.11f);
        clay.Flesh(Red, 0).Ball(Part, new(0, 0.03f, 0), new(0.14f, 0.055f, 0.14f));
        var steel = clay.Flesh(Steel, 0.01f);
        steel.Limb(Part, new(0, 0, 0), new(0, -0.36f, 0), 0.045f, 0.045f);
        steel.Box(Part, new(0, -0.4f, 0), new(0.14f, 0.12f, 0.05f), 0.01f);
    }

    static void Pliers(Clay clay)
    {
        var grip = clay.Flesh(Green, 0.01f);
        grip.Twice.Bow(Part, new(-0.06f, 0.04f, 0), new(-0.26f, -0.16f, 0), new(-0.15f, -0.43f, 0), 0.062f, 0.062f);
        var steel = clay.Flesh(Steel, 0.02f);
        steel.Twice.Bow(Part, new(-0.07f, 0.06f, 0), new(-0.19f, 0.22f, 0), new(-0.03f, 0.41f, 0), 0.08f, 0.045f);
        steel.Ball(Part, new(0, 0.07f, 0), new(0.13f, 0.13f, 0.09f));
        clay.Flesh(Dark, 0).Ball(Part, new(0, 0.07f, -0.08f), new(0.05f, 0.05f, 0.04f));
    }

    static void OilCan(Clay clay)
    {
        var tin = clay.Flesh(Red, 0.04f);
        tin.Ball(Part, new(-0.06f, -0.25f, 0), new(0.3f, 0.14f, 0.28f));
        tin.Limb(Part, new(-0.06f, -0.2f, 0), new(-0.06f, 0.04f, 0), 0.22f, 0.09f);
        clay.Cut(0.02f).Box(Part, new(0, -0.5f, 0), new(1, 0.3f, 1), 0.01f);
        clay.Flesh(Gold, 0).Ball(Part, new(-0.06f, 0.08f, 0), new(0.11f, 0.06f, 0.11f));
        clay.Flesh(Steel, 0).Bow(Part, new(-0.06f, 0.1f, 0), new(0, 0.36f, 0), new(0.36f, 0.4f, 0), 0.045f, 0.028f, 7);
        clay.Flesh(Dark, 0).Bow(Part, new(-0.2f, 0, 0), new(-0.5f, 0.02f, 0), new(-0.33f, -0.22f, 0), 0.035f, 0.035f);
        clay.Flesh(Blue, 0).Ball(Part, new(0.41f, 0.31f, 0), new(0.04f, 0.06f, 0.04f));
    }

    static void Brush(Clay clay)
    {
        clay.Flesh(Blue, 0.02f).Limb(Part, new(0, 0.42f, 0), new(0, 0.05f, 0), 0.05f, 0.085f);
        clay.Flesh(Steel, 0).Box(Part, new(0, -0.02f, 0), new(0.3f, 0.16f, 0.14f), 0.03f);
        clay.Flesh(Cream, 0).Box(Part, new(0, -0.18f, 0), new(0.28f, 0.2f, 0.12f), 0.03f);
        var paint = clay.Flesh(Rose, 0.02f);
        paint.Box(Part, new(0, -0.32f, 0), new(0.3f, 0.16f, 0.14f), 0.05f);
        paint.Limb(Part, new(-0.08f, -0.36f, 0), new(-0.08f, -0.44f, 0), 0.045f, 0.035f);
    }

    static void Pump(Clay clay)
    {
        clay.Flesh(Dark, 0).Box(Part, new(0, -0.41f, 0), new(0.46f, 0.07f, 0.2f), 0.03f);
        clay.Flesh(Blue, 0.01f).Limb(Part, new(0, -0.36f, 0), new(0, 0.06f, 0), 0.11f, 0.11f);
        clay.Flesh(Gold, 0).Ball(Part, new(0, 0.1f, 0), new(0.13f, 0.06f, 0.13f));
        clay.Flesh(Steel, 0).Limb(Part, new(0, 0.1f, 0), new(0, 0.36f, 0), 0.04f, 0.04f);
        clay.Flesh(Red, 0).Limb(Part, new(-0.2f, 0.39f, 0), new(0.2f, 0.39f, 0), 0.07f, 0.07f);
        clay.Flesh(Dark, 0).Bow(Part, new(0.09f, -0.28f, -0.02f), new(0.46f, -0.4f, -0.05f), new(0.32f, 0.04f, -0.02f), 0.035f, 0.03f, 7);
    }

    // ---- other things ----

    static void Trumpet(Clay clay)
    {
        var brass = clay.Flesh(Gold, 0.02f);
        brass.Limb(Part, new(-0.42f, 0.05f, 0), new(0.16f, 0.05f, 0), 0.035f, 0.045f);
        brass.Limb(Part, new(0.14f, 0.05f, 0), new(0.4f, 0.05f, 0), 0.05f, 0.21f);
        brass.Bow(Part, new(-0.2f, 0.05f, 0), new(-0.32f, -0.26f, 0), new(0.02f, -0.16f, 0), 0.035f, 0.035f);
        brass.Bow(Part, new(0.02f, -0.16f, 0), new(0.2f, -0.16f, 0), new(0.14f, 0.04f, 0), 0.035f, 0.035f);
        clay.Cut(0.01f).Box(Part, new(0.62f, 0.05f, 0), new(0.36f, 0.8f, 0.8f), 0.02f);
        for (var i = 0; i < 3; i++) clay.Flesh(Red, 0).Limb(Part, new(-0.11f + i * 0.095f, 0.06f, 0), new(-0.11f + i * 0.095f, 0.2f, 0), 0.036f, 0.036f);
    }

    static void Duck(Clay clay)
    {
        var skin = clay.Flesh(Gold, 0.05f);
        skin.Ball(Part, new(0.04f, -0.18f, 0), new(0.34f, 0.22f, 0.25f));
        skin.Ball(Part, new(-0.15f, 0.14f, 0), new(0.2f, 0.19f, 0.19f));
        skin.Limb(Part, new(0.28f, -0.12f, 0), new(0.42f, 0.04f, 0), 0.11f, 0.04f);
        clay.Flesh(Color.Of("#F5A623"), 0.02f).Ball(Part, new(0.1f, -0.15f, -0.22f), new(0.17f, 0.1f, 0.06f), new(0, 0, 12));
        clay.Flesh(Orange, 0.01f).Ball(Part, new(-0.36f, 0.1f, 0), new(0.12f, 0.05f, 0.11f));
        Eye(clay, -0.2f, 0.2f, -0.17f);
    }

    static void Ball(Clay clay)
    {
        clay.Flesh(Red, 0).Ball(Part, Vector3.Zero, new(0.38f));
        clay.Patch(Blue).Box(Part, new(0.5f, 0, 0), new(0.8f, 1, 1), 0.01f);
        clay.Patch(White).Box(Part, Vector3.Zero, new(0.22f, 1, 1), 0.01f);
    }

    static void Teapot(Clay clay)
    {
        var pot = clay.Flesh(Color.Of("#7AC6D8"), 0.04f);
        pot.Ball(Part, new(0, -0.1f, 0), new(0.29f, 0.26f, 0.27f));
        pot.Bow(Part, new(-0.22f, -0.14f, 0), new(-0.42f, -0.1f, 0), new(-0.42f, 0.16f, 0), 0.085f, 0.04f);
        pot.Bow(Part, new(0.22f, 0.02f, 0), new(0.54f, 0.06f, 0), new(0.25f, -0.24f, 0), 0.04f, 0.04f, 7);
        clay.Flesh(White, 0).Ball(Part, new(0, 0.14f, 0), new(0.19f, 0.055f, 0.19f));
        clay.Flesh(Red, 0).Ball(Part, new(0, 0.24f, 0), new(0.07f));
        foreach (var (x, y) in new[] { (-0.12f, -0.02f), (0.1f, -0.02f), (0, -0.2f) }) clay.Patch(White).Ball(Part, new(x, y, -0.25f), new(0.055f, 0.055f, 0.2f));
    }

    static void Umbrella(Clay clay)
    {
        var silk = clay.Flesh(Color.Of("#8C62D6"), 0.03f);
        silk.Ball(Part, new(0, 0.08f, 0), new(0.4f, 0.14f, 0.32f));
        silk.Ball(Part, new(0, 0.18f, 0), new(0.29f, 0.19f, 0.25f));
        for (var i = 0; i < 4; i++) silk.Ball(Part, new(-0.3f + i * 0.2f, 0.03f, -0.16f + MathF.Abs(i - 1.5f) * 0.06f), new(0.11f, 0.08f, 0.12f));
        clay.Patch(Rose).Ball(Part, new(0, 0.1f, -0.2f), new(0.12f, 0.5f, 0.4f));
        clay.Flesh(Wood, 0).Limb(Part, new(0, 0.44f, 0), new(0, -0.34f, 0), 0.03f, 0.03f);
        clay.Flesh(Wood, 0).Bow(Part, new(0, -0.33f, 0), new(0.07f, -0.5f, 0), new(0.16f, -0.32f, 0), 0.036f, 0.036f);
    }

    /// <summary>Somebody has moved in.</summary>
    static void Boot(Clay clay)
    {
        var rubber = clay.Flesh(Color.Of("#FF7A59"), 0.07f);
        rubber.Limb(Part, new(0.1f, 0.16f, 0), new(0.1f, -0.24f, 0), 0.18f, 0.16f);
        rubber.Ball(Part, new(-0.1f, -0.28f, 0), new(0.26f, 0.13f, 0.16f));
        clay.Flesh(Cream, 0).Box(Part, new(-0.03f, -0.4f, 0), new(0.62f, 0.07f, 0.34f), 0.03f);
        var frog = clay.Flesh(Green, 0.03f);
        frog.Ball(Part, new(0.1f, 0.29f, 0), new(0.17f, 0.11f, 0.15f));
        frog.Ball(Part, new(0.01f, 0.39f, -0.04f), new(0.065f));
        frog.Ball(Part, new(0.19f, 0.39f, -0.04f), new(0.065f));
        Eye(clay, 0.01f, 0.4f, -0.09f, 0.8f);
        Eye(clay, 0.19f, 0.4f, -0.09f, 0.8f);
    }

    static void Cactus(Clay clay)
    {
        clay.Flesh(Color.Of("#D9764A"), 0.02f).Limb(Part, new(0, -0.22f, 0), new(0, -0.34f, 0), 0.19f, 0.14f);
        clay.Cut(0.01f).Box(Part, new(0, -0.6f, 0), new(1, 0.3f, 1), 0.01f);
        clay.Flesh(Color.Of("#F0935F"), 0).Box(Part, new(0, -0.12f, 0), new(0.46f, 0.1f, 0.42f), 0.05f);
        var green = clay.Flesh(Green, 0.04f);
        green.Limb(Part, new(0, -0.1f, 0), new(0, 0.22f, 0), 0.14f, 0.13f);
        green.Bow(Part, new(0.1f, 0, 0), new(0.34f, -0.02f, 0), new(0.31f, 0.2f, 0), 0.065f, 0.06f);
        green.Bow(Part, new(-0.1f, 0.06f, 0), new(-0.32f, 0.06f, 0), new(-0.29f, 0.26f, 0), 0.06f, 0.055f);
        for (var i = 0; i < 5; i++) clay.Flesh(Rose, 0.01f).Ball(Part, new(MathF.Sin(i * 1.257f) * 0.07f, 0.37f + MathF.Cos(i * 1.257f) * 0.06f, -0.03f), new(0.05f));
        clay.Flesh(Gold, 0).Ball(Part, new(0, 0.37f, -0.08f), new(0.04f));
    }

    static void Banana(Clay clay)
    {
        clay.Flesh(Color.Of("#FFDC4A"), 0.02f).Bow(Part, new(-0.36f, 0.16f, 0), new(-0.06f, -0.42f, 0), new(0.36f, 0.1f, 0), 0.07f, 0.07f, 8);
        clay.Flesh(Color.Of("#FFDC4A"), 0.06f).Bow(Part, new(-0.2f, -0.05f, 0), new(-0.04f, -0.2f, 0), new(0.18f, -0.08f, 0), 0.11f, 0.11f, 5);
        clay.Flesh(Brown, 0).Limb(Part, new(0.36f, 0.1f, 0), new(0.4f, 0.24f, 0), 0.05f, 0.04f);
        clay.Flesh(Brown, 0).Ball(Part, new(-0.37f, 0.19f, 0), new(0.055f));
    }

    static void Bell(Clay clay)
    {
        var brass = clay.Flesh(Gold, 0.04f);
        brass.Ball(Part, new(0, 0.12f, 0), new(0.2f));
        brass.Limb(Part, new(0, 0.08f, 0), new(0, -0.2f, 0), 0.19f, 0.29f);
        clay.Cut(0.01f).Box(Part, new(0, -0.46f, 0), new(1.2f, 0.5f, 1.2f), 0.01f);
        clay.Flesh(Color.Of("#F5A623"), 0).Ball(Part, new(0, -0.18f, 0), new(0.33f, 0.045f, 0.33f));
        clay.Flesh(Dark, 0).Ball(Part, new(0, -0.27f, 0), new(0.08f));
        var bow = clay.Flesh(Red, 0.01f);
        bow.Twice.Ball(Part, new(-0.13f, 0.34f, 0), new(0.12f, 0.08f, 0.06f), new(0, 0, -20));
        bow.Ball(Part, new(0, 0.33f, -0.02f), new(0.06f));
    }

    static void Drum(Clay clay)
    {
        clay.Flesh(Red, 0.01f).Box(Part, new(0, -0.1f, 0), new(0.62f, 0.38f, 0.5f), 0.16f);
        foreach (var y in new[] { 0.08f, -0.28f }) clay.Flesh(Gold, 0).Box(Part, new(0, y, 0), new(0.7f, 0.09f, 0.56f), 0.045f);
        clay.Flesh(Cream, 0).Ball(Part, new(0, 0.13f, 0), new(0.3f, 0.03f, 0.25f));
        for (var i = 0; i < 3; i++) clay.Flesh(White, 0).Limb(Part, new(-0.27f + i * 0.18f, i % 2 == 0 ? 0.03f : -0.23f, -0.25f), new(-0.09f + i * 0.18f, i % 2 == 0 ? -0.23f : 0.03f, -0.25f), 0.022f, 0.022f);
        clay.Flesh(Wood, 0).Limb(Part, new(-0.28f, 0.4f, -0.05f), new(0.06f, 0.19f, -0.08f), 0.045f, 0.03f);
        clay.Flesh(Wood, 0).Limb(Part, new(0.3f, 0.4f, -0.05f), new(0, 0.2f, -0.12f), 0.045f, 0.03f);
    }

    static void Snail(Clay clay)
    {
        var skin = clay.Flesh(Color.Of("#F2C98B"), 0.05f);
        skin.Limb(Part, new(0.38f, -0.3f, 0), new(-0.26f, -0.28f, 0), 0.05f, 0.1f);
        skin.Limb(Part, new(-0.26f, -0.28f, 0), new(-0.32f, 0.02f, 0), 0.1f, 0.11f);
        skin.Limb(Part, new(-0.37f, 0.06f, 0), new(-0.43f, 0.24f, 0), 0.03f, 0.03f);
        skin.Limb(Part, new(-0.27f, 0.06f, 0), new(-0.24f, 0.25f, 0), 0.03f, 0.03f);
        clay.Flesh(Dark, 0).Ball(Part, new(-0.43f, 0.27f, 0), new(0.05f));
        clay.Flesh(Dark, 0).Ball(Part, new(-0.24f, 0.28f, 0), new(0.05f));
        clay.Flesh(Color.Of("#B56BD0"), 0).Ball(Part, new(0.1f, -0.04f, 0), new(0.27f, 0.27f, 0.2f));
        clay.Patch(Rose).Ball(Part, new(0.1f, -0.04f, -0.16f), new(0.19f, 0.19f, 0.2f));
        clay.Patch(Color.Of("#B56BD0")).Ball(Part, new(0.11f, -0.06f, -0.2f), new(0.12f, 0.12f, 0.2f));
        clay.Patch(Gold).Ball(Part, new(0.1f, -0.05f, -0.2f), new(0.055f, 0.055f, 0.2f));
    }

    static void Car(Clay clay)
    {
        var tin = clay.Flesh(Color.Of("#46B8A8"), 0.04f);
        tin.Box(Part, new(0, -0.16f, 0), new(0.84f, 0.24f, 0.4f), 0.09f);
        tin.Box(Part, new(0.03f, 0.06f, 0), new(0.46f, 0.28f, 0.36f), 0.1f);
        clay.Patch(Color.Of("#D8F1FF")).Box(Part, new(-0.07f, 0.06f, -0.2f), new(0.15f, 0.14f, 0.2f), 0.03f);
        clay.Patch(Color.Of("#D8F1FF")).Box(Part, new(0.13f, 0.06f, -0.2f), new(0.15f, 0.14f, 0.2f), 0.03f);
        foreach (var x in new[] { -0.24f, 0.25f })
        {
            clay.Flesh(Dark, 0).Ball(Part, new(x, -0.27f, -0.17f), new(0.13f, 0.13f, 0.07f));
            clay.Flesh(Gold, 0).Ball(Part, new(x, -0.27f, -0.22f), new(0.06f, 0.06f, 0.04f));
        }
        clay.Flesh(Gold, 0).Ball(Part, new(-0.42f, -0.13f, -0.1f), new(0.05f, 0.06f, 0.06f));
    }

    static void Cup(Clay clay)
    {
        var china = clay.Flesh(Cream, 0.03f);
        china.Limb(Part, new(-0.04f, 0.1f, 0), new(-0.04f, -0.2f, 0), 0.27f, 0.2f);
        clay.Cut(0.02f).Box(Part, new(0, 0.4f, 0), new(1, 0.4f, 1), 0.01f);
        clay.Cut(0.02f).Ball(Part, new(-0.04f, 0.2f, 0), new(0.21f, 0.2f, 0.21f));
        clay.Flesh(Cream, 0.02f).Bow(Part, new(0.17f, 0.06f, 0), new(0.5f, 0.06f, 0), new(0.15f, -0.2f, 0), 0.045f, 0.045f, 7);
        clay.Patch(Blue).Box(Part, new(-0.04f, -0.08f, -0.2f), new(0.7f, 0.07f, 0.5f), 0.01f);
        clay.Patch(Red).Ball(Part, new(-0.04f, 0.06f, -0.26f), new(0.06f, 0.06f, 0.2f));
    }

    static void Teddy(Clay clay)
    {
        var fur = clay.Flesh(Color.Of("#C98A55"), 0.04f);
        fur.Ball(Part, new(0, -0.2f, 0), new(0.21f, 0.22f, 0.18f));
        fur.Ball(Part, new(0, 0.15f, 0), new(0.23f, 0.2f, 0.19f));
        fur.Twice.Ball(Part, new(-0.19f, 0.31f, 0), new(0.09f, 0.09f, 0.06f));
        fur.Twice.Limb(Part, new(-0.17f, -0.1f, -0.02f), new(-0.33f, -0.16f, -0.06f), 0.08f, 0.08f);
        fur.Twice.Limb(Part, new(-0.12f, -0.34f, -0.04f), new(-0.2f, -0.36f, -0.18f), 0.09f, 0.09f);
        clay.Flesh(Cream, 0.02f).Ball(Part, new(0, 0.08f, -0.16f), new(0.1f, 0.08f, 0.07f));
        clay.Flesh(Cream, 0.02f).Ball(Part, new(0, -0.2f, -0.13f), new(0.13f, 0.14f, 0.07f));
        clay.Flesh(Dark, 0).Ball(Part, new(0, 0.12f, -0.23f), new(0.045f, 0.032f, 0.03f));
        clay.Flesh(Dark, 0).Twice.Ball(Part, new(-0.09f, 0.2f, -0.17f), new(0.034f));
    }

    static void Apple(Clay clay)
    {
        clay.Flesh(Red, 0.1f).Twice.Ball(Part, new(-0.11f, -0.08f, 0), new(0.24f, 0.29f, 0.28f));
        clay.Cut(0.08f).Ball(Part, new(0, 0.26f, 0), new(0.08f, 0.1f, 0.08f));
        clay.Flesh(Brown, 0).Bow(Part, new(0, 0.12f, 0), new(0, 0.28f, 0), new(0.07f, 0.36f, 0), 0.03f, 0.035f);
        clay.Flesh(Green, 0.01f).Ball(Part, new(0.18f, 0.28f, 0), new(0.14f, 0.06f, 0.04f), new(0, 0, 24));
        clay.Flesh(White, 0).Ball(Part, new(-0.17f, 0.04f, -0.24f), new(0.05f, 0.07f, 0.03f), new(0, 0, -20));
    }

    static void Eye(Clay clay, float x, float y, float z, float size = 1)
    {
        clay.Flesh(White, 0).Crisp.Ball(Part, new(x, y, z), new(0.055f * size, 0.065f * size, 0.03f * size));
        clay.Flesh(Dark, 0).Crisp.Ball(Part, new(x - 0.012f, y, z - 0.024f * size), new(0.034f * size, 0.04f * size, 0.02f * size));
    }
}
