using Game.Characters.Walls;
using Game.Effects;

namespace Game.Animation.Actions;

/// <summary>A fall in which he turns to the child and then in the air, until his feet point at an edge of the screen. There he lands and gets up.</summary>
public abstract class SideFallAction : CharacterActionBase
{
    protected enum FallState { None, Prepare, Falling, Landing }

    const float rotateToCameraSpeed = 120;

    readonly CharacterPivot? pivot;
    readonly FallingBody fall;

    protected FallState fallState { get; set; }

    protected SideFallAction(CharacterAnimationController character, Action? onComplete) : base(character) =>
        (OnComplete, pivot, fall) = (onComplete, character.Object.Get<CharacterPivot>(), new(character));

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base | BodyChanelEnum.Body;

    public override void Start()
    {
        (IsActive, fallState) = (true, FallState.Prepare);
        pivot?.EnableNavMeshAgent(false);
    }

    protected void LetFall()
    {
        fallState = FallState.Falling;
        if (fall.Body is { } body) (body.Kind, body.Gravity) = (BodyKind.Dynamic, true);
    }

    /// <param name="rotateSpeed">Degrees a second.</param>
    protected void FallTo(FrustumSide side, float rotateSpeed)
    {
        fall.Watch();
        if (Roll(side, rotateSpeed) && fallState == FallState.Falling && (character.FrustumSidesContacts.Contains(side) || fall.LiesStill)) Land();
    }

    protected virtual void Land()
    {
        (fallState, character.InAir) = (FallState.Landing, false);
        fall.Body?.Kind = BodyKind.Kinematic;
    }

    /// <returns>Whether he faces the child.</returns>
    protected bool TurnToChild()
    {
        var friend = character.Object;
        var child = -(CameraTransformService.MainCameraTransform.Alive()?.Forward ?? Vector3.UnitZ) with { Y = 0 };
        var left = Calc.SignedAngle(friend.Forward, child, friend.Up);
        var most = rotateToCameraSpeed * Clock.Delta;
        friend.LocalTurn *= Turns.Of(0, Math.Clamp(left, -most, most), 0);
        return MathF.Abs(left) <= most;
    }

    bool Roll(FrustumSide side, float speed)
    {
        var friend = character.Object;
        var left = Calc.AngleBetween(friend.Angles.Z, FrustumHelper.GetAngleFromFrustumSide(side));
        var most = speed * Clock.Delta;
        friend.LocalTurn *= Turns.Of(0, 0, Math.Clamp(left, -most, most));
        character.ScreenSide = FrustumHelper.GetFrustumSideFromAngle(FrustumHelper.ConvertAngle(friend.Angles.Z));
        return MathF.Abs(left) <= most;
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (!IsActive || state is not ComplexFallGetUpAnimatorStateBehaviour) return;
        Stop();
        OnComplete?.Invoke();
    }

    public override void Stop() => (IsActive, fallState) = (false, FallState.None);
}
