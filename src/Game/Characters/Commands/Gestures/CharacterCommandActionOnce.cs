namespace Game.Characters.Commands.Gestures;

/// <summary>Does something once with the whole body.</summary>
public sealed class CharacterCommandActionOnce : CharacterCommandBase
{
    public CharacterCommandActionOnce(
        CharacterBehaviorController behaviorController, ActionOnceTypeEnum actionType, Action? onComplete = null, float time = 0, bool enableReplics = true, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
