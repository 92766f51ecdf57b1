using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine.Bodies;

/// <summary>Computes the centre of a chunk's weight and how hard the chunk is to turn, as if all its pieces were of the same material.</summary>
static class Weight
{
    /// <summary>The given centre, or else the one of all pieces. Call it while their shapes are measured from the object's place.</summary>
    public static Vector3 Middle(List<Piece> pieces, Vector3? given)
    {
        if (given is { } chosen) return chosen;
        var (volume, sum) = (0f, Vector3.Zero);
        foreach (var piece in pieces)
        {
            var share = piece.Form.Volume(out _);
            volume += share;
            sum += piece.Form.Center * share;
        }
        return volume > 0 ? sum / volume : Vector3.Zero;
    }

    public static void Put(RigidBody native, List<Piece> pieces, float mass)
    {
        mass = MathF.Max(mass, 1e-3f);
        var (volume, all) = (0f, default(Matrix4x4));
        foreach (var piece in pieces)
        {
            volume += piece.Form.Volume(out var spread);
            all += spread;
        }
        if (volume > 0) all *= mass / volume;
        // A thing without colliders, or one that was shrunk to nothing, must still react to a torque.
        var (x, y, z) = (MathF.Max(all.M11, mass * 1e-4f), MathF.Max(all.M22, mass * 1e-4f), MathF.Max(all.M33, mass * 1e-4f));
        native.SetMassInertia(new JSymmetricMatrix { M11 = y + z, M22 = x + z, M33 = x + y, M21 = -all.M12, M31 = -all.M13, M32 = -all.M23 }, mass);
    }
}
