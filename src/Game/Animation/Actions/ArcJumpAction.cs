namespace Game.Animation.Actions;

/// <summary>A jump that carries him in arcs from point to point, whatever stands in the way.</summary>
public abstract class ArcJumpAction(CharacterAnimationController character, Action? onComplete, Action? onCancel, JumpTypeEnum jumpType, bool landAfterJumping, bool enableReplics)
    : JumpingAction(character, onComplete, onCancel, jumpType, landAfterJumping, enableReplics)
{
    Vector3 startPoint, targetPoint;
    float length, maxHeight, currentPosition, jumpTimeMoving;

    protected bool jumpOnPlace => length < 1e-4f;
    /// <summary>Seconds until he is there.</summary>
    protected float TimeLeft => (length - currentPosition) / jumpSettings.Speed;

    public override void Start()
    {
        base.Start();
        character.Object.Get<Body>()?.Kind = BodyKind.Kinematic;
    }

    /// <summary>Begins an arc from where he is.</summary>
    protected void Aim(Vector3 target, float highest = float.PositiveInfinity)
    {
        (startPoint, targetPoint) = (character.Object.Position, target);
        length = Vector3.Distance(startPoint, target);
        // Only the way up needs a higher arc. If the way down had one, too, jumps that begin in the air would carry him into the sky.
        maxHeight = MathF.Min(jumpSettings.MaxHeight + MathF.Max(0, target.Y - startPoint.Y), highest);
        jumpTime = jumpTimeMoving = currentPosition = 0;
    }

    /// <summary>Moves him on. At the target he waits until his way of jumping has lasted long enough.</summary>
    protected void Fly()
    {
        jumpTimeMoving += Clock.Delta;
        currentPosition += jumpSettings.Speed * Clock.Delta;
        var way = !jumpOnPlace ? currentPosition / length : jumpSettings.MinTime > 0 ? jumpTimeMoving / jumpSettings.MinTime : 1;
        if (way >= 1 && jumpTime >= jumpSettings.MinTime) jumpState = JumpState.Ending;
        way = Calc.Clamp01(way);
        character.Object.Position = Vector3.Lerp(startPoint, targetPoint, way) + Vector3.UnitY * maxHeight * CharacterMoves.Rise(way);
    }
}
