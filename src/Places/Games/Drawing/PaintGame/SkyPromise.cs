namespace Places.Games.Drawing.PaintGame;

/// <summary>A bucket of paint, and the day that comes out of it.</summary>
/// <param name="Sign">The picture on the bucket.</param>
/// <param name="Sun">The light on the hill when all is painted.</param>
/// <param name="Air">The same for the shade.</param>
sealed record SkyPromise(string Name, string Paint, string Sign, SkyLook Sky, Color Sun, Color Air)
{
    public static readonly SkyPromise
        Blue = new("blue", "#3F9DF2", Pictures.SignSwallow,
            new(Color.Of("#2C8AEC"), Color.Of("#82CDFB"), Color.Of("#E9F8FF")) { SunPlace = new(15, 17), SunSize = 1.7f }, new(1.08f, 1.02f, 0.94f), new(0.84f, 0.74f, 0.95f)),
        Purple = new("purple", "#8A57D6", Pictures.SkyStar,
            new(Color.Of("#2E2378"), Color.Of("#8458C4"), Color.Of("#F2B4D8")) { SunSize = 0, Stars = 0.35f, Cloud = Color.Of("#C9A6E8") }, new(1, 0.88f, 1.1f), new(0.72f, 0.62f, 0.92f)),
        Red = new("red", "#F0503F", Pictures.SkyRedSun,
            new(Color.Of("#A93663"), Color.Of("#FA7658"), Color.Of("#FFD584")) { SunSize = 0, Cloud = Color.Of("#FFC0A8") }, new(1.2f, 0.82f, 0.66f), new(0.84f, 0.52f, 0.7f)),
        Yellow = new("yellow", "#FFC727", Pictures.SignCrane,
            new(Color.Of("#F5A93A"), Color.Of("#FFD662"), Color.Of("#FFF7CF")) { SunPlace = new(-13, 9), SunSize = 2.4f, Sun = Color.Of("#FFFBE0"), Cloud = Color.Of("#FFF1C2") }, new(1.18f, 1.04f, 0.72f), new(0.9f, 0.72f, 0.7f));

    /// <summary>Whoever hasn't chosen gets the blue one, to which Zimble goes.</summary>
    public static SkyPromise Of(SkyLook sky) => sky == Purple.Sky ? Purple : sky == Red.Sky ? Red : sky == Yellow.Sky ? Yellow : Blue;
}
