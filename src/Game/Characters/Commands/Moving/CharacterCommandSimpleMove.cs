namespace Game.Characters.Commands.Moving;

/// <summary>Walks straight to a place.</summary>
public sealed class CharacterCommandSimpleMove : CharacterCommandBase
{
    public CharacterCommandSimpleMove(
        CharacterBehaviorController behaviorController, Vector3 target, MoveType moveType = MoveType.Walk, Action? onComplete = null, float speed = 0, bool needSave = true, Guid id = default)
        : base(behaviorController, behaviorController.Object.Get<CharacterAnimationController>()!, onComplete, newId: id) => throw new NotImplementedException();

    public CharacterCommandSimpleMove(
        CharacterBehaviorController behaviorController, SceneObject target, MoveType moveType = MoveType.Walk, bool rotateDisabled = false, Action? onComplete = null, float speed = 0, bool needSave = true, Guid id = default)
        : base(behaviorController, behaviorController.Object.Get<CharacterAnimationController>()!, onComplete, newId: id) => throw new NotImplementedException();
}
