using Game.Animation.Reaching;
using Game.Input.Positions;

namespace Game.Animation.Actions;

/// <summary>A gesture towards a thing, which the hand really reaches.</summary>
public sealed class ActionTargetedGesture : GestureActionBase
{
    readonly TargetedGestureTypeEnum gesture;
    readonly Action? onTargetReached;
    readonly SceneObject? ikTarget;
    readonly ArmReach arms;
    bool needTrigger = true;

    /// <param name="onTargetReached">The moment in which the finger touches the button.</param>
    /// <param name="ikTarget">The thing; only some gestures reach for it.</param>
    public ActionTargetedGesture(
        CharacterAnimationController character, TargetedGestureTypeEnum gesture, Action? onComplete = null, Action? onCancel = null, Action? onTargetReached = null,
        bool needDropItem = true, bool enableReplics = true, float time = 0, SceneObject? ikTarget = null)
        : base(character, onComplete, onCancel, time, needDropItem, enableReplics)
    {
        (this.gesture, this.onTargetReached, this.ikTarget, arms) = (gesture, onTargetReached, ikTarget, new(character));
        character.AddActionToChanels(this);
    }

    protected override bool PlaysIn(AnimatorStateBehaviourBase state) => state is TargetedGestureAnimatorStateBehaviour;

    /// <summary>When the same gesture is asked for again, the arm stays stretched out.</summary>
    public override void HandlePreviousAction(ActionBase previousAction)
    {
        if (previousAction is ActionTargetedGesture { IsActive: true } same && same.gesture == gesture && continuous)
        {
            needTrigger = false;
            HandleIK();
        }
        else base.HandlePreviousAction(previousAction);
    }

    public override void Start()
    {
        IsActive = true;
        if (needTrigger) animator.Fire(AnimatorNames.TargetedGestureActionTrigger);
        animator.Set(AnimatorNames.TargetedGestureActionIndex, (int)gesture);
        animator.Set(AnimatorNames.IsInTargetedGestureAction, continuous);
    }

    public override void AnimatorEvent(string message)
    {
        if (message == AnimatorNames.TargetedGestureActionTargetReachedMessage) onTargetReached?.Invoke();
        else if (message == AnimatorNames.TargetedGestureActionEnableIK) HandleIK();
    }

    void HandleIK()
    {
        if (gesture is TargetedGestureTypeEnum.IndexFingerRight or TargetedGestureTypeEnum.FarTakeRight) arms.ReachFor(ikTarget, HoldTypeEnum.RightHand);
        else if (gesture is TargetedGestureTypeEnum.IndexFingerLeft or TargetedGestureTypeEnum.FarTakeLeft) arms.ReachFor(ikTarget, HoldTypeEnum.LeftHand);
    }

    public override void Stop()
    {
        arms.Rest();
        animator.Set(AnimatorNames.IsInTargetedGestureAction, false);
        IsActive = false;
    }
}
