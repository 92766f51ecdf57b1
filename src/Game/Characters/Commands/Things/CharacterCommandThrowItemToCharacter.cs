namespace Game.Characters.Commands.Things;

/// <summary>Throws what he carries to a friend, who catches it. If the friend can't catch it, it falls to the floor and he fetches it.</summary>
public sealed class CharacterCommandThrowItemToCharacter : CharacterCommandBase
{
    readonly CharacterBehaviorController? targetCharacter;
    readonly ActiveObjectBehaviorController? carryingItem;
    readonly SceneObject? holdPoint;
    readonly float flySpeed, maxHeigh;
    readonly ActionReciveItem? recieveAction;
    bool thrown, flyComplete, reciveComplete, finished;

    /// <param name="targetCharacter">Null: the thing flies to the hold point, and nobody catches it.</param>
    /// <param name="item">Null throws what he carries.</param>
    /// <param name="holdPoint">Where the flight ends; null means the hands of the friend who catches it.</param>
    /// <param name="maxHeigh">How high it rises over the straight way.</param>
    public CharacterCommandThrowItemToCharacter(
        CharacterBehaviorController behaviorController, CharacterBehaviorController? targetCharacter, SceneObject? item = null,
        SceneObject? holdPoint = null, TakeTypeEnum takeType = TakeTypeEnum.None, float flySpeed = 1, float maxHeigh = 0, Action? onComplete = null,
        bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.ThrowItemToCharacter;
        carryingItem = item.Alive() is { } thing ? thing.Get<ActiveObjectBehaviorController>() : animationController.CarryingItem;
        (this.targetCharacter, this.flySpeed, this.maxHeigh) = (targetCharacter, flySpeed, maxHeigh);
        if (carryingItem.Alive() is null)
        {
            GiveUp();
            return;
        }
        if (behaviorController != targetCharacter) _ = new ActionGiveItem(animationController, StartGive, GiveCancelled, takeType);
        if (targetCharacter.Alive()?.Object.Get<CharacterAnimationController>() is { } catcher)
            recieveAction = new(catcher, carryingItem, ReciveComplete, ReciveComplete, takeType);
        else reciveComplete = true;
        this.holdPoint = holdPoint ?? recieveAction?.Hand;
        if (behaviorController == targetCharacter) StartGive();
    }

    void StartGive()
    {
        thrown = true;
        if (carryingItem.Alive()?.Object.Get<ActiveObjectAnimationController>() is { } thing)
            _ = new ActionParabolaFly(thing, holdPoint, flySpeed, maxHeigh, () => FlyComplete(arrived: true), () => FlyComplete(arrived: false));
        else FlyComplete(arrived: false);
    }

    /// <summary>The throw was interrupted before the thing left his hand, so the other friend lowers his arms.</summary>
    void GiveCancelled()
    {
        if (thrown) return;
        LowerArms();
        OnActionCancel();
    }

    void LowerArms()
    {
        if (recieveAction is { IsActive: true }) recieveAction.Cancel();
    }

    /// <param name="arrived">False when the child has taken the thing out of the air.</param>
    void FlyComplete(bool arrived)
    {
        flyComplete = true;
        if (!arrived) LowerArms();
        else if (carryingItem.Alive() is { } item && holdPoint.Alive() is { } place)
        {
            if (recieveAction is { IsActive: true }) HeldThing.Take(item.Object, place);
            else if (recieveAction is null) item.Object.MoveUnder(place);
            else _ = new ActionBindToGround(item.Object.Get<ActiveObjectAnimationController>()!);
        }
        // A friend who was destroyed meanwhile never reports a catch.
        if (targetCharacter.Alive() is null) reciveComplete = true;
        CheckComplete();
    }

    void ReciveComplete()
    {
        reciveComplete = true;
        CheckComplete();
    }

    void CheckComplete()
    {
        if (finished || !flyComplete || !reciveComplete) return;
        finished = true;
        if (targetCharacter.Alive() is { } catcher) catcher.SavedState.CarryingItem = behaviorController.SavedState.CarryingItem;
        if (targetCharacter != behaviorController) behaviorController.SavedState.CarryingItem = null;
        OnActionComplete();
    }
}
