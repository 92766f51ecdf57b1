/*
 * Fills the yard with things that answer a press and sway a little. The constructor places them
 * through Hang and Put, which give them a shape to press and a Springy with its sound; wet ones
 * splash too. The parasol and the rainbow have calls of their own, since both need the cloud,
 * which must be built first. PutDay needs no yard, just the scene and a far board. Draw orders run
 * from -20 for the background to 40 for what stands before the car.
 */
namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>What stands about in the yard. Everything answers a finger.</summary>
sealed class WashYard
{
    // Behind the car; the rainbow stands between them.
    const int Things = -10, Before = 40;

    /// <summary>The picture is designed for 16:9; on narrower screens its things move together.</summary>
    public static float Squeeze => MathF.Min(1, Screen.Width / 1920f);

    readonly SceneObject place;
    readonly Idleness idleness;

    public WashYard(SceneObject place)
    {
        this.place = place;
        idleness = place.Add<Idleness>();
        Hang(Pictures.WashSock, 5.2f, 1.92f, Sounds.Flower_1);
        Hang(Pictures.WashShirt, 6.9f, 1.84f, Sounds.Flower_3);
        Hang(Pictures.WashTowel, 8.7f, 1.88f, Sounds.Flower_4);
        // The size also sets the pace: 2.4 + 0.66 = 3.06 and 2.4 + 0.5 = 2.9 seconds, so the two
        // flowers don't sway in step.
        foreach (var (x, y, size, sound) in new[] { (-4.5f, -1.6f, 0.66f, Sounds.Flower_2), (4.4f, -1.7f, 0.5f, Sounds.Flower_5) })
            Put(Pictures.WashSunflower, x, y, Things + 1, size, sound).Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (3, 0.01f, 2.4f + size));
        Put(Pictures.WashBucket, 7 * Squeeze, -3.5f, Before, 0.95f, Sounds.Bubble_3, wet: true);
        Put(Pictures.WashDuckling, -4.6f, -4.5f, Before, 0.8f, Sounds.Squeak_1, wet: true).Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (6, 0.02f, 1.9f));
        // Behind the things that stand in it.
        var puddle = new SceneObject("Puddle", place) { LocalPosition = new(0, -3.4f, 0.3f) };
        puddle.Add<BoxShape>(b => b.Size = new(10.6f, 1.6f, 0.1f));
        puddle.Add<Splashes>();
        puddle.Add<Springy>(s => s.Sound = Media.Find<Sound>(Sounds.Splash));
    }

    /// <summary>Nobody has touched the screen for a while.</summary>
    public bool Quiet => idleness.Seconds > 10;

    /// <summary>
    /// The pace grows with x, from 2.72 seconds for the sock at 5.2 to 3.07 for the towel at 8.7,
    /// so the washing drifts out of step.
    /// </summary>
    void Hang(string picture, float x, float y, string sound) =>
        Put(picture, x, y, Things, 1, sound).Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (5, 0, 2.2f + x * 0.1f));

    SceneObject Put(string picture, float x, float y, int order, float size, string sound, bool wet = false)
    {
        var thing = place.AddSprite(picture, x, y, order).Object;
        thing.LocalScale = new(size);
        thing.Add<BoxShape>();
        thing.Add<Springy>(s => (s.Sound, s.Give) = (Media.Find<Sound>(sound), 0.12f));
        if (wet) thing.Add<Splashes>();
        return thing;
    }

    /// <summary>Keeps Zuri dry until the cloud flies home.</summary>
    public void PutParasol(float x, SceneObject zuri, WashGame_washer cloud)
    {
        // The pole gets order -8, behind the car, and the canopy 40, before it. The canopy takes
        // the presses, and its Parasol is handed the pole as well.
        var pole = place.AddSprite(Pictures.WashPole, x, -3.2f, Things + 2);
        var canopy = place.AddSprite(Pictures.WashParasol, x, 1.5f, Before);
        canopy.Object.Add<BoxShape>();
        canopy.Object.Add<Parasol>(p => (p.Zuri, p.Cloud, p.Pole) = (zuri, cloud, pole.Object));
    }

    public void PutRainbow(WashGame_washer cloud) => place.AddSprite(Pictures.WashRainbow, 0, 0.75f, WashCars.Rainbow).Object.Add<Rainbow>(r => r.Cloud = cloud);

    public static void PutDay(Scene scene, SceneObject far)
    {
        scene.Put("Sky").Add<Sky>(s => s.Look = SkyLook.Day);
        scene.Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.06f, 1.02f, 0.94f), new(58, 20, 0)));
        far.AddSprite(Pictures.WashYard, 0, 0, -20);
    }
}
