using Joint = nkast.Aether.Physics2D.Dynamics.Joints.Joint;
using NativeBody = nkast.Aether.Physics2D.Dynamics.Body;

namespace Engine.FlatBodies;

/// <summary>
/// Connects its object's body with another one, or with the place in the world where it is. It keeps the two as they are when it is switched on.
/// Connected bodies don't bump into each other.
/// </summary>
public abstract class FlatJoint : Component
{
    FlatChunk? mine, its;
    Joint? native;

    private protected abstract FlatBody? Other { get; }
    /// <summary>Where it is attached, in the object's own space.</summary>
    public Vector2 Anchor { get; set; }
    /// <summary>A stronger force than this breaks it, which switches it off. Without a value it never breaks.</summary>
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
        if (mine != this.mine || its != this.its)
        {
            Untie();
            (this.mine, this.its) = (mine, its);
        }
        // Both bodies must exist, otherwise there is nothing to connect.
        if (mine is null || Other is not null && its is null) return;
        if (native is null) FlatWorld.Native.Add(native = Tie(mine.Native, its?.Native ?? FlatWorld.Ground));
        if (native.Breakpoint != Strength) native.Breakpoint = Strength;
        Adjust(native);
    }

    internal void Lead()
    {
        if (native is { Enabled: false }) Enabled = false;
    }

    void Untie()
    {
        // When a body was removed, its joints have gone with it.
        if (native is { World: not null }) FlatWorld.Native.Remove(native);
        native = null;
    }

    private protected abstract Joint Tie(NativeBody mine, NativeBody other);

    /// <summary>Passes on the settings that have changed, and only those, because each change wakes both bodies.</summary>
    private protected abstract void Adjust(Joint joint);

    private protected nkast.Aether.Physics2D.Common.Vector2 Place => FlatForms.To(Object.ToWorld(Anchor.Deep()).Flat());
}
