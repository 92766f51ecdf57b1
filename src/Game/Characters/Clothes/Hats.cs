namespace Game.Characters.Clothes;

/// <summary>What the friends wear on their heads. A hat's name is the one by which wardrobe, blocks and server know it.</summary>
static class Hats
{
    public static void List()
    {
        Hat("PartyHat", hat =>
        {
            Part(hat, Forms.Cone(0.1f, 0.22f, 0.012f), new(0, 0.1f, 0), "#FF6FA8");
            foreach (var (y, r) in new[] { (0.05f, 0.086f), (0.12f, 0.056f) }) Part(hat, Forms.Cylinder(r, 0.022f, 0.008f), new(0, y, 0), "#FFE14D");
            Part(hat, Forms.Ball(0.034f), new(0, 0.215f, 0), "#5FD0F5");
        });
        Hat("Crown", hat =>
        {
            Part(hat, Forms.Cylinder(0.105f, 0.06f, 0.012f), new(0, 0.02f, 0), "#FFC93C", 0.8f);
            Around(6, 0.09f, at =>
            {
                Part(hat, Forms.Cone(0.03f, 0.09f, 0.006f), at with { Y = 0.075f }, "#FFC93C", 0.8f);
                Part(hat, Forms.Ball(0.014f), at with { Y = 0.125f }, "#FF5B6E", 0.9f);
            });
        });
        Hat("Cap", hat =>
        {
            Part(hat, Forms.Ball(), new(0, 0.01f, 0), "#3FA9F5").LocalScale = new(0.25f, 0.2f, 0.25f);
            Part(hat, Forms.Ball(), new(0, 0.008f, 0.13f), "#2C7FD0").LocalScale = new(0.2f, 0.025f, 0.19f);
            Part(hat, Forms.Ball(0.016f), new(0, 0.112f, 0), "#FFE14D");
        });
        Hat("WizardHat", hat =>
        {
            Part(hat, Forms.Cylinder(0.17f, 0.02f, 0.01f), default, "#6D4BD1");
            Part(hat, Forms.Tube([new(0, 0, 0), new(0, 0.1f, 0), new(0.01f, 0.19f, -0.01f), new(0.05f, 0.27f, -0.02f)], t => 0.1f * (1 - t) + 0.012f), default, "#7F5BE8");
            Part(hat, Forms.Cylinder(0.104f, 0.03f, 0.01f), new(0, 0.022f, 0), "#FFD23F");
        });
        Hat("ChefHat", hat =>
        {
            Part(hat, Forms.Cylinder(0.095f, 0.1f, 0.015f), new(0, 0.04f, 0), "#FFFFFF");
            Around(6, 0.065f, at => Part(hat, Forms.Ball(0.062f), at with { Y = 0.115f }, "#FFFFFF"));
            Part(hat, Forms.Ball(0.075f), new(0, 0.13f, 0), "#FFFFFF");
        });
        Hat("StrawHat", hat =>
        {
            Part(hat, Forms.Cylinder(0.19f, 0.018f, 0.009f), default, "#FFD98A");
            Part(hat, Forms.Ball(), new(0, 0.01f, 0), "#FFD98A").LocalScale = new(0.23f, 0.2f, 0.23f);
            Part(hat, Forms.Cylinder(0.118f, 0.03f, 0.01f), new(0, 0.02f, 0), "#FF6B6B");
        });
        Hat("WoollyHat", hat =>
        {
            Part(hat, Forms.Ball(), new(0, 0.01f, 0), "#5CCB7A").LocalScale = new(0.26f, 0.24f, 0.26f);
            Part(hat, Forms.Cylinder(0.135f, 0.05f, 0.024f), new(0, 0.012f, 0), "#FFFFFF");
            Part(hat, Forms.Ball(0.045f), new(0, 0.145f, 0), "#FFFFFF");
        });
        Hat("FlowerWreath", hat => Around(9, 0.115f, at =>
        {
            var color = at.X < -0.04f ? "#FF8FB8" : at.X > 0.04f ? "#FFE14D" : "#FFFFFF";
            Part(hat, Forms.Ball(), at with { Y = 0.006f }, "#62C36A").LocalScale = new(0.085f, 0.03f, 0.06f);
            Part(hat, Forms.Ball(), at * 1.08f + new Vector3(0, 0.028f, 0), color).LocalScale = new(0.062f, 0.045f, 0.062f);
            Part(hat, Forms.Ball(0.013f), at * 1.12f + new Vector3(0, 0.052f, 0), "#FF9D42");
        }));
    }

    static void Hat(string name, Action<SceneObject> make) => Template.List(name, () =>
    {
        var hat = new SceneObject(name);
        make(hat);
        return hat;
    });

    static void Around(int count, float radius, Action<Vector3> put)
    {
        for (var i = 0; i < count; i++) put(new Vector3(MathF.Sin(i * MathF.Tau / count), 0, MathF.Cos(i * MathF.Tau / count)) * radius);
    }

    static SceneObject Part(SceneObject hat, Mesh mesh, Vector3 at, string color, float gloss = 0.15f)
    {
        var part = new SceneObject("Part", hat) { LocalPosition = at };
        part.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Color = Color.Of(color), Gloss = gloss }));
        return part;
    }
}
