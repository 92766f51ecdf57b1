/*
 * Supplies a kernel and answers ray tests from one centre and radius; a missing radius is measured
 * from the visual bounds, which are kept until Radius is assigned.
 */
namespace Engine.Bodies;

/// <summary>A ball. Without a radius it fits around what its object shows.</summary>
public class BallShape : DeepShape
{
    Vector3? center;
    float? radius;
    Bounds? fit;

    public Vector3 Center
    {
        get => center ?? (radius is null ? Fit.Center : Vector3.Zero);
        set => center = value;
    }

    /// <summary>Set 0 to fit it again to what the object shows.</summary>
    public float Radius
    {
        get => radius ?? MathF.Max(Fit.Size.X, MathF.Max(Fit.Size.Y, Fit.Size.Z)) / 2;
        set => (radius, fit) = (value == 0 ? null : value, null);
    }

    /// <summary>
    /// A null result isn't kept, so the next read measures again.
    /// </summary>
    Bounds Fit => (fit ??= VisualBounds()) ?? default;

    internal override Kernel Kernel => new(Center, Vector3.Zero, Radius);

    internal override bool Enters(Vector3 start, Vector3 direction, out float distance, out Vector3 normal) =>
        EntersBall(start - Center, direction, Radius, out distance, out normal);

    internal static bool EntersBall(Vector3 start, Vector3 direction, float radius, out float distance, out Vector3 normal)
    {
        // Takes the smaller root of |start + t * direction| = radius: start (0,0,-3), direction
        // (0,0,1), radius 1 give b = -3, c = 8, distance 2. From inside it is negative, so nothing
        // is entered.
        var (a, b, c) = (direction.LengthSquared(), Vector3.Dot(start, direction), start.LengthSquared() - radius * radius);
        var root = b * b - a * c;
        distance = root < 0 ? 0 : (-b - MathF.Sqrt(root)) / a;
        normal = start + direction * distance;
        return distance > 0;
    }
}
