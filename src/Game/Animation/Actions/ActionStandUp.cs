namespace Game.Animation.Actions;

/// <summary>Gets up from a seat. The action that seated him isn't cancelled, because this is its planned end.</summary>
public sealed class ActionStandUp : CharacterActionBase
{
    public ActionStandUp(CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null) : base(character)
    {
        (OnComplete, OnCancel) = (onComplete, onCancel);
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void HandlePreviousAction(ActionBase previousAction)
    {
        if (previousAction is not (ActionSitDown or ActionSitDownWithJump)) base.HandlePreviousAction(previousAction);
    }

    public override void Start()
    {
        IsActive = true;
        character.Animator.Set(AnimatorNames.IsSitting, false);
        if (!character.Sits()) Finish();
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (IsActive && state is StandUpAnimatorStateBehaviour) Finish();
    }

    void Finish()
    {
        // Otherwise the next action that seats him would think that he sits already.
        character.BaseAnimationState = BaseCharacterAnimationState.Idle;
        Stop();
        OnComplete?.Invoke();
    }

    public override void Stop() => IsActive = false;
}
