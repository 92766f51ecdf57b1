namespace Places.Games.Learning.NumbersGame;

/// <summary>The wind over the field. It blows from left to right, and every few seconds a gust runs through everything that hangs, stands or flies there.</summary>
sealed class Gusts : Component
{
    const float Length = 2.4f, Reach = 0.28f;

    Speaker sound = null!;
    ParticleSource leaves = null!;
    double begins;

    /// <summary>The plants of the field: the wind tells them how strong it is.</summary>
    public List<Material> Plants { get; } = [];

    public override void OnWake()
    {
        begins = Clock.Now + 1.5;
        sound = Object.AddNoise(Sounds.WindLoop, 0.1f);
        leaves = new SceneObject("Leaves", Object) { Position = new(-4.2f, 1, 0.8f) }.Add<ParticleSource>(p =>
        {
            (p.Picture, p.Rate, p.Life, p.Shape) = (Media.Find<Picture>(Pictures.FieldLeaf), 0, (2.5f, 4), EmitShape.Box(0.4f, 1.8f, 1.6f));
            p.Speed = 0;
            p.Pull = new(1.7f, 0.05f, 0);
            p.Sway = 0.35f;
            p.Spin = (-240, 240);
            p.Angle = (-180, 180);
            (p.Size, p.Colors) = ((0.05f, 0.1f), [Color.Of("#FFFFFF"), Color.Of("#FFE9B0"), Color.Of("#D6F09A")]);
        });
    }

    /// <summary>0.2 is a breeze, 1 the middle of a gust. A gust comes later where it has farther to go.</summary>
    public float At(float x)
    {
        var now = (float)(Clock.Now - begins) - (x + 2) * Reach;
        var gust = now > 0 && now < Length ? MathF.Pow(MathF.Sin(now / Length * MathF.PI), 2) : 0;
        var time = (float)(Clock.Now % 1000) - x * Reach;
        return 0.2f + 0.07f * MathF.Sin(time * 1.1f) + 0.05f * MathF.Sin(time * 2.3f) + 0.75f * gust;
    }

    /// <summary>A gust comes now: it brings new balloons.</summary>
    public void Blow() => begins = Clock.Now;

    public override void OnFrame()
    {
        if (Clock.Now > begins + Length + 2) begins = Clock.Now + World.Looks.Float(1, 4);
        var strength = At(0);
        sound.Volume = 0.05f + 0.3f * strength;
        leaves.Rate = 14 * (strength - 0.25f);
        foreach (var plant in Plants) plant.Set("wind", strength);
    }
}
