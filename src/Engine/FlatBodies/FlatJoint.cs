using Joint = nkast.Aether.Physics2D.Dynamics.Joints.Joint;
using NativeBody = nkast.Aether.Physics2D.Dynamics.Body;

namespace Engine.FlatBodies;

/// <summary>
/// Ties its object's body to another one, or to the spot in the world where it stands. It holds as both stand when it begins, and while it is
/// switched on. Tied bodies do not bump into each other.
/// </summary>
public abstract class FlatJoint : Component
{
    FlatChunk? _mine, _its;
    Joint? _native;

    private protected abstract FlatBody? Other { get; }
    /// <summary>Where it is fastened, in the object's own space.</summary>
    public Vector2 Anchor { get; set; }
    /// <summary>The force that tears it apart and so switches it off; by itself none can.</summary>
    public float Strength { get; set; } = float.PositiveInfinity;

    internal override void Attach() => FlatWorld.Join(this);

    internal override void Detach()
    {
        FlatWorld.Leave(this);
        Untie();
    }

    internal void Follow()
    {
        var (mine, its) = (Object.GetAbove<FlatBody>()?.Chunk, Other.Alive()?.Chunk);
        if (mine != _mine || its != _its)
        {
            Untie();
            (_mine, _its) = (mine, its);
        }
        // Without one of the two there is nothing to hold.
        if (mine is null || Other is not null && its is null) return;
        if (_native is null) FlatWorld.Native.Add(_native = Tie(mine.Native, its?.Native ?? FlatWorld.Ground));
        if (_native.Breakpoint != Strength) _native.Breakpoint = Strength;
        Adjust(_native);
    }

    internal void Lead()
    {
        if (_native is { Enabled: false }) Enabled = false;
    }

    void Untie()
    {
        // A body that has left has taken its joints along.
        if (_native is { World: not null }) FlatWorld.Native.Remove(_native);
        _native = null;
    }

    private protected abstract Joint Tie(NativeBody mine, NativeBody other);

    /// <summary>Hands over what has changed, and only that: each writing wakes both bodies.</summary>
    private protected abstract void Adjust(Joint joint);

    private protected nkast.Aether.Physics2D.Common.Vector2 Place => FlatForms.To(Object.ToWorld(Anchor.Deep()).Flat());
}
