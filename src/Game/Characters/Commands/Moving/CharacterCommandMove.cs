namespace Game.Characters.Commands.Moving;

/// <summary>Walks there around obstacles.</summary>
public sealed class CharacterCommandMove : CharacterCommandBase
{
    public CharacterCommandMove(
        CharacterBehaviorController behaviorController, Vector3 target, MoveType moveType, Action? onComplete = null, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.Move;
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandMove(behaviorController, target, moveType, onComplete, needSave: false, GetId()));
        if (DebugSettings.Instance.FastWalk.Value)
            _ = new ActionMove(animationController, target, DebugSettings.Instance.FastWalkSpeed.Value, () => OnWalkComplete(target, moveType), OnActionCancel);
        else _ = new ActionMove(animationController, target, moveType, () => OnWalkComplete(target, moveType), OnActionCancel);
    }

    /// <summary>The way around obstacles ends near the place; a last step ends on it. His feet stay on the floor, also if the place is the middle of a ball.</summary>
    public void OnWalkComplete(Vector3 position, MoveType moveType) =>
        _ = new ActionTune(animationController, position with { Y = behaviorController.Object.Position.Y }, moveType, OnTuneComplete, OnActionCancel);

    public void OnTuneComplete() => CompleteHere();
}
