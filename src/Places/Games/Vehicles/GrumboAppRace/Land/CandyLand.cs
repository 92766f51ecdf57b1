using Places.Games.Vehicles.GrumboAppRace.Trucks;

namespace Places.Games.Vehicles.GrumboAppRace.Land;

/// <summary>Hills of ice cream on a sunny day.</summary>
static class CandyLand
{
    const int Clouds = 0, Peaks = 10, Lilac = 20, Pink = 30;

    static readonly Color Air = Color.Of("#FFD3E5");

    static readonly (string Picture, float X, float Y, float Size)[][] Sweets =
    [
        [(Pictures.LollyBlue, -27, -2.2f, 0.66f), (Pictures.CandyCane, -16, -2.7f, 0.55f), (Pictures.CupcakeMint, -5, -2.5f, 0.78f), (Pictures.CookieHouse, 9, -2.9f, 0.82f), (Pictures.LollyPink, 21, -2.4f, 0.7f), (Pictures.GumGreen, 30, -2.6f, 0.6f)],
        [(Pictures.CupcakeBerry, -28, -2.6f, 0.7f), (Pictures.LollyLemon, -17, -2.5f, 0.62f), (Pictures.GumRed, -8, -2.5f, 0.62f), (Pictures.CandyCane, 3, -2.7f, 0.6f), (Pictures.LollyBlue, 14, -2.2f, 0.7f), (Pictures.CookieHouse, 26, -2.9f, 0.74f)],
        [(Pictures.LollyPink, -29, -2.3f, 0.7f), (Pictures.GumViolet, -19, -2.5f, 0.66f), (Pictures.CookieHouse, -7, -2.9f, 0.88f), (Pictures.LollyLemon, 5, -2.4f, 0.6f), (Pictures.CupcakeMint, 17, -2.6f, 0.74f), (Pictures.CandyCane, 29, -2.8f, 0.56f)],
        [(Pictures.CandyCane, -26, -2.7f, 0.6f), (Pictures.CupcakeBerry, -14, -2.6f, 0.8f), (Pictures.LollyBlue, -3, -2.3f, 0.6f), (Pictures.GumGreen, 8, -2.5f, 0.7f), (Pictures.LollyPink, 19, -2.2f, 0.74f), (Pictures.CupcakeMint, 30, -2.6f, 0.66f)],
    ];

    public static SceneObject Put(Scene scene, CarController truck)
    {
        var land = new RaceLand(scene, "Candy land", truck, new(Color.Of("#4FAEF5"), Color.Of("#A6DCFB"), Color.Of("#FFE9F0")) { SunSize = 0 });
        var sky = land.Far("Clouds", 0.03f, 44);
        sky.AddSprite(Pictures.Sun, 6.5f, 3.2f, Clouds).Object.TurnBy(new(0, 0, -360), 60).Ease(Ease.Linear).Loop();
        foreach (var (picture, x, y, size) in new[] { (Pictures.CloudBig, -6.5f, 3.4f, 1f), (Pictures.CloudSmall, 1.5f, 3.9f, 0.8f), (Pictures.CloudLong, 13, 2.6f, 0.9f), (Pictures.CloudSmall, 19, 4, 0.9f), (Pictures.CloudBig, -15, 3.8f, 0.8f) })
            sky.AddSprite(picture, x, y, Clouds + 1).Object.LocalScale = new(size);
        var peaks = land.Far("Peaks", 0.07f, 52);
        foreach (var (picture, x, size) in new[] { (Pictures.PeakPink, -16, 1f), (Pictures.PeakVanilla, -11.5f, 0.75f), (Pictures.PeakMint, -3, 0.9f), (Pictures.PeakPink, 5.5f, 0.7f), (Pictures.PeakVanilla, 9, 1.1f), (Pictures.PeakMint, 17.5f, 0.8f), (Pictures.PeakPink, 22, 0.95f) })
            peaks.AddSprite(picture, x, -3.2f, Peaks).Object.LocalScale = new(size);
        RaceLand.Hills(land.Far("Lilac hills", 0.2f, 66), Pictures.HillsLilac, 1.1f, Lilac, 66);
        for (var i = 0; i < Sweets.Length; i++)
        {
            RaceLand.Hills(land.Stretches[i], Pictures.HillsPink, -0.5f, Pink);
            foreach (var (picture, x, y, size) in Sweets[i]) RaceLand.Stand(land.Stretches[i], picture, x, y, Pink + 1, size, Air);
        }
        return land.Done();
    }
}
