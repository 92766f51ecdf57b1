namespace Places.Stories.TicklishCloud;

/// <summary>Hangs its head until it gets something to drink. Then it stands up and sings its note.</summary>
public sealed class ThirstyFlower : Component, IPress
{
    const int Joints = 9;
    /// <summary>Degrees by which the joints of the stem bend, from the ground up.</summary>
    static readonly float[] Bends = [1, 1, 2, 5, 20, 33, 36, 34, 24];

    static readonly Color Straw = Color.Of("#D9C39A"), DryGreen = Color.Of("#94A44C"), Green = Color.Of("#4FB04A");

    /// <summary>All petals in one piece, so that one line goes around them.</summary>
    static readonly Mesh Crown = MakeCrown();
    static Mesh MakeCrown()
    {
        var crown = new MeshBuilder();
        for (var i = 0; i < 9; i++)
            crown.Add(Forms.Ball(0.05f, 14), Matrix4x4.CreateScale(0.78f, 1.1f, 0.32f) * Matrix4x4.CreateTranslation(0, 0.095f, i % 2 * 0.01f) * Matrix4x4.CreateRotationZ(i * MathF.Tau / 9));
        return crown.Done("crown", 180);
    }

    readonly SceneObject[] joints = new SceneObject[Joints];
    Material paint = null!, stem = null!, leaf = null!;
    SceneObject head = null!, crown = null!, glad = null!, sad = null!;
    ParticleSource sparks = null!;
    Spring bend = new() { Value = 1 };
    Color bright, dull;
    float fresh;

    public string Petal { get; set; } = "";
    public float Tall { get; set; } = 0.5f;
    public bool Leafy { get; set; } = true;
    /// <summary>To which side it hangs, -1 or 1.</summary>
    public int Side { get; set; } = 1;
    public string Note { get; set; } = Sounds.Flower_1;
    /// <summary>It has drunk.</summary>
    public bool Fresh { get; private set; }

    public override void OnWake()
    {
        (bright, dull) = (Color.Of(Petal), Color.Lerp(Color.Of(Petal), Straw, 0.55f));
        (paint, leaf) = (new() { Color = dull, Ink = 3, Rim = 0.3f, Gloss = 0.05f }, new() { Color = DryGreen, Ink = 3, Gloss = 0.05f });
        // With lines around its joints it would look like bamboo.
        stem = new() { Color = DryGreen, Ink = 0, Gloss = 0.05f };
        var (piece, part) = (Tall / Joints, Object);
        for (var i = 0; i < Joints; i++)
        {
            part = joints[i] = new("Stem", part) { LocalPosition = new(0, i == 0 ? 0 : piece, 0) };
            Part(part, Forms.Capsule(0.018f, piece + 0.036f, 8), stem).LocalPosition = new(0, piece / 2, 0);
            if (!Leafy || i is not (2 or 3)) continue;
            var blade = Part(part, Forms.Ball(0.05f, 12), leaf);
            (blade.LocalPosition, blade.LocalScale, blade.LocalAngles) = (new((i * 2 - 5) * 0.055f, 0.03f, 0), new(1.15f, 0.4f, 0.3f), new(0, 0, (i * 2 - 5) * 28));
        }
        head = new("Head", part) { LocalPosition = new(0, piece, 0) };
        crown = Part(head, Crown, paint);
        head.Show("Face", Forms.Ball(0.07f, 24), new(0, 0, -0.02f), "#FFE08A", ink: 0).LocalScale = new(1, 1, 0.6f);
        (glad, sad) = (new("Glad", head) { LocalPosition = new(0, 0, -0.062f), Active = false }, new("Sad", head) { LocalPosition = new(0, 0, -0.062f) });
        foreach (var side in new[] { -1, 1 })
        {
            glad.Show("Eye", Forms.Ball(0.0105f, 12), new(side * 0.024f, 0.012f, 0), "#7A3E1D", ink: 0).LocalScale = new(1, 1.3f, 0.5f);
            sad.Show("Lid", CloudFace.Arc(0.012f, 0.0032f), new(side * 0.025f, 0.01f, 0), "#7A3E1D", ink: 0);
        }
        glad.Show("Smile", CloudFace.Arc(0.02f, 0.0036f), new(0, -0.018f, 0.002f), "#7A3E1D", ink: 0);
        sad.Show("Mouth", CloudFace.Arc(-0.011f, 0.0032f), new(0, -0.022f, 0.002f), "#7A3E1D", ink: 0);
        sparks = new SceneObject("Sparks", head).Add<ParticleSource>(p =>
        {
            (p.PlaysItself, p.Picture, p.Colors) = (false, Media.Find<Picture>(Pictures.LittleStar), [Color.Of(Petal), Color.Of("#FFE38A")]);
            p.Shape = EmitShape.Fan(360, 0.1f);
            p.Speed = (0.4f, 0.8f);
            p.Drag = 2;
            p.Life = (0.5f, 0.8f);
            p.Size = (0.04f, 0.08f);
        });
        Object.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, Tall * 0.55f, 0), new(0.26f, Tall * 1.25f, 0.2f), true));
    }

    static SceneObject Part(SceneObject under, Mesh mesh, Material material)
    {
        var part = new SceneObject("Part", under);
        part.Add<Model>(m => (m.Mesh, m.Material) = (mesh, material));
        return part;
    }

    public void Drink()
    {
        if (Fresh) return;
        (Fresh, glad.Active, sad.Active) = (true, true, false);
        Play(Note);
        sparks.Emit(8);
    }

    public void OnPress(Touch touch)
    {
        bend.Speed += Fresh ? 4 : -5;
        Play(Fresh ? Note : Sounds.Squeak_1);
    }

    public void OnRelease(Touch touch) { }

    void Play(string sound) => Object.PlayOnce(sound);

    public override void OnLateFrame()
    {
        var hangs = bend.Next(Fresh ? 0 : 1, Clock.Delta, 1.7f, 0.2f);
        var breeze = MathF.Sin((float)Clock.Now * 1.5f + Object.Position.X * 4) * 1.6f;
        for (var i = 0; i < Joints; i++) joints[i].LocalAngles = new(0, 0, -Side * hangs * Bends[i] + breeze);
        // It hangs down, but not upside down.
        head.LocalAngles = new(0, 0, Side * hangs * 146);
        crown.LocalScale = new(1 - 0.24f * Calc.Clamp01(hangs));
        if (!Fresh || fresh == 1) return;
        fresh = MathF.Min(1, fresh + Clock.Delta * 1.6f);
        paint.Color = Color.Lerp(dull, bright, fresh);
        stem.Color = leaf.Color = Color.Lerp(DryGreen, Green, fresh);
    }
}
