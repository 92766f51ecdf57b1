/*
 * Runs a chain in which each step starts the next: the constructor begins the walk, WalkCallback
 * turns him to the button, and TuneCallback plays the press, whose end completes the command. From
 * the end of the walk until the command completes or is cancelled, touch is blocked through
 * keepsFingersOff. Meanwhile Watch compares the running step with the animation channels each
 * frame and cancels the command when that step has vanished.
 */
using Game.Input.Positions;

namespace Game.Characters.Commands.Things;

/// <summary>Walks to a button and presses it. The child can't drag him away while he presses.</summary>
public sealed class CharacterCommandPushButton : CharacterCommandBase
{
    readonly InteractPositionBase? target;
    readonly Action? onTargetReached;
    readonly MoveType moveType;
    readonly TargetedGestureTypeEnum gesture;
    readonly Vector3 targetPoint;
    ActionBase? step;
    bool keepsFingersOff;

    /// <param name="onTargetReached">Called when his hand is on the button.</param>
    public CharacterCommandPushButton(
        CharacterBehaviorController behaviorController, InteractPositionBase? target, MoveType moveType = MoveType.Walk, Action? onComplete = null,
        Action? onTargetReached = null, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.PushButton;
        // The replay keeps the same id and passes needSave: false, so it doesn't save itself
        // again.
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandPushButton(behaviorController, target, moveType, onComplete, onTargetReached, needSave: false, GetId()));
        (this.target, this.moveType, this.onTargetReached) = (target, moveType, onTargetReached);
        if (target.Alive() is not { } button)
        {
            GiveUp();
            return;
        }
        // Computed once, so the walk, the saved place and the final turn share one point. The
        // saved look is a direction: from (1, 0, 1) towards (1, 0, 3) it is (0, 0, 2).
        targetPoint = button.GetInteractEnterPosition(behaviorController);
        (behaviorController.SavedState.Position, behaviorController.SavedState.ForwardLook) = (targetPoint, button.GetInteractLookPosition() - targetPoint);
        gesture = button.InteractSide switch
        {
            InteractSide.Left => TargetedGestureTypeEnum.PushButtonLeft,
            InteractSide.Right => TargetedGestureTypeEnum.PushButtonRight,
            _ => TargetedGestureTypeEnum.None
        };
        if (DebugSettings.Instance.FastWalk.Value)
            _ = new ActionMove(animationController, targetPoint, moveType, DebugSettings.Instance.FastWalkSpeed.Value, WalkCallback, OnActionCancel);
        else _ = new ActionMove(animationController, targetPoint, moveType, WalkCallback, OnActionCancel);
    }

    void WalkCallback()
    {
        if (target.Alive() is not { } button)
        {
            GiveUp();
            return;
        }
        // The flag must be up before Watch starts, because its loop ends as soon as the flag is
        // down.
        KeepFingersOff(true);
        behaviorController.StartRoutine(Watch());
        step = new ActionTune(animationController, targetPoint, button.GetInteractLookPosition(), moveType, TuneCallback, OnActionCancel, DebugSettings.Instance.Hurry(0));
    }

    void TuneCallback() => step = new ActionTargetedGesture(animationController, gesture, OnActionComplete, OnActionCancel, onTargetReached);

    /// <summary>An action that is displaced before its first frame doesn't call OnCancel. Without this check he could never be touched again.</summary>
    IEnumerator<Wait> Watch()
    {
        while (keepsFingersOff)
        {
            yield return Wait.Frame;
            // The flag is read again because the command may have ended during the wait. A step
            // counts as running while it holds either channel.
            if (keepsFingersOff && step != animationController.GetActionInChannel(BodyChanelEnum.Base) && step != animationController.GetActionInChannel(BodyChanelEnum.Body)) OnActionCancel();
        }
    }

    void KeepFingersOff(bool on)
    {
        // Acts only on a change, so a cancel during the walk leaves the layer alone.
        if (keepsFingersOff == on) return;
        keepsFingersOff = on;
        InteractionsEnabler.EnableNodeInteractionLayerForCharacter(this, behaviorController, on);
    }

    public override void OnActionComplete()
    {
        // Lowered before the base reports the end, so Watch can't cancel a completed command.
        KeepFingersOff(false);
        base.OnActionComplete();
    }

    public override void OnActionCancel()
    {
        KeepFingersOff(false);
        base.OnActionCancel();
    }
}
