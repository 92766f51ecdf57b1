namespace Engine.Maths;

/// <summary>Rotations in space: made from three angles (around z, then x, then y), from directions, or step by step.</summary>
public static class Turns
{
    public static Quaternion Of(Vector3 angles)
    {
        if (angles is not { X: 0, Y: 0 })
            return Quaternion.CreateFromYawPitchRoll(angles.Y * Calc.ToRadians, angles.X * Calc.ToRadians, angles.Z * Calc.ToRadians);
        // Most things are flat and turn only around z, so that case has a short way.
        var (sin, cos) = MathF.SinCos(angles.Z * Calc.ToRadians / 2);
        return new(0, 0, sin, cos);
    }

    public static Quaternion Of(float x, float y, float z) => Of(new Vector3(x, y, z));

    /// <summary>The three angles of a turn, each from 0 up to 360.</summary>
    public static Vector3 AnglesOf(Quaternion turn)
    {
        // The rotated axes hold the angles: forward = (sin y cos x, -sin x, cos y cos x), and up.y, right.y = (cos z, sin z) cos x.
        var forward = Vector3.Transform(Vector3.UnitZ, turn);
        var sinX = Math.Clamp(-forward.Y, -1, 1);
        var x = MathF.Asin(sinX);
        float y, z;
        if (MathF.Abs(sinX) < 0.99999f)
        {
            y = MathF.Atan2(forward.X, forward.Z);
            z = MathF.Atan2(Vector3.Transform(Vector3.UnitX, turn).Y, Vector3.Transform(Vector3.UnitY, turn).Y);
        }
        else
        {
            // When looking straight up or down, y and z turn around the same axis. All of the turn is counted as y.
            var right = Vector3.Transform(Vector3.UnitX, turn);
            y = MathF.Atan2(-right.Z, right.X);
            z = 0;
        }
        return new Vector3(Tidy(x), Tidy(y), Tidy(z));
    }

    /// <summary>Turns z towards the direction, and y as far up as possible.</summary>
    public static Quaternion Look(Vector3 forward, Vector3? up = null)
    {
        var z = Calc.Normal(forward);
        if (z == Vector3.Zero) return Quaternion.Identity;
        var x = Calc.Normal(Vector3.Cross(up ?? Vector3.UnitY, z));
        if (x == Vector3.Zero) x = Calc.Normal(Vector3.Cross(MathF.Abs(z.Y) > 0.9f ? -Vector3.UnitZ * MathF.Sign(z.Y) : Vector3.UnitY, z));
        var y = Vector3.Cross(z, x);
        return Quaternion.Normalize(Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1)));
    }

    /// <summary>The shortest turn that takes one direction to another.</summary>
    public static Quaternion FromTo(Vector3 from, Vector3 to)
    {
        from = Calc.Normal(from);
        to = Calc.Normal(to);
        var dot = Vector3.Dot(from, to);
        if (dot < -0.99999f)
        {
            var axis = Vector3.Cross(MathF.Abs(from.X) < 0.9f ? Vector3.UnitX : Vector3.UnitY, from);
            return Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), MathF.PI);
        }
        var cross = Vector3.Cross(from, to);
        return Quaternion.Normalize(new Quaternion(cross, 1 + dot));
    }

    /// <summary>The angle between two turns, 0 to 180.</summary>
    public static float Between(Quaternion a, Quaternion b) =>
        2 * MathF.Acos(Math.Clamp(MathF.Abs(Quaternion.Dot(a, b)), 0, 1)) * Calc.ToDegrees;

    public static Quaternion Towards(Quaternion from, Quaternion to, float mostDegrees)
    {
        var angle = Between(from, to);
        return angle <= mostDegrees || angle < 1e-4f ? to : Quaternion.Slerp(from, to, mostDegrees / angle);
    }

    /// <summary>A rotation as a vector: its direction is the axis, its length the angle in degrees. Small ones can be added.</summary>
    public static Vector3 ToVector(Quaternion turn)
    {
        if (turn.W < 0) turn = -turn;
        var axis = new Vector3(turn.X, turn.Y, turn.Z);
        var sine = axis.Length();
        return sine < 1e-6f ? axis * (2 * Calc.ToDegrees) : axis * (2 * MathF.Atan2(sine, turn.W) * Calc.ToDegrees / sine);
    }

    public static Quaternion OfVector(Vector3 vector)
    {
        var angle = vector.Length();
        return angle < 1e-5f ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(vector / angle, angle * Calc.ToRadians);
    }

    public static Vector3 Apply(this Quaternion turn, Vector3 v) => Vector3.Transform(v, turn);

    static float Tidy(float radians)
    {
        // Without rounding, a tiny error would turn 0 into 359.99998.
        var degrees = MathF.Round(radians * Calc.ToDegrees * 8192) / 8192;
        return degrees < 0 ? degrees + 360 : degrees >= 360 ? degrees - 360 : degrees;
    }
}
