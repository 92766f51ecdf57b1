namespace Engine.FlatBodies;

/// <summary>A disc. Without a radius it fits around what its object shows.</summary>
public class FlatBall : FlatShape
{
    Vector2? center;
    float? radius;
    Bounds? fit;

    public Vector2 Center
    {
        get => center ?? (radius is null ? Fit.Center.Flat() : Vector2.Zero);
        set => center = value;
    }

    /// <summary>Set 0 to fit it again to what the object shows.</summary>
    public float Radius
    {
        get => radius ?? MathF.Max(Fit.Size.X, Fit.Size.Y) / 2;
        set => (radius, fit) = (value == 0 ? null : value, null);
    }

    Bounds Fit => Object is null ? default : (fit ??= VisualBounds()) ?? default;

    internal override Kernel Part(int index) => FlatForms.Box(Center, Vector2.Zero, Radius);
}
