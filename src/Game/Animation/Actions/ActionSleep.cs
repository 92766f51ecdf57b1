namespace Game.Animation.Actions;

/// <summary>Falls asleep and sleeps until woken.</summary>
public sealed class ActionSleep : CharacterActionBase
{
    public ActionSleep(
        CharacterAnimationController character, SleepTypeEnum sleepType, Action? onComplete = null, Action? onCancel = null)
        : base(character) => throw new NotImplementedException();
}
