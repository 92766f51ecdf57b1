namespace Game.Characters.Commands.Speaking;

/// <summary>Says several lines, numbers or the child's name in a row.</summary>
public sealed class CharacterCommandSpeakMultiple : CharacterCommandBase
{
    public CharacterCommandSpeakMultiple(
        CharacterBehaviorController behaviorController, CharacterAnimationController animationController, IReadOnlyList<string>? replicIds, Action? onComplete = null, Action? onFail = null, Guid newId = default)
        : base(behaviorController, animationController, onComplete, onFail, newId: newId) => throw new NotImplementedException();
}
