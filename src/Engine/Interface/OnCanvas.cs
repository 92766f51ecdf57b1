namespace Engine.Interface;

/// <summary>
/// Short calls to build an interface. Places are measured from the pivot of the object below which a thing is put; normally that is its middle:
/// <code>
/// desk.AddImage(Pictures.Star, 0, 200);
/// desk.AddButton(Pictures.ButtonPlay, 300, -200, Begin);
/// </code>
/// </summary>
public static class OnCanvas
{
    /// <summary>Adds a picture in its own size; fingers reach what lies behind it.</summary>
    public static Image AddImage(this SceneObject under, string picture, float x = 0, float y = 0, float size = 1)
    {
        var image = new SceneObject(picture, under).Add<Image>(i => (i.Picture, i.TakesTouches) = (Media.Find<Picture>(picture), false));
        (image.Object.LocalPosition, image.Object.LocalScale) = (new(x, y, 0), new(size, size, 1));
        return image;
    }

    /// <summary>Adds a picture that hangs, stands or turns on its own pivot instead of its middle.</summary>
    public static Image AddPivoted(this SceneObject under, string picture, float x = 0, float y = 0)
    {
        var image = under.AddImage(picture);
        image.Box.Pivot = image.Picture!.Pivot;
        image.Object.LocalPosition = new(x, y, 0);
        return image;
    }

    /// <summary>Adds a picture that can be pressed.</summary>
    public static Button AddButton(this SceneObject under, string picture, float x, float y, Action clicked, float size = 1)
    {
        var image = under.AddImage(picture, x, y, size);
        image.TakesTouches = true;
        return image.Object.Add<Button>(b => b.Clicked += _ => clicked());
    }

    /// <summary>Adds a text that stays inside an area of this size; its letters get smaller when necessary.</summary>
    public static Label AddLabel(this SceneObject under, string text, TextStyle style, Color tint, float x, float y, float width, float height)
    {
        var label = new SceneObject("Text", under).Add<Label>(l =>
        {
            l.Text = text;
            l.Style = style;
            l.Tint = tint;
            l.Fits = true;
            l.Box.Size = new(width, height);
        });
        label.Object.LocalPosition = new(x, y, 0);
        return label;
    }
}
