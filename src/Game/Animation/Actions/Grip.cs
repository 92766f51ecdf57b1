/*
 * Works out from a thing and a way of taking it which arm pose and hand a friend uses, and moves
 * the thing into and out of that hand. The constructor settles TakeType once, while Pose, Hand and
 * the other answers are worked out from it and the thing's hold type at each read. Bind frees the
 * thing from another holder, attaches it to the hand and records it in CarryingItem; LetGo undoes
 * this and also serves the actions that hold or release things.
 */
using Game.Input.Positions;

namespace Game.Animation.Actions;

/// <summary>How a friend holds a thing: the pose of his arms, and the hand that belongs to it.</summary>
public sealed class Grip
{
    /// <summary>
    /// HoldingAction passes these numbers to the animator as HoldActionIndex, so changing one calls
    /// up a different pose.
    /// </summary>
    const int RightHand = 1, LeftHand = 2, BothHands = 3, AtMouth = 4, LongHandle = 5, RightHandLow = 6, LeftHandLow = 7;

    readonly CharacterAnimationController character;
    readonly CharacterPivot? pivot;
    /// <summary>
    /// Null when the thing is missing, destroyed or has no such component. Pose then falls back to
    /// RightHand unless TakeType is HandleBrush, and Bind does nothing.
    /// </summary>
    readonly IInteractPosition? position;

    /// <param name="takeType">None lets the thing decide.</param>
    public Grip(CharacterAnimationController character, ActiveObjectBehaviorController? thing, TakeTypeEnum takeType = TakeTypeEnum.None)
    {
        (this.character, Thing, pivot) = (character, thing, character.Object.Get<CharacterPivot>());
        position = thing.Alive()?.Object.Get<IInteractPosition>();
        if (takeType == TakeTypeEnum.None && position is not null) takeType = position.GetTakeTypeEnum();
        // OneHanded reads position, so this has to follow its assignment. For a left-handed friend
        // and a one-handed thing, RightMiddle becomes LeftMiddle, which makes Pose 2 and Hand his
        // left hand.
        TakeType = pivot is { LeftHanded: true } && OneHanded ? Mirrored(takeType) : takeType;
    }

    public ActiveObjectBehaviorController? Thing { get; }
    public TakeTypeEnum TakeType { get; }

    bool OneHanded => position?.GetHoldTypeEnum() == HoldTypeEnum.OneHanded;
    /// <summary>
    /// The pattern groups as "Pose is (RightHand or AtMouth)", so OneHanded applies to both. A
    /// one-handed thing taken as HandleBrush has the pose LongHandle, and both this and TakesLeft
    /// are false.
    /// </summary>
    public bool TakesRight => BothHanded || OneHanded && Pose is RightHand or AtMouth;
    public bool TakesLeft => BothHanded || OneHanded && TakeType is TakeTypeEnum.LeftDown or TakeTypeEnum.LeftMiddle or TakeTypeEnum.LeftTop or TakeTypeEnum.LeftHidden or TakeTypeEnum.LeftHiddenSecond;
    bool BothHanded => position?.GetHoldTypeEnum() == HoldTypeEnum.TwoHandedCenter;

    /// <summary>The pose, as the animator numbers it.</summary>
    public int Pose => position?.GetHoldTypeEnum() switch
    {
        HoldTypeEnum.LeftHandLow => LeftHandLow,
        HoldTypeEnum.RightHandLow => RightHandLow,
        _ when TakeType == TakeTypeEnum.HandleBrush => LongHandle,
        HoldTypeEnum.TwoHandedCenter => BothHands,
        HoldTypeEnum.OneHanded => TakeType switch
        {
            TakeTypeEnum.RightDown or TakeTypeEnum.RightMiddle or TakeTypeEnum.RightTop or TakeTypeEnum.RightHidden or TakeTypeEnum.RightHiddenSecond => RightHand,
            TakeTypeEnum.NoteStick => AtMouth,
            _ => LeftHand
        },
        _ => RightHand
    };

    /// <summary>How he puts the thing down when the caller doesn't say.</summary>
    public TakeTypeEnum PutType => Pose switch { BothHands => TakeTypeEnum.TwoHandedCenter, LeftHand => TakeTypeEnum.LeftMiddle, _ => TakeTypeEnum.None };

    /// <summary>
    /// Null without a pivot, which makes Bind give up. AtMouth, LongHandle and RightHandLow all end
    /// up in the right hand.
    /// </summary>
    public SceneObject? Hand => Pose switch
    {
        BothHands => pivot?.HandsCenter,
        LeftHand or LeftHandLow => pivot?.LeftHand,
        _ => pivot?.RightHand
    };

    /// <summary>The hand closes.</summary>
    /// <param name="instant">It is in the hand at once and doesn't come gliding.</param>
    public void Bind(bool instant)
    {
        if (Thing.Alive() is not { } item || position is null || Hand is not { } hand || item.Object.Get<ActiveObjectAnimationController>() is not { } runner) return;
        // This must come before the thing moves, because the former holder is found by searching
        // upwards from it. Afterwards the search would meet this friend instead.
        TakeFromOther(item);
        item.Object.Active = true;
        if (instant)
        {
            // This ends the action that moves the thing.
            _ = new ActionIdle(runner);
            HeldThing.Take(item.Object, hand);
            (item.Object.LocalPosition, item.Object.LocalTurn) = (item.Object.ToLocal(position.GetHandleTransform().Position), Quaternion.Identity);
        }
        else _ = new ActionTuneLocalPosition(runner, hand, position.GetHandleTransform());
        (position as InteractPositionBall)?.Take();
        Keep();
    }

    /// <summary>Makes it the only thing that he carries.</summary>
    public void Keep()
    {
        // Binding the thing he already carries skips this, so it isn't dropped and taken again.
        if (character.CarryingItem != Thing) LetGo(character, character.CarryingItem);
        character.CarryingItem = Thing;
    }

    void TakeFromOther(ActiveObjectBehaviorController item)
    {
        // A thing that passes between his own hands isn't let go, so HeldThing still remembers the
        // home from before the first hand.
        if (item.Object.GetAbove<CharacterAnimationController>() is not { } holder || holder == character) return;
        LetGo(holder, item);
        holder.Animator.Set(AnimatorNames.IsCarrying, false);
    }

    /// <summary>The hand opens, and the thing falls. A thing that he doesn't hold stays as it is.</summary>
    public static void LetGo(CharacterAnimationController character, ActiveObjectBehaviorController? thing)
    {
        if (thing.Alive() is not { } item) return;
        // The reference goes even when the thing has already left him. The next check then keeps
        // him from pulling it out of another friend's hand.
        if (character.CarryingItem == item) character.CarryingItem = null;
        if (!item.Object.IsBelow(character.Object)) return;
        item.Object.Get<InteractPositionBall>()?.ResetCharacter();
        if (item.Object.Get<ActiveObjectAnimationController>() is { } runner) _ = new ActionBindToGround(runner);
        HeldThing.LetGo(item.Object);
    }

    static TakeTypeEnum Mirrored(TakeTypeEnum take) => take switch
    {
        TakeTypeEnum.RightDown => TakeTypeEnum.LeftDown,
        TakeTypeEnum.RightMiddle => TakeTypeEnum.LeftMiddle,
        TakeTypeEnum.RightTop => TakeTypeEnum.LeftTop,
        TakeTypeEnum.RightHidden => TakeTypeEnum.LeftHidden,
        _ => take
    };
}
