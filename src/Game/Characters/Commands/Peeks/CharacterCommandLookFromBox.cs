/*
 * Starts the peek from the given box. The command has no steps of its own: it ends or is cancelled
 * when the action calls back.
 */
namespace Game.Characters.Commands.Peeks;

/// <summary>Peeks out of a box.</summary>
public sealed class CharacterCommandLookFromBox : CharacterCommandBase
{
    public CharacterCommandLookFromBox(
        CharacterBehaviorController behaviorController, SceneObject box, Action? onComplete = null, bool enableReplics = true, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => _ = new ActionLookFromBox(animationController, box, OnActionComplete, OnActionCancel, enableReplics);
}
