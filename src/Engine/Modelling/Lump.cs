namespace Engine.Modelling;

enum Form : byte { Egg, Limb, Box }

/// <summary>One piece of clay. <see cref="Distance"/> is negative inside.</summary>
readonly record struct Lump
{
    public Use Use { get; init; }
    public Form Form { get; init; }
    public int Bone { get; init; }
    public Vector3 A { get; init; }
    public Vector3 B { get; init; }
    public Vector3 Size { get; init; }
    public Quaternion Turn { get; init; }
    public float Radius { get; init; }
    public float EndRadius { get; init; }
    public float Melt { get; init; }
    public Color Color { get; init; }
    /// <summary>A patch colours only the skin on bones whose names begin like this.</summary>
    public string Only { get; init; }

    public float Distance(Vector3 p)
    {
        if (Form == Form.Limb) return LimbDistance(p);
        p = Vector3.Transform(p - A, Quaternion.Conjugate(Turn));
        if (Form == Form.Egg)
        {
            // This is exact only near the surface, which is enough.
            var scaled = (p / Size).Length();
            var slope = (p / (Size * Size)).Length();
            return slope < 1e-6f ? -MathF.Min(Size.X, MathF.Min(Size.Y, Size.Z)) : scaled * (scaled - 1) / slope;
        }
        var q = Vector3.Abs(p) - Size + new Vector3(Radius);
        return Vector3.Max(q, Vector3.Zero).Length() + MathF.Min(MathF.Max(q.X, MathF.Max(q.Y, q.Z)), 0) - Radius;
    }

    /// <summary>The distance to two balls with a tight skin around them.</summary>
    float LimbDistance(Vector3 p)
    {
        var flat = Size.Z;
        if (flat != 1)
        {
            // To make the limb flat, the space around it is stretched in depth, away from the axis.
            var across = (B - A).Flat();
            var on = across.LengthSquared() < 1e-8f ? 0 : Math.Clamp(Vector2.Dot(p.Flat() - A.Flat(), across) / across.LengthSquared(), 0, 1);
            var middle = A.Z + (B.Z - A.Z) * on;
            p.Z = middle + (p.Z - middle) / flat;
        }
        var way = B - A;
        var length = way.Length();
        var thinner = Radius - EndRadius;
        if (length <= MathF.Abs(thinner) + 1e-5f) return ((p - (thinner > 0 ? A : B)).Length() - MathF.Max(Radius, EndRadius)) * flat;
        var y = Vector3.Dot(p - A, way) / length;
        var x = MathF.Sqrt(MathF.Max(0, (p - A).LengthSquared() - y * y));
        // Finds the ball on the axis that is nearest to the point, along the slanting side.
        var slope = thinner / length;
        var t = Math.Clamp((y - x * slope / MathF.Sqrt(1 - slope * slope)) / length, 0, 1);
        return (new Vector2(x, y - t * length).Length() - Radius + thinner * t) * flat;
    }
}
