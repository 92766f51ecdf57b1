namespace Places.Games.Vehicles.GrumboAppRace.Trucks;

/// <summary>What a motor tries: a speed in degrees per second, which is negative to drive to the right, and how strong it is.</summary>
public record struct WheelMotor(float motorSpeed, float maxMotorTorque);

/// <summary>
/// Drives a truck as a child expects it: gas brings it up every hill and never makes it too fast, and it always lands on its wheels. Behind the finish it drives
/// to its place by itself. <see cref="TruckFrame"/> builds one; the child drives it with <see cref="CarInput"/>.
/// </summary>
public class CarController : Component
{
    /// <summary>When it is tilted by more degrees than this, it is turned back, whatever the driver does.</summary>
    const float SteepestTilt = 35;
    const float RightingTorque = 200;
    /// <summary>How fast the motor reaches its speed, and how fast it slows down when the truck drives back too fast.</summary>
    const float Eagerness = 1.4f, Slowing = 3;
    const float DustSpeed = 4.3f;
    const float Pulling = 0.45f, Idling = 0.2f;

    public SceneObject? centerOfMass { get; set; }
    public FlatBody rb { get; private set; } = null!;
    /// <summary>The wheel that the motor turns.</summary>
    public FlatBody? mainWheel { get; set; }
    public Wheel? motorWheel { get; set; }
    public WheelMotor motorBack { get; private set; }

    /// <summary>In units per second, negative while it brakes or drives back.</summary>
    public float speed { get; private set; }
    public bool isGrounded { get; private set; }
    public float groundDistance { get; set; } = 2.1f;

    /// <summary>The speed that the motor tries to reach now, in degrees per second.</summary>
    public float motorPower { get; set; } = 1400;
    /// <summary>The same without any limit or boost.</summary>
    public float powerTemp { get; private set; }
    public float decelerationSpeed { get; set; } = 0.3f;
    /// <summary>Above this speed the motor pauses; downhill the truck may be faster.</summary>
    public float maxSpeed { get; set; } = 14;
    /// <summary>The same on the way from the finish line to its place.</summary>
    public float finishSpeed { get; set; } = 10;
    /// <summary>Gas lifts the front, mostly in the air.</summary>
    public float RotateForce { get; set; } = 140;

    public bool forceEnabled { get; private set; }
    public float forceTime { get; set; } = 2;
    public float forceMaxSpeedFactor { get; set; } = 2;
    public float forcePowerFactor { get; set; } = 1.5f;
    public ParticleSource? forceSpeedEffect { get; set; }

    public bool finished { get; private set; }
    public float finishPos { get; private set; }
    public bool carStopped { get; private set; }
    public bool gameStarted { get; private set; }

    /// <summary>1 is gas, -1 brakes and then drives back, 0 lets it roll.</summary>
    public float HoriTemp { get; set; }
    /// <summary>Off, only the arrow keys drive it, and they would overrule the gas button in each step.</summary>
    public bool isMobile { get; set; } = true;

    public Speaker? EngineSoundS { get; private set; }
    public float Multiplyer { get; set; } = 3;
    public float minP { get; set; } = 1;
    public float maxP { get; set; } = 1.5f;

    public ParticleSource? wheelParticle { get; set; }
    public SceneObject? particlePosition { get; set; }
    public bool useSmoke { get; set; }
    public ParticleSource? smoke { get; set; }
    public float smokeTargetSpeed { get; set; } = 17;

    /// <summary>How far the main camera stands from the road.</summary>
    public float cameraDistance { get; set; } = 15;
    public Grumbo_obstacleDetector? detector { get; set; }

    /// <summary>In degrees from -180 to 180, positive when its front is up.</summary>
    public float Tilt => Calc.Repeat(Object.Angles.Z + 180, 360) - 180;

    /// <summary>The arrow keys.</summary>
    protected virtual float Axis => Hands.Axis("Horizontal");
    bool Gas => Axis > 0 || HoriTemp > 0;
    bool Brakes => Axis < 0 || HoriTemp < 0;

    public void Acceleration() => HoriTemp = 1;
    public void Brake() => HoriTemp = -1;
    public void GasBrakeRelease() => HoriTemp = 0;
    public void GameStarted() => gameStarted = true;
    public Grumbo_obstacleDetector? GetDetector() => detector;

    /// <summary>From now on it drives by itself to this x and stays there, also on a slope.</summary>
    public void Finish(float finishPos) => (finished, this.finishPos) = (true, finishPos);

    /// <summary>For a moment it drives by itself and may be faster. When two boosts overlap, the first to end ends both.</summary>
    public void ActiveForce() => StartRoutine(ForceRoutine());

    /// <summary>Holds the driven wheel fast, or frees it again.</summary>
    public void DisableBlocks()
    {
        if (mainWheel is null) return;
        var held = mainWheel.LockedTurn;
        (mainWheel.LockedMoves, mainWheel.LockedTurn) = (held ? Axes.None : Axes.All, !held);
    }

