using Game.Input.Positions;

namespace Game.Animation.Actions;

/// <summary>Both arms stretch towards a thing, however far it is. With a time above 0 they stay there until another action takes over.</summary>
public sealed class ActionSpecialHandsGesture : ReachingGesture
{
    readonly float handsLength;

    /// <param name="handsLength">How many times their own length the arms may grow.</param>
    public ActionSpecialHandsGesture(
        CharacterAnimationController character, TargetedGestureTypeEnum gesture, Action? onComplete = null, Action? onCancel = null, Action? onTargetReached = null,
        bool needDropItem = true, bool enableReplics = true, float handsLength = 3, float time = 0, SceneObject? ikTarget = null)
        : base(character, gesture, onComplete, onCancel, onTargetReached, needDropItem, enableReplics, time, ikTarget)
    {
        this.handsLength = handsLength;
        character.AddActionToChanels(this);
    }

    protected override void HandleIK()
    {
        arms.ReachFor(ikTarget, HoldTypeEnum.RightHand, handsLength);
        arms.ReachFor(ikTarget, HoldTypeEnum.LeftHand, handsLength);
    }

    public override void Start()
    {
        base.Start();
        HandleIK();
    }

    /// <summary>The time doesn't run, so it never ends the gesture.</summary>
    public override void Update() { }

    public override void Stop()
    {
        base.Stop();
        animator.Set(AnimatorNames.IsInGestureAction, false);
    }
}
