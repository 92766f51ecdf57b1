namespace Places.Stories.EightStrawberries;

/// <summary>The garden behind the house when the sun has just come over the hill. Dew glitters, and in the house the lamps are still on.</summary>
static class Sunrise
{
    public static void Put(Scene scene)
    {
        scene.Put("Sky").Add<Sky>(s => s.Look = new(Color.Of("#5B86D6"), Color.Of("#FFB69A"), Color.Of("#FFE7A6")) { SunPlace = new(-14, 5), SunSize = 4.6f, Sun = Color.Of("#FFF3B8"), Cloud = Color.Of("#FFD9C9") });
        scene.Put("Sunlight").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.14f, 0.9f, 0.68f), new(24, 58, 0)));
        scene.Put("Air").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.76f, 0.7f, 0.92f)));
        var all = scene.Put("Garden");
        Outdoors.House(all, night: true);
        foreach (var thing in all.Children.ToArray()) if (thing.Name == "Tree") thing.Answers(Sounds.Rustle);
        // Or the tree and the clouds behind it would answer.
        var house = all.Find("House")!;
        house.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 2, 1), new(5.2f, 4, 2), true));
        house.Answers(Sounds.Knock_2);
        foreach (var cloud in all.Find("Clouds")!.Children) cloud.Answers(Sounds.Whoosh_1);
        scene.Put("Birds").AddNoise(Sounds.GarageMorningBirds, 0.2f);
        scene.Put("Dew").Add<ParticleSource>(p =>
        {
            (p.Picture, p.Rate, p.Shape) = (Media.Find<Picture>(Pictures.LittleStar), 7, EmitShape.Box(4.4f, 0.05f, 2.4f));
            (p.Speed, p.Life, p.Size, p.Tint) = (0, (0.7f, 1.3f), (0.03f, 0.06f), Color.Of("#FFFBE0"));
            (p.SizeOverLife, p.Spin) = (Curve.Smooth((0, 0), (0.5f, 1), (1, 0)), (-60, 60));
        });
    }
}
