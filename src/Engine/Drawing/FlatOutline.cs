using Engine.Meshes;

namespace Engine.Drawing;

/// <summary>
/// One line around a thing that consists of several flat pictures. Their own <see cref="Sprite.Outline"/>s would also be seen where one picture lies on another.
/// It belongs on the object above them and needs the order of the hindmost one.
/// </summary>
public sealed class FlatOutline : Visual
{
    Below<Sprite>? pictures;

    public Color Color { get; set; } = Color.Clear;
    /// <summary>In the units of the pictures.</summary>
    public float Width { get; set; } = 0.1f;

    public override Bounds LocalBounds => default;

    internal override void Draw(Painter painter)
    {
        if (Color.A <= 0) return;
        foreach (var picture in (pictures ??= new(Object)).Found) picture.DrawLine(painter.Batch, Color, Width);
    }
}
