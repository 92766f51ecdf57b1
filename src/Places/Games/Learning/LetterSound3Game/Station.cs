namespace Places.Games.Learning.LetterSound3Game;

/// <summary>The lost property office of a railway station on a rainy evening. Behind the windows trains pass by, and in a trunk somebody sleeps.</summary>
static class Station
{
    static readonly SkyLook Evening = new(Color.Of("#3E5378"), Color.Of("#6D7FA3"), Color.Of("#8C9BBB"));

    /// <param name="far">A board behind the friends.</param>
    /// <param name="near">One before them.</param>
    public static void Put(Scene scene, SceneObject far, SceneObject near)
    {
        scene.Put("Sky").Add<Sky>(s => s.Look = Evening);
        scene.Put("Lamp").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.16f, 0.98f, 0.76f), new(52, 24, 0)));
        scene.Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.66f, 0.66f, 0.86f)));
        scene.Put("Rain").AddNoise(Sounds.RainLoop, 0.2f);

        far.AddSprite(Pictures.StationRain, 0, 1.9f, -60);
        var train = far.AddSprite(Pictures.StationTrain, -30, -0.62f, -58);
        train.Tint = Color.Of("#B9C1DD");
        train.Object.Add<PassingTrain>();
        new SceneObject("Drops", far) { LocalPosition = new(1, 6.4f, 0) }.Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.Drop);
            p.Order = -56;
            p.Rate = 260;
            p.Ahead = 1;
            p.Life = 0.7f;
            (p.Shape, p.Speed, p.Pull) = (EmitShape.Box(24, 0.6f), -13, new(-2, -5, 0));
            (p.Size, p.Tint, p.Stretch) = ((0.1f, 0.17f), Color.Of("#DCE8FFC8"), 0.16f);
        });
        far.AddSprite(Pictures.StationHall, 0, 0, -50);
        far.AddSprite(Pictures.StationShelf, -5.4f, 0.4f, -46);
        PutTrunk(far, -4.2f, -2.16f);
        var clock = far.AddSprite(Pictures.StationClock, -3.75f, 4.2f, -45).Object;
        clock.LocalScale = new(0.72f);
        foreach (var (name, turn, size) in new[] { ("Hours", 0.4f, 0.75f), ("Minutes", 4.8f, 1f) })
        {
            var hand = clock.AddSprite(Pictures.StationHand, 0, 0, -44).Object;
            (hand.Name, hand.LocalScale) = (name, new(size));
            hand.Add<ClockHand>(h => h.Degrees = turn);
        }
        var lamp = far.AddSprite(Pictures.StationLamp, -7.2f, 5.5f, -42).Object;
        lamp.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (2.2f, 0, 4.4f));
        near.AddSprite(Pictures.StationCounter, 0, -6.35f, 40);
    }

    static void PutTrunk(SceneObject far, float x, float y)
    {
        var trunk = far.AddTouchPicture(Pictures.StationTrunk, x, y + 0.75f, 1.5f, -45);
        var lid = trunk.Object.AddSprite(Pictures.StationTrunkLid, -1.02f, 0.16f, -44).Object;
        lid.LocalScale = new(0.72f);
        trunk.Object.Add<SnoringTrunk>(t => t.Lid = lid);
    }
}
