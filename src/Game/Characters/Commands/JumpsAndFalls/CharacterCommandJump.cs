/*
 * Sends the friend to a target with a jump, and records both the command and the landing place so
 * that an interrupted jump can be taken up again.
 */
namespace Game.Characters.Commands.JumpsAndFalls;

/// <summary>Jumps to a place.</summary>
public sealed class CharacterCommandJump : CharacterCommandBase
{
    public CharacterCommandJump(
        CharacterBehaviorController behaviorController, Vector3 target, Action? onComplete = null, JumpTypeEnum jumpType = JumpTypeEnum.Salto,
        bool landAfterJumping = true, bool enableReplics = true, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.Jump;
        // The repeat keeps this command's id and passes needSave: false, so it doesn't register
        // itself a second time.
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandJump(behaviorController, target, onComplete, jumpType, landAfterJumping, enableReplics, needSave: false, id: GetId()));
        behaviorController.SavedState.Position = target;
        _ = new ActionJump(animationController, target, OnActionComplete, OnActionCancel, jumpType, landAfterJumping, enableReplics);
    }
}
