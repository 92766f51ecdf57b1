namespace Places.Games.Drawing.Shared.Roof;

/// <summary>High above the town. The wind pushes the clouds, the smoke and the weathercock.</summary>
static class Rooftop
{
    static readonly SkyLook Noon = new(Color.Of("#2F8FE8"), Color.Of("#74C4F7"), Color.Of("#D8F2FF")) { SunSize = 0 };

    public static void Put(Scene scene, SceneObject wall)
    {
        scene.Put("Sky").Add<Sky>(s => s.Look = Noon);
        scene.Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.08f, 1.05f, 0.98f), new(58, 24, 0)));
        scene.Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.82f, 0.9f, 1.04f)));
        scene.Put("Wind").AddNoise(Sounds.WindLoop, 0.14f);
        var half = 5.4f * Screen.Width / Screen.Height;
        foreach (var (i, (y, size)) in new[] { (4.3f, 0.9f), (3.1f, 0.6f), (1.7f, 0.75f), (4.9f, 0.5f) }.Index())
        {
            var cloud = wall.AddSprite(Pictures.Cloud, -half - 3, y, -58).Object;
            cloud.LocalScale = new(size);
            cloud.Add<WindyCloud>(c => (c.Edge, c.Speed, c.Start) = (half + 3, 0.9f + 0.35f * i, i / 4f));
        }
        wall.AddSprite(Pictures.RoofTown, 0, -2.2f, -55);
        var chimney = new SceneObject("Chimney", wall) { LocalPosition = new(half - 1.5f, -3.7f, 0) };
        chimney.AddSprite(Pictures.RoofChimney, 0, 0, -45);
        PutSmoke(chimney);
        var cock = chimney.AddSprite(Pictures.RoofCock, -0.55f, 4.25f, -46).Object;
        cock.Add<Weathercock>();
        wall.AddSprite(Pictures.RoofHatch, half - 3.7f, -3.85f, -42);
        wall.AddSprite(Pictures.RoofTiles, 0, -4.25f, -44);
    }

    static void PutSmoke(SceneObject chimney) => new SceneObject("Smoke", chimney) { LocalPosition = new(0.35f, 4.7f, 0) }.Add<ParticleSource>(p =>
    {
        (p.Picture, p.Colors, p.Order) = (Media.Find<Picture>(Pictures.Ball), [Color.White.Fade(0.75f), Color.Of("#E4EEF8").Fade(0.7f)], -47);
        p.Rate = 5;
        p.Life = (1.6f, 2.4f);
        p.Ahead = 2;
        p.Shape = EmitShape.Fan(20, 0.1f);
        p.Speed = (0.6f, 1);
        (p.Pull, p.Size, p.SizeOverLife) = (new(1.5f, 0.25f, 0), (0.4f, 0.7f), Curve.Smooth((0, 0.4f), (0.7f, 1.2f), (1, 0)));
    });
}

/// <summary>Flies past again and again.</summary>
sealed class WindyCloud : Component
{
    public float Edge { get; set; }
    public float Speed { get; set; }
    /// <summary>Where it begins, as a share of its way.</summary>
    public float Start { get; set; }

    public override void OnFrame() => Object.LocalPosition = Object.LocalPosition with { X = ((float)Clock.Now * Speed + Start * 2 * Edge) % (2 * Edge) - Edge };
}

/// <summary>Turns to and fro with the gusts. Seen from the side, it grows narrow and wide again.</summary>
sealed class Weathercock : Component
{
    public override void OnFrame()
    {
        var now = (float)Clock.Now;
        Object.LocalScale = new(0.62f * MathF.Cos(0.9f * MathF.Sin(now * 0.9f) + 0.5f * MathF.Sin(now * 2.3f)), 0.62f, 1);
    }
}
