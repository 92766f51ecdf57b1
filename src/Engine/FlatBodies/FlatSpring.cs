using nkast.Aether.Physics2D.Dynamics.Joints;
using Joint = nkast.Aether.Physics2D.Dynamics.Joints.Joint;
using NativeBody = nkast.Aether.Physics2D.Dynamics.Body;

namespace Engine.FlatBodies;

/// <summary>Keeps its object's body at a distance from another one, or from a place in the world, like a spring or like a rod.</summary>
public class FlatSpring : FlatJoint
{
    /// <summary>The other body; null is the world.</summary>
    public FlatBody? To { get; set; }
    /// <summary>Where the other end is attached, in the space of the other body's object, or in the world.</summary>
    public Vector2 ToAnchor { get; set; }
    /// <summary>The length of the spring at rest; null means the distance that the two have at the begin.</summary>
    public float? Length { get; set; }
    /// <summary>How often it swings in a second; 0 is a stiff rod.</summary>
    public float Spring { get; set; } = 2;
    /// <summary>With 0 it swings for ever, with 1 not at all.</summary>
    public float Damping { get; set; } = 0.2f;

    private protected override FlatBody? Other => To;

    private protected override Joint Tie(NativeBody mine, NativeBody other) =>
        new DistanceJoint(mine, other, Place, FlatForms.To(To is null ? ToAnchor : To.Object.ToWorld(ToAnchor.Deep()).Flat()), true);

    private protected override void Adjust(Joint joint)
    {
        var rod = (DistanceJoint)joint;
        if (Length is { } length && rod.Length != length)
        {
            rod.Length = length;
            (rod.BodyA.Awake, rod.BodyB.Awake) = (true, true);
        }
        (rod.Frequency, rod.DampingRatio) = (Spring, Damping);
    }
}
