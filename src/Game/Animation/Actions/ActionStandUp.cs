namespace Game.Animation.Actions;

/// <summary>Gets up from a seat. Who let him sit down hears no cancel: it went as planned.</summary>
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
        // Else the next seat would take him for seated.
        character.BaseAnimationState = BaseCharacterAnimationState.Idle;
        Stop();
        OnComplete?.Invoke();
    }

    public override void Stop() => IsActive = false;
}
