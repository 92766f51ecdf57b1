using Places.Garden.Berries;

namespace Places.Games.Learning.NumbersGame;

/// <summary>Long beds of strawberries with straw between them, a windmill on the hill, and a scarecrow who can't keep his hat on. At dusk the lamp in his hand burns.</summary>
static class StrawberryField
{
    const float Bed = 1.15f;

    static readonly SkyLook
        Afternoon = new(Color.Of("#2F86D8"), Color.Of("#8CCBEE"), Color.Of("#FFF0C4")) { SunPlace = new(21, 15), SunSize = 2.4f, Cloud = Color.Of("#FFF7E4") },
        Dusk = new(Color.Of("#2B2470"), Color.Of("#8E4FA8"), Color.Of("#FF9E7A")) { SunPlace = new(-13, 2.2f), SunSize = 3.4f, Sun = Color.Of("#FFD08A"), Stars = 0.9f, Cloud = Color.Of("#C98BC0") };

    /// <summary>Beds that run away from the child: leaves with red dots, and straw between them.</summary>
    static readonly Surface Beds = new("beds", $$"""
        uniform float wind;
        float lot(vec2 p) { return fract(sin(dot(p, vec2(127.1, 311.7))) * 43758.5453); }
        void paint(inout Paint p)
        {
            float at = atWorld.x / {{Bed:0.0#}} + 0.5, far = smoothstep(5.0, 30.0, atWorld.z);
            float away = abs(fract(at) - 0.5) * 2.0;
            float edge = 0.56 + 0.07 * sin(atWorld.z * 5.3 + floor(at) * 2.1) + 0.05 * sin(atWorld.z * 13.7 + floor(at) * 5.0);
            float soft = max(fwidth(away) * 1.2, 0.05);
            float leaves = smoothstep(edge + soft, edge - soft, away) * smoothstep(1.0, 1.25, atWorld.z + 0.12 * sin(atWorld.x * 11.0));
            float straw = 0.5 + 0.5 * sin(atWorld.x * 61.0 + atWorld.z * 23.0 + 3.0 * sin(atWorld.z * 17.0 + atWorld.x * 9.0));
            vec3 ground = p.colour.rgb * mix(0.9 + 0.14 * straw, 0.95, far);
            vec2 cell = floor(atWorld.xz * 7.0), in_ = fract(atWorld.xz * 7.0) - 0.5;
            float leaf = lot(cell);
            vec3 green = mix(vec3(0.24, 0.52, 0.2), vec3(0.47, 0.74, 0.29), mix(0.35 + 0.5 * leaf * smoothstep(0.6, 0.1, length(in_)), 0.5, far) + 0.2 * (1.0 - away));
            float berry = step(0.72, lot(cell + 9.0)) * smoothstep(0.27, 0.2, length(in_ * vec2(1.0, 0.6))) * (1.0 - far);
            green = mix(green, vec3(0.93, 0.2, 0.25), berry);
            // A gust lifts the leaves and shows their pale undersides.
            green += 0.12 * wind * smoothstep(0.4, 1.0, sin(atWorld.x * 0.9 - now * 3.2 + atWorld.z * 0.25));
            p.colour.rgb = mix(ground, green, leaves);
        }
        """);

    static readonly Surface Waving = new("waving", null, """
        uniform float wind;
        void shape(inout vec3 place, inout vec3 normal)
        {
            place.x += place.y * place.y * (wind * 1.5 + wind * 0.7 * sin(now * 7.0 + toX.w * 3.0 + toZ.w));
            place.y -= place.y * wind * 0.12;
        }
        """);

