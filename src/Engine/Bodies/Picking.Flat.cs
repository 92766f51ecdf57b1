using Engine.FlatBodies;

namespace Engine.Bodies;

/// <summary>Where a ray in the plane enters a flat shape.</summary>
public readonly record struct FlatHit(FlatShape Shape, Vector2 Point, Vector2 Normal, float Distance)
{
    public SceneObject Object => Shape.Object;
}

/// <summary>
/// The same for flat shapes, in the plane of x and y. The shapes of one body can be left out: a figure that looks for the ground below must not find itself.
/// </summary>
public static partial class Picking
{
    /// <summary>The shape that is drawn on top at this point.</summary>
    public static FlatShape? At(Vector2 point, int layers = -1, FlatBody? except = null)
    {
        FlatShape? found = null;
        foreach (var shape in FlatWorld.Shapes)
            if (Counts(shape, layers, except) && shape.Contains(point) && (found is null || shape.Covers(found))) found = shape;
        return found;
    }

    /// <summary>Fills the list with all shapes that reach into an area.</summary>
    public static void In(Rect area, List<FlatShape> found, int layers = -1, FlatBody? except = null)
    {
        found.Clear();
        foreach (var shape in FlatWorld.Shapes)
            if (Counts(shape, layers, except) && shape.Touches(area)) found.Add(shape);
    }

    /// <summary>The nearest shape in a direction. A shape in which the ray starts is not hit.</summary>
    public static bool Ray(Vector2 start, Vector2 direction, out FlatHit hit, float length = 5000, int layers = -1, FlatBody? except = null)
    {
        hit = default;
        direction /= MathF.Max(1e-9f, direction.Length());
        foreach (var shape in FlatWorld.Shapes)
        {
            if (!Counts(shape, layers, except) || !shape.Enters(start, direction, length, out var distance, out var normal)) continue;
            length = distance;
            hit = new(shape, start + direction * distance, normal, distance);
        }
        return hit.Shape is not null;
    }

    static bool Counts(FlatShape shape, int layers, FlatBody? except) =>
        (1 << shape.Object.Layer & layers) != 0 && !shape.OnInterface && (except is null || shape.Body != except);
}
