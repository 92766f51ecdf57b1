namespace Places.Games.Learning.GeometryGame;

/// <summary>A beach at low tide. The thunderstorm has just left, and there is a rainbow.</summary>
static class Beach
{
    static readonly SkyLook Clearing = new(Color.Of("#6E86C4"), Color.Of("#B9B7E0"), Color.Of("#FFD9B8"));

    /// <param name="far">A board behind the friends.</param>
    public static void Put(Scene scene, SceneObject far)
    {
        scene.Put("Sky").Add<Sky>(s => s.Look = Clearing);
        scene.Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.2f, 1.06f, 0.86f), new(34, 40, 0)));
        scene.Put("Shade").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.7f, 0.72f, 0.9f)));
        scene.Put("Surf").AddNoise(Sounds.SurfLoop, 0.25f);
        far.AddSprite(Pictures.StormBeach, 0, 0, -50);
    }
}
