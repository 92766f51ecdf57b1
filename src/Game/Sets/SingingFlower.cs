namespace Game.Sets;

/// <summary>Sleeps with folded petals. A touch opens it and it sings its note; after a while it falls asleep again.</summary>
sealed class SingingFlower : Component, IPress
{
    const int Petals = 8;

    static readonly Mesh PetalMesh = MakePetal(), LeafMesh = MakeLeaf(), Head = Forms.Ball(0.085f, 24);
    static Mesh MakePetal()
    {
        var petal = new MeshBuilder();
        petal.Add(Forms.Ball(1, 14), Matrix4x4.CreateScale(0.058f, 0.085f, 0.019f) * Matrix4x4.CreateTranslation(0, 0.105f, 0));
        return petal.Done("petal", 180);
    }
    static Mesh MakeLeaf() => Forms.Tube([.. Enumerable.Range(0, 12).Select(i => i / 11f).Select(t => new Vector3(t * 0.17f, MathF.Sin(t * 2.4f) * 0.055f, 0))], t => 0.004f + 0.026f * MathF.Sin(t * MathF.PI * 0.9f + 0.2f), 6);

    /// <summary>A sleeping or singing face on the flower's middle.</summary>
    static readonly Surface FaceSurface = new("flower", """
        uniform float awake, sing; uniform vec4 lineColour;
        void paint(inout Paint p)
        {
            if (atLocal.z > 0.0) return;
            vec2 m = atLocal.xy / 0.085;
            float soft = fwidth(m.y) * 0.8;
            vec2 e = vec2(abs(m.x) - 0.36, m.y - 0.16);
            float open = length(e / vec2(0.12, 0.17 * awake + 0.001)) - 1.0, shut = abs(length(e - vec2(0.0, 0.10)) - 0.17) - 0.035;
            shut = max(shut, e.y - 0.02);
            float d = awake > 0.3 ? open * 0.12 : shut;
            p.colour.rgb = mix(p.colour.rgb, lineColour.rgb, smoothstep(soft, -soft, d));
            if (awake > 0.3) p.colour.rgb = mix(p.colour.rgb, vec3(1), smoothstep(soft, -soft, length(e - vec2(-0.035 * sign(m.x), 0.06)) - 0.045));
            vec2 q = m + vec2(0.0, 0.28);
            float smile = max(abs(length(q - vec2(0.0, 0.2)) - 0.27) - 0.035, q.y - 0.03), sung = (length(q / vec2(0.13 + 0.09 * sing, 0.05 + 0.22 * sing)) - 1.0) * 0.12;
            float lips = sing > 0.08 ? sung : smile;
            p.colour.rgb = mix(p.colour.rgb, sing > 0.08 ? mix(vec3(0.55, 0.12, 0.18), vec3(1.0, 0.5, 0.5), smoothstep(0.0, -0.12, q.y)) : lineColour.rgb, smoothstep(soft, -soft, lips));
            float red = smoothstep(0.17, 0.05, length(vec2(abs(m.x) - 0.62, m.y + 0.12)));
            p.colour.rgb = mix(p.colour.rgb, vec3(1.0, 0.5, 0.42), red * 0.55);
        }
        """);

    readonly SceneObject[] petals = new SceneObject[Petals];
    SceneObject stem = null!, head = null!;
    Material face = null!;
    Speaker voice = null!;
    ParticleSource notes = null!;
    Spring open, nod;
    float awake, singing;

    public Color Petal { get; set; }
    public Color Deep { get; set; }
    public float Tall { get; set; }
    public int Tone { get; set; }

