using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>
/// A line through points: a drawn path, a rope, the stroke of a letter. Call <c>line.Points.Add(finger)</c> to continue it.
/// It has its full width from whichever side it is seen.
/// </summary>
public sealed class Line : Visual, ITinted
{
    readonly List<Vector3> placed = [];

    /// <summary>Places in the world, or relative to its object when <see cref="Own"/> is set.</summary>
    public List<Vector3> Points { get; set; } = [];
    /// <summary>The points move with the object.</summary>
    public bool Own { get; set; }
    public float Width { get; set; } = 0.1f;
    /// <summary>The width at the last point; null means the same as at the first.</summary>
    public float? EndWidth { get; set; }
    public Color Tint { get; set; } = Color.White;
    /// <summary>0 covers what lies behind, 1 only adds its light to it.</summary>
    public float Glow { get; set; }
    /// <summary>Repeated along the line, so it should have <see cref="Texture.Repeat"/>. With null the line is plain.</summary>
    public Texture? Texture { get; set; }
    public MaskUse MaskUse { get; set; }

    public override Bounds LocalBounds
    {
        get
        {
            if (Points.Count == 0) return default;
            var first = Local(Points[0]);
            var box = new Bounds(first, first);
            foreach (var point in Points) box = box.With(Local(point));
            var edge = new Vector3(MathF.Max(Width, EndWidth ?? 0) / 2);
            return new(box.Min - edge, box.Max + edge);

            Vector3 Local(Vector3 point) => Own ? point : Object.ToLocal(point);
        }
    }

    internal override void Draw(Painter painter)
    {
        if (Points.Count == 0 || Tint.A <= 0) return;
        var row = Points;
        if (Own)
        {
            placed.Clear();
            foreach (var point in Points) placed.Add(Vector3.Transform(point, Object.World));
            row = placed;
        }
        painter.Batch.Inside(MaskUse);
        Stroke.Draw(painter, CollectionsMarshal.AsSpan(row), Width, EndWidth ?? Width, Texture ?? Texture.White, Batch.Ink(Tint, Glow));
    }
}
