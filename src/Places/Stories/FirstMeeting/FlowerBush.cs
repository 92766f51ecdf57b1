namespace Places.Stories.FirstMeeting;

/// <summary>A bush that is just high enough for Zimble, except for his feelers.</summary>
static class FlowerBush
{
    const float Tall = 0.78f, Wide = 0.62f;

    public static void Put(SceneObject bush)
    {
        var clay = new Clay([("Bush", Vector3.Zero)]) { Cell = 0.026f };
        var (leaves, shine) = (clay.Flesh(Color.Of("#4FA957"), 0.06f), clay.Flesh(Color.Of("#86CF66"), 0.09f));
        foreach (var (x, y, z, size) in new[] { (-0.36f, 0.2f, 0f, 0.25f), (0.36f, 0.2f, 0, 0.25f), (0, 0.24f, -0.05f, 0.32f), (-0.2f, 0.45f, 0.02f, 0.26f), (0.22f, 0.44f, 0.02f, 0.26f) })
            leaves.Ball("Bush", new(x, y, z), new(size, size * 0.92f, size * 0.8f));
        foreach (var (x, y, z, size) in new[] { (-0.17f, 0.6f, 0f, 0.17f), (0.16f, 0.6f, 0, 0.18f), (-0.4f, 0.34f, -0.04f, 0.14f), (0.42f, 0.33f, -0.04f, 0.13f) })
            shine.Ball("Bush", new(x, y, z), new(size, size * 0.85f, size * 0.8f));
        var skin = clay.Bake("flower bush");
        bush.Add<Model>(m => (m.Mesh, m.Material) = (skin, new() { Name = "Bush", Ink = 5, Gloss = 0.1f }));
        Leaves(bush, skin);
        foreach (var (x, y, z) in new[] { (-0.36f, 0.3f, -0.23f), (-0.12f, 0.2f, -0.33f), (0.15f, 0.38f, -0.3f), (0.38f, 0.2f, -0.22f), (-0.2f, 0.52f, -0.22f), (0.3f, 0.55f, -0.18f) })
        {
            var blossom = new SceneObject("Blossom", bush) { LocalPosition = new(x, y, z - 0.035f) };
            for (var i = 0; i < 5; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 72 * Calc.ToRadians);
                blossom.Show("Petal", Forms.Ball(0.026f, 10), new(sin * 0.032f, cos * 0.032f, 0), "#FFFFFF", ink: 2).LocalScale = new(1, 1, 0.5f);
            }
            blossom.Show("Heart", Forms.Ball(0.02f, 10), new(0, 0, -0.012f), "#FFB9CF", ink: 1);
        }
        bush.LocalScale = new(1.12f);
        bush.Add<Shadow>(s => s.Size = new(1.3f, 0.7f));
        bush.Add<WalkObstacle>(o => o.Radius = 0.4f);
        bush.Add<InteractableObject>();
        bush.Add<BoxShape>(b => b.Trigger = true);
        Hide(bush, somebody: false);
        bush.Add<Speaker>();
        var petals = Dawn.Petals(new("Petals", bush) { LocalPosition = new(0, 0.5f, -0.3f) });
        bush.Answers(Sounds.Rustle, () => petals.Emit(8));
    }

    /// <summary>With somebody behind it one can also touch his feelers.</summary>
    public static void Hide(SceneObject bush, bool somebody)
    {
        var (box, tall) = (bush.Get<BoxShape>()!, somebody ? Tall * 1.4f : Tall);
        (box.Center, box.Size) = (new(0, tall / 2, 0), new(Wide * 2, tall, 0.5f));
    }

    /// <summary>Single ones here and there on its skin, lighter towards the top.</summary>
    static void Leaves(SceneObject bush, Mesh skin)
    {
        const float apart = 0.085f;
        var leaf = Forms.Extruded([.. Enumerable.Range(0, 12).Select(i => i * MathF.Tau / 12).Select(a => new Vector2(MathF.Sin(a) * 0.021f * (1 - 0.25f * MathF.Cos(a)), -MathF.Cos(a) * 0.04f))], 0.01f, 0.004f);
        var places = new List<Vector3>();
        for (var i = 0; i < skin.Positions.Length; i++)
        {
            var (place, way) = (skin.Positions[i], skin.Normals[i]);
            if (way.Z > -0.1f || place.Y < 0.12f || places.Exists(other => Vector3.Distance(other, place) < apart)) continue;
            places.Add(place);
            var thing = bush.Show("Leaf", leaf, place + way * 0.004f, place.Y > 0.5f ? "#8ED070" : places.Count % 2 == 0 ? "#69BB5F" : "#5DB058", ink: 1);
            thing.LocalTurn = Turns.Look(-way) * Turns.Of(0, 0, places.Count * 67 % 90 - 45);
        }
    }
}
