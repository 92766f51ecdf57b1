namespace Game.Characters.Commands.Things;

/// <summary>Walks to a thing and takes it. When it has rolled to a place where he can't walk, the script goes on without it.</summary>
public sealed class CharacterCommandTakeItem : ApproachingCommand
{
    readonly ActiveObjectBehaviorController? carryingItem;
    readonly bool saveItem;
    readonly TakeTypeEnum takeType;
    readonly Action? onTakeStart;

    /// <param name="onTakeStart">Called when his hands begin to move.</param>
    /// <param name="saveItem">True: he fetches the thing again if the child interrupts him later.</param>
    public CharacterCommandTakeItem(
        CharacterBehaviorController behaviorController, ActiveObjectBehaviorController? carryingItem, bool needWalk = true, Action? onComplete = null,
        Action? onTakeStart = null, bool saveItem = true, TakeTypeEnum takeType = TakeTypeEnum.None, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, id)
    {
        Type = ActiveObjectCommandEnum.TakeItem;
        if (needSave)
            SaveCurrentAction(() => _ = new CharacterCommandTakeItem(behaviorController, carryingItem, needWalk, onComplete, onTakeStart, saveItem, takeType, needSave: false, GetId()));
        (this.carryingItem, this.saveItem, this.takeType, this.onTakeStart) = (carryingItem, saveItem, takeType, onTakeStart);
        ForgetPlace();
        if (carryingItem.Alive() is not { } item) GiveUp();
        else if (needWalk && IsLost(Center(item.Object))) OnActionComplete();
        else if (needWalk) _ = new ActionMove(animationController, Center(item.Object), moveType, WalkCallback1, OnActionCancel);
        else TakeItem();
    }

    void WalkCallback1()
    {
        if (carryingItem.Alive() is not { } item) GiveUp();
        else if (IsLost(Center(item.Object))) OnActionComplete();
        else _ = new ActionTune(animationController, PlaceBefore(Enter(item.Object)), moveType, () => TuneTo(item.Object, TakeItem), OnActionCancel);
    }

    void TakeItem()
    {
        if (carryingItem.Alive() is null)
        {
            GiveUp();
            return;
        }
        _ = new ActionTakeItem(animationController, carryingItem, TakeCallback, OnActionCancel, takeType);
        onTakeStart?.Invoke();
    }

    void TakeCallback()
    {
        if (saveItem) behaviorController.SavedState.CarryingItem = carryingItem;
        OnActionComplete();
    }
}
