namespace Places.House.Bathroom;

/// <summary>A shelf on the tiles, in the small gap between the shower and Zimble's head when he sits in the tub: the arrow and the ring, which fills while he is washed, leave it free. The sponge squirts under a finger, and the boat toots and puffs soap bubbles out of its funnel.</summary>
static class BathToys
{
    public static void Put(SceneObject wall)
    {
        var shelf = new SceneObject("Toy shelf", wall) { LocalPosition = new(0.9f, 0.66f, -0.11f), LocalScale = new(0.85f) };
        shelf.Show("Board", Forms.Box(new(0.64f, 0.045f, 0.24f), 0.015f), default, HouseLook.Wood, ink: 3);
        foreach (var side in new[] { -1, 1 }) shelf.Show("Bracket", Forms.Box(new(0.045f, 0.11f, 0.16f), 0.015f), new(side * 0.21f, -0.07f, 0.03f), HouseLook.DarkWood, ink: 2);
        Boat(new("Boat", shelf) { LocalPosition = new(0.06f, 0.025f, 0) });
        Sponge(new("Sponge", shelf) { LocalPosition = new(-0.22f, 0.025f, 0) });
    }

    static void Boat(SceneObject boat)
    {
        boat.Show("Hull", Forms.Extruded([new(-0.13f, 0), new(0.13f, 0), new(0.22f, 0.12f), new(-0.18f, 0.12f)], 0.15f, 0.02f), default, "#F2604E", ink: 4);
        boat.Show("Rail", Forms.Box(new(0.38f, 0.03f, 0.17f), 0.012f), new(0.015f, 0.115f, 0), HouseLook.Frame, ink: 2);
        boat.Show("Cabin", Forms.Box(new(0.17f, 0.11f, 0.11f), 0.025f), new(-0.03f, 0.18f, 0), "#FFD95E", ink: 3);
        foreach (var x in new[] { -0.07f, 0.01f }) boat.Show("Pane", Forms.Ball(0.022f, 16), new(x, 0.185f, -0.055f), "#8FD0F5", ink: 2).LocalScale = new(1, 1, 0.3f);
        boat.Show("Funnel", Forms.Cylinder(0.032f, 0.1f, 0.01f, 20), new(-0.04f, 0.27f, 0), "#4FA8DE", ink: 3);
        var puffs = new SceneObject("Puffs", boat) { LocalPosition = new(-0.04f, 0.33f, -0.02f) }.Add<ParticleSource>(p =>
        {
            Recipes.Bubbles(p);
            p.PlaysItself = false;
            p.Loop = false;
            p.Rate = 0;
            p.Bursts = [(0, 4), (0.25f, 3), (0.5f, 4)];
            p.Life = (1.4f, 2.6f);
            p.Size = (0.04f, 0.12f);
            p.Speed = (0.2f, 0.6f);
            p.Shape = EmitShape.Fan(50, 0.02f);
            p.Pull = new(0, 0.12f, 0);
            p.Sway = 0.1f;
        });
        boat.Answers(Sounds.Toot_2, () => puffs.Play());
    }

    static void Sponge(SceneObject sponge)
    {
        sponge.Show("Sponge", Forms.Box(new(0.17f, 0.25f, 0.15f), 0.06f, 4), new(0, 0.125f, 0), "#F59DB4", ink: 4);
        foreach (var (x, y, size) in new[] { (0.025f, 0.055f, 0.02f), (0.04f, 0.155f, 0.014f), (-0.005f, 0.205f, 0.019f), (-0.02f, 0.105f, 0.016f), (-0.035f, 0.04f, 0.012f), (-0.05f, 0.17f, 0.013f) })
            sponge.Show("Hole", Forms.Ball(size, 14), new(x, y, -0.074f), "#D9748F", ink: 0).LocalScale = new(1, 1, 0.25f);
        var drops = new SceneObject("Drops", sponge) { LocalPosition = new(0, 0.1f, -0.1f) }.Add<ParticleSource>(p =>
        {
            Recipes.Drops(p);
            p.Loop = false;
            p.Bursts = [(0, 12)];
            p.Speed = (0.4f, 1.1f);
            p.Pull = new(0, -3, 0);
            p.Size = (0.02f, 0.05f);
        });
        // Small fingers need more room than it has.
        sponge.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(-0.03f, 0.14f, 0), new(0.3f, 0.34f, 0.2f), true));
        sponge.Answers(Sounds.Sponge_2, () => drops.Play());
    }
}