    public static void Put(Scene scene, Gusts wind, bool dusk)
    {
        scene.Put("Sky").Add<Sky>(s => s.Look = dusk ? Dusk : Afternoon);
        scene.Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (dusk ? new(0.98f, 0.72f, 0.78f) : new(1.1f, 1.02f, 0.86f), dusk ? new(30, 34, 0) : new(44, -32, 0)));
        if (dusk) scene.Put("Air").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.66f, 0.54f, 0.92f)));
        var all = scene.Put("Field");

        Outdoors.Ground(all, "Far", new(0, -1.4f, 70), 170, 60, (x, z) => 5 * Forms.Hill(x + 30, z, 20) + 4.2f * Forms.Hill(x - 2, z, 17) + 6 * Forms.Hill(x - 40, z, 19), "#8CC6C4", "#BFE3C8");
        Outdoors.Ground(all, "Hills", new(0, -0.6f, 40), 120, 36, (x, z) => 3.6f * Forms.Hill(x - 11, z, 10) + 2.3f * Forms.Hill(x + 16, z, 13), "#9BC766", "#D5E07C");
        var beds = new Material(Beds) { Name = "Beds", Color = Color.Of("#E9C878"), Ink = 0, Gloss = 0, Rim = 0 };
        var ground = Forms.Ground(60, 30);
        new SceneObject("Beds", all) { LocalPosition = new(0, -0.03f, 11) }.Add<Model>(m => (m.Mesh, m.Material) = (ground, beds));
        wind.Plants.Add(beds);
        beds.Set("wind", 0.2f);

        Bushes(all, wind);
        Trees(all);
        Clouds.Put(new("Clouds", all));
        Mill(new("Mill", all) { LocalPosition = new(-8.5f, 1.2f, 40), LocalScale = new(1.9f) }, wind);
        Scarecrow.Put(new("Scarecrow", all) { LocalPosition = new(3.3f, 0, 6.2f), Angles = new(0, 172, 0) }, wind, dusk);
        if (dusk) Fireflies(new("Fireflies", all));
    }

    /// <summary>The first plants of each bed.</summary>
    static void Bushes(SceneObject all, Gusts wind)
    {
        var builder = new MeshBuilder();
        // Three leaflets on each stalk, the outer ones lower.
        for (var i = 0; i < 9; i++)
        {
            var (angle, far) = (i * 2.4f, 0.03f + i * 0.02f);
            for (var part = -1; part <= 1; part++)
            {
                builder.Color = Color.Of((i + part) % 3 == 0 ? "#8BD35A" : (i + part) % 3 == 1 ? "#69BA45" : "#4F9E3A");
                builder.Add(Leaf, Matrix4x4.CreateTranslation(0, 0, 0.055f) * Matrix4x4.CreateRotationY(part * 1.15f) * Matrix4x4.CreateRotationX(0.25f + far) * Matrix4x4.CreateTranslation(0, 0.24f - far * 0.95f, far) * Matrix4x4.CreateRotationY(angle));
            }
        }
        foreach (var (x, y, z) in new[] { (-0.15f, 0.085f, -0.23f), (0.07f, 0.07f, -0.26f), (0.22f, 0.1f, -0.17f) })
        {
            builder.Color = Color.Of("#F0384A");
            builder.Add(Fruit, Matrix4x4.CreateTranslation(x, y, z));
            builder.Color = Color.Of("#4F9E3A");
            builder.Add(Cap, Matrix4x4.CreateTranslation(x, y + 0.036f, z));
        }
        foreach (var (x, y, z) in new[] { (-0.02f, 0.29f, -0.07f), (-0.2f, 0.2f, -0.13f) })
        {
            builder.Color = Color.White;
            for (var i = 0; i < 5; i++) builder.Add(Cap, Matrix4x4.CreateTranslation(MathF.Sin(i * MathF.Tau / 5) * 0.026f, MathF.Cos(i * MathF.Tau / 5) * 0.026f, 0) * Matrix4x4.CreateTranslation(x, y, z));
            builder.Color = Color.Of("#FFCB3D");
            builder.Add(Cap, Matrix4x4.CreateScale(0.7f) * Matrix4x4.CreateTranslation(x, y, z - 0.016f));
        }
        var bush = builder.Done("strawberry bush", 80);
        var leaves = new Material(Waving) { Name = "Bush", Ink = 3, Gloss = 0.1f, Rim = 0.25f };
        leaves.Set("wind", 0.2f);
        wind.Plants.Add(leaves);
        for (var row = -3; row <= 3; row++)
            for (var i = 0; i < 2; i++)
            {
                var place = new Vector3(row * Bed + World.Looks.Float(-0.06f, 0.06f), -0.03f, 1.45f + i * 0.75f + World.Looks.Float(-0.08f, 0.08f));
                new SceneObject("Bush", all) { LocalPosition = place, LocalScale = new(World.Looks.Float(1.25f, 1.6f)) }.Add<Model>(m => (m.Mesh, m.Material) = (bush, leaves));
            }
    }

    static readonly Mesh Leaf = Flat(0.058f, new(0.85f, 0.22f, 1.15f)), Cap = Flat(0.024f, new(1, 0.7f, 0.6f)),
        Fruit = Forms.Lathe([new(0.001f, -0.06f), new(0.024f, -0.04f), new(0.043f, 0), new(0.042f, 0.022f), new(0.001f, 0.036f)], 8, 80);

    static Mesh Flat(float size, Vector3 stretch)
    {
        var flat = new MeshBuilder();
        flat.Add(Forms.Ball(size, 6), Matrix4x4.CreateScale(stretch));
        return flat.Done("leaf", 90);
    }

    static void Trees(SceneObject all)
    {
        var (green, gold) = (RoundTree.Form("#7CC65A", "#4DA146", 0.75f), RoundTree.Form("#D9E368", "#A6C843", 0.6f));
        foreach (var (mesh, x, z, size) in new[] { (green, -15.5f, 27f, 2.6f), (gold, -13f, 28f, 2f), (green, 3.2f, 28f, 2.3f), (gold, 5.4f, 29f, 1.8f), (green, 13.5f, 27f, 2.8f), (gold, 16.5f, 28f, 2.2f) })
            new SceneObject("Tree", all) { LocalPosition = new(x, -0.1f, z), LocalScale = new(size), Angles = new(0, x * 20, 0) }.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Name = "Tree", Ink = 4, Gloss = 0.1f }));
    }

    static void Mill(SceneObject mill, Gusts wind)
    {
        mill.Show("Tower", Forms.Cone(0.62f, 2.2f, 0.42f, 0.05f, 20), new(0, 1, 0), "#FFF4E0", ink: 3);
        mill.Show("Roof", Forms.Cone(0.56f, 0.6f, 0, 0.04f, 20), new(0, 2.35f, 0), "#E2574C", ink: 3);
        mill.Show("Door", Forms.Capsule(0.16f, 0.66f, 14), new(0, 0.25f, -0.56f), "#8A5A3C", ink: 2).LocalScale = new(1, 1, 0.4f);
        var sails = new SceneObject("Sails", mill) { LocalPosition = new(0, 2, -0.62f) };
        sails.Show("Hub", Forms.Ball(0.1f, 12), default, "#8A5A3C", ink: 2);
        for (var i = 0; i < 4; i++)
        {
            var arm = new SceneObject("Arm", sails) { LocalAngles = new(0, 0, i * 90) };
            arm.Show("Beam", Forms.Box(new(0.06f, 1.5f, 0.04f), 0.01f), new(0, 0.75f, 0), "#8A5A3C", ink: 2);
            arm.Show("Cloth", Forms.Box(new(0.3f, 1.1f, 0.02f), 0.01f), new(0.17f, 0.9f, 0), i % 2 == 0 ? "#FFFFFF" : "#FFD5C8", ink: 2);
        }
        sails.Add<MillSails>(s => s.Wind = wind);
    }

    static void Fireflies(SceneObject all)
    {
        all.LocalPosition = new(0, 0.7f, 1.6f);
        all.Add<ParticleSource>(p =>
        {
            p.Rate = 5;
            p.Ahead = 5;
            p.Life = (3, 6);
            p.Speed = (0.02f, 0.1f);
            p.Sway = 0.5f;
            (p.Shape, p.Size, p.Glow, p.Tint) = (EmitShape.Box(6, 1.3f, 2.4f), (0.035f, 0.07f), 1, Color.Of("#FFF09A"));
            p.SizeOverLife = Curve.Smooth((0, 0), (0.2f, 1), (0.4f, 0.3f), (0.6f, 1), (0.8f, 0.4f), (1, 0));
        });
    }
}

/// <summary>They turn as fast as the wind blows.</summary>
sealed class MillSails : Component
{
    float speed;

    public Gusts Wind { get; set; } = null!;

    public override void OnFrame()
    {
        speed += (Wind.At(3) * 190 - speed) * Clock.Delta;
        Object.TurnBy(0, 0, -speed * Clock.Delta);
    }
}
