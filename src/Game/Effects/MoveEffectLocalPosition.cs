namespace Game.Effects;

/// <summary>Moves its object under its parent.</summary>
public sealed class MoveEffectLocalPosition : Component
{
    Tween? _move;

    public Vector3 targetPoint { get; set; }

    /// <summary>Takes 1 / <paramref name="speed"/> seconds. A new move ends the one before.</summary>
    public void MoveTo(Vector3 moveTo, float speed, bool rotateToZero)
    {
        _move?.Stop();
        targetPoint = moveTo;
        _move = Object.MoveTo(moveTo, 1 / speed, local: true).Ease(Ease.ElasticOut);
        if (rotateToZero) Object.LocalAngles = default;
    }
}
