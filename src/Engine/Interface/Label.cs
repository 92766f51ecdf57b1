namespace Engine.Interface;

public enum TextSide { Top, Middle, Bottom }

/// <summary>A text in a box. Its <see cref="Style"/> holds font, size and alignment; its colour is the tint.</summary>
public sealed class Label : Element
{
    TextShape? shape;
    Vector2 room;

    public Label() => TakesTouches = false;

    public string Text { get; set { value ??= ""; if (field == value) return; field = value; shape = null; } } = "";
    public TextStyle Style { get; set { if (field == value) return; field = value; shape = null; } } = new();
    public Color OutlineColor { get; set; } = new(0.15f, 0.1f, 0.25f);
    public TextSide Side { get; set; } = TextSide.Middle;

    /// <summary>Breaks lines that are wider than the box.</summary>
    public bool Wraps { get; set { field = value; shape = null; } } = true;
    /// <summary>Makes the letters smaller when the text would not fit into the box.</summary>
    public bool Fits { get; set { field = value; shape = null; } }

    /// <summary>The text with all letters in their places.</summary>
    public TextShape Shape
    {
        get
        {
            var room = Box.Size;
            if (shape is not null && (this.room == room || !Wraps && !Fits)) return shape;
            this.room = room;
            return shape = Fits ? TextShape.Fitted(Text, Style, room) : new(Text, Style, Wraps ? room.X : 0);
        }
    }

    /// <summary>The lower left corner of the text, relative to the box's pivot.</summary>
    internal Vector2 Corner
    {
        get
        {
            var (area, shape) = (Box.Area, Shape);
            // When the text was given a width, its lines are aligned already.
            var free = Wraps || Fits ? 0 : area.Width - shape.Size.X;
            var x = Style.Align switch { TextAlign.Left => 0, TextAlign.Right => free, _ => free / 2 };
            var y = Side switch { TextSide.Top => area.Height - shape.Size.Y, TextSide.Bottom => 0, _ => (area.Height - shape.Size.Y) / 2 };
            return area.Corner + new Vector2(x, y);
        }
    }

    internal override void Draw(Painter painter)
    {
        if (Text.Length > 0) Shape.Draw(painter.Batch, Object.World, Corner, Tint, OutlineColor);
    }
}
