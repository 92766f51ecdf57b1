namespace Game.Characters.Commands.Postures;

/// <summary>Falls asleep.</summary>
public sealed class CharacterCommandSleep : CharacterCommandBase
{
    public CharacterCommandSleep(
        CharacterBehaviorController behaviorController, SleepTypeEnum sleepType, Action? onComplete = null, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.Sleep;
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandSleep(behaviorController, sleepType, onComplete, needSave: false, id: GetId()));
        _ = new ActionSleep(animationController, sleepType);
        // The script goes on at once, while he sleeps.
        behaviorController.SavedState.CompleteAction(this);
        InvokeComplete();
    }
}
