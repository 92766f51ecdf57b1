/*
 * Lets a balloon sway around its place and tilt, each axis at its own random pace. OnStart
 * remembers place and angles and draws speeds and widths; OnFrame works out both anew from these,
 * so errors don't add up over time. With isMoving off the place is left to other code, while the
 * angles are still written in each frame.
 */
namespace Places.Games.Puzzles.TargetGame;

/// <summary>Sways and tilts like a balloon in a light wind.</summary>
public class BaseBalloon : Component
{
    const float maxSpeed = 1, maxDistance = 0.05f;

    Vector3 originalPosition, originalRotation, velocity, distance, velocityRotation, distanceRotation;
    float animationTime;
    int skinId;

    /// <summary>One of these covers its body.</summary>
    public IReadOnlyList<Texture> skins { get; set; } = [];
    /// <summary>Off, it only tilts: something else moves it.</summary>
    public bool isMoving { get; set; } = true;
    /// <summary>In degrees.</summary>
    public float maxAngle { get; set; } = 10;
    /// <summary>
    /// Speeds up the swaying only; the tilt keeps its own pace.
    /// </summary>
    public float velocitySelected { get; set; } = 1;

    public override void OnStart()
    {
        (originalPosition, originalRotation) = (Object.LocalPosition, Object.LocalAngles);
        velocity = new Vector3(1.2f * Way(), Way(), 0) * maxSpeed;
        velocityRotation = new Vector3(1.5f * Way(), Way(), Way()) * maxSpeed;
        distance = new(World.Looks.Float(0.3f, 1) * maxDistance, World.Looks.Float(0.3f, 1) * maxDistance, 0);
        // maxAngle is read only here, so it has to be set before the start.
        distanceRotation = new Vector3(World.Looks.Float(), World.Looks.Float(), World.Looks.Float()) * maxAngle;
        if (skins.Count > 0) Object.GetBelow<Model>()!.Own().Texture = skins[skinId = World.Looks.Int(0, skins.Count)];

        static float Way() => World.Looks.Float(-1, 1);
    }

    public override void OnFrame()
    {
        animationTime += Clock.Delta;
        if (isMoving)
            Object.LocalPosition = originalPosition with
            {
                X = originalPosition.X + Sway(animationTime * velocity.X * velocitySelected) * distance.X, Y = originalPosition.Y + Sway(animationTime * velocity.Y * velocitySelected) * distance.Y
            };
        // The tilt follows the common clock, the swaying the time since this balloon started.
        var now = (float)Clock.Now;
        Object.LocalAngles = originalRotation + distanceRotation * new Vector3(Sway(now * velocityRotation.X), Sway(now * velocityRotation.Y), Sway(now * velocityRotation.Z));
    }

    /// <summary>
    /// Runs from -0.5 to 1.5, so the middle of the swing lies half a width beside the original
    /// place.
    /// </summary>
    static float Sway(float at) => 0.5f - MathF.Sin(at);
}

public sealed class TargetGameBalloon : BaseBalloon
{
    public TargetGameBalloonType type { get; set; }
    public TargetGameBalloonType Type => type;
}
