/*
 * Starts the escape towards targetPoint at construction and ends with the action, whether it
 * completes or is cancelled.
 */
namespace Game.Characters.Commands.JumpsAndFalls;

/// <summary>Gets out of the floor by himself.</summary>
public sealed class CharacterCommandEscapeFromInsideFloor : CharacterCommandBase
{
    public CharacterCommandEscapeFromInsideFloor(
        CharacterBehaviorController behaviorController, Vector3 targetPoint, Action? onComplete = null, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.EscapeFromInsideFloor;
        // The point is handed on unchanged, and this constructor saves no repeat.
        _ = new ActionEscapeFromInsideFloor(animationController, targetPoint, OnActionComplete, OnActionCancel);
    }
}
