/*
 * Continues a peek with its second action, and saves a repeat under the same id. It has the same
 * Type as the first part, so checks on Type cover both.
 */
namespace Game.Characters.Commands.Peeks;

/// <summary>The second part of a peek: he comes further into the picture.</summary>
public sealed class CharacterCommandLookOutOfScreenSecondStage : CharacterCommandBase
{
    public CharacterCommandLookOutOfScreenSecondStage(
        CharacterBehaviorController behaviorController, Action? onComplete = null, bool enableReplics = true, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.LookOutOfScreen;
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandLookOutOfScreenSecondStage(behaviorController, onComplete, enableReplics, needSave: false, id: GetId()));
        // Without a saved place he isn't sent back to a spot on the floor after an interruption.
        behaviorController.SavedState.Position = null;
        _ = new ActionLookOutOfScreenSecondStage(animationController, OnActionComplete, OnActionCancel);
    }
}
