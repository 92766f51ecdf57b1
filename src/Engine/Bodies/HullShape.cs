using System.Runtime.CompilerServices;
using Jitter2.Collision;

namespace Engine.Bodies;

/// <summary>The tightest skin around some points: for ducks, stones, wedges, shards. Without points it fits around the object's model.</summary>
public class HullShape : DeepShape
{
    static readonly Vector3[] Ways = [.. AllWays()];
    static readonly ConditionalWeakTable<Mesh, Vector3[]> Known = [];
    Vector3[]? points;
    Bounds? box;

    /// <summary>Twenty or thirty points are enough for a toy; each step has to look at all of them.</summary>
    public Vector3[]? Points
    {
        get => points ??= Object?.Get<Model>()?.Mesh is { Positions.Length: > 0 } mesh ? Around(mesh) : null;
        set => (points, box) = (value, null);
    }

    internal override Kernel Kernel
    {
        get
        {
            if (Points is not { Length: > 0 } points) return default;
            if (this.box is null)
            {
                var box = new Bounds(points[0], points[0]);
                foreach (var point in points) box = box.With(point);
                this.box = box;
            }
            return new(this.box.Value.Center, this.box.Value.Size / 2, Points: points);
        }
    }

    internal override bool Enters(Vector3 start, Vector3 direction, out float distance, out Vector3 normal)
    {
        var form = new Form(Kernel, Matrix4x4.Identity);
        var met = NarrowPhase.RayCast(form, start, direction, out distance, out var way);
        normal = way;
        return met && distance > 0;
    }

    /// <summary>The corners that stick out farthest in each of many directions. They are searched once for each mesh.</summary>
    public static Vector3[] Around(Mesh mesh) => Known.GetValue(mesh, static m => Outermost(m.Positions));

    static Vector3[] Outermost(Vector3[] corners)
    {
        var chosen = new List<Vector3>();
        foreach (var way in Ways)
        {
            var best = corners[0];
            foreach (var corner in corners) if (Vector3.Dot(corner, way) > Vector3.Dot(best, way)) best = corner;
            if (!chosen.Contains(best)) chosen.Add(best);
        }
        return [.. chosen];
    }

    static IEnumerable<Vector3> AllWays()
    {
        for (var x = -1; x <= 1; x++)
            for (var y = -1; y <= 1; y++)
                for (var z = -1; z <= 1; z++)
                    if ((x, y, z) != (0, 0, 0)) yield return Vector3.Normalize(new(x, y, z));
    }
}
