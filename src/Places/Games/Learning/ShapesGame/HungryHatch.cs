namespace Places.Games.Learning.ShapesGame;

/// <summary>A hatch with a mouth of its own shape. Its eyes follow what the child holds. It swallows what fits, and burps.</summary>
public sealed class HungryHatch : Component
{
    const float Digestion = 0.9f, Glance = 0.13f;

    Speaker voice = null!;
    ParticleSource bubbles = null!;
    Vector3 glance;

    public SceneObject Mouth { get; set; } = null!;
    /// <summary>Each rolls about in its eye.</summary>
    public SceneObject[] Pupils { get; set; } = [];
    /// <summary>How high it burps.</summary>
    public float Pitch { get; set; } = 1;

    public override void OnWake()
    {
        voice = Object.Add<Speaker>(s => s.Pitch = Pitch);
        bubbles = new SceneObject("Bubbles", Mouth).Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.SoapBubble);
            p.Bursts = [(0, 9)];
            p.Loop = false;
            p.PlaysItself = false;
            p.Order = 60;
            (p.Shape, p.Speed, p.Drag, p.Life) = (EmitShape.Fan(110, 0.5f), (2.4f, 5), 2.2f, (0.8f, 1.6f));
            (p.Size, p.SizeOverLife, p.Sway) = ((0.25f, 0.7f), Curve.Smooth((0, 0.3f), (0.2f, 1), (0.95f, 1.1f), (1, 0)), 0.3f);
        });
    }

    public void Swallow(SceneObject thing)
    {
        thing.MoveTo(Mouth.Position, 0.25f);
        thing.ScaleTo(0, 0.3f).Ease(Ease.BackIn).Then(() =>
        {
            thing.Destroy();
            // The mouth shuts, and springs open again.
            Mouth.Get<BumpEffect>()?.Bump();
            voice.PlayOnce(Media.Find<Sound>(Sounds.Gulp));
        });
        After(Digestion, Burp);
    }

    void Burp()
    {
        voice.PlayOnce(Media.Find<Sound>(Sounds.Burp), 0.8f);
        Object.Punch(new Vector3(0.08f, -0.06f, 0), 0.5f);
        bubbles.Play();
    }

    /// <summary>This doesn't fit through.</summary>
    public void Refuse()
    {
        voice.PlayOnce(Media.Find<Sound>(Sounds.Spit), 0.7f);
        Object.ShakeTurn(new(0, 0, 5), 0.5f);
    }

    /// <param name="thing">What the child holds.</param>
    public void Watch(SceneObject? thing)
    {
        var way = thing is null ? default : Object.ToLocal(thing.Position) with { Z = 0 };
        var goal = way == default ? new(0, -0.03f, 0) : Vector3.Normalize(way) * Glance;
        glance = Calc.Lerp(glance, goal, MathF.Min(1, 10 * Clock.Delta));
        foreach (var pupil in Pupils) pupil.LocalPosition = glance;
    }
}
