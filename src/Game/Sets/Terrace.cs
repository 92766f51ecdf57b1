namespace Game.Sets;

/// <summary>A terrace high over the evening hills. Its railing is a xylophone, and the moon snores.</summary>
static class Terrace
{
    public const float Railing = 2.1f;

    static readonly SkyLook Dusk = new(Color.Of("#2B2B78"), Color.Of("#A765B5"), Color.Of("#FFB98C")) { SunSize = 0, Stars = 0.5f };
    static readonly SkyLook Night = new(Color.Of("#12143F"), Color.Of("#252B70"), Color.Of("#454A9E")) { SunSize = 0, Stars = 1.2f };

    static readonly Surface Planks = new("planks", """
        void paint(inout Paint p)
        {
            float plank = atWorld.x * 2.6;
            float edge = min(fract(plank), 1.0 - fract(plank));
            p.colour.rgb *= (0.95 + 0.06 * sin(floor(plank) * 12.9)) * mix(0.7, 1.0, smoothstep(0.012, 0.04, edge));
        }
        """);

    public static DuskLight PutLight(Scene scene)
    {
        var sky = scene.Put("Sky").Add<Sky>(s => s.Look = Dusk);
        var sun = scene.Put("Afterglow").Add<Light>(l => (l.Color, l.Object.Angles) = (new(0.98f, 0.74f, 0.72f), new(24, 38, 0)));
        var room = scene.Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.72f, 0.62f, 0.92f)));
        return scene.Put("Light").Add<DuskLight>(l => (l.Sky, l.Dusk, l.Night, l.Lights) = (sky, Dusk, Night, [sun, room]));
    }

    public static void Put(SceneObject all)
    {
        var dome = Forms.Lathe([.. Enumerable.Range(0, 9).Select(i => new Vector2(MathF.Cos(i * MathF.PI / 16), MathF.Sin(i * MathF.PI / 16)))], 36);
        foreach (var (x, y, z, wide, tall, color) in new[]
        {
            (-26f, -4f, 62f, 30f, 10f, "#8E6BB8"), (16, -4, 64, 34, 12.5f, "#8464B4"), (-8, -4, 48, 20, 7.6f, "#6C56A6"), (24, -4, 46, 20, 8.2f, "#6650A0"), (5, -4, 34, 17, 5.4f, "#4F4690"),
            (-19, -4, 34, 15, 6.2f, "#4A4189")
        })
            Dull(all.Show("Hill", dome, new(x, y, z), color, ink: 0)).LocalScale = new(wide, tall, 4);
        // A village lies in the valley.
        for (var i = 0; i < 22; i++)
        {
            var (x, y) = (-9.5f + i % 11 * 0.62f + i / 11 * 9.8f + MathF.Sin(i * 7.1f) * 0.25f, 1.05f + MathF.Sin(i * 3.7f) * 0.34f);
            all.Show("Window", Forms.Ball(0.075f, 8), new(x, y, 29), i % 3 == 0 ? "#FFC46B" : "#FFE39A", ink: 0, glow: 1);
        }
        // There is no moon: it would sleep with the same face as the lanterns, and be tapped like them.

        var floor = new SceneObject("Planks", all) { LocalPosition = new(0, -0.08f, -0.6f) };
        floor.Add<Model>(m => (m.Mesh, m.Material) = (Forms.Box(new(16, 0.1f, 7), 0.01f), new(Planks) { Color = Color.Of("#C98B6B"), Ink = 0, Gloss = 0, Rim = 0 }));
        new SceneObject("Fireflies", all) { LocalPosition = new(0, 0.8f, 3) }.Add<ParticleSource>(p =>
        {
            (p.Rate, p.Life, p.Glow, p.Tint) = (2.2f, (3, 6), 1, Color.Of("#F3FF9A"));
            (p.Shape, p.Speed, p.Sway, p.Pull) = (EmitShape.Box(7, 1.2f), (0.05f, 0.2f), 0.3f, new(0, 0.05f, 0));
            (p.Size, p.SizeOverLife) = ((0.05f, 0.09f), Curve.Smooth((0, 0), (0.2f, 1), (0.4f, 0.3f), (0.6f, 1), (0.8f, 0.3f), (1, 0)));
        });
        Balusters(new("Railing", all) { LocalPosition = new(0, 0, Railing) });
    }

    static SceneObject Dull(SceneObject thing)
    {
        (thing.Get<Model>()!.Material.Gloss, thing.Get<Model>()!.Material.Rim) = (0, 0);
        return thing;
    }

    /// <summary>A closed eye or a smile, drawn as a line that hangs through.</summary>
    public static Mesh Arc(float wide, float thick) =>
        Forms.Tube([.. Enumerable.Range(0, 7).Select(i => new Vector3((i / 3f - 1) * wide, -MathF.Sin(i * MathF.PI / 6) * wide * 0.45f, 0))], _ => thick, 8);

    static void Balusters(SceneObject railing)
    {
        const int count = 27;
        const float gap = 0.34f;
        string[] notes = [Sounds.Flower_1, Sounds.Flower_2, Sounds.Flower_3, Sounds.Flower_4, Sounds.Flower_5];
        var pillar = Forms.Lathe([new(0.07f, 0), new(0.07f, 0.05f), new(0.035f, 0.1f), new(0.075f, 0.24f), new(0.035f, 0.42f), new(0.065f, 0.47f), new(0.065f, 0.52f)], 10);
        for (var i = 0; i < count; i++)
        {
            var baluster = railing.Show("Baluster", pillar, new((i - count / 2) * gap, 0, 0), i % 2 == 0 ? "#FFF1E2" : "#FFE3DC", ink: 2);
            baluster.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 0.28f, 0), new(gap, 0.6f, 0.2f)));
            baluster.Add<Springy>(s => s.Sound = Media.Find<Sound>(notes[(i + 3) % notes.Length]));
        }
        railing.Show("Rail", Forms.Box(new(count * gap, 0.08f, 0.2f), 0.03f), new(0, 0.56f, 0), "#FFF1E2", ink: 3);
        railing.Show("Foot", Forms.Box(new(count * gap, 0.06f, 0.22f), 0.02f), default, "#F2CDBB", ink: 2);
    }

    /// <summary>A round table with a cloth to the floor.</summary>
    public static SceneObject Table(SceneObject table)
    {
        table.Show("Cloth", Forms.Cone(0.48f, 0.4f, 0.42f, 0.02f, 40), new(0, 0.2f, 0), "#FFF6EA");
        table.Show("Hem", Forms.Cone(0.492f, 0.07f, 0.482f, 0.01f, 40), new(0, 0.035f, 0), "#FF8FA8", ink: 2);
        table.Show("Top", Forms.Cylinder(0.435f, 0.03f, 0.012f, 40), new(0, 0.405f, 0), "#FFFFFF", ink: 2);
        string[] colors = ["#FFC94D", "#6FC9E8", "#B694F0"];
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos((i * 24 - 96) * Calc.ToRadians);
            table.Show("Dot", Forms.Ball(0.035f, 12), new(sin * 0.455f, 0.16f + i % 2 * 0.12f, -cos * 0.455f), colors[i % 3], ink: 0).LocalScale = new(1, 1, 0.35f);
        }
        table.Add<Shadow>(s => s.Size = new(1.1f, 0.8f));
        table.Add<WalkObstacle>(o => o.Radius = 0.5f);
        table.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 0.2f, 0), new(0.9f, 0.42f, 0.8f)));
        table.Add<Springy>(s => (s.Give, s.Sound) = (0.08f, Media.Find<Sound>(Sounds.Knock_2)));
        return table;
    }

    /// <summary>A pot with flowers. Under a finger it sneezes.</summary>
    public static void Flowers(SceneObject pot)
    {
        pot.Show("Pot", Forms.Cone(0.15f, 0.26f, 0.2f, 0.02f, 28), new(0, 0.13f, 0), "#E8795A", ink: 4);
        pot.Show("Rim", Forms.Cylinder(0.215f, 0.06f, 0.02f, 28), new(0, 0.27f, 0), "#F28F6C", ink: 3);
        foreach (var (x, y, z, size, color) in new[]
        {
            (-0.13f, 0.5f, 0f, 0.1f, "#FF7FA6"), (0.12f, 0.54f, 0.02f, 0.11f, "#FFD45E"), (0f, 0.68f, 0.05f, 0.12f, "#B99BFF"), (-0.02f, 0.42f, -0.08f, 0.09f, "#FFFFFF")
        })
        {
            pot.Show("Stalk", Forms.Tube([new(x * 0.3f, 0.28f, z), new(x, y, z)], _ => 0.014f, 6), default, "#4E9A5C", ink: 2);
            for (var i = 0; i < 5; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 72 * Calc.ToRadians);
                pot.Show("Petal", Forms.Ball(size * 0.55f, 10), new(x + sin * size * 0.62f, y + cos * size * 0.62f, z), color, ink: 2).LocalScale = new(1, 1, 0.5f);
            }
            pot.Show("Heart", Forms.Ball(size * 0.4f, 12), new(x, y, z - 0.035f), "#FFE9A8", ink: 1);
        }
        pot.Add<Shadow>(s => s.Size = new(0.5f, 0.36f));
        pot.Add<WalkObstacle>(o => o.Radius = 0.22f);
        pot.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 0.4f, 0), new(0.5f, 0.85f, 0.4f)));
        pot.Add<Springy>(s => s.Sound = Media.Find<Sound>(Sounds.Sneeze));
    }
}
