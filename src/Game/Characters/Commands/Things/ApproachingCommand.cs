using Game.Input.Positions;

namespace Game.Characters.Commands.Things;

/// <summary>
/// Walks up to a thing that tells where to stand, so that his hands reach it. Who takes something has no place of his own any more: should a hand carry
/// him off later, he is brought back to the thing.
/// </summary>
public abstract class ApproachingCommand(CharacterBehaviorController behaviorController, Action? onComplete, Guid id) : CharacterCommandBase(behaviorController, onComplete, newId: id)
{
    /// <summary>How far from the marked place there must be floor.</summary>
    const float FloorWithin = 1;

    protected MoveType moveType { get; init; } = MoveType.Walk;

    protected void ForgetPlace() => (behaviorController.SavedState.Position, behaviorController.SavedState.CarryingItem) = (null, null);

    protected static Vector3 Center(SceneObject thing) => thing.Get<IInteractPosition>()?.GetCenterPosition() ?? thing.Position;
    protected Vector3 Enter(SceneObject thing) => thing.Get<IInteractPosition>()?.GetInteractEnterPosition(behaviorController) ?? thing.Position;

    /// <summary>The last steps, onto the marked place if one can stand there, and a turn towards the thing.</summary>
    protected void TuneTo(SceneObject? target, Action then)
    {
        if (target.Alive() is not { } thing) GiveUp();
        else if (WalkFloor.Nearest(Enter(thing), FloorWithin, out var place))
            _ = new ActionTune(animationController, place, thing.Get<IInteractPosition>()?.GetInteractLookPosition() ?? thing.Position, moveType, then, OnActionCancel);
        else then();
    }
}
