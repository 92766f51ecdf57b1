namespace Game.Ui.Widgets;

/// <summary>An arrow that bobs up and down.</summary>
public sealed class ArrowAnim : Component
{
    const float Height = 0.15f, Seconds = 2;

    Tween? bob;

    public override void OnEnabled()
    {
        Object.LocalPosition = Object.LocalPosition with { Y = 0 };
        bob = Object.MoveBy(new(0, Height, 0), Seconds).Ease(Ease.SineBoth).Loop(back: true);
    }

    public override void OnDisabled() => bob?.Stop();
}

/// <summary>Lets a decoration float on the spot, each in a rhythm of its own.</summary>
public sealed class UIFloatingEffect : Component
{
    const float Wider = 1.2f, Quicker = 1.5f;

    Vector2 velocity, distance, velocityRotation, distanceRotation;
    Vector3 originalPosition, originalRotation;

    public float minSpeed { get; set; } = 0.8f;
    public float maxSpeed { get; set; } = 1;
    public float minDistance { get; set; } = 0.05f;
    public float maxDistance { get; set; } = 0.05f;
    /// <summary>In degrees; 0 keeps it upright.</summary>
    public float maxAngle { get; set; } = 10;

    public override void OnStart()
    {
        (originalPosition, originalRotation) = (Object.LocalPosition, Object.LocalAngles);
        (velocity, velocityRotation) = (new(Speed() * Wider, Speed()), new(Speed() * Quicker, Speed()));
        distance = new(World.Looks.Float(minDistance, maxDistance), World.Looks.Float(minDistance, maxDistance));
        distanceRotation = new(World.Looks.Float(0, maxAngle), World.Looks.Float(0, maxAngle));

        float Speed() => World.Looks.Float(minSpeed, maxSpeed);
    }

    public override void OnFrame()
    {
        Object.LocalPosition = originalPosition + Wave(velocity, distance) with { Z = 0 };
        if (maxAngle != 0) Object.LocalAngles = originalRotation + Wave(velocityRotation, distanceRotation);
    }

    static Vector3 Wave(Vector2 speed, Vector2 reach) => new((0.5f - Sin(speed.X)) * reach.X, (0.5f - Sin(speed.Y)) * reach.Y, 0);

    static float Sin(float speed) => (float)Math.Sin(Clock.Now * speed);
}
