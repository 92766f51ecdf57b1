namespace Places.Games.Learning.CubesGame;

/// <summary>Grass before sunrise, as high as a forest for those who live in it. Gnats dance in the first light.</summary>
static class DewyMeadow
{
    static readonly SkyLook Dawn = new(Color.Of("#8E9BD8"), Color.Of("#FFC9A8"), Color.Of("#FFE9C8")) { Sun = Color.Of("#FFF3D0"), SunSize = 0.01f };

    public static void Put(Scene scene, SceneObject far)
    {
        scene.Put("Sky").Add<Sky>(s => s.Look = Dawn);
        scene.Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.12f, 0.94f, 0.8f), new(24, 52, 0)));
        scene.Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.86f, 0.74f, 0.9f)));
        far.AddSprite(Pictures.DewMeadow, 0, -0.6f, -20);
        far.AddSprite(Pictures.DewMoss, 0, -2.95f, -19);
        scene.Put("Gnats").Add<ParticleSource>(p =>
        {
            (p.Picture, p.Tint) = (Media.Find<Picture>(Pictures.Ball), Color.Of("#FFF6CE"));
            (p.Rate, p.Life, p.Shape, p.Speed) = (5, (3, 5), EmitShape.Fan(360, 2.6f), (0.02f, 0.12f));
            (p.Sway, p.Size, p.ColorOverLife) = (0.5f, (0.012f, 0.028f), Gradient.Of("#FFFFFF00 #FFFFFF #FFFFFF #FFFFFF00"));
            p.Object.Position = new(0, 1.3f, 1.4f);
        });
    }
}
