namespace Game.Animation.Actions;

/// <summary>Jumps after something that moves.</summary>
public sealed class ActionJumpFollowing : JumpingAction
{
    const float maximumDragSpeed = 10, Haste = 10;
    /// <summary>During these first seconds the ground below him is still the one from which he jumps, so it doesn't count as a landing.</summary>
    const float OffGround = 0.5f;
    /// <summary>Metres from his place, at which he has caught up with the target.</summary>
    const float Near = 0.05f;

    readonly FallingBody fall;
    readonly SceneObject followingTarget;
    readonly Vector3 offset;
    readonly float flightTime;
    Vector3 startPoint;
    float flown;
    bool caughtUp;

    /// <param name="offset">His place relative to the target.</param>
    /// <param name="jumpTime">Seconds until he is there. After that he stays with the target until he has caught up with it, and comes down.</param>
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
        // Without a target he just comes down. Beside one that hangs in the air he would hang for ever.
        if (!caughtUp && followingTarget.Alive() is { } target)
        {
            var share = Calc.Clamp01(flown / flightTime);
            var place = Vector3.Lerp(startPoint, target.Position + offset, share) + Vector3.UnitY * jumpSettings.MaxHeight * CharacterMoves.Rise(share);
            var way = place - character.Object.Position;
            body.Velocity = Calc.Normal(way) * MathF.Min(way.Length() * Haste, maximumDragSpeed);
            caughtUp = share >= 1 && way.Length() < Near;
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
