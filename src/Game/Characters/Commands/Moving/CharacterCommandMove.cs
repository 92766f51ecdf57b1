namespace Game.Characters.Commands.Moving;

/// <summary>Walks there around obstacles.</summary>
public sealed class CharacterCommandMove : CharacterCommandBase
{
    public CharacterCommandMove(
        CharacterBehaviorController behaviorController, Vector3 target, MoveType moveType, Action? onComplete = null, bool needSave = true, Guid id = default)
        : base(behaviorController, behaviorController.Object.Get<CharacterAnimationController>()!, onComplete, newId: id) => throw new NotImplementedException();
}
