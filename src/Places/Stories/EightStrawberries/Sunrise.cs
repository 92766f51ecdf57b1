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
        foreach (var cloud in all.Find("Clouds")!.Children) cloud.Answers(Sounds.Whoosh_1);
        scene.Put("Birds").Add<Speaker>(s => (s.Sound, s.Loop, s.Volume, s.PlaysItself) = (Media.Find<Sound>(Sounds.GarageMorningBirds), true, 0.2f, true));
        scene.Put("Dew").Add<ParticleSource>(p =>
        {
            (p.Picture, p.Rate, p.Shape) = (Media.Find<Picture>(Pictures.LittleStar), 7, EmitShape.Box(4.4f, 0.05f, 2.4f));
            (p.Speed, p.Life, p.Size, p.Tint) = (0, (0.7f, 1.3f), (0.03f, 0.06f), Color.Of("#FFFBE0"));
            (p.SizeOverLife, p.Spin) = (Curve.Smooth((0, 0), (0.5f, 1), (1, 0)), (-60, 60));
        });
    }

    /// <summary>Leaves on the ground around a berry, and one white flower.</summary>
    public static void Bush(SceneObject bush, int number)
    {
        var green = number % 2 == 0 ? "#4FA83F" : "#62B84A";
        for (var i = 0; i < 7; i++)
        {
            // None on the side that the child sees.
            var angle = (i - 3) * 40 * Calc.ToRadians;
            var leaf = bush.Show("Leaf", Leaf, new(MathF.Sin(angle) * 0.17f, 0.03f + i % 2 * 0.02f, MathF.Cos(angle) * 0.13f + 0.02f), green, ink: 3);
            (leaf.LocalScale, leaf.LocalAngles) = (new(1, 0.32f, 1.25f), new(-24, angle * Calc.ToDegrees, 0));
        }
        var flower = new SceneObject("Flower", bush) { LocalPosition = new(number % 2 == 0 ? 0.2f : -0.2f, 0.12f, 0.06f) };
        flower.Show("Stalk", Forms.Cylinder(0.007f, 0.14f, 0.003f, 8), new(0, -0.07f, 0), green, ink: 1);
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            flower.Show("Petal", Petal, new(sin * 0.026f, cos * 0.026f, 0), "#FFFFFF", ink: 2).LocalScale = new(1, 1, 0.4f);
        }
        flower.Show("Heart", Petal, new(0, 0, -0.01f), "#FFD04A", ink: 0).LocalScale = new(0.75f);
    }

    static readonly Mesh Leaf = Forms.Ball(0.085f, 16), Petal = Forms.Ball(0.02f, 12);
}
