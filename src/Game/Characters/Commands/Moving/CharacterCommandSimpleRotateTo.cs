namespace Game.Characters.Commands.Moving;

/// <summary>Turns towards something without moving his feet.</summary>
public sealed class CharacterCommandSimpleRotateTo : CharacterCommandBase
{
    public CharacterCommandSimpleRotateTo(
        CharacterBehaviorController behaviorController, Vector3 target, Action? onComplete = null, float speed = 1, bool needSave = true, Guid id = default)
        : base(behaviorController, behaviorController.Object.Get<CharacterAnimationController>()!, onComplete, newId: id) => throw new NotImplementedException();
}
