namespace Places.Games.Arcade.SkyscraperGame;

/// <summary>A bank of fog that drifts to the left and comes back on the right.</summary>
public sealed class SkyScraperCloudMover : Component
{
    float speed;

    /// <summary>Units per step.</summary>
    public float maxSpeed { get; set; } = 0.01f;
    public float minSpeed { get; set; } = 0.005f;
    public float startX { get; set; } = 17;
    public float endX { get; set; } = -17;

    public override void OnStart() => speed = World.Looks.Float(minSpeed, maxSpeed);

    public override void OnStep()
    {
        Object.LocalPosition -= new Vector3(speed, 0, 0);
        if (Object.LocalPosition.X < endX) Object.LocalPosition = new(startX, Object.LocalPosition.Y, -0.1f);
    }
}
