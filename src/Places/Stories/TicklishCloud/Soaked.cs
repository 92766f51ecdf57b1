namespace Places.Stories.TicklishCloud;

/// <summary>A friend in the rain: drops stand on his skin and run down, and a puddle grows around his feet, until he shakes himself.</summary>
public sealed class Soaked : Component
{
    const float Fills = 0.16f, Dries = 0.9f, PuddleSize = 0.52f, Steps = 0.3f;

    CharacterMaterialController skin = null!;
    ParticleSource runs = null!, spray = null!;
    SceneObject puddle = null!;
    float deep;

    public LittleCloud? Cloud { get; set; }
    /// <summary>0 is dry.</summary>
    public float Level { get; set; }

    public override void OnWake()
    {
        var water = Color.Of("#A8E1FF");
        skin = Object.Get<CharacterMaterialController>() ?? Object.Add<CharacterMaterialController>(m => m.MeshRenderer = Object.GetBelow<SkinnedModel>());
        puddle = new($"{Object.Name}'s puddle");
        puddle.Add<Model>(m => (m.Mesh, m.Material) = (Forms.Cylinder(PuddleSize, 0.008f, 0.003f, 40), new() { Name = "Puddle", Color = Color.Of("#7CC4F2"), Ink = 0, Gloss = 0.9f, Rim = 0 }));
        (puddle.LocalScale, puddle.Position) = (default, Object.Position);
        runs = new SceneObject("Water", Object) { LocalPosition = new(0, 0.55f, -0.2f) }.Add<ParticleSource>(p =>
        {
            (p.PlaysItself, p.Picture, p.Tint, p.Rate) = (false, Media.Find<Picture>(Pictures.Drop), water, 9);
            p.Life = (0.35f, 0.5f);
            p.Shape = EmitShape.Fan(120, 0.24f);
            p.Speed = (0, 0.2f);
            p.Pull = new(0, -4, 0);
            p.Size = (0.03f, 0.055f);
        });
        spray = new SceneObject("Spray", Object) { LocalPosition = new(0, 0.7f, 0) }.Add<ParticleSource>(p =>
        {
            p.PlaysItself = false;
            p.Loop = false;
            p.Seconds = 1.5f;
            p.Picture = Media.Find<Picture>(Pictures.Drop);
            p.Tint = water;
            (p.Rate, p.Life, p.Shape, p.Speed) = (90, (0.5f, 0.9f), EmitShape.Fan(250, 0.2f), (1.6f, 3.6f));
            (p.Pull, p.Size, p.Stretch) = (new(0, -5, 0), (0.04f, 0.09f), 0.1f);
        });
        spray.Object.Add<Speaker>();
    }

    /// <summary>Like a dog after a bath.</summary>
    public void ShakeOff()
    {
        Level = 0;
        spray.Play();
        spray.Object.PlayOnce(Sounds.Splash);
    }

    public override void OnFrame()
    {
        var rained = Cloud is { RainsOnFriend: true };
        if (rained) Level = MathF.Min(1, Level + Clock.Delta * Fills);
        if (skin.WetLevel != Level) skin.WetLevel = Calc.MoveTowards(skin.WetLevel, Level, Clock.Delta * Dries);
        if (Level > 0.15f != runs.Emitting)
        {
            if (runs.Emitting) runs.Stop();
            else runs.Play();
        }
        // Where he stands now, when the last one is gone.
        var here = Vector3.Distance(puddle.Position with { Y = 0 }, Object.Position with { Y = 0 }) < Steps && Object.Position.Y < 0.1f;
        deep = Calc.MoveTowards(deep, here ? Level : 0, Clock.Delta * (here ? 0.35f : 0.6f));
        if (deep == 0) puddle.Position = Object.Position with { Y = -0.024f };
        puddle.LocalScale = new(deep, 1, deep * 0.6f);
    }

    public override void OnDestroyed() => puddle.Alive()?.Destroy();
}
