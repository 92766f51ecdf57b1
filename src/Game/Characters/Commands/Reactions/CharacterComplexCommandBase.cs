using Game.Audio;

namespace Game.Characters.Commands.Reactions;

/// <summary>
/// A short answer to what happens in a game. The sound bank knows several for each occasion, so that it sounds different every time:
/// <code>new CharacterComplexCommandCorrectAction(zimble, NextQuestion);</code>
/// An interruption by a hand ends it; it is not said again.
/// </summary>
public abstract class CharacterComplexCommandBase(CharacterBehaviorController behaviorController, Action? onComplete = null, Guid id = default)
    : CharacterCommandBase(behaviorController, behaviorController.Object.Get<CharacterAnimationController>()!, onComplete, newId: id)
{
    /// <summary>The line that was begun last.</summary>
    protected ActionSpeak? action { get; set; }

    /// <summary>Does nothing when the line has ended, so it doesn't stop a newer one.</summary>
    public void Cancel() => action?.Cancel();

    /// <summary>A friend who has no such reply is done at once.</summary>
    protected void SayReply(string s, Action? onComplete, Action? onCancel = null)
    {
        if (SoundBank.Instance.GetSoundById(behaviorController.CharacterName, s) is { } clip)
            action = new ActionSpeak(animationController, clip, onComplete, onCancel);
        else onComplete?.Invoke();
    }
}
