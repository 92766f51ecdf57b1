namespace Engine.Bodies;

/// <summary>An upright capsule. It suits whoever walks, because it slides over edges and doesn't get caught on them.</summary>
public class CapsuleShape : DeepShape
{
    public Vector3 Center { get; set; }
    public float Radius { get; set; } = 0.5f;
    /// <summary>From the lowest to the highest point.</summary>
    public float Height { get; set; } = 2;

    /// <summary>The distance from the middle to the centre of each round end.</summary>
    internal float HalfLine => MathF.Max(0, Height / 2 - Radius);

    internal override Kernel Kernel => new(Center, new(0, HalfLine, 0), Radius);

    internal override bool Enters(Vector3 start, Vector3 direction, out float distance, out Vector3 normal)
    {
        start -= Center;
        // Tries an endless pipe first. A hit beyond the capsule's straight part can only be on one of the two balls.
        var (a, b, c) = (direction.X * direction.X + direction.Z * direction.Z, start.X * direction.X + start.Z * direction.Z,
            start.X * start.X + start.Z * start.Z - Radius * Radius);
        var root = b * b - a * c;
        distance = 0;
        normal = default;
        if (root < 0) return false;
        var end = MathF.Sign(-direction.Y);
        if (a > 0)
        {
            distance = (-b - MathF.Sqrt(root)) / a;
            var height = start.Y + direction.Y * distance;
            normal = new(start.X + direction.X * distance, 0, start.Z + direction.Z * distance);
            if (MathF.Abs(height) <= HalfLine) return distance > 0;
            end = MathF.Sign(height);
        }
        else if (c > 0) return false;
        return BallShape.EntersBall(start - new Vector3(0, end * HalfLine, 0), direction, Radius, out distance, out normal);
    }
}
