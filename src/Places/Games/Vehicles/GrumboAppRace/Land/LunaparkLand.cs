using Places.Games.Vehicles.GrumboAppRace.Trucks;

namespace Places.Games.Vehicles.GrumboAppRace.Land;

/// <summary>A fair at dusk: lamps, tents, a big wheel and a roller coaster on which friends ride round and round.</summary>
static class LunaparkLand
{
    const int Sky = 0, Far = 10, Wheel = 14, Hills = 20, Near = 30;

    static readonly Color Air = Color.Of("#6A3FA8");

    static readonly (string Picture, float X, float Y, float Size)[][] Fair =
    [
        [(Pictures.BigTop, -24, -3.1f, 0.75f), (Pictures.PopcornCart, -14, -3, 0.62f), (Pictures.MerryGoRound, 0, -3.1f, 0.86f), (Pictures.TicketBooth, 12, -3, 0.7f), (Pictures.BlueTop, 25, -3.1f, 0.72f)],
        [(Pictures.CandyFloss, -28, -3, 0.6f), (Pictures.BlueTop, -17, -3.1f, 0.8f), (Pictures.BalloonBunch, -5, -3, 0.72f), (Pictures.BigTop, 9, -3.1f, 0.9f), (Pictures.PopcornCart, 28, -3, 0.66f)],
        [(Pictures.MerryGoRound, -29, -3.1f, 0.8f), (Pictures.TicketBooth, -10, -3, 0.72f), (Pictures.BigTop, 4, -3.1f, 0.7f), (Pictures.BalloonBunch, 16, -3, 0.7f), (Pictures.BlueTop, 27, -3.1f, 0.66f)],
        [(Pictures.BlueTop, -26, -3.1f, 0.74f), (Pictures.CandyFloss, -14, -3, 0.66f), (Pictures.MerryGoRound, -2, -3.1f, 0.9f), (Pictures.PopcornCart, 12, -3, 0.7f), (Pictures.BigTop, 26, -3.1f, 0.8f)],
    ];

    public static SceneObject Put(Scene scene, CarController truck)
    {
        var dusk = new SkyLook(Color.Of("#2A2470"), Color.Of("#8B4FB0"), Color.Of("#FF9F94")) { SunSize = 0, Stars = 1 };
        var land = new RaceLand(scene, "Lunapark", truck, dusk);
        var sky = land.Far("Moon", 0.02f, 50);
        sky.AddSprite(Pictures.FairMoon, 6, 3.4f, Sky);
        foreach (var (picture, x, y, size) in new[] { (Pictures.CloudLong, -9, 2.9f, 0.9f), (Pictures.CloudSmall, 1, 3.9f, 0.7f), (Pictures.CloudBig, 15, 2.7f, 0.8f), (Pictures.CloudSmall, -18, 3.7f, 0.8f) })
            sky.AddSprite(picture, x, y, Sky + 1).Tint = Color.Of("#B47AD0").Fade(0.75f);

        RaceLand.Hills(land.Far("Far hills", 0.12f, 66), Pictures.FairHillsFar, 0.4f, Far, 66);
        var rides = land.Far("Rides", 0.16f, 56);
        FerrisWheel.Put(rides, new(3.5f, -3.2f, 0), Wheel);
        Coaster.Put(rides, new(-22, -3.6f, 0), Wheel);
        RaceLand.Hills(land.Far("Hills", 0.26f, 66), Pictures.FairHillsFar, -1.1f, Hills, 66);
        for (var i = 0; i < Fair.Length; i++)
        {
            var stretch = land.Stretches[i];
            RaceLand.Hills(stretch, Pictures.FairHillsNear, -1.6f, Near);
            foreach (var (picture, x, y, size) in Fair[i]) RaceLand.Stand(stretch, picture, x, y, Near + 1, size, Air, haze: 0.12f);
            for (var x = -31.5f; x < 35; x += 7) stretch.AddSprite(Pictures.LampGarland, x, 0.4f, Near + 2);
        }
        return land.Done();
    }
}
