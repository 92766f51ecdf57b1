namespace Game.Animation.Actions;

/// <summary>Jumps after something that moves.</summary>
public sealed class ActionJumpFollowing : JumpingAction
{
    const float maximumDragSpeed = 10, Haste = 10;
    /// <summary>During these first seconds the ground below him is still the one from which he jumps, so it doesn't count as a landing.</summary>
    const float OffGround = 0.5f;
    /// <summary>Seconds after which he gives up a target that was too fast for him, that hangs in the air or that stands behind a wall.</summary>
    const float Patience = 0.5f;

    readonly FallingBody fall;
    readonly SceneObject followingTarget;
    readonly Vector3 offset;
    readonly float flightTime;
    Vector3 startPoint;
    float flown;

    /// <param name="offset">His place relative to the target.</param>
    /// <param name="jumpTime">Seconds until he is there. Soon after that he comes down, wherever the target is.</param>
    public ActionJumpFollowing(
        CharacterAnimationController character, SceneObject followingTarget, Vector3 offset, Action? onComplete = null, Action? onCancel = null, float jumpTime = 1, JumpTypeEnum jumpType = JumpTypeEnum.Salto, bool enableReplics = true)
        : base(character, onComplete, onCancel, jumpType, landAfterJumping: true, enableReplics)
    {
        (this.followingTarget, this.offset, flightTime, fall) = (followingTarget, offset, MathF.Max(jumpTime, 1e-3f), new(character));
        character.AddActionToChanels(this);
    }

    public override void Start()
    {
        base.Start();
        startPoint = character.Object.Position;
        PlayFor(flightTime);
        if (fall.Body is { } body) (body.Kind, body.Gravity) = (BodyKind.Dynamic, true);
    }

    public override void Update()
    {
        if (!IsActive) return;
        jumpTime += Clock.Delta;
        if (jumpState != JumpState.Moving || fall.Body is not { } body) return;
        flown += Clock.Delta;
        // Without a target he just comes down.
        if (flown < flightTime + Patience && followingTarget.Alive() is { } target)
        {
            var share = Calc.Clamp01(flown / flightTime);
            var place = Vector3.Lerp(startPoint, target.Position + offset, share) + Vector3.UnitY * jumpSettings.MaxHeight * CharacterMoves.Rise(share);
            var way = place - character.Object.Position;
            body.Velocity = Calc.Normal(way) * MathF.Min(way.Length() * Haste, maximumDragSpeed);
        }
        fall.Watch();
        if (jumpTime <= OffGround || !fall.Grounded && !fall.LiesStill) return;
        jumpState = JumpState.Ending;
        body.Velocity = default;
        Land();
    }

    public override void OnAnimatorStateEnter(AnimatorStateBehaviourBase state)
    {
        if (IsActive && tookOff && state is JumpEndAnimatorStateBehaviour) Finish();
    }
}
