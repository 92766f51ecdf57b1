namespace Engine.FlatBodies;

/// <summary>A solid shape with any outline that doesn't cross itself: a star, a ramp, a piece of a puzzle.</summary>
public class FlatPolygon : FlatShape
{
    Kernel[] _parts = [default];
    Bounds _bounds;

    /// <summary>Its corners, in either direction. To change it, set a new list.</summary>
    public IReadOnlyList<Vector2> Points
    {
        get;
        set
        {
            field = value;
            _parts = value.Count < 3 ? [default] : [.. FlatForms.Cut(value).Select(part => FlatForms.Hull(part))];
            _bounds = _parts[0].Bounds;
            foreach (var part in _parts) _bounds = _bounds.With(part.Bounds);
        }
    } = [];

    internal override int Parts => _parts.Length;
    internal override Kernel Part(int index) => _parts[index];
    internal override Bounds LocalBounds => _bounds;
}
