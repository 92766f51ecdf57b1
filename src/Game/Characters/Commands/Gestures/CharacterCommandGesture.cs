/*
 * Starts a gesture at construction and ends with it, after saving a delegate that can make it
 * again.
 */
namespace Game.Characters.Commands.Gestures;

/// <summary>Makes a gesture.</summary>
public sealed class CharacterCommandGesture : CharacterCommandBase
{
    public CharacterCommandGesture(
        CharacterBehaviorController behaviorController, GestureTypeEnum gestureType, Action? onComplete = null, float time = 0, bool needDropItem = false,
        bool enableReplics = true, float speedMultiplier = 1, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.Gesture;
        // The delegate must carry each setting, needDropItem and speedMultiplier included. A
        // parameter added to the constructor but not here would fall back to its default in the
        // repeat.
        if (needSave)
            SaveCurrentAction(() => _ = new CharacterCommandGesture(behaviorController, gestureType, onComplete, time, needDropItem, enableReplics, speedMultiplier,
                needSave: false, id: GetId()));
        _ = new ActionGesture(animationController, gestureType, OnActionComplete, OnActionCancel, time, needDropItem, enableReplics, speedMultiplier);
    }
}
