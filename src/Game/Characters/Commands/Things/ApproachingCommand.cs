using Game.Input.Positions;

namespace Game.Characters.Commands.Things;

/// <summary>
/// Base of commands that walk up to a thing, to the place from which his hands reach it. His saved place is forgotten: if the child drags him away later,
/// he comes back to the thing.
/// </summary>
public abstract class ApproachingCommand(CharacterBehaviorController behaviorController, Action? onComplete, Guid id) : CharacterCommandBase(behaviorController, onComplete, newId: id)
{
    /// <summary>The floor may end this far from the marked place, in metres.</summary>
    const float FloorWithin = 1;

    protected MoveType moveType { get; init; } = MoveType.Walk;

    protected void ForgetPlace() => (behaviorController.SavedState.Position, behaviorController.SavedState.CarryingItem) = (null, null);

    protected static Vector3 Center(SceneObject thing) => thing.Get<IInteractPosition>()?.GetCenterPosition() ?? thing.Position;
    protected Vector3 Enter(SceneObject thing) => thing.Get<IInteractPosition>()?.GetInteractEnterPosition(behaviorController) ?? thing.Position;

    /// <summary>The last steps, onto the marked place if one can stand there, and a turn towards the thing.</summary>
    protected void TuneTo(SceneObject? target, Action then)
    {
        if (target.Alive() is not { } thing) GiveUp();
        else if (WalkFloor.Nearest(Enter(thing), FloorWithin, out _))
            _ = new ActionTune(animationController, PlaceBefore(Enter(thing)), thing.Get<IInteractPosition>()?.GetInteractLookPosition() ?? thing.Position, moveType, then, OnActionCancel);
        else then();
    }
}
