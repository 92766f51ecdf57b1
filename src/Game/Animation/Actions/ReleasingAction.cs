namespace Game.Animation.Actions;

/// <summary>Lets go of a thing at a moment of its clip. Without a thing the clip plays all the same.</summary>
public abstract class ReleasingAction : CharacterActionBase
{
    protected ActiveObjectBehaviorController? target { get; set; }

    protected ReleasingAction(CharacterAnimationController character, Action? onComplete, Action? onCancel) : base(character) => (OnComplete, OnCancel) = (onComplete, onCancel);

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Body;

    /// <summary>The action that holds the thing must not drop it; this one decides when it leaves the hand.</summary>
    public override void HandlePreviousAction(ActionBase previousAction)
    {
        if (previousAction is not HoldingAction) base.HandlePreviousAction(previousAction);
    }

    protected void StartPutting(TakeTypeEnum takeType)
    {
        target = character.CarryingItem;
        character.Animator.Fire(AnimatorNames.PutActionTrigger);
        character.Animator.Set(AnimatorNames.TakeActionIndex, (int)(takeType == TakeTypeEnum.None ? new Grip(character, target).PutType : takeType));
        character.Animator.Set(AnimatorNames.IsCarrying, false);
        IsActive = true;
    }

    /// <summary>The thing stays behind, under the parent of the friend.</summary>
    protected void LeaveBehind()
    {
        Grip.LetGo(character, target);
        target.Alive()?.Object.MoveUnder(character.Object.Parent);
        target = null;
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (!IsActive || state is not PutAnimatorStateBehaviour) return;
        Stop();
        Done();
    }

    protected virtual void Done() => OnComplete?.Invoke();

    /// <summary>If he is interrupted before that moment, he drops the thing.</summary>
    public override void Stop()
    {
        Grip.LetGo(character, target);
        IsActive = false;
    }
}
