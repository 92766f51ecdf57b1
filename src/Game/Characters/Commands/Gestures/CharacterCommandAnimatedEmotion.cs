namespace Game.Characters.Commands.Gestures;

/// <summary>Shows a feeling with face and body.</summary>
public sealed class CharacterCommandAnimatedEmotion : CharacterCommandBase
{
    public CharacterCommandAnimatedEmotion(
        CharacterBehaviorController behaviorController, AnimatedEmotionTypeEnum emotion, Action? onComplete = null, float time = 0, bool enableReplics = true, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
