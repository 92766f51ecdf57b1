/*
 * Starts the look down at construction, after saving a repeat, and ends when the action completes
 * or is cancelled.
 */
namespace Game.Characters.Commands.Gestures;

/// <summary>Looks down from a height.</summary>
public sealed class CharacterCommandSpecialLookDown : CharacterCommandBase
{
    public CharacterCommandSpecialLookDown(
        CharacterBehaviorController behaviorController, Action? onComplete = null, SpecialMoveLookDownTypeEnum lookType = SpecialMoveLookDownTypeEnum.None,
        bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.SpecialLookDown;
        // lookType is captured as it was given, so the repeat passes None again if the caller
        // chose no type.
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandSpecialLookDown(behaviorController, onComplete, lookType, needSave: false, id: GetId()));
        _ = new ActionSpecialLookDown(animationController, OnActionComplete, OnActionCancel, lookType);
    }
}
