namespace Engine.Maths;

/// <summary>Red, green, blue and alpha, each 0 to 1, not premultiplied.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1), Black = new(0, 0, 0), Clear = new(1, 1, 1, 0);

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA", in upper or lower case. Any other text gives magenta, so that the mistake is seen.</summary>
    public static Color Of(string text)
    {
        var hex = text.AsSpan().TrimStart('#');
        if (hex.Length is not (6 or 8) || !uint.TryParse(hex, System.Globalization.NumberStyles.HexNumber, null, out var n)) return new(1, 0, 1);
        if (hex.Length == 6) n = n << 8 | 255;
        return new((n >> 24) / 255f, (n >> 16 & 255) / 255f, (n >> 8 & 255) / 255f, (n & 255) / 255f);
    }

    public Color Fade(float alpha) => this with { A = alpha };
    public static Color Lerp(Color a, Color b, float share)
    {
        share = Calc.Clamp01(share);
        return new(a.R + (b.R - a.R) * share, a.G + (b.G - a.G) * share, a.B + (b.B - a.B) * share, a.A + (b.A - a.A) * share);
    }

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
    public Vector4 Vector => new(R, G, B, A);

    /// <summary>Four bytes in memory order red, green, blue, alpha.</summary>
    public uint Packed => Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;
    public static Color Unpacked(uint c) => new((c & 255) / 255f, (c >> 8 & 255) / 255f, (c >> 16 & 255) / 255f, (c >> 24) / 255f);
    static uint Byte(float v) => (uint)(Math.Clamp(v, 0, 1) * 255 + 0.5f);
}

/// <summary>A flat rectangle; its corner is the smallest x and y (bottom left on the screen).</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Corner => new(X, Y);
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);
    public bool Contains(Vector2 p) => p.X >= X && p.Y >= Y && p.X <= Right && p.Y <= Top;
    public bool Touches(Rect o) => X <= o.Right && o.X <= Right && Y <= o.Top && o.Y <= Top;
    public static Rect Around(Vector2 center, Vector2 size) => new(center.X - size.X / 2, center.Y - size.Y / 2, size.X, size.Y);
}

/// <summary>A box along the axes of the world.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Center => (Min + Max) / 2;
    public Vector3 Size => Max - Min;
    public static Bounds Around(Vector3 center, Vector3 size) => new(center - size / 2, center + size / 2);
    public Bounds With(Bounds o) => new(Vector3.Min(Min, o.Min), Vector3.Max(Max, o.Max));
    public Bounds With(Vector3 p) => new(Vector3.Min(Min, p), Vector3.Max(Max, p));
    public bool Touches(Bounds o) =>
        Min.X <= o.Max.X && o.Min.X <= Max.X && Min.Y <= o.Max.Y && o.Min.Y <= Max.Y && Min.Z <= o.Max.Z && o.Min.Z <= Max.Z;
    public bool Contains(Vector3 p) => p.X >= Min.X && p.X <= Max.X && p.Y >= Min.Y && p.Y <= Max.Y && p.Z >= Min.Z && p.Z <= Max.Z;

    /// <summary>The upright box that contains this one after the matrix has moved it.</summary>
    public Bounds Moved(in Matrix4x4 by)
    {
        var center = Vector3.Transform(Center, by);
        var half = Size / 2;
        var reach = new Vector3(
            MathF.Abs(by.M11) * half.X + MathF.Abs(by.M21) * half.Y + MathF.Abs(by.M31) * half.Z,
            MathF.Abs(by.M12) * half.X + MathF.Abs(by.M22) * half.Y + MathF.Abs(by.M32) * half.Z,
            MathF.Abs(by.M13) * half.X + MathF.Abs(by.M23) * half.Y + MathF.Abs(by.M33) * half.Z);
        return new(center - reach, center + reach);
    }
}

/// <summary>A line that begins at a point and goes on for ever; the direction has length 1.</summary>
public readonly record struct Ray(Vector3 Start, Vector3 Direction)
{
    public Vector3 At(float distance) => Start + Direction * distance;

    /// <summary>The distance to a plane, from either side. It is 0 for a parallel ray and negative when the plane lies behind the start.</summary>
    public float To(Plane plane)
    {
        var slope = Vector3.Dot(plane.Normal, Direction);
        return MathF.Abs(slope) < 1e-7f ? 0 : -(Vector3.Dot(plane.Normal, Start) + plane.D) / slope;
    }

    /// <summary>The distance to a box: negative when the ray misses it, 0 when it starts inside.</summary>
    public float To(Bounds box)
    {
        float near = 0, far = float.MaxValue;
        for (var axis = 0; axis < 3; axis++)
        {
            var step = 1 / Direction[axis];
            var a = (box.Min[axis] - Start[axis]) * step;
            var b = (box.Max[axis] - Start[axis]) * step;
            if (float.IsNaN(a) || float.IsNaN(b)) continue;
            near = MathF.Max(near, MathF.Min(a, b));
            far = MathF.Min(far, MathF.Max(a, b));
        }
        return near <= far ? near : -1;
    }
}

public static class Planes
{
    public static Plane Through(Vector3 point, Vector3 normal)
    {
        normal = Calc.Normal(normal);
        return new Plane(normal, -Vector3.Dot(normal, point));
    }

    /// <summary>The plane through three points. Its normal is the cross product of b - a and c - a.</summary>
    public static Plane Through(Vector3 a, Vector3 b, Vector3 c) => Through(a, Vector3.Cross(b - a, c - a));

    public static Vector3 Nearest(this Plane plane, Vector3 point) => point - plane.Normal * (Vector3.Dot(plane.Normal, point) + plane.D);
}