    public override void OnWake()
    {
        var green = new Material { Color = Color.Of("#58B345") };
        stem = new("Stem", Object);
        stem.Add<Model>(m => (m.Mesh, m.Material) = (Forms.Tube([new(0, -0.03f, 0), new(0.015f, Tall * 0.5f, 0), new(0, Tall, 0)], _ => 0.017f, 10), green));
        // The leaves grow behind the stem: their ink would cross it, and the petals of a small flower.
        foreach (var side in new[] { 0f, 180f })
            new SceneObject("Leaf", stem) { LocalPosition = new(0, Tall * (side == 0 ? 0.25f : 0.4f), 0.05f), LocalAngles = new(0, side, 0) }.Add<Model>(m => (m.Mesh, m.Material) = (LeafMesh, green));
        head = new("Head", stem) { LocalPosition = new(0, Tall, 0) };
        var center = new SceneObject("Face", head) { LocalPosition = new(0, 0.02f, -0.025f) };
        center.Add<Model>(m => (m.Mesh, m.Material) = (Head, face = new(FaceSurface) { Color = Color.Of("#FFE08A"), Ink = 0 }));
        face.Set("lineColour", Color.Of("#7A3E1D"));
        var petal = new Material { Color = Petal, Rim = 0.3f };
        var deep = new Material { Color = Deep, Rim = 0.3f };
        for (var i = 0; i < Petals; i++)
        {
            petals[i] = new("Petal", head) { LocalPosition = new(0, 0.02f, i % 2 * 0.012f) };
            petals[i].Add<Model>(m => (m.Mesh, m.Material) = (PetalMesh, i % 2 == 0 ? petal : deep));
        }
        Object.Add<BallShape>(b => (b.Center, b.Radius) = (new(0, Tall, 0), 0.2f));
        voice = Object.Add<Speaker>(s => s.Sound = Media.Find<Sound>($"Flower.{Tone}"));
        notes = new SceneObject("Notes", head) { LocalPosition = new(0, 0.1f, -0.1f) }.Add<ParticleSource>(p =>
        {
            (p.Loop, p.PlaysItself, p.Seconds, p.Picture) = (false, false, 0.5f, Media.Find<Picture>(Pictures.Note));
            p.Bursts = [(0, 2), (0.15f, 1), (0.3f, 1)];
            p.Shape = EmitShape.Fan(70);
            p.Life = new(0.9f, 1.4f);
            p.Speed = new(0.35f, 0.6f);
            p.Pull = new(0, 0.25f, 0);
            (p.Size, p.Sway, p.Colors) = (new(0.1f, 0.16f), 0.1f, [Petal, Deep, Color.White]);
        });
    }

    public void OnPress(Touch touch)
    {
        (awake, singing) = (World.Looks.Float(5, 8), 0.75f);
        open.Speed += 9;
        nod.Speed += 120 * World.Looks.Of([-1f, 1f]);
        voice.Play();
        notes.Play();
    }

    public void OnRelease(Touch touch) { }

    public override void OnLateFrame()
    {
        var delta = Clock.Delta;
        (awake, singing) = (MathF.Max(0, awake - delta), MathF.Max(0, singing - delta));
        var open = this.open.Next(awake > 0 ? 1 : 0.22f, delta, awake > 0 ? 2.6f : 0.5f, awake > 0 ? 0.28f : 0.9f);
        var breeze = MathF.Sin((float)(Clock.Now % 1000) * 1.4f + Tone * 1.7f);
        stem.LocalAngles = new(0, 0, breeze * 3 + nod.Next(0, delta, 1.6f, 0.16f));
        head.LocalAngles = new(8 - 20 * open, 0, breeze * 4);
        for (var i = 0; i < Petals; i++)
        {
            // Folded petals stand around the face like a cup; open ones lie behind it.
            var around = i * 360f / Petals;
            petals[i].LocalTurn = Turns.Of(0, 0, around) * Turns.Of(-62 + 72 * open, 0, 0);
        }
        face.Set("awake", Calc.Clamp01((open - 0.3f) * 3));
        face.Set("sing", singing > 0 ? 0.55f + 0.45f * MathF.Sin(singing * 26) : 0);
    }
}
