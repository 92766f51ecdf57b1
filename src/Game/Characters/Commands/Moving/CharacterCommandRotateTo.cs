namespace Game.Characters.Commands.Moving;

/// <summary>Turns towards something, with steps.</summary>
public sealed class CharacterCommandRotateTo : CharacterCommandBase
{
    public CharacterCommandRotateTo(
        CharacterBehaviorController behaviorController, Vector3 target, Action? onComplete = null, float speed = 1, bool needSave = true, Guid id = default)
        : base(behaviorController, behaviorController.Object.Get<CharacterAnimationController>()!, onComplete, newId: id) => throw new NotImplementedException();

    public CharacterCommandRotateTo(
        CharacterBehaviorController behaviorController, SceneObject target, Action? onComplete = null, float speed = 1, bool needSave = true, Guid id = default)
        : base(behaviorController, behaviorController.Object.Get<CharacterAnimationController>()!, onComplete, newId: id) => throw new NotImplementedException();
}
