namespace Game.Games.Vehicles.RescuoMenu;

static class Hanging
{
    /// <summary>Adds a picture that hangs, stands or turns on its own pivot instead of its middle.</summary>
    public static Image AddPivoted(this SceneObject under, string picture, float x, float y)
    {
        var image = under.AddImage(picture, x, y);
        image.Box.Pivot = image.Picture!.Pivot;
        return image;
    }
}
