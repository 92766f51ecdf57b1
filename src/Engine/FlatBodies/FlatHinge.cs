using nkast.Aether.Physics2D.Dynamics.Joints;
using Joint = nkast.Aether.Physics2D.Dynamics.Joints.Joint;
using NativeBody = nkast.Aether.Physics2D.Dynamics.Body;

namespace Engine.FlatBodies;

/// <summary>
/// Lets its object's body turn around the <see cref="FlatJoint.Anchor"/>, fixed to another body or to the world: a seesaw, a swing, a mill, the links of a chain.
/// </summary>
public class FlatHinge : FlatJoint
{
    /// <summary>The other body; null is the world.</summary>
    public FlatBody? To { get; set; }
    /// <summary>How far it can turn from where it begins, in degrees to both sides; null means without limit.</summary>
    public (float Least, float Most)? Limits { get; set; }
    /// <summary>The speed that its motor tries to reach, in degrees per second, anticlockwise.</summary>
    public float MotorSpeed { get; set; }
    /// <summary>How strong the motor is; with 0 the body swings freely.</summary>
    public float MaxTorque { get; set; }

    private protected override FlatBody? Other => To;

    private protected override Joint Tie(NativeBody mine, NativeBody other) => new RevoluteJoint(other, mine, Place, true);

    private protected override void Adjust(Joint joint)
    {
        var hinge = (RevoluteJoint)joint;
        var speed = MotorSpeed * Calc.ToRadians;
        if (hinge.MotorSpeed != speed) hinge.MotorSpeed = speed;
        if (hinge.MaxMotorTorque != MaxTorque) hinge.MaxMotorTorque = MaxTorque;
        if (hinge.MotorEnabled != MaxTorque > 0) hinge.MotorEnabled = MaxTorque > 0;
        if (hinge.LimitEnabled != Limits is not null) hinge.LimitEnabled = Limits is not null;
        if (Limits is not { } limits) return;
        var (least, most) = (limits.Least * Calc.ToRadians, limits.Most * Calc.ToRadians);
        if (hinge.LowerLimit != least || hinge.UpperLimit != most) hinge.SetLimits(least, most);
    }
}
