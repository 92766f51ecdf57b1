using Game.Animation.Reaching;

namespace Game.Unplayed;

/// <summary>A place that a hand reaches for, as the <see cref="LimbIKSolver.Target"/> of its arm. It can glide, and takes the hand along.</summary>
public sealed class IKTarget : Component
{
    const float WayBack = 0.5f;

    Vector3 basePosition, destination;
    float speed;
    bool isMoving;

    public override void OnWake() => basePosition = Object.Position;

    /// <param name="time">Seconds; 0 is at once.</param>
    public void MoveToPlace(Vector3 destination, float time)
    {
        (this.destination, isMoving) = (destination, true);
        speed = Vector3.Distance(Object.Position, destination) / MathF.Max(time, 1e-3f);
    }

    /// <summary>To where it was at first.</summary>
    public void MoveBack() => MoveToPlace(basePosition, WayBack);

    public override void OnFrame()
    {
        if (!isMoving) return;
        Object.Position = Calc.MoveTowards(Object.Position, destination, speed * Clock.Delta);
        isMoving = !Calc.Near(Object.Position, destination);
    }
}
