namespace Game.Games.Vehicles.Shared;

/// <summary>
/// Drives a flat body on <see cref="Wheel"/>s as a child expects it. Gas drives it up every hill and never too fast, the brake stops it and then drives it back,
/// and it always lands on its wheels. Whoever drives it sets the pedal: a button, a key or a rival.
/// <see cref="TruckFrame"/> builds one.
/// </summary>
public class Truck : Component
{
    /// <summary>When it is tilted by more degrees than this, it is turned back, whatever the pedal says.</summary>
    const float SteepestTilt = 35;
    const float RightingTorque = 200;

    float _goal, _boosted;

    /// <summary>1 is gas, -1 brakes and then drives back, 0 lets it roll.</summary>
    public float Pedal { get; set; }
    /// <summary>The wheel that its motor turns.</summary>
    public Wheel? Driven { get; set; }
    /// <summary>The wheels without a motor; the brake works on them too.</summary>
    public List<Wheel> Others { get; set; } = [];

    /// <summary>The speed that the motor tries to reach, in degrees per second.</summary>
    public float Power { get; set; } = 1400;
    public float Torque { get; set; } = 900;
    /// <summary>In units per second. Above this speed the motor pauses; downhill the truck may be faster.</summary>
    public float TopSpeed { get; set; } = 14;
    /// <summary>The top speed on the way to its parking place behind the finish.</summary>
    public float ParkingSpeed { get; set; } = 10;
    /// <summary>How fast the motor speeds up and slows down.</summary>
    public float Eagerness { get; set; } = 1.4f;
    public float Coasting { get; set; } = 0.3f;
    /// <summary>The pedal also tilts the truck, mostly in the air: gas lifts its front.</summary>
    public float TiltTorque { get; set; } = 140;
    /// <summary>When the ground is at most this far below it, its wheels count as touching.</summary>
    public float GroundDistance { get; set; } = 2.1f;
    public int GroundLayers { get; set; } = Layers.Mask("Ground");

    public FlatBody Body => field ??= Object.Get<FlatBody>()!;
    /// <summary>Units per second, negative while it brakes or drives back.</summary>
    public float Speed => Body.Velocity.Length() * (Pedal < 0 ? -1 : 1);
    public bool Grounded { get; private set; }
    public bool Boosted => _boosted > 0;
    public bool Finished { get; private set; }
    /// <summary>True when it has reached its parking place.</summary>
    public bool Parked { get; private set; }
    /// <summary>In degrees, positive when its front is up.</summary>
    public float Tilt => Calc.Repeat(Object.Angles.Z + 180, 360) - 180;

    /// <summary>For so many seconds the motor runs by itself and beyond the top speed.</summary>
    public void Boost(float seconds = 2) => _boosted = MathF.Max(_boosted, seconds);

    /// <summary>From now on it drives by itself to this x and stays there, also on a slope.</summary>
    public void ParkAt(float x) => (Finished, _goal) = (true, x);

    public override void OnStep()
    {
        _boosted -= Clock.StepTime;
        Grounded = Picking.Ray(Object.Position.Flat(), -Vector2.UnitY, out _, GroundDistance, GroundLayers);
        if (Finished && !Parked && Object.Position.X >= _goal) Park();
        if (!Parked)
        {
            Drive();
            Lean();
        }
        if (MathF.Abs(Tilt) > SteepestTilt) Right();
    }

    void Drive()
    {
        if (Driven is null) return;
        var brakes = Grounded && Pedal < 0 && Body.Velocity.X > 1;
        foreach (var wheel in Others) wheel.MaxTorque = brakes ? Torque : 0;
        // In the air a spinning wheel would only turn the truck over.
        Driven.MaxTorque = Grounded ? Torque : 0;
        if (!Grounded) return;
        var power = Finished ? Speed > ParkingSpeed ? 0 : Power
            : Boosted ? Speed > TopSpeed * 2 ? Power * 1.5f : Power
            : Speed > TopSpeed ? 0 : Power;
        var (goal, haste) = Pedal > 0 || Boosted || Finished ? (-power, Eagerness)
            : Pedal < 0 ? Speed < -TopSpeed ? (0, 3) : (power, Eagerness)
            : (0, Coasting);
        var speed = Calc.Lerp(Driven.MotorSpeed, goal, haste * Clock.StepTime);
        // Without this the motor would keep it creeping for ever.
        Driven.MotorSpeed = MathF.Abs(speed) < 1 ? 0 : speed;
    }

    void Lean()
    {
        if (Pedal > 0 && Tilt > -15) Body.Twist(TiltTorque);
        else if (Pedal < 0 && Tilt < 15) Body.Twist(-TiltTorque);
    }

    void Right()
    {
        Body.Spin = 0;
        Body.Twist(Tilt < 0 ? RightingTorque : -RightingTorque);
    }

    void Park()
    {
        (Parked, Pedal) = (true, 0);
        if (Driven is null) return;
        Driven.MotorSpeed = 0;
        if (Driven.Object.Get<FlatBody>() is { } wheel) (wheel.LockedMoves, wheel.LockedTurn) = (Axes.All, true);
    }
}
