using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine.Bodies;

/// <summary>
/// The simulation looks ahead for fast things, but one in some thousand wild drags still ends behind a thin wall.
/// So the way that a fast thing has gone is looked at once more: its core may have passed through nothing solid.
/// </summary>
static class Guard
{
    static RigidBody? _mine;
    static int _layer;
    static readonly DynamicTree.SweepCastFilterPre Solid = proxy =>
        proxy is Piece piece && piece.RigidBody != _mine && piece.RigidBody.MotionType != MotionType.Dynamic && Layers.Meets(piece.Collider.Object.Layer, _layer);
    static readonly DynamicTree.SweepCastFilterPost Ahead = hit => hit.Lambda > 0;

    public static void Hold(Jitter2.World world, RigidBody native, Vector3 from, float narrow, int layer)
    {
        (_mine, _layer) = (native, layer);
        // A wall that the core touches from the beginning is not ahead of it; its very middle still has to stop there.
        Hold(world, native, from, narrow, narrow * 0.4f);
        Hold(world, native, from, narrow, narrow * 0.04f);
    }

    static void Hold(Jitter2.World world, RigidBody native, Vector3 from, float narrow, float core)
    {
        var way = (Vector3)native.Position - from;
        if (way.Length() < core) return;
        if (!world.DynamicTree.SweepCastSphere(core, from, way, 1, Solid, Ahead, out _, out _, out _, out var normal, out var share)) return;
        // Back out until it only just touches the wall. It keeps its speed: the next step is the one in which it hits.
        native.Position = from + way * share - (Vector3)normal * (narrow - core - 0.01f);
    }
}
