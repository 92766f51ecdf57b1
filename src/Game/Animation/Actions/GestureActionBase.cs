namespace Game.Animation.Actions;

/// <summary>
/// What all gestures share. A gesture ends with its clip or, when asked, after a time. <see cref="ActionBase.OnComplete"/> is called once. What the friend
/// carries can stay in his hand.
/// </summary>
public abstract class GestureActionBase : CharacterActionBase
{
    readonly bool needDropItem;
    float time;
    bool completeInvoked;

    /// <param name="time">Seconds; 0 plays it once.</param>
    /// <param name="needDropItem">He lets fall what he carries.</param>
    protected GestureActionBase(CharacterAnimationController character, Action? onComplete, Action? onCancel, float time, bool needDropItem, bool enableReplics) : base(character)
    {
        OnComplete = onComplete;
        OnCancel = onCancel;
        this.time = time;
        this.needDropItem = needDropItem;
        this.enableReplics = enableReplics;
    }

    protected Animator animator => character.Animator;
    /// <summary>True when its time ends it and not its clip.</summary>
    protected bool continuous => time > 0;

    /// <summary>Whether the clip of this gesture plays in that state.</summary>
    protected abstract bool PlaysIn(AnimatorStateBehaviourBase state);

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Body;

    protected void LastFor(float seconds) => time = seconds;

    public override void Update()
    {
        if (!IsActive || !continuous) return;
        time -= Clock.Delta;
        if (!continuous) Finish();
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (IsActive && !continuous && PlaysIn(state)) Finish();
    }

    protected void Finish()
    {
        Stop();
        Complete();
    }

    /// <summary>The creator can go on while the arms return. A timed gesture repeats its clip, so only its time ends it.</summary>
    protected void CompleteWhenArmsReturn(string message)
    {
        if (IsActive && !continuous && message == AnimatorNames.GestureCompleteMessage) Complete();
    }

    void Complete()
    {
        if (completeInvoked) return;
        completeInvoked = true;
        OnComplete?.Invoke();
    }

    public override void HandlePreviousAction(ActionBase previousAction)
    {
        if (previousAction is HoldingAction && (!needDropItem || character.HoldsFast)) return;
        base.HandlePreviousAction(previousAction);
    }
}
