namespace Game.Animation.Actions;

/// <summary>Looks down from a height. <see cref="ActionBase.OnComplete"/> is called at once. A friend who looks down already only changes how he does it.</summary>
public sealed class ActionSpecialLookDown : CharacterActionBase
{
    readonly SpecialMoveLookDownTypeEnum lookDownType;

    public ActionSpecialLookDown(
        CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null, SpecialMoveLookDownTypeEnum lookDownType = SpecialMoveLookDownTypeEnum.None)
        : base(character)
    {
        (OnComplete, OnCancel, this.lookDownType, IsActive) = (onComplete, onCancel, lookDownType, true);
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base | BodyChanelEnum.Body;

    public override void HandlePreviousAction(ActionBase previousAction)
    {
        if (previousAction is not ActionSpecialLookDown) base.HandlePreviousAction(previousAction);
    }

    public override void Start()
    {
        character.Animator.Set(AnimatorNames.SpecialLookDownIndex, (int)lookDownType);
        if (character.BaseAnimationState != BaseCharacterAnimationState.SpecialLookDown)
        {
            character.Animator.Fire(AnimatorNames.SpecialLookDownTrigger);
            character.BaseAnimationState = BaseCharacterAnimationState.SpecialLookDown;
        }
        OnComplete?.Invoke();
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (!IsActive || state is not SpecialMoveLookDownAnimatorStateBehaviour) return;
        // He stands again, so the next look begins afresh.
        character.BaseAnimationState = BaseCharacterAnimationState.Idle;
        OnComplete?.Invoke();
    }

    public override void Stop() => IsActive = false;
}
