namespace Game.Unplayed;

/// <summary>
/// A cut scene moves a friend's root away from his own place. Called at its end, this moves his place back by the same way, so that he doesn't jump when
/// something else leads him from there.
/// </summary>
public sealed class SpecialTimelineExitUtility : Component
{
    Vector3 delta, to;
    float speed;
    bool moving;

    public SceneObject Root { get; set; } = null!;
    public float moveTime { get; set; } = 0.1f;

    public void ReceiveTimelineExitSignal()
    {
        delta = Root.LocalPosition with { Y = 0 };
        Go(-delta);
    }

    public void ReceiveTimelineEnterSignal() => Go(delta);

    void Go(Vector3 way) => (to, speed, moving) = (Object.Position + way, delta.Length() / moveTime, true);

    public override void OnLateFrame()
    {
        if (!moving) return;
        var (way, step) = (to - Object.Position, speed * Clock.Delta);
        moving = way.Length() > step;
        Object.Position = moving ? Object.Position + Vector3.Normalize(way) * step : to;
    }
}
