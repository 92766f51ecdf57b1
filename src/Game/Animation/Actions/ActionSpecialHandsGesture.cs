using Game.Animation.Reaching;
using Game.Input.Positions;

namespace Game.Animation.Actions;

/// <summary>Both arms stretch towards a thing, however far it is. With a time above 0 they stay there until another action takes over.</summary>
public sealed class ActionSpecialHandsGesture : GestureActionBase
{
    readonly TargetedGestureTypeEnum gesture;
    readonly Action? onTargetReached;
    readonly SceneObject? ikTarget;
    readonly ArmReach arms;
    readonly float handsLength;
    bool needTrigger = true;

    /// <param name="handsLength">How many times their own length the arms may grow.</param>
    public ActionSpecialHandsGesture(
        CharacterAnimationController character, TargetedGestureTypeEnum gesture, Action? onComplete = null, Action? onCancel = null, Action? onTargetReached = null,
        bool needDropItem = true, bool enableReplics = true, float handsLength = 3, float time = 0, SceneObject? ikTarget = null)
        : base(character, onComplete, onCancel, time, needDropItem, enableReplics)
    {
        (this.gesture, this.onTargetReached, this.ikTarget, this.handsLength, arms) = (gesture, onTargetReached, ikTarget, handsLength, new(character));
        character.AddActionToChanels(this);
    }

    protected override bool PlaysIn(AnimatorStateBehaviourBase state) => state is TargetedGestureAnimatorStateBehaviour;

    public override void HandlePreviousAction(ActionBase previousAction)
    {
        if (previousAction is ActionSpecialHandsGesture { IsActive: true } same && same.gesture == gesture && continuous) needTrigger = false;
        else base.HandlePreviousAction(previousAction);
    }

    public override void Start()
    {
        IsActive = true;
        if (needTrigger) animator.Fire(AnimatorNames.TargetedGestureActionTrigger);
        animator.Set(AnimatorNames.TargetedGestureActionIndex, (int)gesture);
        animator.Set(AnimatorNames.IsInTargetedGestureAction, continuous);
        HandleIK();
    }

    public override void Update() { }

    public override void AnimatorEvent(string message)
    {
        if (message == AnimatorNames.TargetedGestureActionTargetReachedMessage) onTargetReached?.Invoke();
        else if (message == AnimatorNames.TargetedGestureActionEnableIK) HandleIK();
    }

    void HandleIK()
    {
        arms.ReachFor(ikTarget, HoldTypeEnum.RightHand, handsLength);
        arms.ReachFor(ikTarget, HoldTypeEnum.LeftHand, handsLength);
    }

    public override void Stop()
    {
        arms.Rest();
        animator.Set(AnimatorNames.IsInTargetedGestureAction, false);
        animator.Set(AnimatorNames.IsInGestureAction, false);
        IsActive = false;
    }
}
