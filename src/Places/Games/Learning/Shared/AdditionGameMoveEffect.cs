using Game.Effects;

namespace Places.Games.Learning.Shared;

/// <summary>
/// Lets its object fall to a place beside its siblings, where it bounces like a ball: <c>move.MoveTo(place, () => PlaySound(thud))</c>
/// Only one move runs at a time. Whoever takes the object into his hand calls Cancel first.
/// </summary>
public sealed class AdditionGameMoveEffect : TimedMove
{
    Action? next, whenThere;

    protected override Vector3 Value { get => Object.LocalPosition; set => Object.LocalPosition = value; }

    public override void OnWake() => OnEffectComplete += _ => whenThere?.Invoke();

    /// <param name="then">Called when it has arrived, but not when another move or a hand was faster.</param>
    public void MoveTo(Vector3 place, Action? then = null)
    {
        (targetPoint, next) = (place, then);
        MoveTo();
    }

    public override void Move()
    {
        Cancel();
        (whenThere, next) = (next, null);
        base.Move();
    }

    protected override float Eased(float share) => EasingFunctions.Bounce.Out(share);
}
