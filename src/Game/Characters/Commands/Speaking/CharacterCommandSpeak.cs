namespace Game.Characters.Commands.Speaking;

/// <summary>Says one line, with the gestures and feelings that belong to it.</summary>
public sealed class CharacterCommandSpeak : CharacterCommandBase, ICancellableCommand
{
    public CharacterCommandSpeak(
        CharacterBehaviorController behaviorController, string replyId, bool showSubtitles, Action? onComplete = null, SpeakCommandParameters? extraParameters = null, float startTime = 0, float endTime = 0, int priority = 0, bool needSave = true, Guid id = default)
        : base(behaviorController, behaviorController.Object.Get<CharacterAnimationController>()!, onComplete, newId: id) => throw new NotImplementedException();

    public void Cancel() => throw new NotImplementedException();
}
