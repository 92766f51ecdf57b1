namespace Game.Animation.Parametric;

/// <summary>Floats on the spot, each thing in its own rhythm. Its parameters are "maxSpeed", "maxDistance" in metres and "maxAngle" in degrees.</summary>
public sealed class ParametricAnimationFloating : ParametricAnimation
{
    const float ShakeTime = 3, ShakeSpeed = 10;

    Vector3 originalPosition, originalRotation, velocity, distance, velocityRotation, distanceRotation;
    float shakeTime, multiplier = 1;

    public Vector3 Velocity => velocity * multiplier;

    public override void StartAnimation(IReadOnlyDictionary<string, float> paramDict)
    {
        // Read before anything else: without all three the thing must not move.
        var (maxSpeed, maxDistance, maxAngle) = (paramDict["maxSpeed"], paramDict["maxDistance"], paramDict["maxAngle"]);
        base.StartAnimation(paramDict);
        (originalPosition, originalRotation) = (Object.LocalPosition, Object.LocalAngles);
        velocity = new(Any(maxSpeed) * 1.2f, Any(maxSpeed), 0);
        distance = new(World.Looks.Float(0.3f * maxDistance, maxDistance), World.Looks.Float(0.3f * maxDistance, maxDistance), 0);
        velocityRotation = new(Any(maxSpeed) * 1.5f, Any(maxSpeed), Any(maxSpeed));
        distanceRotation = new(Any(maxAngle), Any(maxAngle), Any(maxAngle));
    }

    static float Any(float most) => World.Looks.Float(-most, most);

    /// <summary>Lets it float ten times as fast for a few seconds.</summary>
    public void Shake() => (shakeTime, multiplier) = (ShakeTime, ShakeSpeed);

    public override bool UpdateAnimation()
    {
        if (shakeTime > 0 && (shakeTime -= Clock.Delta) <= 0) multiplier = 1;
        if (!base.UpdateAnimation()) return false;
        // The speeds are meant for a clock that runs twice as fast.
        animationTime += Clock.Delta;
        Object.LocalPosition = originalPosition + Sway(animationTime * velocity * multiplier) * distance;
        Object.LocalAngles = originalRotation + Sway((float)Clock.Now * velocityRotation) * distanceRotation;
        return true;
    }

    static Vector3 Sway(Vector3 phase) => new Vector3(0.5f) - new Vector3(MathF.Sin(phase.X), MathF.Sin(phase.Y), MathF.Sin(phase.Z));
}
