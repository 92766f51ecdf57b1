namespace Engine.FlatBodies;

/// <summary>A rectangle. Without a size it fits its object: the box on an interface, or else what the object shows, as soon as there is something.</summary>
public class FlatBox : FlatShape
{
    Vector2? center, size;
    Rect? fit;

    public Vector2 Center
    {
        get => center ?? (size is null ? Fit.Center : Vector2.Zero);
        set => center = value;
    }

    /// <summary>Set 0 to fit it again.</summary>
    public Vector2 Size
    {
        get => size ?? Fit.Size;
        set => (size, fit) = (value == Vector2.Zero ? null : value, null);
    }

    Rect Fit
    {
        get
        {
            if (Object?.Placer is Interface.Box box) return box.Area;
            if (fit is null && Object is not null && VisualBounds() is { } seen) fit = new(seen.Min.X, seen.Min.Y, seen.Size.X, seen.Size.Y);
            return fit ?? default;
        }
    }

    internal override Kernel Part(int index) => FlatForms.Box(Center, Size / 2);
}
