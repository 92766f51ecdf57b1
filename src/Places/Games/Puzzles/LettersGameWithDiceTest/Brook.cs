namespace Places.Games.Puzzles.LettersGameWithDiceTest;

/// <summary>A brook in the first light, seen from above, with twelve stones in it. The sun is seen only in the water. It rises while somebody comes nearer to his breakfast.</summary>
sealed class Brook : Component
{
    public const int Stones = 12;
    const float Wide = 1.5f;

    static readonly string[] Notes = [Sounds.Flower_1, Sounds.Flower_2, Sounds.Flower_3, Sounds.Flower_4, Sounds.Flower_5];
    static readonly Vector3[] Course = [new(-3.4f, 0, -5), new(-2.75f, 0, -2.6f), new(-1.95f, 0, -1), new(0, 0, 0.05f), new(1.65f, 0, 0.95f), new(2.1f, 0, 2.6f), new(0.9f, 0, 5), new(0.6f, 0, 9), new(2.4f, 0, 14), new(1, 0, 24)];

    /// <summary>Waves run down the brook, and the sun glitters on them.</summary>
    static readonly Surface Water = new("brook", """
        uniform float dawn;
        void paint(inout Paint p)
        {
            float along = spot.x, across = spot.y * 2.0 - 1.0;
            vec3 deep = mix(vec3(0.42, 0.5, 0.86), vec3(0.25, 0.66, 0.9), dawn), light = mix(vec3(1.0, 0.83, 0.8), vec3(0.92, 0.98, 1.0), dawn);
            p.colour.rgb = mix(deep, light, 0.3 * across * across);
            float lane = across * 4.5 + 0.4 * sin(along * 1.9 + now * 0.5);
            float run = fract(along * 0.5 + now * 0.16 + floor(lane) * 0.37);
            float streak = smoothstep(0.1, 0.05, abs(fract(lane) - 0.5)) * smoothstep(0.0, 0.12, run) * smoothstep(0.5, 0.3, run);
            p.colour.rgb = mix(p.colour.rgb, light, streak * 0.7);
            p.colour.rgb = mix(p.colour.rgb, light, smoothstep(0.88, 0.93, abs(across) + 0.025 * sin(along * 9.0 + now)));
            p.lit = 0.25;
        }
        """);

    static readonly SkyLook Sky = new(Color.Of("#8B93DC"), Color.Of("#F7B7C0"), Color.Of("#FFDDB0")) { SunSize = 0 };
    static readonly Color DawnKey = new(0.98f, 0.76f, 0.7f), DayKey = new(1.14f, 1, 0.84f), DawnRoom = new(0.72f, 0.66f, 0.94f), DayRoom = new(0.8f, 0.8f, 0.9f);

    readonly List<SceneObject> stones = [];
    Material water = null!;
    SceneObject sun = null!;
    Light key = null!, room = null!;
    Rail bed = null!;
    float light, goal;

    /// <summary>No grass grows here: the middle of each place, and half its size.</summary>
    public IReadOnlyList<(Vector3 Middle, Vector2 Half)> Mown { get; set; } = [];
    /// <summary>The places on which one can stand, in the order of the way.</summary>
    public IReadOnlyList<SceneObject> Steps => stones;

    public override void OnWake()
    {
        Object.Scene.Put("Sky").Add<Sky>(s => s.Look = Sky);
        key = Object.Scene.Put("Sunlight").Add<Light>(l => l.Object.Angles = new(30, 48, 0));
        room = Object.Scene.Put("Air").Add<Light>(l => l.Kind = LightKind.Room);
        Object.AddNoise(Sounds.GarageMorningBirds, 0.2f);
        bed = Rail.Smooth(Course);
        Outdoors.Ground(Object, "Meadow", new(0, -0.05f, 8), 60, 30, static (_, _) => 0, "#6FBF5A", "#B4DE74");
        Object.Show("Sand", Ribbon(Wide + 0.34f), new(0, -0.035f, 0), "#EBD3A0", ink: 0);
        water = new(Water) { Name = "Brook", Ink = 0, Gloss = 0, Rim = 0 };
        new SceneObject("Water", Object) { LocalPosition = new(0, -0.025f, 0) }.Add<Model>(m => (m.Mesh, m.Material) = (Ribbon(Wide), water));
        PutSun();
        for (var i = 0; i < Stones; i++) PutStone(i);
        PutMeadow();
        Shine();
    }

    /// <summary>A strip along the course of the brook.</summary>
    Mesh Ribbon(float wide)
    {
        const int parts = 160;
        var mesh = new MeshBuilder();
        for (var i = 0; i <= parts; i++)
        {
            var at = bed.Length * i / parts;
            var (middle, way) = (bed.At(at), bed.DirectionAt(at));
            var side = new Vector3(-way.Z, 0, way.X) * wide / 2 * (1 + 0.07f * MathF.Sin(at * 2.7f));
            mesh.Corner(middle + side, new(at, 0));
            mesh.Corner(middle - side, new(at, 1));
            if (i > 0) mesh.Quad(i * 2 - 2, i * 2, i * 2 + 1, i * 2 - 1);
        }
        return mesh.Done("brook");
    }

