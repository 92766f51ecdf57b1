namespace Game.Input;

/// <summary>Feels what happens to the device itself: it is shaken, turned, or held by a child that jumps. The key J jumps too.</summary>
[RuntimeService(Order = 4)]
public sealed class AccelerationService : IInitialisable, IUpdatable
{
    const float accelerometerUpdateInterval = 1 / 60f, lowPassKernelWidthInSeconds = 1;
    const float lowPassFilterFactor = accelerometerUpdateInterval / lowPassKernelWidthInSeconds;
    /// <summary>In g, as all of them.</summary>
    const float shakeDetectionThreshold = 2;
    /// <summary>How much rougher a second must be than the one before.</summary>
    const float thresholdJump = 6;

    Vector3 lowPassValue;
    ScreenTurn deviceOrientation;
    float[] timeLine = [];
    int timeLineIndex, countFrameInSecond;
    bool sendJumpAndSit;

    public Signal OnShake { get; set; } = new();
    public Signal OnChangedOrientation { get; set; } = new();
    /// <summary>A child that jumps or squats with the device in its hands; one can't be told from the other, so both come.</summary>
    public Signal OnJump { get; set; } = new();
    public Signal OnSit { get; set; } = new();

    public void Initialize()
    {
        UpdateService.Instance.FixedUpdater.AddUpdatable(this);
        (lowPassValue, deviceOrientation) = (Hands.Acceleration, Hands.Turn);
        countFrameInSecond = (int)MathF.Round(1 / Clock.StepTime);
        timeLine = new float[BitOperations.RoundUpToPowerOf2((uint)countFrameInSecond * 3)];
        (timeLineIndex, sendJumpAndSit) = (0, false);
        Log.Info($"AS Frames sec : {countFrameInSecond} , total : {timeLine.Length}");
    }

    public void Shutdown() => UpdateService.Instance.FixedUpdater.RemoveUpdatable(this);

    // For developers without a device to shake.
    public void FireShakeEvent() => OnShake.Send();
    public void FireJumpEvent() => OnJump.Send();
    public void FireSitEvent() => OnSit.Send();

    public void ComputeUpdate()
    {
        ComputeShake(Hands.Acceleration);
        ComputeOrientation();
        ComputeJumpAndSit(Hands.Acceleration);
    }

    void ComputeShake(Vector3 now)
    {
        lowPassValue = Calc.Lerp(lowPassValue, now, lowPassFilterFactor);
        if ((now - lowPassValue).LengthSquared() < shakeDetectionThreshold * shakeDetectionThreshold) return;
        Log.Info("AS Shake");
        OnShake.Send();
    }

    void ComputeOrientation()
    {
        if (deviceOrientation == Hands.Turn) return;
        deviceOrientation = Hands.Turn;
        Log.Info("AS Change Orientation");
        OnChangedOrientation.Send();
    }

    void ComputeJumpAndSit(Vector3 now)
    {
        timeLine[timeLineIndex] = MathF.Abs(now.Length() - 1);
        var rougher = Roughness(timeLineIndex) - Roughness(timeLineIndex - countFrameInSecond);
        var jumps = rougher > thresholdJump;
        if (jumps && !sendJumpAndSit) Jump("AS Sit And Jump");
        sendJumpAndSit = jumps;
        timeLineIndex = (timeLineIndex + 1) % timeLine.Length;
        if (!Hands.KeyDown(Key.J)) return;
        sendJumpAndSit = true;
        Jump("AS Sit And Jump Hack");
    }

    /// <summary>Of the second that ends at this place of the ring.</summary>
    float Roughness(int last)
    {
        float sum = 0;
        for (var i = 0; i < countFrameInSecond; i++) sum += timeLine[last - i & timeLine.Length - 1];
        return sum;
    }

    void Jump(string line)
    {
        Log.Info(line);
        OnJump.Send();
        OnSit.Send();
    }
}
