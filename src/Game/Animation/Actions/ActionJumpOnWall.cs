using Game.Characters.Walls;

namespace Game.Animation.Actions;

/// <summary>Jumps onto another edge of the screen and turns until his feet are on it.</summary>
public sealed class ActionJumpOnWall : CharacterActionBase
{
    readonly FrustumPoint point;
    readonly Body? rigidbody;
    readonly bool full;
    Vector3 moveLeft, axis;
    float moveSpeed, turnSpeed, turnLeft;
    bool flies;

    /// <param name="full">To the edge over his head instead of one beside him.</param>
    public ActionJumpOnWall(CharacterAnimationController character, FrustumPoint point, Action? onComplete = null, Action? onCancel = null, bool full = false) : base(character)
    {
        (OnComplete, OnCancel, this.point, this.full) = (onComplete, onCancel, point, full);
        rigidbody = character.Object.Get<Body>();
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        IsActive = true;
        rigidbody.Alive()?.Kind = BodyKind.Kinematic;
        character.ScreenSide = point.frustumSide;
        // Who faces the wall leans back. Who faces the child tips sideways, and still faces her afterwards.
        var across = Vector3.Cross(character.Object.Up, character.GetUpAxis());
        axis = full || across.Length() < 0.1f ? -Vector3.UnitX : Quaternion.Inverse(character.Object.Turn).Apply(Calc.Normal(across));
        character.BaseAnimationState = BaseCharacterAnimationState.JumpOnWall;
        character.Animator.Fire(AnimatorNames.JumpOnWallTrigger);
        var seconds = MathF.Max(character.GetClip(AnimatorNames.JumpOnWallClipName)?.Length ?? 0.5f, 1e-3f);
        (turnLeft, moveLeft) = (full ? 180 : 90, point.Object.Position - character.Object.Position);
        (turnSpeed, moveSpeed) = (turnLeft / seconds, moveLeft.Length() / seconds);
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (!IsActive) return;
        if (state is JumpOnWallStartAnimatorStateBehaviour) flies = true;
        else if (state is JumpOnWallEndAnimatorStateBehaviour)
        {
            Stop();
            OnComplete?.Invoke();
        }
    }

    public override void Update()
    {
        if (!IsActive || !flies) return;
        var step = Calc.Normal(moveLeft) * MathF.Min(moveSpeed * Clock.Delta, moveLeft.Length());
        moveLeft -= step;
        character.Object.Position += step;
        var turn = MathF.Min(turnSpeed * Clock.Delta, turnLeft);
        turnLeft -= turn;
        character.Object.LocalTurn *= Quaternion.CreateFromAxisAngle(axis, turn * Calc.ToRadians);
    }

    public override void Stop() => IsActive = false;
}
