using Game.Input.Positions;

namespace Game.Animation.Actions;

/// <summary>
/// Takes a thing and carries it: the arms reach for it, it glides into the hand when the hand closes, and from then on this action stands for holding it.
/// Whatever else takes his arms without knowing of the thing lets it fall.
/// </summary>
public sealed class ActionTakeItem : CharacterActionBase
{
    readonly CharacterPivot? pivot;
    readonly ActiveObjectBehaviorController? target;
    readonly IInteractPosition? targetInteractPosition;
    readonly TakeTypeEnum takeType;
    readonly bool hidden;
    ActionTuneLocalPosition? actionTuneLocalPosition;

    /// <param name="takeType">None asks the thing.</param>
    /// <param name="instant">It is in his hand at once; nothing runs.</param>
    public ActionTakeItem(
        CharacterAnimationController character, ActiveObjectBehaviorController? target, Action? onComplete = null, Action? onCancel = null,
        TakeTypeEnum takeType = TakeTypeEnum.None, bool instant = false) : base(character)
    {
        (OnComplete, OnCancel, this.target) = (onComplete, onCancel, target);
        pivot = character.Object.Get<CharacterPivot>();
        targetInteractPosition = target?.Object.Get<IInteractPosition>();
        // What comes into the hand out of sight is not reached for; only the caller knows that nobody looks.
        hidden = takeType is TakeTypeEnum.RightHidden or TakeTypeEnum.LeftHidden or TakeTypeEnum.NoteStick or TakeTypeEnum.RightHiddenSecond or TakeTypeEnum.LeftHiddenSecond;
        this.takeType = takeType == TakeTypeEnum.None && targetInteractPosition is { } own ? own.GetTakeTypeEnum() : takeType;
        if (instant)
        {
            BindObject(instantBind: true);
            character.Animator.Set(AnimatorNames.IsCarrying, true);
        }
        else character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Body;

    public override void Start()
    {
        SetHoldType();
        character.Animator.Set(AnimatorNames.IsCarrying, true);
        character.Animator.Set(AnimatorNames.TakeActionIndex, (int)takeType);
        character.Animator.Fire(AnimatorNames.TakeActionTrigger);
        IsActive = true;
    }

    public override void AnimatorEvent(string message)
    {
        if (message == AnimatorNames.TakeItemMessage)
        {
            BindObject(instantBind: false);
            Reach(HoldTypeEnum.RightHand, 0);
            Reach(HoldTypeEnum.LeftHand, 0);
        }
        else if (message == AnimatorNames.TakeItemHiddenMessage) BindObject(instantBind: true);
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (IsActive && state is TakeAnimatorStateBehaviour) OnComplete?.Invoke();
    }

    public override void Stop()
    {
        character.Animator.Set(AnimatorNames.IsCarrying, false);
        UnbindObject();
        IsActive = false;
    }

    void BindObject(bool instantBind)
    {
        if (target.Alive() is not { } item || targetInteractPosition is not { } position || NewParent(position) is not { } hand) return;
        item.Object.Active = true;
        if (instantBind)
        {
            item.Object.MoveUnder(hand);
            (item.Object.LocalPosition, item.Object.LocalTurn) = (item.Object.ToLocal(position.GetHandleTransform().Position), Quaternion.Identity);
            SetHoldType();
        }
        else actionTuneLocalPosition = new(item.Object.Get<ActiveObjectAnimationController>()!, hand, position.GetHandleTransform());
        (position as InteractPositionBall)?.Take();
        character.CarryingItem = item;
    }

    SceneObject? NewParent(IInteractPosition position) => position.GetHoldTypeEnum() switch
    {
        HoldTypeEnum.TwoHandedCenter => pivot?.HandsCenter,
        HoldTypeEnum.OneHanded when takeType == TakeTypeEnum.LeftHiddenSecond || pivot is { LeftHanded: true } && takeType != TakeTypeEnum.RightHiddenSecond => pivot?.LeftHand,
        _ => pivot?.RightHand
    };

    void UnbindObject()
    {
        if (target.Alive() is not { } item) return;
        actionTuneLocalPosition?.Stop();
        if (targetInteractPosition is InteractPositionBall ball)
        {
            ball.ResetCharacter();
            ball.Enabled = false;
        }
        if (item.Object.ActiveInTree) _ = new ActionBindToGround(item.Object.Get<ActiveObjectAnimationController>()!);
        character.CarryingItem = null;
    }

    /// <summary>How arms and hands hold it, for the animator, and which of them go towards it now.</summary>
    void SetHoldType()
    {
        if (targetInteractPosition is not { } position) return;
        var hold = position.GetHoldTypeEnum();
        (int Index, float? Right, float? Left) how = hold switch
        {
            HoldTypeEnum.TwoHandedCenter => (3, 1, 1),
            HoldTypeEnum.OneHanded => takeType switch
            {
                TakeTypeEnum.RightDown or TakeTypeEnum.RightMiddle or TakeTypeEnum.RightTop or TakeTypeEnum.RightHidden or TakeTypeEnum.RightHiddenSecond => (1, 1, 0),
                TakeTypeEnum.NoteStick => (4, 1, 0),
                TakeTypeEnum.LeftDown or TakeTypeEnum.LeftMiddle or TakeTypeEnum.LeftTop or TakeTypeEnum.LeftHidden or TakeTypeEnum.LeftHiddenSecond => (2, 0, 1),
                _ => (2, 0, 0)
            },
            _ => (1, null, null)
        };
        character.Animator.Set(AnimatorNames.HoldActionIndex, hold switch
        {
            HoldTypeEnum.LeftHandLow => 7,
            HoldTypeEnum.RightHandLow => 6,
            _ => takeType == TakeTypeEnum.HandleBrush ? 5 : how.Index
        });
        if (how.Right is { } right) Reach(HoldTypeEnum.RightHand, hidden ? 0 : right);
        if (how.Left is { } left) Reach(HoldTypeEnum.LeftHand, hidden ? 0 : left);
    }

    void Reach(HoldTypeEnum hand, float power)
    {
        var arm = hand == HoldTypeEnum.RightHand ? pivot?.RightIK : pivot?.LeftIK;
        if (arm.Alive() is not { } solver || targetInteractPosition?.GetHandleTransform(hand).Alive() is not { } handle) return;
        solver.Target.Position = handle.Position;
        solver.DesiredPower = power;
    }
}
