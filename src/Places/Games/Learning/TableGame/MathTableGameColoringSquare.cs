namespace Places.Games.Learning.TableGame;

/// <summary>The glass of a window: dark, or lit when it is selected.</summary>
public sealed class MathTableGameColoringSquare : Component
{
    public Image image { get; set; } = null!;
    public Color baseColor { get; set; }
    public Color selectColor { get; set; }

    public void Select(bool select) => image.Tint = select ? selectColor : baseColor;
}
