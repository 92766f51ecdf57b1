namespace Game.Animation.Actions;

/// <summary>Gets out of the wall again. A friend who is still running towards it brakes.</summary>
public sealed class ActionSpecialTunePlugOutOfWall : CharacterActionBase
{
    public ActionSpecialTunePlugOutOfWall(CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null) : base(character)
    {
        (OnComplete, OnCancel) = (onComplete, onCancel);
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    /// <summary>The run isn't cancelled, because this is its planned end.</summary>
    public override void HandlePreviousAction(ActionBase previousAction)
    {
        if (previousAction is not (ActionSpecialTunePlugInWall or ActionSpecialTuneWithBreaking)) base.HandlePreviousAction(previousAction);
    }

    public override void Start()
    {
        IsActive = true;
        var rushes = character.BaseAnimationState == BaseCharacterAnimationState.SpecialMove;
        character.Object.Get<Body>()?.Kind = BodyKind.Kinematic;
        character.ResetTriggers();
        character.Animator.Set(AnimatorNames.IsSpecialMoving, false);
        character.Animator.Set(AnimatorNames.IsSpecialMoveStaying, false);
        if (!rushes) Finish();
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (IsActive && state is SpecialMovePlugOutAnimatorStateBehaviour or SpecialMoveWithBreakAnimatorStateBehaviour) Finish();
    }

    void Finish()
    {
        Stop();
        OnComplete?.Invoke();
    }

    public override void Stop() => IsActive = false;
}
