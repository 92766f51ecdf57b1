namespace Game.Showrooms.CandyHills;

/// <summary>A driver and his truck: the names of their pictures, and the parts that stand out from his head.</summary>
sealed record Friend(string Back, string Body, string Head, string Horn, params (string Picture, float X, float Y, float Angle, float Size)[] Ears)
{
    public static readonly Friend
        Zimble = new(Pictures.TruckOrangeBack, Pictures.TruckOrange, Pictures.DriverZimble, Sounds.Horn_1, (Pictures.ZimbleFeeler, -0.24f, 1.38f, 16, 0.62f), (Pictures.ZimbleFeeler, 0.26f, 1.38f, -20, 0.62f)),
        Zuri = new(Pictures.TruckTealBack, Pictures.TruckTeal, Pictures.DriverZuri, Sounds.Horn_2, (Pictures.ZuriEar, -0.36f, 1.1f, 22, 0.75f), (Pictures.ZuriEar, 0.38f, 1.1f, -22, 0.75f)),
        Vavo = new(Pictures.TruckBerryBack, Pictures.TruckBerry, Pictures.DriverVavo, Sounds.Horn_3, (Pictures.VavoPlate, -0.46f, 1.14f, 38, 0.6f), (Pictures.VavoPlate, -0.02f, 1.36f, 0, 0.75f));
}
