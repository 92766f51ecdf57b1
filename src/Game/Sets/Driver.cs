namespace Game.Sets;

/// <summary>A friend at the wheel: his head, and what stands out from it and wobbles.</summary>
public sealed record Driver(string Head, params (string Picture, float X, float Y, float Angle, float Size)[] Ears)
{
    public static readonly Driver
        Zimble = new(Pictures.DriverZimble, (Pictures.ZimbleFeeler, -0.24f, 1.38f, 16, 0.62f), (Pictures.ZimbleFeeler, 0.26f, 1.38f, -20, 0.62f)),
        Zuri = new(Pictures.DriverZuri, (Pictures.ZuriEar, -0.36f, 1.1f, 22, 0.75f), (Pictures.ZuriEar, 0.38f, 1.1f, -22, 0.75f)),
        Vavo = new(Pictures.DriverVavo, (Pictures.VavoPlate, -0.46f, 1.14f, 38, 0.6f), (Pictures.VavoPlate, -0.02f, 1.36f, 0, 0.75f));

    /// <summary>Uses two numbers of the drawing order.</summary>
    public SceneObject Sit(SceneObject truck, Vector2 seat, int order, float size = 1)
    {
        var head = new SceneObject("Head", truck) { LocalPosition = seat.Deep(), LocalScale = new(size) };
        foreach (var (picture, x, y, angle, tall) in Ears)
        {
            var ear = head.AddSprite(picture, x, y, order).Object;
            (ear.LocalAngles, ear.LocalScale) = (new(0, 0, angle), new(tall));
            ear.Add<Jelly>(j => (j.Softness, j.Swings, j.Tall) = (0.5f, 2.2f, 2));
        }
        head.AddSprite(Head, 0, 0, order + 1).Object.LocalScale = new(0.92f);
        head.Add<Jelly>(j => (j.Softness, j.Tall) = (0.3f, 3));
        return head;
    }
}
