using Game.Audio;

namespace Game.Characters.Commands.Speaking;

/// <summary>Says a number up to 99.</summary>
public sealed class CharacterCommandNumberReplic : CharacterCommandBase
{
    public CharacterCommandNumberReplic(CharacterBehaviorController behaviorController, int number, Action? onComplete = null, int priority = 0, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        // "Forty" and "five" are two clips.
        var clips = new Queue<Sound?>(SoundBank.Instance.GetSoundsByNumber(behaviorController.CharacterName, number) ?? []);
        void Next()
        {
            if (clips.TryDequeue(out var clip)) _ = new ActionSpeak(animationController, clip, Next, priority: priority);
            else InvokeComplete();
        }
        Next();
    }
}
