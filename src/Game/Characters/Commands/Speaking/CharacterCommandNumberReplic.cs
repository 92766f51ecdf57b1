namespace Game.Characters.Commands.Speaking;

/// <summary>Says a number.</summary>
public sealed class CharacterCommandNumberReplic : CharacterCommandBase
{
    public CharacterCommandNumberReplic(
        CharacterBehaviorController behaviorController, int number, Action? onComplete = null, int priority = 0, Guid id = default)
        : base(behaviorController, behaviorController.Object.Get<CharacterAnimationController>()!, onComplete, newId: id) => throw new NotImplementedException();
}
