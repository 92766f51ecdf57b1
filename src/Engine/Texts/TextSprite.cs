using Engine.Drawing;

namespace Engine.Texts;

/// <summary>A text in the world, in metres, standing on the middle of its object.</summary>
public sealed class TextSprite : Visual
{
    TextShape? _shape;

    public string Text { get; set { if (field == value) return; field = value; _shape = null; } } = "";
    public TextStyle Style { get; set { if (field == value) return; field = value; _shape = null; } } = new() { Size = 0.5f };
    /// <summary>Wraps between words in this width; 0 never does.</summary>
    public float Width { get; set { if (field == value) return; field = value; _shape = null; } }
    public Color Tint { get; set; } = Color.White;
    public Color OutlineColor { get; set; } = new(0.15f, 0.1f, 0.25f);

    /// <summary>The text as it is set now.</summary>
    public TextShape Shape => _shape ??= new(Text, Style, Width, 100);

    Vector2 Corner => new(-(Width > 0 ? Width : Shape.Size.X) / 2, -Shape.Size.Y / 2);

    public override Bounds LocalBounds => Bounds.Around(default, Shape.Size.Deep());

    internal override void Draw(Painter painter) => Shape.Draw(painter.Batch, Object.Matrix, Corner, Tint, OutlineColor);
}
