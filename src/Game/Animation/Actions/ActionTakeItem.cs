using Game.Animation.Reaching;
using Game.Input.Positions;

namespace Game.Animation.Actions;

/// <summary>Takes a thing and carries it: the arms reach for it, and it glides into the hand when the hand closes.</summary>
public sealed class ActionTakeItem : HoldingAction
{
    readonly ArmReach arms;
    readonly bool hidden;

    /// <param name="takeType">None lets the thing decide.</param>
    /// <param name="instant">The thing is in his hand when the constructor returns; no clip plays.</param>
    public ActionTakeItem(
        CharacterAnimationController character, ActiveObjectBehaviorController? target, Action? onComplete = null, Action? onCancel = null,
        TakeTypeEnum takeType = TakeTypeEnum.None, bool instant = false) : base(character, target, onComplete, onCancel, takeType)
    {
        arms = new(character);
        // The arms don't reach for a thing that comes into the hand out of sight. Only the caller knows that, so the thing isn't asked.
        hidden = takeType is TakeTypeEnum.RightHidden or TakeTypeEnum.LeftHidden or TakeTypeEnum.NoteStick or TakeTypeEnum.RightHiddenSecond or TakeTypeEnum.LeftHiddenSecond;
        if (instant)
        {
            grip.Bind(instant: true);
            character.Animator.Set(AnimatorNames.HoldActionIndex, grip.Pose);
            character.Animator.Set(AnimatorNames.IsCarrying, true);
        }
        else character.AddActionToChanels(this);
    }

    public override void Start()
    {
        base.Start();
        if (hidden || grip.Thing.Alive() is not { Object.ActiveInTree: true } thing) return;
        // A ball doesn't roll away from the hands that come for it.
        if (thing.Object.Get<Body>() is { Kind: BodyKind.Dynamic } body) (body.Velocity, body.Spin) = (default, default);
        if (grip.TakesRight) arms.ReachFor(thing.Object, HoldTypeEnum.RightHand);
        if (grip.TakesLeft) arms.ReachFor(thing.Object, HoldTypeEnum.LeftHand);
    }

    public override void AnimatorEvent(string message)
    {
        if (message is not (AnimatorNames.TakeItemMessage or AnimatorNames.TakeItemHiddenMessage)) return;
        grip.Bind(instant: message == AnimatorNames.TakeItemHiddenMessage);
        arms.Rest();
    }

    public override void Stop()
    {
        arms.Rest();
        base.Stop();
    }
}
