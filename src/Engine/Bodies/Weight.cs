using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine.Bodies;

/// <summary>Where the middle of a chunk's weight is and how hard it is to turn, from the forms of its pieces, all of the same matter.</summary>
static class Weight
{
    /// <summary>The given middle, or the one of the matter. Call it while the forms are measured from the object's place.</summary>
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
        // A thing without colliders, or shrunk to nothing, still has to answer to a twist.
        var (x, y, z) = (MathF.Max(all.M11, mass * 1e-4f), MathF.Max(all.M22, mass * 1e-4f), MathF.Max(all.M33, mass * 1e-4f));
        native.SetMassInertia(new JSymmetricMatrix { M11 = y + z, M22 = x + z, M33 = x + y, M21 = -all.M12, M31 = -all.M13, M32 = -all.M23 }, mass);
    }
}
