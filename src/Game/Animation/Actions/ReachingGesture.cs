/*
 * Runs a targeted gesture in the animator and lets messages from its clip decide when the hands
 * reach out and when the target counts as reached. HandlePreviousAction has to run before Start,
 * since it decides whether the clip is triggered again. The base class ends the gesture by its
 * time or, without one, when the animator leaves the state that PlaysIn accepts.
 */
using Game.Animation.Reaching;

namespace Game.Animation.Actions;

/// <summary>Base of the gestures in which hands reach for a thing.</summary>
public abstract class ReachingGesture : GestureActionBase
{
    readonly TargetedGestureTypeEnum gesture;
    readonly Action? onTargetReached;
    bool needTrigger = true;

    protected SceneObject? ikTarget { get; }
    protected ArmReach arms { get; }

    protected ReachingGesture(
        CharacterAnimationController character, TargetedGestureTypeEnum gesture, Action? onComplete, Action? onCancel, Action? onTargetReached, bool needDropItem, bool enableReplics,
        float time, SceneObject? ikTarget)
        : base(character, onComplete, onCancel, time, needDropItem, enableReplics) =>
        (this.gesture, this.onTargetReached, this.ikTarget, arms) = (gesture, onTargetReached, ikTarget, new(character));

    /// <summary>Lets the hands reach for the thing where it is now.</summary>
    protected abstract void HandleIK();

    protected override bool PlaysIn(AnimatorStateBehaviourBase state) => state is TargetedGestureAnimatorStateBehaviour;

    public override void HandlePreviousAction(ActionBase previousAction)
    {
        // Only a timed gesture can carry on from an active one of the same class and number.
        // PushButtonLeft after PushButtonLeft goes on without a new trigger, while SlideLeft after
        // it takes the normal way through the base class.
        if (continuous && previousAction is ReachingGesture { IsActive: true } same && same.GetType() == GetType() && same.gesture == gesture) GoOn();
        else base.HandlePreviousAction(previousAction);
    }

    /// <summary>The same gesture is running already, so its clip isn't started again.</summary>
    protected virtual void GoOn() => needTrigger = false;

    public override void Start()
    {
        IsActive = true;
        if (needTrigger) animator.Fire(AnimatorNames.TargetedGestureActionTrigger);
        animator.Set(AnimatorNames.TargetedGestureActionIndex, (int)gesture);
        // True only for a timed gesture. Stop has to clear it, or the animator would still be told
        // that the gesture goes on.
        animator.Set(AnimatorNames.IsInTargetedGestureAction, continuous);
    }

    public override void AnimatorEvent(string message)
    {
        if (message == AnimatorNames.TargetedGestureActionTargetReachedMessage) onTargetReached?.Invoke();
        else if (message == AnimatorNames.TargetedGestureActionEnableIK) HandleIK();
    }

    public override void Stop()
    {
        arms.Rest();
        animator.Set(AnimatorNames.IsInTargetedGestureAction, false);
        IsActive = false;
    }
}
