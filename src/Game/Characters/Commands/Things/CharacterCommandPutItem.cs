/*
 * Plays the putting down and, only when that has finished, clears the saved item and completes the
 * command.
 */
namespace Game.Characters.Commands.Things;

/// <summary>Puts down what he carries.</summary>
public sealed class CharacterCommandPutItem : CharacterCommandBase
{
    public CharacterCommandPutItem(CharacterBehaviorController behaviorController, Action? onComplete = null, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.PutItem;
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandPutItem(behaviorController, onComplete, needSave: false, GetId()));
        _ = new ActionPutItem(animationController, PutCallback, OnActionCancel);
    }

    void PutCallback()
    {
        // An interrupted put never gets here, so the saved state still names the item.
        behaviorController.SavedState.CarryingItem = null;
        OnActionComplete();
    }
}
