namespace Game.Animation.Actions;

/// <summary>Jumps to a place in an arc, or up and down on the spot.</summary>
public sealed class ActionJump : ArcJumpAction
{
    readonly Vector3 targetPoint;

    public ActionJump(
        CharacterAnimationController character, Vector3 targetPoint, Action? onComplete = null, Action? onCancel = null, JumpTypeEnum jumpType = JumpTypeEnum.Salto, bool landAfterJumping = true, bool enableReplics = true)
        : base(character, onComplete, onCancel, jumpType, landAfterJumping, enableReplics)
    {
        this.targetPoint = targetPoint;
        character.AddActionToChanels(this);
    }

    public override void Start()
    {
        base.Start();
        Aim(targetPoint);
        PlayFor(jumpOnPlace ? jumpSettings.MinTime : TimeLeft - jumpSettings.EndAnimationStartOffset);
    }

    public override void Update()
    {
        if (!IsActive) return;
        jumpTime += Clock.Delta;
        if (jumpState != JumpState.Moving) return;
        Fly();
        // The feet reach for the ground a little before it is there.
        if (!jumpOnPlace && TimeLeft < jumpSettings.EndAnimationStartOffset) ReachForGround();
        if (jumpState == JumpState.Ending) Land();
    }
}
