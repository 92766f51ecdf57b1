namespace Game.Characters.Commands.Things;

/// <summary>Walks to a thing and pretends to take it with both hands. He carries nothing away; what becomes of the thing is up to his script.</summary>
public sealed class CharacterCommandFakeTakeItem : ApproachingCommand
{
    /// <summary>In metres; the rest of the way leads to the marked place.</summary>
    const float FirstStop = 2;

    readonly SceneObject? item;
    readonly Action? onItemTaken;
    readonly bool simpleAction;

    /// <param name="onItemTaken">His hands are at the thing; a simple action tells it once more at its end.</param>
    /// <param name="simpleAction">Off, his hands first end whatever they do.</param>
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
        OnActionComplete();
        if (simpleAction) onItemTaken?.Invoke();
        // Later interruptions find him standing about, not taking it once more.
        SaveCurrentAction(() => _ = new CharacterCommandIdle(behaviorController));
    }
}
