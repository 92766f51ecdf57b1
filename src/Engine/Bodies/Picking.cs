using Engine.FlatBodies;

namespace Engine.Bodies;

/// <summary>Where a ray enters a collider.</summary>
public readonly record struct Hit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    /// <summary>The object that has the collider itself, not the one that has the body.</summary>
    public SceneObject Object => Collider.Object;
}

/// <summary>
/// Looks for colliders along a ray. It finds them at their present places, also those that were created or moved just before, and triggers too.
/// A collider in which the ray starts is not hit. <c>layers</c> has a bit for each layer that counts.
/// </summary>
public static partial class Picking
{
    /// <summary>Pictures in the same plane have the same distance, apart from rounding errors.</summary>
    const float Same = 1.00001f;

    /// <summary>Finds the nearest collider.</summary>
    public static bool Ray(Ray ray, out Hit hit, int layers = -1, float length = 1e6f)
    {
        Span<Hit> one = [default];
        var found = RayAll(ray, one, layers, length) > 0;
        hit = one[0];
        return found;
    }

    /// <summary>Finds the nearest colliders, sorted by distance, as many as fit into the span. Returns how many there are.</summary>
    public static int RayAll(Ray ray, Span<Hit> hits, int layers = -1, float length = 1e6f)
    {
        var count = 0;
        if (hits.IsEmpty) return 0;
        // A ray that is parallel to a plane gets a tiny slope, so that the divisions below need no special cases.
        var steep = Vector3.One / new Vector3(Some(ray.Direction.X), Some(ray.Direction.Y), Some(ray.Direction.Z));
        Find(BodyWorld.Colliders, ray, steep, hits, ref count, layers, length);
        Find(SkinShape.Live, ray, steep, hits, ref count, layers, length);
        Find(FlatWorld.Shapes, ray, steep, hits, ref count, layers, length);
        return count;

        static float Some(float part) => MathF.Abs(part) < 1e-20f ? 1e-20f : part;
    }

    static void Find<T>(List<T> all, Ray ray, Vector3 steep, Span<Hit> hits, ref int count, int layers, float length) where T : Collider
    {
        foreach (var collider in all)
        {
            if (!collider.Pickable || (1 << collider.Object.Layer & layers) == 0 || collider.OnInterface) continue;
            var far = count == hits.Length ? hits[^1].Distance * Same : length;
            var box = collider.Bounds;
            var (a, b) = ((box.Min - ray.Start) * steep, (box.Max - ray.Start) * steep);
            var (enter, leave) = (Vector3.Min(a, b), Vector3.Max(a, b));
            var near = MathF.Max(enter.X, MathF.Max(enter.Y, enter.Z));
            if (near > far || near > MathF.Min(leave.X, MathF.Min(leave.Y, leave.Z))) continue;
            if (!Touch(collider, ray, out var hit) || hit.Distance > far) continue;
            var place = count;
            while (place > 0 && Before(hit, hits[place - 1])) place--;
            if (place == hits.Length) continue;
            if (count < hits.Length) count++;
            for (var i = count - 1; i > place; i--) hits[i] = hits[i - 1];
            hits[place] = hit;
        }
    }

    /// <summary>
    /// Decides which of two hits comes first. At the same distance it is the one that is drawn on top, or else the older one, so the answer never depends on chance.
    /// </summary>
    static bool Before(Hit a, Hit b)
    {
        if (a.Collider is FlatShape one && b.Collider is FlatShape two && a.Distance <= b.Distance * Same && b.Distance <= a.Distance * Same) return one.Covers(two);
        return a.Distance < b.Distance || a.Distance == b.Distance && a.Collider.Serial < b.Collider.Serial;
    }

    static bool Touch(Collider collider, Ray ray, out Hit hit)
    {
        hit = default;
        // A thing that was shrunk to nothing can't be hit.
        if (!Matrix4x4.Invert(collider.Object.Matrix, out var home)) return false;
        if (!collider.Enters(Vector3.Transform(ray.Start, home), Vector3.TransformNormal(ray.Direction, home), out var distance, out var normal)) return false;
        hit = new(collider, ray.At(distance), Calc.Normal(Vector3.TransformNormal(normal, Matrix4x4.Transpose(home))), distance);
        return true;
    }
}
