namespace Game.Animation.Actions;

/// <summary>Falls asleep and sleeps until something else takes him; <see cref="ActionWakeUp"/> does it gently.</summary>
public sealed class ActionSleep : CharacterActionBase
{
    readonly CharacterPivot? pivot;
    readonly SleepTypeEnum sleepType;

    public ActionSleep(CharacterAnimationController character, SleepTypeEnum sleepType, Action? onComplete = null, Action? onCancel = null) : base(character)
    {
        (OnComplete, OnCancel, this.sleepType, pivot, IsActive) = (onComplete, onCancel, sleepType, character.Object.Get<CharacterPivot>(), true);
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        pivot?.Eyes.Alive()?.Enabled = false;
        character.BaseAnimationState = BaseCharacterAnimationState.Sleep;
        character.Animator.Fire(AnimatorNames.SleepTrigger);
        character.Animator.Set(AnimatorNames.IsSleeping, true);
        character.Animator.Set(AnimatorNames.SleepIndex, (int)sleepType);
    }

    /// <summary>A hand that lifts a sleeper opens his eyes.</summary>
    public override void Stop()
    {
        IsActive = false;
        pivot?.Eyes.Alive()?.Enabled = true;
        character.Animator.Set(AnimatorNames.IsSleeping, false);
    }
}
