namespace Engine.FlatBodies;

/// <summary>A solid shape with any outline that doesn't cross itself: a star, a ramp, a piece of a puzzle.</summary>
public class FlatPolygon : FlatShape
{
    Kernel[] parts = [default];
    Bounds bounds;

    /// <summary>Its corners, in either direction. To change it, set a new list.</summary>
    public IReadOnlyList<Vector2> Points
    {
        get;
        set
        {
            field = value;
            parts = value.Count < 3 ? [default] : [.. FlatForms.Cut(value).Select(part => FlatForms.Hull(part))];
            bounds = parts[0].Bounds;
            foreach (var part in parts) bounds = bounds.With(part.Bounds);
        }
    } = [];

    internal override int Parts => parts.Length;
    internal override Kernel Part(int index) => parts[index];
    internal override Bounds LocalBounds => bounds;
}
