/*
 * Saves and starts a reach for a target, with one callback for the moment of reaching and another
 * for the end of the command.
 */
namespace Game.Characters.Commands.Gestures;

/// <summary>Reaches for a thing with his hands.</summary>
public sealed class CharacterCommandTargetedGesture : CharacterCommandBase
{
    public CharacterCommandTargetedGesture(
        CharacterBehaviorController behaviorController, TargetedGestureTypeEnum gestureType, Action? onComplete = null, Action? onTargetReached = null,
        float time = 0, bool needDropItem = false, bool enableReplics = true, SceneObject? ikTarget = null, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.TargetedGesture;
        // onTargetReached is part of the repeat. If he is interrupted after reaching the thing but
        // before the end, it can be called a second time, so it should bear that.
        if (needSave)
            SaveCurrentAction(() => _ = new CharacterCommandTargetedGesture(behaviorController, gestureType, onComplete, onTargetReached, time, needDropItem, enableReplics, ikTarget,
                needSave: false, id: GetId()));
        _ = new ActionTargetedGesture(animationController, gestureType, OnActionComplete, OnActionCancel, onTargetReached, needDropItem, enableReplics, time, ikTarget);
    }
}
