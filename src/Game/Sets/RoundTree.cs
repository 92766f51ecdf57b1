namespace Game.Sets;

/// <summary>A tree with a crown like a cloud.</summary>
public static class RoundTree
{
    /// <param name="tall">The trunk, in metres.</param>
    public static Mesh Form(string light, string dark, float tall)
    {
        var clay = new Clay([("Tree", Vector3.Zero)]) { Cell = 0.034f };
        // The crown consists of many balls, like a cloud. The upper ones are lighter, because the sun shines on them.
        var (leaves, shine) = (clay.Flesh(Color.Of(dark), 0.07f), clay.Flesh(Color.Of(light), 0.1f));
        leaves.Ball("Tree", new(0, tall + 0.35f, 0), new(0.48f, 0.42f, 0.46f));
        leaves.Ball("Tree", new(-0.44f, tall + 0.2f, 0), new(0.33f, 0.29f, 0.32f));
        leaves.Ball("Tree", new(0.45f, tall + 0.24f, 0), new(0.34f, 0.3f, 0.33f));
        leaves.Ball("Tree", new(0.08f, tall + 0.08f, -0.2f), new(0.32f, 0.25f, 0.3f));
        shine.Ball("Tree", new(0.3f, tall + 0.62f, 0), new(0.31f, 0.28f, 0.3f));
        shine.Ball("Tree", new(-0.28f, tall + 0.62f, -0.02f), new(0.34f, 0.3f, 0.33f));
        shine.Ball("Tree", new(0, tall + 0.88f, 0), new(0.28f, 0.25f, 0.28f));
        clay.Flesh(Color.Of("#A9714B"), 0.06f).Crisp.Limb("Tree", new(0, -0.1f, 0), new(0, tall, 0), 0.13f, 0.08f);
        return clay.Bake("tree");
    }
}
