namespace Game.Games.Vehicles.RescuoWashGame;

/// <summary>The window that the cloud draws over the car: inside it the lather is gone, and a rainbow shows.</summary>
static class WashWindow
{
    public static SpriteMask AddWindow(this SceneObject yard)
    {
        var rainbow = yard.AddSprite(Pictures.Rainbow, 0, 0.6f, WashCars.Rainbow);
        rainbow.MaskUse = MaskUse.Inside;
        return new SceneObject("Window", yard) { LocalPosition = new(-12, 0, 0) }.Add<SpriteMask>(m => m.Picture = Media.Find<Picture>(Pictures.WashWindow));
    }
}
