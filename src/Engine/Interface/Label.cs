namespace Engine.Interface;

/// <summary>A text in a box. Its <see cref="Style"/> holds font, size and alignment; its colour is the tint.</summary>
public sealed class Label : Element
{
    TextShape? shape;
    Vector2 room;

    public Label() => TakesTouches = false;

    public string Text { get; set { value ??= ""; if (field == value) return; field = value; shape = null; } } = "";
    public TextStyle Style { get; set { if (field == value) return; field = value; shape = null; } } = new();
    public Color OutlineColor { get; set; } = new(0.15f, 0.1f, 0.25f);
    /// <summary>Makes the letters smaller when the text would not fit into the box.</summary>
    public bool Fits { get; set { field = value; shape = null; } }

    /// <summary>The text with all letters in their places.</summary>
    public TextShape Shape
    {
        get
        {
            var room = Box.Size;
            if (shape is not null && this.room == room) return shape;
            this.room = room;
            return shape = Fits ? TextShape.Fitted(Text, Style, room) : new(Text, Style, room.X);
        }
    }

    /// <summary>The lower left corner of the text, relative to the box's pivot.</summary>
    internal Vector2 Corner
    {
        get
        {
            var (area, shape) = (Box.Area, Shape);
            return area.Corner + new Vector2(0, (area.Height - shape.Size.Y) / 2);
        }
    }

    internal override void Draw(Painter painter)
    {
        if (Text.Length > 0) Shape.Draw(painter.Batch, Object.World, Corner, Tint, OutlineColor);
    }
}
