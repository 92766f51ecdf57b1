namespace Places.Stories.BiscuitBeds;

/// <summary>A bed in which a biscuit was sown. First comes a bud, then a flower with a chocolate biscuit for a face.</summary>
static class BiscuitFlower
{
    const string Bud = "Sprout size1, Flower size.01 off", Nothing = "Sprout size.01 off, Flower size.01 off", Open = "Sprout size.01 off, Flower size1";

    static readonly AnimatorPlan Grows = new AnimatorPlan("Biscuit bed").Counts("stage")
        .State("Nothing", new Clip("Nothing", 0.1f).Key(0, Nothing)).Enter("stage = 0")
        .State("Bud", new Clip("Bud", 0.9f).Key(0, Nothing).Key(0.7f, Bud, Ease.BackOut).Key(0.9f, Bud)).Enter("stage = 1")
        .State("Flower", new Clip("Flower", 0.9f).Key(0, Bud).Key(0.7f, Open, Ease.BackOut).Key(0.9f, Open)).Enter("stage = 2");

    static readonly Mesh Leaf = Forms.Ball(0.075f, 14), Petal = Forms.Ball(0.075f, 16), Crumb = Forms.Ball(0.019f, 12), Eye = Forms.Ball(0.016f, 12);

    /// <returns>What the child sees of the open flower, and can touch.</returns>
    public static SceneObject Plant(SceneObject bed, string petals, float tall, string note)
    {
        bed.Show("Earth", Forms.Ball(0.25f, 28), default, "#8B5A3C", ink: 4).LocalScale = new(1.15f, 0.32f, 0.8f);
        foreach (var (x, y) in new[] { (-0.17f, 0.05f), (0.12f, 0.065f), (0.22f, 0.03f) }) bed.Show("Clod", Forms.Ball(0.035f, 12), new(x, y, -0.12f), "#A9714A", ink: 2);
        var sprout = new SceneObject("Sprout", bed) { LocalPosition = new(0, 0.05f, 0) };
        sprout.Show("Stem", Forms.Cylinder(0.015f, 0.16f, 0.006f, 10), new(0, 0.08f, 0), "#6CC257", ink: 3);
        Biscuit(sprout, new(0, 0.2f, 0), 0.34f);
        var flower = new SceneObject("Flower", bed) { LocalPosition = new(0, 0.05f, 0) };
        flower.Show("Stem", Forms.Tube([new(0, 0, 0), new(0.02f, tall * 0.5f, 0), new(0, tall, 0)], _ => 0.02f, 10), default, "#58B345", ink: 3);
        foreach (var side in new[] { -1, 1 })
        {
            var leaf = flower.Show("Leaf", Leaf, new(side * 0.09f, tall * (0.35f + side * 0.06f), 0), "#6CC257", ink: 3);
            (leaf.LocalScale, leaf.LocalAngles) = (new(1.25f, 0.35f, 0.6f), new(0, 0, side * 28));
        }
        var head = new SceneObject("Head", flower) { LocalPosition = new(0, tall, -0.02f) };
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 9);
            var petal = head.Show("Petal", Petal, new(sin * 0.155f, cos * 0.155f, 0.02f + i % 2 * 0.012f), petals, ink: 3);
            (petal.LocalScale, petal.LocalAngles) = (new(0.72f, 1.05f, 0.34f), new(0, 0, -i * 40));
        }
        Biscuit(head, default, 1);
        bed.Add<Animator>(a => a.Plan = Grows);
        head.Add<BoxShape>(b => (b.Size, b.Trigger) = (new(0.44f, 0.46f, 0.16f), true));
        head.Answers(note);
        return head;
    }

    /// <summary>Round, with drops of chocolate, and a face that is pleased to be one.</summary>
    public static SceneObject Biscuit(SceneObject under, Vector3 place, float size)
    {
        var biscuit = new SceneObject("Biscuit", under) { LocalPosition = place, LocalScale = new(size) };
        biscuit.Show("Dough", Forms.Ball(0.135f, 30), default, "#E9B36A", ink: 4).LocalScale = new(1, 1, 0.36f);
        foreach (var (x, y) in new[] { (-0.08f, 0.065f), (0.03f, 0.09f), (0.092f, 0.03f), (-0.095f, -0.03f), (0.07f, -0.075f), (-0.03f, -0.095f) })
            biscuit.Show("Chocolate", Crumb, new(x, y, -0.034f), "#6B3A24", ink: 0).LocalScale = new(1, 1, 0.6f);
        foreach (var side in new[] { -1, 1 }) biscuit.Show("Eye", Eye, new(side * 0.036f, 0.014f, -0.05f), "#4A2418", ink: 0).LocalScale = new(0.8f, 1.2f, 0.5f);
        biscuit.Show("Smile", Forms.Tube([.. Enumerable.Range(-3, 7).Select(i => new Vector3(i * 0.009f, i * i * 0.0019f, 0))], _ => 0.0055f, 6), new(0, -0.036f, -0.05f), "#4A2418", ink: 0);
        return biscuit;
    }
}
