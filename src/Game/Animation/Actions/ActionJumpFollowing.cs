using Game.Characters.Walls;

namespace Game.Animation.Actions;

/// <summary>Jumps after something that moves.</summary>
public sealed class ActionJumpFollowing : JumpingAction
{
    const float maximumDragSpeed = 10, Haste = 10;
    /// <summary>Seconds after which the ground under his feet is another one than that from which he jumped.</summary>
    const float OffGround = 0.5f;

    readonly Body? rigidBody;
    readonly SceneObject followingTarget;
    readonly Vector3 offset;

    /// <param name="offset">Where he wants to be, from the target.</param>
    /// <param name="jumpTime">Not used: it lasts until he stands on the ground again.</param>
    public ActionJumpFollowing(
        CharacterAnimationController character, SceneObject followingTarget, Vector3 offset, Action? onComplete = null, Action? onCancel = null, float jumpTime = 1, JumpTypeEnum jumpType = JumpTypeEnum.Salto, bool enableReplics = true)
        : base(character, onComplete, onCancel, jumpType, landAfterJumping: true, enableReplics)
    {
        (this.followingTarget, this.offset, rigidBody) = (followingTarget, offset, character.Object.Get<Body>());
        character.AddActionToChanels(this);
    }

    public override void Start()
    {
        base.Start();
        if (rigidBody.Alive() is { } body) (body.Kind, body.Gravity) = (BodyKind.Dynamic, true);
    }

    public override void Update()
    {
        if (!IsActive) return;
        jumpTime += Clock.Delta;
        if (jumpState != JumpState.Moving || rigidBody.Alive() is not { } body) return;
        // Without a target he just comes down.
        if (followingTarget.Alive() is { } target)
        {
            var way = target.Position + offset - character.Object.Position;
            body.Velocity = Calc.Normal(way) * MathF.Min(way.Length() * Haste, maximumDragSpeed);
        }
        if (jumpTime <= OffGround || !character.FrustumSidesContacts.Contains(FrustumSide.Bottom)) return;
        jumpState = JumpState.Ending;
        body.Velocity = default;
        Land();
    }

    public override void OnAnimatorStateEnter(AnimatorStateBehaviourBase state)
    {
        if (IsActive && state is JumpEndAnimatorStateBehaviour) Finish();
    }
}
