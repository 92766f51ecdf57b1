namespace Game.Animation.Actions;

/// <summary>Plays one variant of a gesture that has several. When the same gesture was playing before, it isn't cancelled, and this one ends after a moment.</summary>
public sealed class ActionComplexGesture : GestureActionBase
{
    const float RepeatedTime = 0.2f;

    readonly ComplexGestureTypeEnum gesture;
    readonly int gestureInnerIndex;
    bool fromSameGesture;

    public ActionComplexGesture(
        CharacterAnimationController character, ComplexGestureTypeEnum gesture, int gestureInnerIndex, Action? onComplete = null, Action? onCancel = null, float time = 0,
        bool needDropItem = true, bool enableReplics = true)
        : base(character, onComplete, onCancel, time, needDropItem, enableReplics)
    {
        (this.gesture, this.gestureInnerIndex) = (gesture, gestureInnerIndex);
        character.AddActionToChanels(this);
    }

    protected override bool PlaysIn(AnimatorStateBehaviourBase state) => state is ComplexGestureAnimatorStateBehaviour;

    public override void HandlePreviousAction(ActionBase previousAction)
    {
        if (previousAction is ActionComplexGesture same && same.gesture == gesture) fromSameGesture = true;
        else base.HandlePreviousAction(previousAction);
    }

    public override void Start()
    {
        if (!continuous && fromSameGesture) LastFor(RepeatedTime);
        IsActive = true;
        animator.Fire(AnimatorNames.ComplexGestureActionTrigger);
        animator.Set(AnimatorNames.ComplexGestureActionIndex, (int)gesture);
        animator.Set(AnimatorNames.ComplexGestureActionInnerIndex, gestureInnerIndex);
        animator.Set(AnimatorNames.IsInComplexGestureAction, continuous);
    }

    public override void AnimatorEvent(string message) => CompleteWhenArmsReturn(message);

    public override void Stop()
    {
        animator.Set(AnimatorNames.IsInComplexGestureAction, false);
        IsActive = false;
    }
}
