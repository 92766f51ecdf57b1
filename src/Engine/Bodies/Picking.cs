using Engine.FlatBodies;

namespace Engine.Bodies;

/// <summary>Where a ray enters a collider.</summary>
public readonly record struct Hit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    /// <summary>The object that has the collider itself, never a parent.</summary>
    public SceneObject Object => Collider.Object;
}

/// <summary>
/// Looks for colliders along a ray, as they stand at this moment: also those that were made or moved a line before, and triggers too.
/// A collider in which the ray starts is not hit. <c>layers</c> has a bit for each layer that counts.
/// </summary>
public static partial class Picking
{
    /// <summary>Pictures on one sheet are equally far, but for the noise of the sums.</summary>
    const float Same = 1.00001f;

    /// <summary>The nearest one.</summary>
    public static bool Ray(Ray ray, out Hit hit, int layers = -1, float length = 1e6f)
    {
        Span<Hit> one = [default];
        var found = RayAll(ray, one, layers, length) > 0;
        hit = one[0];
        return found;
    }

    /// <summary>The nearest ones, sorted by distance, as many as the row has places. Returns how many.</summary>
    public static int RayAll(Ray ray, Span<Hit> hits, int layers = -1, float length = 1e6f)
    {
        var count = 0;
        if (hits.IsEmpty) return 0;
        // A direction without a part along an axis gets the least one: so the sums below need no exceptions.
        var steep = Vector3.One / new Vector3(Some(ray.Direction.X), Some(ray.Direction.Y), Some(ray.Direction.Z));
        Find(BodyWorld.Colliders, ray, steep, hits, ref count, layers, length);
        Find(FlatWorld.Shapes, ray, steep, hits, ref count, layers, length);
        return count;

        static float Some(float part) => MathF.Abs(part) < 1e-20f ? 1e-20f : part;
    }

    static void Find<T>(List<T> all, Ray ray, Vector3 steep, Span<Hit> hits, ref int count, int layers, float length) where T : Collider
    {
        foreach (var collider in all)
        {
            if ((1 << collider.Object.Layer & layers) == 0 || collider.OnInterface) continue;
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

    /// <summary>Of two at the same distance the older one, or of two flat ones that which is drawn over the other, so that the answer never depends on chance.</summary>
    static bool Before(Hit a, Hit b)
    {
        if (a.Collider is FlatShape one && b.Collider is FlatShape two && a.Distance <= b.Distance * Same && b.Distance <= a.Distance * Same) return one.Covers(two);
        return a.Distance < b.Distance || a.Distance == b.Distance && a.Collider.Serial < b.Collider.Serial;
    }

    static bool Touch(Collider collider, Ray ray, out Hit hit)
    {
        hit = default;
        // Nothing can be hit that a tween has shrunk to nothing.
        if (!Matrix4x4.Invert(collider.Object.Matrix, out var home)) return false;
        if (!collider.Enters(Vector3.Transform(ray.Start, home), Vector3.TransformNormal(ray.Direction, home), out var distance, out var normal)) return false;
        hit = new(collider, ray.At(distance), Calc.Normal(Vector3.TransformNormal(normal, Matrix4x4.Transpose(home))), distance);
        return true;
    }
}
