using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine.Bodies;

/// <summary>
/// Keeps fast things from passing through thin walls. The simulation looks ahead for them, but still misses one in some thousand wild drags.
/// So this checks once more the way that a fast thing has gone: its core must not have passed through anything solid.
/// </summary>
static class Guard
{
    static RigidBody? mine;
    static int layer;
    static readonly DynamicTree.SweepCastFilterPre Solid = proxy =>
        proxy is Piece piece && piece.RigidBody != mine && piece.RigidBody.MotionType != MotionType.Dynamic && Layers.Meets(piece.Collider.Object.Layer, layer);
    static readonly DynamicTree.SweepCastFilterPost Ahead = hit => hit.Lambda > 0;

    public static void Hold(Jitter2.World world, RigidBody native, Vector3 from, float narrow, int layer)
    {
        (mine, Guard.layer) = (native, layer);
        // A wall that the core touches from the start doesn't count as being in its way. Then a much smaller core still has to stop there.
        Hold(world, native, from, narrow, narrow * 0.4f);
        Hold(world, native, from, narrow, narrow * 0.04f);
    }

    static void Hold(Jitter2.World world, RigidBody native, Vector3 from, float narrow, float core)
    {
        var way = (Vector3)native.Position - from;
        if (way.Length() < core) return;
        if (!world.DynamicTree.SweepCastSphere(core, from, way, 1, Solid, Ahead, out _, out _, out _, out var normal, out var share)) return;
        // Moves it back until it only just touches the wall. It keeps its speed, so that it hits the wall in the next step.
        native.Position = from + way * share - (Vector3)normal * (narrow - core - 0.01f);
    }
}
