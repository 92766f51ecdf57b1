namespace Places.Stories.FallenStar;

/// <summary>A star that has fallen out of the sky. It is seen only in the dark, and it trembles until somebody is gentle to it.</summary>
public sealed class LittleStar : Component
{
    static readonly string[] Notes = [Sounds.Star_1, Sounds.Star_3, Sounds.Star_5, Sounds.Star_8];

    SceneLightService service = null!;
    SceneObject body = null!;
    ParticleSource dust = null!;
    float time;
    int note;

    /// <summary>From 1, it is afraid, to 0.</summary>
    public float Fear { get; set; } = 1;
    public bool Flies { get; private set; }

    public override void OnWake()
    {
        body = new("Body", Object);
        Form(body);
        dust = body.Add<ParticleSource>(p =>
        {
            Recipes.Sparks(p);
            p.Rate = 7;
            p.Life = (0.6f, 1.2f);
            p.Size = (0.03f, 0.06f);
            p.Speed = (0.05f, 0.25f);
            p.Pull = new(0, -0.25f, 0);
        });
        // Easy to hit for small fingers.
        Object.Add<BoxShape>(b => (b.Size, b.Trigger) = (new(0.5f, 0.46f, 0.2f), true));
        Object.Answers(Notes[0], () => dust.Emit(6));
    }

    /// <summary>What there is to see of it.</summary>
    /// <returns>Its light.</returns>
    public static Light Form(SceneObject body)
    {
        const int corners = 10;
        var outline = Enumerable.Range(0, corners).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / corners);
            return new Vector2(-sin, cos) * (i % 2 == 0 ? 0.17f : 0.095f);
        });
        body.Show("Star", Forms.Extruded([.. outline], 0.09f, 0.035f), default, "#FFE25A", ink: 3, glow: 0.75f);
        foreach (var side in new[] { -1, 1 })
        {
            body.Show("Eye", Forms.Ball(0.024f, 14), new(side * 0.038f, 0.015f, -0.045f), "#3A2350", ink: 0);
            body.Show("Spark", Forms.Ball(0.008f, 8), new(side * 0.038f + 0.006f, 0.025f, -0.067f), "#FFFFFF", ink: 0, glow: 1);
            body.Show("Cheek", Forms.Ball(0.018f, 12), new(side * 0.072f, -0.02f, -0.038f), "#FF9E7A", ink: 0).LocalScale = new(1, 0.7f, 0.5f);
        }
        body.Show("Mouth", Forms.Ball(0.011f, 10), new(0, -0.022f, -0.05f), "#C2474E", ink: 0);
        return new SceneObject("Shine", body) { LocalPosition = new(0, 0, -0.3f) }.Add<Light>(l => (l.Kind, l.Color, l.Reach, l.Strength) = (LightKind.Lamp, Color.Of("#FFDF7A"), 1.9f, 1));
    }

    public override void OnStart()
    {
        service = ServiceLocator.Resolve<SceneLightService>()!;
        service.Switched += Show;
        Show();
    }

    void Show() => (body.Active, Object.Get<Collider>()!.Enabled) = (!service.IsLightOn, !service.IsLightOn);

    public void FlyTo(SceneObject place, float seconds = 1, float arc = 0.5f)
    {
        Flies = true;
        Object.StopMotion();
        var (from, to) = (Object.Position, place.Position);
        Sing();
        dust.Emit(16);
        Object.Value(0, 1, seconds, way => Object.Position = Vector3.Lerp(from, to, way) + new Vector3(0, arc * Calc.Arc(way), 0)).Ease(Ease.SineBoth).Then(() => Flies = false);
    }

    /// <summary>Makes itself as small as a sock.</summary>
    public void Hide() => Object.LocalScale = new(0.5f);
    public void Grow() => Object.ScaleTo(1, 0.6f).Ease(Ease.BackOut);

    public void Sing() => Object.PlayOnce(Notes[note++ % Notes.Length]);

    public override void OnFrame()
    {
        time += Clock.Delta;
        body.LocalPosition = new(MathF.Sin(time * 47) * 0.006f * Fear, MathF.Sin(time * 2.2f) * 0.025f * (1 - Fear), 0);
        body.LocalAngles = new(0, MathF.Sin(time * 1.3f) * 14 * (1 - Fear), MathF.Sin(time * 1.9f) * 7 * (1 - Fear) + MathF.Sin(time * 41) * 2.5f * Fear);
    }
}
