namespace Game.Animation.Actions;

/// <summary>Jumps to a place in an arc, or up and down on the spot.</summary>
public sealed class ActionJump : CharacterActionBase
{
    public ActionJump(
        CharacterAnimationController character, Vector3 targetPoint, Action? onComplete = null, Action? onCancel = null, JumpTypeEnum jumpType = JumpTypeEnum.Salto, bool landAfterJumping = true, bool enableReplics = true)
        : base(character) => throw new NotImplementedException();
}
