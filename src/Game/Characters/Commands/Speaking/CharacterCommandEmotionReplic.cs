namespace Game.Characters.Commands.Speaking;

/// <summary>Says how he feels.</summary>
public sealed class CharacterCommandEmotionReplic : CharacterCommandBase
{
    public CharacterCommandEmotionReplic(
        CharacterBehaviorController behaviorController, EmotionReplicEnum emotion, Action? onComplete = null, int priority = 0, Guid id = default)
        : base(behaviorController, behaviorController.Object.Get<CharacterAnimationController>()!, onComplete, newId: id) => throw new NotImplementedException();
}
