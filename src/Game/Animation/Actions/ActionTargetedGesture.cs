using Game.Input.Positions;

namespace Game.Animation.Actions;

/// <summary>A gesture towards a thing, which the hand really reaches.</summary>
public sealed class ActionTargetedGesture : ReachingGesture
{
    readonly HoldTypeEnum? hand;
    readonly bool hidesItem;

    /// <param name="onTargetReached">Called at the moment in which the finger touches the button.</param>
    /// <param name="ikTarget">The thing; only some gestures reach for it.</param>
    public ActionTargetedGesture(
        CharacterAnimationController character, TargetedGestureTypeEnum gesture, Action? onComplete = null, Action? onCancel = null, Action? onTargetReached = null,
        bool needDropItem = true, bool enableReplics = true, float time = 0, SceneObject? ikTarget = null)
        : base(character, gesture, onComplete, onCancel, onTargetReached, needDropItem, enableReplics, time, ikTarget)
    {
        hand = gesture switch
        {
            TargetedGestureTypeEnum.IndexFingerRight or TargetedGestureTypeEnum.FarTakeRight => HoldTypeEnum.RightHand,
            TargetedGestureTypeEnum.IndexFingerLeft or TargetedGestureTypeEnum.FarTakeLeft => HoldTypeEnum.LeftHand,
            _ => null
        };
        hidesItem = gesture == TargetedGestureTypeEnum.HideAndShowItem;
        character.AddActionToChanels(this);
    }

    protected override void HandleIK()
    {
        if (hand is { } side) arms.ReachFor(ikTarget, side);
    }

    /// <summary>The arm stays stretched out.</summary>
    protected override void GoOn()
    {
        base.GoOn();
        HandleIK();
    }

    public override void Stop()
    {
        base.Stop();
        // He may be interrupted while his hand is behind his back.
        if (hidesItem) character.ShowItem(true);
    }
}
