namespace Game.Characters.Commands.Postures;

/// <summary>Wakes up.</summary>
public sealed class CharacterCommandSleepWakeUp : CharacterCommandBase
{
    public CharacterCommandSleepWakeUp(
        CharacterBehaviorController behaviorController, SleepTypeEnum sleepType, Action? onComplete = null, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.WakeUp;
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandSleepWakeUp(behaviorController, sleepType, onComplete, needSave: false, id: GetId()));
        _ = new ActionWakeUp(animationController, OnActionComplete, OnActionCancel);
    }
}
