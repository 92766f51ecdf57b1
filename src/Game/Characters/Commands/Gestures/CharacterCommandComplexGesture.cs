/*
 * Starts one chosen variant of a gesture type and completes or cancels with the action, after
 * saving a delegate for the repeat.
 */
namespace Game.Characters.Commands.Gestures;

/// <summary>Makes one variant of a gesture that has several.</summary>
public sealed class CharacterCommandComplexGesture : CharacterCommandBase
{
    public CharacterCommandComplexGesture(
        CharacterBehaviorController behaviorController, ComplexGestureTypeEnum gestureType, int gestureInnerIndex, Action? onComplete = null, float time = 0,
        bool enableReplics = true, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.ComplexGesture;
        // Type and index are both captured, so that after an interruption he makes the same
        // variant again. With needSave false the command runs without leaving a new entry.
        if (needSave)
            SaveCurrentAction(() => _ = new CharacterCommandComplexGesture(behaviorController, gestureType, gestureInnerIndex, onComplete, time, enableReplics,
                needSave: false, id: GetId()));
        _ = new ActionComplexGesture(animationController, gestureType, gestureInnerIndex, OnActionComplete, OnActionCancel, time, enableReplics: enableReplics);
    }
}
