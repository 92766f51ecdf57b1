using Game.Effects;

namespace Game.Animation.Actions;

/// <summary>Falls asleep and sleeps until another action takes over. <see cref="ActionWakeUp"/> wakes him gently.</summary>
public sealed class ActionSleep : CharacterActionBase
{
    readonly CharacterPivot? pivot;
    readonly SleepTypeEnum sleepType;

    public ActionSleep(CharacterAnimationController character, SleepTypeEnum sleepType, Action? onComplete = null, Action? onCancel = null) : base(character)
    {
        OnComplete = onComplete;
        OnCancel = onCancel;
        this.sleepType = sleepType;
        pivot = character.Object.Get<CharacterPivot>();
        IsActive = true;
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        pivot?.Eyes.Alive()?.Enabled = false;
        // Nobody is angry in his sleep.
        character.Object.GetBelow<BubbleEffect>(sleeping: true)?.Hide(skipAnimation: false);
        character.BaseAnimationState = BaseCharacterAnimationState.Sleep;
        character.Animator.Fire(AnimatorNames.SleepTrigger);
        character.Animator.Set(AnimatorNames.IsSleeping, true);
        character.Animator.Set(AnimatorNames.SleepIndex, (int)sleepType);
    }

    /// <summary>Opens his eyes, because the child may lift him out of his sleep.</summary>
    public override void Stop()
    {
        IsActive = false;
        pivot?.Eyes.Alive()?.Enabled = true;
        character.Animator.Set(AnimatorNames.IsSleeping, false);
    }
}
