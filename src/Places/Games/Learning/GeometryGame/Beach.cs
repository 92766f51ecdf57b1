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

        // What the storm has left answers a finger.
        far.AddSprite(Pictures.SoftShadow, -4.75f, 0.84f, -49).Object.LocalScale = new(0.5f, 0.14f, 1);
        Left(Pictures.BeachUmbrella, -4.9f, 0.88f, -17, 1, Sounds.Whoosh_1, middle: 1.1f);
        Left(Pictures.Starfish, 8.5f, -1, -18, 0.9f, Sounds.Giggle_1);
        Left(Pictures.Starfish, -8.8f, -2.9f, 14, 0.8f, Sounds.Giggle_2);
        foreach (var (x, y, size) in new[] { (-9f, -0.6f, 0.8f), (8.6f, -3.4f, 1.1f), (7.3f, 1.2f, 0.7f) }) Left(Pictures.Seaweed, x, y, 0, size, Sounds.Rustle, middle: 0.5f);

        void Left(string picture, float x, float y, float turn, float size, string sound, float middle = 0)
        {
            var thing = far.AddSprite(picture, x, y, -48).Object;
            (thing.LocalAngles, thing.LocalScale) = (new(0, 0, turn), new(size));
            thing.Add<BallShape>(b => (b.Center, b.Radius) = (new(0, middle, 0), 0.65f / size));
            thing.Add<Springy>(s => (s.Sound, s.Give) = (Media.Find<Sound>(sound), 0.24f));
            thing.Add<Breathing>(b => (b.Rock, b.Seconds) = (middle > 0 ? 3 : 1, World.Looks.Float(2, 3)));
        }
    }
}
