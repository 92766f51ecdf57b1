using Engine.Drawing;

namespace Engine.Texts;

/// <summary>A text in the world, measured in metres. Its middle is at its object's place.</summary>
public sealed class TextSprite : Visual
{
    TextShape? shape;

    public string Text { get; set { if (field == value) return; field = value; shape = null; } } = "";
    public TextStyle Style { get; set { if (field == value) return; field = value; shape = null; } } = new() { Size = 0.5f };
    /// <summary>The width at which lines are broken; with 0 they never are.</summary>
    public float Width { get; set { if (field == value) return; field = value; shape = null; } }
    public Color Tint { get; set; } = Color.White;
    public Color OutlineColor { get; set; } = new(0.15f, 0.1f, 0.25f);

    /// <summary>The text with all letters in their places.</summary>
    public TextShape Shape => shape ??= new(Text, Style, Width, 100);

    Vector2 Corner => new(-(Width > 0 ? Width : Shape.Size.X) / 2, -Shape.Size.Y / 2);

    public override Bounds LocalBounds => Bounds.Around(default, Shape.Size.Deep());

    internal override void Draw(Painter painter) => Shape.Draw(painter.Batch, Object.Matrix, Corner, Tint, OutlineColor);
}
