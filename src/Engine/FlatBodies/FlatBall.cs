namespace Engine.FlatBodies;

/// <summary>A disc. Without a radius it fits around what its object shows.</summary>
public class FlatBall : FlatShape
{
    Vector2? _center;
    float? _radius;
    Bounds? _fit;

    public Vector2 Center
    {
        get => _center ?? (_radius is null ? Fit.Center.Flat() : Vector2.Zero);
        set => _center = value;
    }

    /// <summary>Set 0 to fit it again to what the object shows.</summary>
    public float Radius
    {
        get => _radius ?? MathF.Max(Fit.Size.X, Fit.Size.Y) / 2;
        set => (_radius, _fit) = (value == 0 ? null : value, null);
    }

    Bounds Fit => Object is null ? default : (_fit ??= VisualBounds()) ?? default;

    internal override Kernel Part(int index) => FlatForms.Box(Center, Vector2.Zero, Radius);
}
