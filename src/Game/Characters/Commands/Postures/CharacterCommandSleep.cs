namespace Game.Characters.Commands.Postures;

/// <summary>Falls asleep.</summary>
public sealed class CharacterCommandSleep : CharacterCommandBase
{
    public CharacterCommandSleep(
        CharacterBehaviorController behaviorController, SleepTypeEnum sleepType, Action? onComplete = null, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
