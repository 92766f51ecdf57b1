using Game.Audio;

namespace Game.Characters.Commands.Speaking;

/// <summary>Says how he feels.</summary>
public sealed class CharacterCommandEmotionReplic : CharacterCommandBase
{
    public CharacterCommandEmotionReplic(CharacterBehaviorController behaviorController, EmotionReplicEnum emotion, Action? onComplete = null, int priority = 0, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        if (SoundBank.Instance.GetSoundById(behaviorController.CharacterName, $"Emotion{emotion}") is { } clip)
            _ = new ActionSpeak(animationController, clip, InvokeComplete, priority: priority);
        else InvokeComplete();
    }
}
