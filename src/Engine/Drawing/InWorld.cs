namespace Engine.Drawing;

/// <summary>Short calls to build a flat world, as <see cref="Interface.OnCanvas"/> has them for an interface.</summary>
public static class InWorld
{
    /// <summary>Adds a picture in its own size. Of two pictures in the same place, the one with the higher order covers the other.</summary>
    public static Sprite AddSprite(this SceneObject under, string picture, float x, float y, int order = 0) =>
        new SceneObject(picture, under) { LocalPosition = new(x, y, 0) }.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(picture), order));
}
