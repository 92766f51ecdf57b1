namespace Game.Characters.Commands.Gestures;

/// <summary>Makes a gesture, then shows a feeling.</summary>
public sealed class CharacterCommandGestureWithAfterEmotion : CharacterCommandBase
{
    public CharacterCommandGestureWithAfterEmotion(
        CharacterBehaviorController behaviorController, GestureTypeEnum gestureType, AnimatedEmotionTypeEnum emotion, Action? onComplete = null, float emotionTime = 0, bool needDropItem = false, bool enableReplics = true, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
