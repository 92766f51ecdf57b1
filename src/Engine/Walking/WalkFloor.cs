namespace Engine.Walking;

/// <summary>A place where walkers jump: down from a table, over a brook. Both ends lie on a floor and are given in its own space.</summary>
/// <param name="Height">How high the jump rises above its higher end.</param>
/// <param name="BothWays">Whether walkers can also jump back.</param>
public readonly record struct WalkJump(Vector3 From, Vector3 To, float Height = 0.4f, bool BothWays = false);

/// <summary>
/// The area in which <see cref="Walker"/>s can walk: flat shapes with holes, seen from above, at the height of the object. A scene can have several floors,
/// connected by jumps.
/// <code>
/// floor.Areas = [WalkFloor.Box(0, 0, 10, 6), WalkFloor.Box(7, 0, 4, 2)];   // areas that touch are one
/// floor.Holes = [WalkFloor.Round(2, 1, 0.8f)];                             // a pond
/// floor.Jumps = [new(new(9, 0, 0), new(11, -1, 0))];                       // down to the next floor
/// </code>
/// </summary>
public sealed class WalkFloor : Component
{
    /// <summary>Outlines as (x, z) in the object's space, in either direction.</summary>
    public List<Vector2[]> Areas { get; set; } = [];
    public List<Vector2[]> Holes { get; set; } = [];
    public List<WalkJump> Jumps { get; set; } = [];

    public static Vector2[] Box(float x, float z, float width, float depth)
    {
        var (w, d) = (width / 2, depth / 2);
        return [new(x - w, z - d), new(x + w, z - d), new(x + w, z + d), new(x - w, z + d)];
    }

    public static Vector2[] Round(float x, float z, float radius, int corners = 12)
    {
        var outline = new Vector2[corners];
        // The polygon lies outside of the circle, so that nobody gets wet feet.
        var far = radius / MathF.Cos(MathF.PI / corners);
        for (var i = 0; i < corners; i++) outline[i] = new Vector2(x, z) + new Vector2(MathF.Cos(i * MathF.Tau / corners), MathF.Sin(i * MathF.Tau / corners)) * far;
        return outline;
    }

    /// <summary>The nearest point on any floor, if there is one within the distance.</summary>
    public static bool Nearest(Vector3 to, float within, out Vector3 point, float radius = 0)
    {
        var best = within;
        point = to;
        var found = false;
        foreach (var floor in WalkRunner.Floors)
        {
            if (new Ground(floor, radius, null).Nearest(to.OnGround()) is not { } spot) continue;
            var there = spot.At(floor.Object.Position.Y);
            var distance = Vector3.Distance(there, to);
            if (distance > best) continue;
            (best, point, found) = (distance, there, true);
        }
        return found;
    }

    internal override void Attach() { WalkRunner.Floors.Add(this); WalkRunner.Changed(); }
    internal override void Detach() { WalkRunner.Floors.Remove(this); WalkRunner.Changed(); }
}

static class GroundPlaces
{
    public static Vector2 OnGround(this Vector3 v) => new(v.X, v.Z);
    public static Vector3 At(this Vector2 v, float height) => new(v.X, height, v.Y);
}
