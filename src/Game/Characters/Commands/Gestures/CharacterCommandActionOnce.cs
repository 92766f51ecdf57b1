/*
 * Starts an ActionOnce as soon as the command is constructed, after saving a delegate that builds
 * the same command again if he is interrupted.
 */
namespace Game.Characters.Commands.Gestures;

/// <summary>Does something once with the whole body.</summary>
public sealed class CharacterCommandActionOnce : CharacterCommandBase
{
    public CharacterCommandActionOnce(
        CharacterBehaviorController behaviorController, ActionOnceTypeEnum actionType, Action? onComplete = null, float time = 0, bool enableReplics = true,
        bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.ActionOnce;
        // The repeat keeps this command's id, because CharacterSavedState finds an entry by id
        // when a command completes or is cancelled.
        if (needSave)
            SaveCurrentAction(() => _ = new CharacterCommandActionOnce(behaviorController, actionType, onComplete, time, enableReplics,
                needSave: false, id: GetId()));
        _ = new ActionOnce(animationController, actionType, OnActionComplete, OnActionCancel, time: time, enableReplics: enableReplics);
    }
}
