namespace Places.Stories.TicklishCloud;

/// <summary>A kitchen garden in the heat of noon. Its lawn is as thirsty as its flowers.</summary>
static class NoonGarden
{
    static readonly Color Parched = new(1.32f, 0.98f, 0.95f);

    static readonly Surface Stripes = new("parasol", """
        void paint(inout Paint p)
        {
            float part = mod(floor((atan(atLocal.z, atLocal.x) / 6.28318 + 0.5) * 12.0), 2.0);
            p.colour.rgb = part > 0.5 ? vec3(1.0, 0.97, 0.9) : vec3(1.0, 0.42, 0.42);
        }
        """);

    /// <returns>The lawn, which <see cref="Refresh"/> makes green again.</returns>
    public static SceneObject Put(SceneObject all)
    {
        Outdoors.Ground(all, "Far", new(0, -1.2f, 66), 150, 60, (x, z) => 4 * Forms.Hill(x + 22, z, 20) + 5 * Forms.Hill(x - 12, z, 17) + 4 * Forms.Hill(x - 40, z, 18), "#6DBFB0", "#A5DDC0");
        Outdoors.Ground(all, "Wheat", new(0, -0.4f, 32), 110, 34, (x, z) => 2.3f * Forms.Hill(x + 14, z, 12) + 1.9f * Forms.Hill(x - 10, z, 12), "#E8BE4E", "#FBE07F");
        Outdoors.Ground(all, "Lawn", new(0, -0.03f, 8), 60, 24, static (_, _) => 0, "#78C455", "#A0DB63");
        var (green, apple) = (RoundTree.Form("#8ED75A", "#4DA94C", 0.7f), Forms.Ball(0.055f, 10));
        var apples = Apples(green);
        foreach (var (x, z, size) in new[] { (-4.9f, 7.5f, 1.45f), (5.2f, 8.5f, 1.5f), (-1.6f, 13, 1.2f) })
        {
            var tree = new SceneObject("Tree", all) { LocalPosition = new(x, -0.05f, z), LocalScale = new(size) };
            tree.Add<Model>(m => (m.Mesh, m.Material) = (green, new() { Name = "Tree", Ink = 5, Gloss = 0.1f }));
            tree.Add<Shadow>(s => s.Size = new Vector2(1.3f, 0.8f) * size);
            foreach (var place in apples) tree.Show("Apple", apple, place, "#F2554F", ink: 2);
            tree.Answers(Sounds.Rustle);
        }
        Fence(new("Fence", all) { LocalPosition = new(0, -0.03f, 1.9f) });
        var clouds = new SceneObject("Clouds", all);
        Clouds.Put(clouds);
        foreach (var cloud in clouds.Children) cloud.Answers(Sounds.Whoosh_1);
        Grass.Put(new("Grass", all), static (_, _) => -0.03f, 140);
        Can(new("Watering can", all));
        return all.Find("Lawn")!;
    }

    /// <summary>Places here and there on the side of the crown that the child sees.</summary>
    static List<Vector3> Apples(Mesh tree)
    {
        const float apart = 0.36f;
        var places = new List<Vector3>();
        for (var i = 0; i < tree.Positions.Length; i++)
            if (tree.Positions[i] is { Y: > 0.75f } place && tree.Normals[i].Z < -0.7f && !places.Exists(other => Vector3.Distance(other, place) < apart)) places.Add(place);
        return places;
    }

    /// <param name="share">0 is parched, 1 is green.</param>
    public static void Refresh(SceneObject lawn, float share) => lawn.Get<Model>()!.Tint = Color.Lerp(Parched, Color.White, share);

    /// <summary>Each part of it is a wooden bell.</summary>
    static void Fence(SceneObject fence)
    {
        var picket = Forms.Extruded([new(-0.07f, 0), new(0.07f, 0), new(0.07f, 0.52f), new(0, 0.62f), new(-0.07f, 0.52f)], 0.035f, 0.012f);
        string[] knocks = [Sounds.Knock_1, Sounds.Knock_2, Sounds.Knock_3];
        for (var part = -4; part < 4; part++)
        {
            var all = new SceneObject("Part", fence) { LocalPosition = new(part * 1.04f + 0.52f, 0, 0) };
            foreach (var y in new[] { 0.18f, 0.42f }) all.Show("Rail", Forms.Box(new(1.04f, 0.06f, 0.03f), 0.01f, 1), new(0, y, 0.035f), "#F3E6D2", ink: 2);
            for (var i = 0; i < 5; i++) all.Show("Picket", picket, new((i - 2) * 0.208f, 0, 0), "#FFFDF6", ink: 3);
            all.Answers(knocks[(part + 6) % 3]);
        }
    }

    /// <summary>There is only dust in it.</summary>
    static void Can(SceneObject can)
    {
        Garden.Watering.WateringCan.Show(can, "#5BA7E8");
        can.Add<Shadow>(s => s.Size = new(0.4f, 0.26f));
        var dust = new SceneObject("Dust", can) { LocalPosition = new(0.3f, 0.28f, -0.05f) }.Add<ParticleSource>(p =>
        {
            (p.PlaysItself, p.Picture, p.Tint) = (false, Media.Find<Picture>(Pictures.Puff), Color.Of("#E9D2A6C0"));
            p.Shape = EmitShape.Fan(80, 0.02f);
            p.Speed = (0.3f, 0.7f);
            p.Drag = 2;
            p.Life = (0.5f, 0.9f);
            p.Size = (0.05f, 0.12f);
        });
        can.Answers(Sounds.Clank_1, () => dust.Emit(8));
    }

    /// <summary>Under a finger it turns.</summary>
    /// <returns>The place below it.</returns>
    public static SceneObject Parasol(SceneObject parasol)
    {
        parasol.Show("Pole", Forms.Cylinder(0.026f, 1.98f, 0.01f, 16), new(0, 0.95f, 0), "#FFF6E4", ink: 3);
        var canopy = new SceneObject("Canopy", parasol) { LocalPosition = new(0, 1.72f, 0) };
        canopy.Add<Model>(m => (m.Mesh, m.Material) = (Forms.Lathe([new(0.66f, 0), new(0.6f, 0.07f), new(0.46f, 0.15f), new(0.25f, 0.21f), new(0, 0.235f)], 48), new(Stripes) { Ink = 4, Gloss = 0.05f, TwoSided = true }));
        parasol.Show("Knob", Forms.Ball(0.035f, 14), new(0, 1.97f, 0), "#FFD257", ink: 2);
        parasol.Add<Shadow>(s => s.Size = new(1.3f, 0.9f));
        // Flat, or it would take the touches of the cloud below it.
        canopy.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.12f, 0), new(1.3f, 0.26f, 0.02f), true));
        canopy.Answers(Sounds.Whoosh_1, () =>
        {
            canopy.StopMotion();
            canopy.Value(0, 360, 1.2f, turn => canopy.LocalAngles = new(0, turn, 0)).Ease(Ease.CubicOut);
        });
        return parasol;
    }
}
