namespace Game.Characters.Commands.Moving;

/// <summary>Turns in his seat.</summary>
public sealed class CharacterCommandSitRotateTo : CharacterCommandBase
{
    public CharacterCommandSitRotateTo(
        CharacterBehaviorController behaviorController, SceneObject target, Action? onComplete = null, float speed = 1, bool needSave = true, Guid id = default)
        : base(behaviorController, behaviorController.Object.Get<CharacterAnimationController>()!, onComplete, newId: id) => throw new NotImplementedException();
}
