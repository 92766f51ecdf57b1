namespace Engine.FlatBodies;

/// <summary>A rectangle. Without a size it fits its object: the box on an interface, or else what the object shows, as soon as there is something.</summary>
public class FlatBox : FlatShape
{
    Vector2? _center, _size;
    Rect? _fit;

    public Vector2 Center
    {
        get => _center ?? (_size is null ? Fit.Center : Vector2.Zero);
        set => _center = value;
    }

    /// <summary>Set 0 to fit it again.</summary>
    public Vector2 Size
    {
        get => _size ?? Fit.Size;
        set => (_size, _fit) = (value == Vector2.Zero ? null : value, null);
    }

    Rect Fit
    {
        get
        {
            if (Object?.Placer is Interface.Box box) return box.Area;
            if (_fit is null && Object is not null && VisualBounds() is { } seen) _fit = new(seen.Min.X, seen.Min.Y, seen.Size.X, seen.Size.Y);
            return _fit ?? default;
        }
    }

    internal override Kernel Part(int index) => FlatForms.Box(Center, Size / 2);
}
