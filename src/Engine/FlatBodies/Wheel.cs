using nkast.Aether.Physics2D.Dynamics.Joints;
using Joint = nkast.Aether.Physics2D.Dynamics.Joints.Joint;
using NativeBody = nkast.Aether.Physics2D.Dynamics.Body;

namespace Engine.FlatBodies;

/// <summary>
/// Attaches its object's body, which should be round, to a chassis by a spring, and can drive it.
/// <code>
/// wheel.Add&lt;FlatBall&gt;(b => b.Radius = 0.6f);
/// wheel.Add&lt;FlatBody&gt;(b => (b.Mass, b.Grip) = (6, 1));
/// wheel.Add&lt;Wheel&gt;(w => (w.Chassis, w.MotorSpeed, w.MaxTorque) = (truck, -700, 600));
/// </code>
/// </summary>
public class Wheel : FlatJoint
{
    public FlatBody? Chassis { get; set; }
    /// <summary>The speed that the motor tries to reach, in degrees per second. A negative one drives to the right, 0 brakes.</summary>
    public float MotorSpeed { get; set; }
    /// <summary>How strong the motor is, and the brake; with 0 the wheel rolls freely.</summary>
    public float MaxTorque { get; set; }
    /// <summary>How often it swings in a second: 3 is soft, 6 is hard.</summary>
    public float Spring { get; set; } = 4;
    /// <summary>With 0 it swings for ever, with 1 not at all.</summary>
    public float Damping { get; set; } = 0.7f;

    private protected override FlatBody? Other => Chassis;

    private protected override Joint Tie(NativeBody mine, NativeBody other)
    {
        var up = (Chassis?.Object.Up ?? Vector3.UnitY).Flat();
        return new WheelJoint(other, mine, Place, FlatForms.To(up), true) { MotorEnabled = true };
    }

    private protected override void Adjust(Joint joint)
    {
        var wheel = (WheelJoint)joint;
        var speed = MotorSpeed * Calc.ToRadians;
        if (wheel.MotorSpeed != speed) wheel.MotorSpeed = speed;
        if (wheel.MaxMotorTorque != MaxTorque) wheel.MaxMotorTorque = MaxTorque;
        (wheel.Frequency, wheel.DampingRatio) = (Spring, Damping);
    }
}
