namespace Game.Animation.Actions;

/// <summary>Wakes up.</summary>
public sealed class ActionWakeUp : CharacterActionBase
{
    public ActionWakeUp(CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null) : base(character)
    {
        (OnComplete, OnCancel, IsActive) = (onComplete, onCancel, true);
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    /// <summary>The sleep isn't cancelled, because this is its planned end.</summary>
    public override void HandlePreviousAction(ActionBase previousAction)
    {
        if (previousAction is not ActionSleep) base.HandlePreviousAction(previousAction);
    }

    public override void Start()
    {
        character.BaseAnimationState = BaseCharacterAnimationState.Sleep;
        var sleeps = character.Animator.Flag(AnimatorNames.IsSleeping);
        character.Animator.Set(AnimatorNames.IsSleeping, false);
        if (!sleeps) OnComplete?.Invoke();
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (!IsActive || state is not WakeUpAnimatorStateBehaviour) return;
        OpenEyes();
        OnComplete?.Invoke();
    }

    public override void Stop()
    {
        IsActive = false;
        OpenEyes();
    }

    void OpenEyes() => character.Object.Get<CharacterPivot>()?.Eyes.Alive()?.Enabled = true;
}
