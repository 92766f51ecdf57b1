namespace Game.Input;

/// <summary>
/// Drawings in the world that a child touches: <c>board.AddTouchPicture(Pictures.BeachBall, 3, -2).OnInteractableInput += OnTouch;</c>
/// </summary>
public static class TouchPicture
{
    /// <summary>The touch area is larger than the picture, because small children often tap beside it.</summary>
    const float Margin = 1.25f;

    /// <param name="height">In the units of the object below which it is put.</param>
    public static InteractableObject AddTouchPicture(this SceneObject under, string picture, float x, float y, float height = 1.8f, int order = 0)
    {
        var thing = Create(picture, height, under, order);
        thing.LocalPosition = new(x, y, 0);
        return thing.Get<InteractableObject>()!;
    }

    /// <summary>The drawing is an object of its own below the thing: it may rock or jump, and the thing keeps its place.</summary>
    public static SceneObject Create(string picture, float height, SceneObject? under = null, int order = 0)
    {
        var (thing, drawn) = (new SceneObject(picture, under), Media.Find<Picture>(picture)!);
        var size = drawn.Size * (height / drawn.Size.Y);
        new SceneObject("Picture", thing) { LocalPosition = ((drawn.Pivot - new Vector2(0.5f)) * size).Deep() }.Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Order) = (drawn, size, order));
        thing.Add<BoxShape>(b => b.Size = new(size * Margin, 0.1f));
        thing.Add<InteractableObject>();
        return thing;
    }
}
