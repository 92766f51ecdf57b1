namespace Places.House.Bathroom;

/// <summary>A part of the body that fills while the shower stands over it. Its object moves from one point to another meanwhile.</summary>
public sealed class ShowerColliderController : Component
{
    const float PerSecond = 0.5f;

    public SceneObject StartPoint { get; set; } = null!;
    public SceneObject EndPoint { get; set; } = null!;
    /// <summary>The shower has to stand over this.</summary>
    public SceneObject ShowerDetectorPoint { get; set; } = null!;
    public ShowerController ShowerController { get; set; } = null!;
    public float detectRadius { get; set; } = 0.1f;
    public float percent { get; private set; }

    public float GetPercent() => percent;

    public void Restart() => (Object.Position, percent) = (StartPoint.Position, 0);

    public override void OnFrame()
    {
        if (!ShowerController.IsWatering) return;
        var way = ShowerController.Object.Position - ShowerDetectorPoint.Position;
        if (new Vector2(way.X, way.Z).Length() > detectRadius) return;
        percent = MathF.Min(percent + PerSecond * Clock.Delta, 1);
        Object.Position = Vector3.Lerp(StartPoint.Position, EndPoint.Position, percent);
    }
}
