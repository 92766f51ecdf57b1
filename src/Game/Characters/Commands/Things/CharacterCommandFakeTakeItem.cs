namespace Game.Characters.Commands.Things;

/// <summary>Walks to a thing and pretends to take it with both hands. The thing stays where it is; the script may hide it.</summary>
public sealed class CharacterCommandFakeTakeItem : ApproachingCommand
{
    /// <summary>Metres before the thing where he stops first. From there he walks to the marked place.</summary>
    const float FirstStop = 2;

    readonly SceneObject? item;
    readonly Action? onItemTaken;
    readonly bool simpleAction;

    /// <param name="onItemTaken">Called when his hands are at the thing, and with a simple action once more at its end.</param>
    /// <param name="simpleAction">False: his hands first end what they do.</param>
    public CharacterCommandFakeTakeItem(
        CharacterBehaviorController behaviorController, SceneObject? item, Action? onComplete = null, Action? onItemTaken = null, bool simpleAction = true,
        MoveType moveType = MoveType.Walk, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, id)
    {
        Type = ActiveObjectCommandEnum.FakeTakeItem;
        if (needSave)
            SaveCurrentAction(() => _ = new CharacterCommandFakeTakeItem(behaviorController, item, onComplete, onItemTaken, simpleAction, moveType, needSave: false, GetId()));
        (this.item, this.onItemTaken, this.simpleAction, this.moveType) = (item, onItemTaken, simpleAction, moveType);
        ForgetPlace();
        if (item.Alive() is not { } thing)
        {
            GiveUp();
            return;
        }
        if (!simpleAction) _ = new ActionHandsIdle(animationController);
        _ = new ActionMove(animationController, Center(thing), moveType, WalkCallback1, OnActionCancel, FirstStop);
    }

    void WalkCallback1()
    {
        if (item.Alive() is not { } thing) GiveUp();
        else _ = new ActionMove(animationController, Enter(thing), moveType, () => TuneTo(thing, TuneCallback), OnActionCancel);
    }

    void TuneCallback() =>
        _ = new ActionTargetedGesture(animationController, TargetedGestureTypeEnum.FakeTakeTwoHands, Complete, OnActionCancel, onItemTaken, needDropItem: true, ikTarget: item);

    void Complete()
    {
        behaviorController.SavedState.CompleteAction(this);
        // After a later interruption he stands about and doesn't take it again. What his script begins when it hears of the end replaces this entry.
        SaveCurrentAction(() => _ = new CharacterCommandIdle(behaviorController));
        ReportComplete();
        if (simpleAction) onItemTaken?.Invoke();
    }
}
