/*
 * Starts a targeted gesture with stretching arms and completes or cancels when the action calls
 * back.
 */
namespace Game.Characters.Commands.Gestures;

/// <summary>Reaches for a thing with arms that stretch.</summary>
public sealed class CharacterCommandSpecialHandsGesture : CharacterCommandBase
{
    public CharacterCommandSpecialHandsGesture(
        CharacterBehaviorController behaviorController, TargetedGestureTypeEnum gestureType, Action? onComplete = null, Action? onTargetReached = null,
        float time = 0, float handsLength = 3, bool needDropItem = false, bool enableReplics = true, SceneObject? ikTarget = null, bool needSave = true,
        Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        // The type is the same as in CharacterCommandTargetedGesture, so code that goes by Type
        // can't tell the two apart.
        Type = ActiveObjectCommandEnum.TargetedGesture;
        if (needSave)
            SaveCurrentAction(() => _ = new CharacterCommandTargetedGesture(behaviorController, gestureType, onComplete, onTargetReached, time, needDropItem, enableReplics, ikTarget,
                needSave: false, id: GetId()));
        // onTargetReached goes straight to the action, so reaching the thing doesn't complete the
        // command. handsLength is what this action takes beyond the arguments of
        // ActionTargetedGesture.
        _ = new ActionSpecialHandsGesture(animationController, gestureType, OnActionComplete, OnActionCancel, onTargetReached, needDropItem, enableReplics, handsLength, time, ikTarget);
    }
}
