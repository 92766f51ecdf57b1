/*
 * Starts the idle action for a friend stuck in the floor, at the spot where he is when the command
 * is made. The action's end or cancellation comes back through the two callbacks.
 */
namespace Game.Characters.Commands.JumpsAndFalls;

/// <summary>Sticks in the floor and waits.</summary>
public sealed class CharacterCommandIdleInsideFloor : CharacterCommandBase
{
    public CharacterCommandIdleInsideFloor(
        CharacterBehaviorController behaviorController, Action? onComplete = null, FallInsideFloorIdleState idleState = FallInsideFloorIdleState.LookAround,
        bool enableReplics = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) =>
        _ = new ActionIdleInsideFloor(animationController, behaviorController.Object.Position, OnActionComplete, OnActionCancel, idleState, enableReplics);
}
