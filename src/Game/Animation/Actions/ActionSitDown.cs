namespace Game.Animation.Actions;

/// <summary>Sits down and stays seated until another action takes over. A friend who sits already only changes how he sits.</summary>
public sealed class ActionSitDown : CharacterActionBase
{
    readonly SitDownTypeEnum sitDownType;
    readonly bool immediate;

    /// <param name="immediate">He sits at once, without the motion of sitting down.</param>
    public ActionSitDown(
        CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null, SitDownTypeEnum sitDownType = SitDownTypeEnum.Left, bool immediate = false)
        : base(character)
    {
        OnComplete = onComplete;
        OnCancel = onCancel;
        this.sitDownType = sitDownType;
        this.immediate = immediate;
        IsActive = true;
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void HandlePreviousAction(ActionBase previousAction)
    {
        if (previousAction is not ActionSitDown) base.HandlePreviousAction(previousAction);
    }

    public override void Start()
    {
        character.Animator.Set(AnimatorNames.IsSitting, true);
        if (sitDownType != SitDownTypeEnum.None) character.Animator.Set(AnimatorNames.SitDownIndex, (int)sitDownType);
        if (character.BaseAnimationState == BaseCharacterAnimationState.Sit)
        {
            OnComplete?.Invoke();
            return;
        }
        character.Animator.Fire(immediate ? AnimatorNames.SitDownImmediateTrigger : AnimatorNames.SitDownTrigger);
        character.BaseAnimationState = BaseCharacterAnimationState.Sit;
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (IsActive && state is SitDownAnimatorStateBehaviour) OnComplete?.Invoke();
    }

    public override void Stop() => IsActive = false;
}
