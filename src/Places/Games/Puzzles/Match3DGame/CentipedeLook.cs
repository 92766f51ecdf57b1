namespace Places.Games.Puzzles.Match3DGame;

/// <summary>How the centipede looks from above. His nose points along z.</summary>
static class CentipedeLook
{
    public const float ShoeSize = 0.52f;
    static readonly Color Skin = Color.Of("#F7A94B"), Stripe = Color.Of("#F48A3C"), Cheek = Color.Of("#FF7F6B"), Toe = Color.Of("#FFD3A1"), Dark = Color.Of("#3B2142"), White = Color.White;
    static readonly (string, Vector3)[] Bone = [("Part", Vector3.Zero)];

    static readonly Material Plain = new() { Ink = 3, Gloss = 0.35f };
    static readonly Lazy<Mesh> HeadForm = new(MakeHead), EyesForm = new(MakeEyes), LegForm = new(MakeLeg), ToesForm = new(MakeToes);
    static readonly Lazy<Mesh>[] RingForms = [new(() => MakeRing(Skin)), new(() => MakeRing(Stripe))];

    public static SceneObject Head(SceneObject parent)
    {
        var head = Show("Head", HeadForm.Value, parent);
        Show("Eyes", EyesForm.Value, head);
        head.Add<Shadow>(s => (s.Size, s.Ground) = (new(0.55f, 0.5f), parent.Position.Y));
        return head;
    }

    public static SceneObject Ring(SceneObject parent, int number)
    {
        var ring = Show($"Ring{number + 1}", RingForms[number % 2].Value, parent);
        ring.Add<Shadow>(s => (s.Size, s.Ground) = (new(0.4f, 0.5f), parent.Position.Y));
        return ring;
    }

    /// <param name="side">1 for the right foot, -1 for the left one.</param>
    public static SceneObject Leg(SceneObject ring, int side)
    {
        var foot = new SceneObject("Foot", ring) { LocalPosition = new(side * Centipede.Foot, -0.06f, 0) };
        var leg = Show("Leg", LegForm.Value, ring);
        if (side < 0) leg.LocalAngles = new(0, 180, 0);
        Show("Toes", ToesForm.Value, foot);
        return foot;
    }

    static SceneObject Show(string name, Mesh mesh, SceneObject under)
    {
        var part = new SceneObject(name, under);
        part.Add<Model>(m => (m.Mesh, m.Material) = (mesh, Plain));
        return part;
    }

    static Mesh MakeRing(Color color)
    {
        var clay = new Clay(Bone);
        clay.Flesh(color).Ball("Part", new(0, 0.05f, 0), new(0.27f, 0.2f, 0.23f));
        return clay.Bake("centipede ring");
    }

    static Mesh MakeLeg()
    {
        var clay = new Clay(Bone);
        clay.Flesh(Stripe).Limb("Part", new(0.15f, 0, 0), new(Centipede.Foot, -0.06f, 0), 0.05f, 0.045f);
        return clay.Bake("centipede leg");
    }

    /// <summary>A bare foot.</summary>
    static Mesh MakeToes()
    {
        var clay = new Clay(Bone) { Cell = 0.008f };
        var skin = clay.Flesh(Toe, 0.02f);
        skin.Ball("Part", new(0, 0, 0.06f), new(0.07f, 0.05f, 0.11f));
        foreach (var (x, z, size) in new[] { (-0.05f, 0.165f, 0.034f), (0, 0.18f, 0.03f), (0.045f, 0.165f, 0.027f) }) skin.Ball("Part", new(x, 0, z), new(size));
        return clay.Bake("centipede toes");
    }

    static Mesh MakeHead()
    {
        var clay = new Clay(Bone);
        var skin = clay.Flesh(Skin, 0.05f);
        skin.Ball("Part", new(0, 0.08f, 0), new(0.4f, 0.28f, 0.36f));
        skin.Twice.Bow("Part", new(-0.16f, 0.2f, 0.26f), new(-0.2f, 0.26f, 0.5f), new(-0.36f, 0.22f, 0.56f), 0.035f, 0.025f);
        var cheeks = clay.Flesh(Cheek, 0.02f);
        cheeks.Twice.Ball("Part", new(-0.36f, 0.22f, 0.56f), new(0.07f));
        cheeks.Twice.Ball("Part", new(-0.27f, 0.24f, -0.08f), new(0.075f, 0.04f, 0.06f));
        clay.Flesh(Dark, 0).Crisp.Bow("Part", new(-0.13f, 0.325f, -0.13f), new(0, 0.36f, -0.27f), new(0.13f, 0.325f, -0.13f), 0.022f, 0.022f, 8);
        clay.Flesh(White, 0).Crisp.Twice.Ball("Part", new(-0.14f, 0.3f, 0.1f), new(0.13f, 0.09f, 0.15f));
        return clay.Bake("centipede head");
    }

    /// <summary>Only what moves in the eyes.</summary>
    static Mesh MakeEyes()
    {
        var clay = new Clay(Bone);
        clay.Flesh(Dark, 0).Twice.Ball("Part", new(-0.13f, 0.39f, 0.1f), new(0.065f, 0.03f, 0.075f));
        clay.Flesh(White, 0).Crisp.Twice.Ball("Part", new(-0.15f, 0.425f, 0.13f), new(0.024f, 0.015f, 0.024f));
        return clay.Bake("centipede eyes");
    }
}