    public override void OnWake()
    {
        rb = Object.Get<FlatBody>()!;
        if (Camera.Main is { } camera) camera.Object.Position = camera.Object.Position with { Z = -cameraDistance };
    }

    public override void OnStart()
    {
        if (centerOfMass is not null) rb.MassCenter = centerOfMass.LocalPosition.Flat();
        if (motorWheel is not null) motorBack = new(motorWheel.MotorSpeed, motorWheel.MaxTorque);
        EngineSoundS = Object.Get<Speaker>();
        powerTemp = motorPower;
        Emit(wheelParticle, false);
        Emit(smoke, false);
    }

    public override void OnStep()
    {
        Hum();
        if (finished && !carStopped && Object.Position.X >= finishPos) StopWheels();
        if (carStopped)
        {
            TurnBack();
            return;
        }
        motorPower = PowerNow();
        Moving();
        Drive();
        Lean();
        TurnBack();
        if (!isMobile) HoriTemp = Axis;
        if (useSmoke) Emit(smoke, Gas && speed < smokeTargetSpeed);
    }

    /// <summary>The motor is loud only while it pulls, or parents would switch it off.</summary>
    void Hum()
    {
        if (EngineSoundS is not { } engine) return;
        engine.Pitch = Calc.Lerp(engine.Pitch, Math.Clamp(HoriTemp * Multiplyer, minP, maxP), 5 * Clock.StepTime);
        engine.Volume = Calc.Lerp(engine.Volume, carStopped ? 0 : HoriTemp > 0 || forceEnabled ? Pulling : Idling, 6 * Clock.StepTime);
    }

    /// <summary>The simulation uses these in the next frame.</summary>
    public override void OnLateFrame()
    {
        if (!carStopped) speed = rb.Velocity.Length() * (Brakes ? -1 : 1);
        isGrounded = Picking.Ray(Object.Position.Flat(), -Vector2.UnitY, out _, groundDistance, Layers.Mask("Ground"));
    }

    float PowerNow() =>
        speed > maxSpeed && !forceEnabled ? 0
        : speed > finishSpeed && finished ? 0
        : forceEnabled && speed > maxSpeed * forceMaxSpeedFactor ? powerTemp * forcePowerFactor
        : powerTemp;

    /// <summary>Decides what the motor tries. In the air it stays as it was.</summary>
    protected virtual void Moving()
    {
        if (Gas || forceEnabled || finished) Forward();
        else
        {
            Emit(wheelParticle, false);
            if (!isGrounded) return;
            if (!Brakes) Motor(0, decelerationSpeed);
            else if (speed < -maxSpeed) Motor(0, Slowing);
            else Motor(motorPower, Eagerness);
        }
    }

    protected void Forward()
    {
        Emit(wheelParticle, isGrounded && speed < DustSpeed);
        if (wheelParticle is not null && particlePosition is not null) wheelParticle.Object.Position = particlePosition.Position;
        if (isGrounded) Motor(-motorPower, Eagerness);
    }

    void Motor(float goal, float haste)
    {
        var next = Calc.Lerp(motorBack.motorSpeed, goal, haste * Clock.StepTime);
        // Without this a truck that rolls out would creep on for ever.
        motorBack = motorBack with { motorSpeed = goal == 0 && MathF.Abs(next) < 1 ? 0 : next };
    }

    void Drive()
    {
        if (motorWheel is null) return;
        // In the air a spinning wheel would only turn the truck over.
        (motorWheel.MotorSpeed, motorWheel.MaxTorque) = (motorBack.motorSpeed, isGrounded ? motorBack.maxMotorTorque : 0);
    }

    void Lean()
    {
        if (Gas && Tilt > -15) rb.Twist(RotateForce);
        else if (Brakes && Tilt < 15) rb.Twist(-RotateForce);
    }

    void TurnBack()
    {
        if (MathF.Abs(Tilt) <= SteepestTilt) return;
        rb.Spin = 0;
        rb.Twist(Tilt < 0 ? RightingTorque : -RightingTorque);
    }

    void StopWheels()
    {
        (HoriTemp, carStopped, motorBack) = (0, true, motorBack with { motorSpeed = 0 });
        Emit(wheelParticle, false);
        Emit(smoke, false);
        if (motorWheel is not null) (motorWheel.MotorSpeed, motorWheel.MaxTorque) = (0, motorBack.maxMotorTorque);
        if (mainWheel is not null) (mainWheel.LockedMoves, mainWheel.LockedTurn) = (Axes.All, true);
    }

    IEnumerator<Wait> ForceRoutine()
    {
        forceEnabled = true;
        forceSpeedEffect?.Play();
        yield return Wait.Seconds(forceTime);
        forceEnabled = false;
        forceSpeedEffect?.Stop();
    }

    static void Emit(ParticleSource? source, bool on)
    {
        if (source is null || source.Emitting == on) return;
        if (on) source.Play();
        else source.Stop();
    }
}
