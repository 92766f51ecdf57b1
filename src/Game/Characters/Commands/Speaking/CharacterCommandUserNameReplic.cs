using Game.Audio;

namespace Game.Characters.Commands.Speaking;

/// <summary>Says the child's name.</summary>
public sealed class CharacterCommandUserNameReplic : CharacterCommandBase
{
    public CharacterCommandUserNameReplic(
        CharacterBehaviorController behaviorController, Case userNameCase, Action? onComplete = null, int priority = 0, Guid id = default, bool ignoreIfNoName = false)
        : base(behaviorController, behaviorController.Object.Get<CharacterAnimationController>()!, onComplete, newId: id) => throw new NotImplementedException();
}