    /// <summary>Its picture in the water, still sleepy.</summary>
    void PutSun()
    {
        sun = new SceneObject("Sun", Object) { LocalPosition = new(1.9f, -0.015f, 3.35f), LocalScale = new(0.42f, 0.02f, 0.63f) };
        sun.Show("Disc", Forms.Ball(1, 40), default, "#FFD26B", ink: 0, glow: 1);
        foreach (var side in new[] { -1, 1 })
        {
            sun.Show("Eye", Forms.Ball(0.13f, 16), new(side * 0.35f, 1, 0.15f), "#8A4F22", ink: 0);
            sun.Show("Cheek", Forms.Ball(0.16f, 16), new(side * 0.58f, 0.9f, -0.15f), "#FF9E73", ink: 0, glow: 0.8f);
        }
        sun.Show("Smile", Forms.Tube([.. Enumerable.Range(-4, 9).Select(static i => new Vector3(i * 0.07f, 1, i * i * 0.012f - 0.32f))], static _ => 0.05f, 8), default, "#8A4F22", ink: 0);
        sun.Add<BallShape>(b => (b.Radius, b.Trigger) = (1, true));
        sun.Answers(Sounds.Giggle_1);
    }

    void PutStone(int number)
    {
        var share = number / (Stones - 1f);
        var place = new Vector3(float.Lerp(-2.28f, 1.82f, share), 0, float.Lerp(-1.14f, 1.05f, share) + 0.14f * MathF.Sin(number * 2.4f));
        var stone = new SceneObject($"Stone{number + 1}", Object) { LocalPosition = place };
        var look = stone.Show("Look", StoneForm, new(0, -0.03f, 0), number % 3 == 0 ? "#F3E3D2" : number % 3 == 1 ? "#E4DCEE" : "#D9E3EA", ink: 4);
        look.LocalScale = new(0.158f + number % 2 * 0.01f, 0.055f, 0.135f);
        stone.Show("Shade", RingForm, new(0.015f, -0.021f, -0.035f), "#3F5DAE", ink: 0).LocalScale = new(0.17f, 0.5f, 0.145f);
        stone.Show("Foam", RingForm, new(0, -0.024f, -0.01f), "#F4F9FF", ink: 0).LocalScale = new(0.2f, 0.5f, 0.18f);
        stone.Add<Speaker>(s => s.Pitch = 0.8f + number * 0.07f);
        stone.Add<BoxShape>(b => (b.Size, b.Trigger) = (new(0.4f, 0.12f, 0.34f), true));
        stone.Answers(Notes[number % 2]);
        stones.Add(stone);
    }

    static readonly Mesh StoneForm = Forms.Ball(1, 24), RingForm = Forms.Cylinder(1, 0.004f, 0, 32);

    void PutMeadow()
    {
        var (pink, green) = (RoundTree.Form("#FFC6DA", "#F793B8", 0.75f), RoundTree.Form("#A9DB6E", "#6DB95A", 0.6f));
        foreach (var (mesh, x, z, size) in new[] { (pink, -2.5f, 2.1f, 1.05f), (green, -0.9f, 4.4f, 1.2f), (pink, 4.4f, 4.2f, 1.2f), (green, -4.6f, 3.6f, 1.3f), (green, 3.6f, 7.4f, 1.3f), (pink, -3, 7, 1.4f) })
        {
            var tree = new SceneObject("Tree", Object) { LocalPosition = new(x, -0.05f, z), LocalScale = new(size), LocalAngles = new(0, x * 30, 0) };
            tree.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Name = "Tree", Ink = 5, Gloss = 0.1f }));
            tree.Add<Shadow>(s => (s.Size, s.Strength) = (new Vector2(0.85f, 0.6f) * size, 0.25f));
            tree.Answers(Sounds.Rustle);
        }
        var grass = new SceneObject("Grass", Object);
        Grass.Put(grass, static (_, _) => -0.04f, 260);
        foreach (var tuft in grass.Children.ToArray())
        {
            var at = tuft.Position;
            if (Vector3.Distance(bed.At(bed.Nearest(at)), at) < Wide / 2 + 0.25f || Mown.Any(place => MathF.Abs(at.X - place.Middle.X) < place.Half.X && MathF.Abs(at.Z - place.Middle.Z) < place.Half.Y)) tuft.Destroy();
        }
        foreach (var (x, z, tone, petal, deep) in new[] { (-1.2f, 1.15f, 1, "#FF9EC0", "#F0628F"), (-0.55f, 1.5f, 3, "#FFD45E", "#F5A32F"), (-3.1f, 0.9f, 5, "#C3A6F7", "#9069DE"), (0.35f, 2.1f, 2, "#8FD0F5", "#4A9FE0") })
            new SceneObject("Flower", Object) { LocalPosition = new(x, -0.04f, z) }.Add<SingingFlower>(f => (f.Petal, f.Deep, f.Tall, f.Tone) = (Color.Of(petal), Color.Of(deep), 0.2f, tone));
    }

    /// <summary>Somebody has landed on this stone: it dips into the water and sounds, each a little higher than the one before.</summary>
    public void Land(int stone)
    {
        stones[stone].Get<Springy>()!.Poke(1.2f);
        stones[stone].PlayOnce(Notes[0]);
        goal = (stone + 1f) / Stones;
    }

    public override void OnFrame()
    {
        sun.LocalScale = new Vector3(0.42f + 0.02f * MathF.Sin((float)Clock.Now * 2.3f), 0.02f, 0.63f + 0.03f * MathF.Sin((float)Clock.Now * 3.1f)) * new Vector3(1 + light * 0.25f, 1, 1 + light * 0.25f);
        if (light == goal) return;
        light = Calc.MoveTowards(light, goal, Clock.Delta * 0.12f);
        Shine();
    }

    void Shine()
    {
        (key.Color, room.Color) = (Color.Lerp(DawnKey, DayKey, light), Color.Lerp(DawnRoom, DayRoom, light));
        water.Set("dawn", light);
    }
}
