namespace Game.Parents.Page;

/// <summary>What the parents' page is made of. All places are measured from the upper left corner of the page or the card, downwards.</summary>
static class PageKit
{
    public static readonly Color Ink = Color.Of("#43317A"), Soft = Color.Of("#7C6BAE"), Pale = Color.Of("#EEE8FF"), Violet = Color.Of("#7A55D6");

    public static Font Title => Media.Find<Font>(Fonts.Title)!;

    /// <summary>A white card whose corner lies there.</summary>
    public static SceneObject Card(this SceneObject on, string name, float left, float top, float width, float height)
    {
        var card = on.Area(name, left, top, width, height, Pictures.PageCard, Color.White);
        card.Box.Pivot = new(0, 1);
        card.Object.LocalPosition = new(left, -top, 0);
        return card.Object;
    }

    /// <summary>A stretched picture in the colour of the tint.</summary>
    public static Image Area(this SceneObject on, string name, float left, float top, float width, float height, string picture, Color tint)
    {
        var area = new SceneObject(name, on).Add<Image>(i =>
        {
            (i.Picture, i.Filling, i.Tint, i.TakesTouches) = (Media.Find<Picture>(picture), Filling.Sliced, tint, false);
            i.Box.Size = new(width, height);
        });
        area.Object.LocalPosition = new(left + width / 2, -top - height / 2, 0);
        return area;
    }

    public static Label Write(this SceneObject on, string text, float size, float left, float top, float width, float height, TextAlign align = TextAlign.Left, Color? tint = null, Font? font = null) =>
        on.AddLabel(text, new() { Size = size, Align = align, Font = font }, tint ?? Ink, left + width / 2, -top - height / 2, width, height);

    /// <summary>A picture by its middle, as high as this.</summary>
    public static Image Sign(this SceneObject on, string picture, float x, float y, float height)
    {
        var sign = on.AddImage(picture, x, -y);
        sign.Object.LocalScale = new(height / sign.Box.Height);
        return sign;
    }

    /// <summary>A coloured pill with words.</summary>
    public static Button Pill(this SceneObject on, string name, string picture, string text, float size, float left, float top, float width, float height, Action clicked)
    {
        var pill = on.Area(name, left, top, width, height, picture, Color.White);
        pill.TakesTouches = true;
        var label = pill.Object.AddLabel(text, new() { Size = size }, Color.White, 0, 4, width - 50, height - 24);
        label.OutlineColor = default;
        return pill.Object.Add<Button>(b => b.Clicked += _ => clicked());
    }
}
