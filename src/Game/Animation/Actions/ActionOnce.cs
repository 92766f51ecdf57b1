namespace Game.Animation.Actions;

/// <summary>Something that the whole body does once, such as a jump. When the same motion is playing already, it isn't started again.</summary>
public sealed class ActionOnce : GestureActionBase
{
    readonly ActionOnceTypeEnum type;
    readonly Action? onTargetReached;

    /// <param name="onTargetReached">Called at the moment of the clip that matters, for example when the foot meets the ball.</param>
    public ActionOnce(
        CharacterAnimationController character, ActionOnceTypeEnum type, Action? onComplete = null, Action? onCancel = null, Action? onTargetReached = null, float time = 0,
        bool enableReplics = true)
        : base(character, onComplete, onCancel, time, needDropItem: true, enableReplics)
    {
        (this.type, this.onTargetReached) = (type, onTargetReached);
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    protected override bool PlaysIn(AnimatorStateBehaviourBase state) => state is ActionOnceAnimatorStateBehaviour;

    public override void HandlePreviousAction(ActionBase previousAction)
    {
        // The clip runs on when both have a time of their own. An action that ends with its clip has to play it from the beginning.
        if (continuous && previousAction is ActionOnce same && same.type == type && same.continuous) return;
        base.HandlePreviousAction(previousAction);
    }

    public override void Start()
    {
        IsActive = true;
        if (character.BaseAnimationState != BaseCharacterAnimationState.ActionOnce || animator.Count(AnimatorNames.ActionOnceIndex) != (int)type)
            animator.Fire(AnimatorNames.ActionOnceTrigger);
        animator.Set(AnimatorNames.IsActionOnce, true);
        animator.Set(AnimatorNames.ActionOnceIndex, (int)type);
        character.BaseAnimationState = BaseCharacterAnimationState.ActionOnce;
    }

    public override void AnimatorEvent(string message)
    {
        if (message == AnimatorNames.ActionOnceTargetReachedMessage) onTargetReached?.Invoke();
    }

    public override void Stop()
    {
        IsActive = false;
        animator.Set(AnimatorNames.IsActionOnce, false);
        animator.Set(AnimatorNames.ActionOnceIndex, 0);
    }
}
