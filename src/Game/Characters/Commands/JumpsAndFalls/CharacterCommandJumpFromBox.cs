/*
 * Hands the jump out of a box to its action. The target is recorded as his saved position first,
 * so the state already names the place outside while he is in the air.
 */
namespace Game.Characters.Commands.JumpsAndFalls;

/// <summary>Jumps out of a box.</summary>
public sealed class CharacterCommandJumpFromBox : CharacterCommandBase
{
    public CharacterCommandJumpFromBox(
        CharacterBehaviorController behaviorController, SceneObject box, Vector3 target, Action? onComplete = null, bool enableReplics = true,
        bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        behaviorController.SavedState.Position = target;
        _ = new ActionJumpFromBox(animationController, box, target, OnActionComplete, OnActionCancel, enableReplics);
    }
}
