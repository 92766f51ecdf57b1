namespace Game.Edu.Places;

/// <summary>Who lives in the landscapes. All of them look at the child, and stand on the ground or a sill.</summary>
static class Dwellers
{
    const string Dark = "#3A2E4F";

    static Mesh Form(string name, Action<Clay> form) => Growth.Once(name, form, cell: 0.02f);

    static void Eyes(Clay clay, float apart, float high, float front, float size)
    {
        clay.Flesh(Color.White, 0).Crisp.Twice.Ball("All", new(apart, high, front), new(size, size * 1.1f, size * 0.7f));
        clay.Flesh(Color.Of(Dark), 0).Crisp.Twice.Ball("All", new(apart * 0.92f, high, front - size * 0.5f), new(size * 0.55f, size * 0.66f, size * 0.4f));
    }

    public static Mesh Owl => Form("owl", clay =>
    {
        var feathers = clay.Flesh(Color.Of("#A9714F"), 0.05f);
        feathers.Ball("All", new(0, 0.32f, 0), new(0.29f, 0.35f, 0.24f));
        feathers.Twice.Limb("All", new(0.17f, 0.58f, 0), new(0.25f, 0.76f, 0), 0.07f, 0.025f);
        feathers.Twice.Ball("All", new(0.27f, 0.26f, 0), new(0.08f, 0.2f, 0.14f));
        clay.Patch(Color.Of("#F4D9A8")).Ball("All", new(0, 0.18f, -0.2f), new(0.2f, 0.2f, 0.14f));
        Eyes(clay, 0.12f, 0.44f, -0.19f, 0.12f);
        clay.Flesh(Color.Of("#FFB03D"), 0).Crisp.Limb("All", new(0, 0.36f, -0.24f), new(0, 0.27f, -0.28f), 0.05f, 0.025f);
    });

    public static Mesh Cat => Form("cat", clay =>
    {
        var fur = clay.Flesh(Color.Of("#8C86B8"), 0.04f);
        fur.Ball("All", new(0, 0.3f, 0), new(0.31f, 0.26f, 0.22f));
        fur.Twice.Limb("All", new(0.18f, 0.46f, 0), new(0.25f, 0.66f, 0), 0.09f, 0.025f);
        fur.Twice.Ball("All", new(0.2f, 0.05f, -0.14f), new(0.1f, 0.08f, 0.1f));
        clay.Patch(Color.Of("#F6EBDD")).Ball("All", new(0, 0.2f, -0.2f), new(0.15f, 0.1f, 0.12f));
        Eyes(clay, 0.13f, 0.34f, -0.18f, 0.085f);
        clay.Flesh(Color.Of("#FF8FA8"), 0).Crisp.Ball("All", new(0, 0.25f, -0.22f), new(0.045f, 0.035f, 0.04f));
    });

    /// <param name="beak">A big one bends down.</param>
    public static Mesh Bird(string name, string body, string belly, string crest, float beak) => Form(name, clay =>
    {
        var feathers = clay.Flesh(Color.Of(body), 0.05f);
        feathers.Ball("All", new(0, 0.24f, 0), new(0.24f, 0.25f, 0.22f));
        feathers.Ball("All", new(0, 0.52f, -0.02f), new(0.2f, 0.19f, 0.19f));
        clay.Patch(Color.Of(belly)).Ball("All", new(0, 0.18f, -0.18f), new(0.18f, 0.2f, 0.14f));
        clay.Flesh(Color.Of(crest), 0.02f).Twice.Ball("All", new(0.23f, 0.24f, 0.02f), new(0.07f, 0.2f, 0.14f));
        var tuft = clay.Flesh(Color.Of(crest), 0.02f);
        for (var i = -1; i < 2; i++) tuft.Limb("All", new(i * 0.04f, 0.66f, 0), new(i * 0.12f, 0.84f - MathF.Abs(i) * 0.05f, 0.04f), 0.04f, 0.025f);
        Eyes(clay, 0.1f, 0.56f, -0.16f, 0.075f);
        var horn = clay.Flesh(Color.Of("#FFB938"), 0).Crisp;
        horn.Limb("All", new(0, 0.5f, -0.18f), new(0, 0.48f - beak * 0.2f, -0.22f - beak * 0.4f), 0.05f + beak * 0.12f, 0.025f);
    });

    public static Mesh Giraffe => Form("giraffe", clay =>
    {
        var skin = clay.Flesh(Color.Of("#F8CB62"), 0.05f);
        skin.Limb("All", new(0.05f, -0.1f, 0), new(0, 1.6f, 0), 0.2f, 0.12f);
        skin.Ball("All", new(0, 1.74f, -0.04f), new(0.19f, 0.2f, 0.2f));
        skin.Twice.Limb("All", new(0.16f, 1.8f, 0), new(0.36f, 1.86f, 0), 0.06f, 0.03f);
        clay.Flesh(Color.Of("#FFE7B8"), 0.03f).Ball("All", new(0, 1.62f, -0.2f), new(0.15f, 0.12f, 0.14f));
        foreach (var (x, y, size) in new[] { (0.1f, 0.2f, 0.12f), (-0.08f, 0.48f, 0.11f), (0.1f, 0.76f, 0.1f), (-0.07f, 1, 0.09f), (0.08f, 1.24f, 0.08f), (-0.05f, 1.45f, 0.06f) })
            clay.Patch(Color.Of("#B9713B")).Ball("All", new(x, y, -0.15f), new(size, size * 1.1f, 0.14f));
        var horns = clay.Flesh(Color.Of("#B9713B"), 0.01f).Crisp.Twice;
        horns.Limb("All", new(0.08f, 1.9f, 0), new(0.1f, 2.04f, 0), 0.025f, 0.03f);
        horns.Ball("All", new(0.1f, 2.06f, 0), new(0.05f));
        Eyes(clay, 0.13f, 1.78f, -0.17f, 0.075f);
        clay.Flesh(Color.Of("#8A5230"), 0).Crisp.Twice.Ball("All", new(0.05f, 1.64f, -0.33f), new(0.02f));
    });

    public static Mesh Fish => Form("fish", clay =>
    {
        var scales = clay.Flesh(Color.Of("#FF9466"), 0.03f);
        scales.Ball("All", default, new(0.36f, 0.22f, 0.15f));
        clay.Patch(Color.Of("#FFE2A8")).Ball("All", new(-0.05f, -0.16f, 0), new(0.3f, 0.13f, 0.2f));
        var fins = clay.Flesh(Color.Of("#F0644F"), 0.02f);
        foreach (var side in new[] { -1, 1 }) fins.Limb("All", new(0.32f, 0, 0), new(0.56f, side * 0.17f, 0), 0.06f, 0.05f, 0.5f);
        fins.Limb("All", new(0.08f, 0.18f, 0), new(0.2f, 0.32f, 0), 0.06f, 0.03f, 0.5f);
        clay.Flesh(Color.White, 0).Crisp.Ball("All", new(-0.2f, 0.05f, -0.1f), new(0.075f, 0.08f, 0.06f));
        clay.Flesh(Color.Of(Dark), 0).Crisp.Ball("All", new(-0.215f, 0.05f, -0.14f), new(0.04f, 0.046f, 0.04f));
    });
}
