namespace Places.Playground;

/// <summary>Goes to a place among the other friends and turns to the child there. If he stands on something, he jumps there.</summary>
sealed class TakePlace : CharacterCommandBase
{
    const float Near = 0.2f;
    /// <summary>Seconds until he tries again when another friend is still standing there.</summary>
    const float TryAgain = 0.25f;

    readonly Vector3 place;
    readonly MoveType manner;
    int tries = 3;

    public TakePlace(CharacterBehaviorController friend, Vector3 place, MoveType manner, bool needSave = true, Guid id = default) : base(friend, null, newId: id)
    {
        (Type, this.place, this.manner) = (ActiveObjectCommandEnum.Move, place, manner);
        if (needSave) SaveCurrentAction(() => _ = new TakePlace(friend, place, manner, needSave: false, GetId()));
        Troupe.Belong(animationController, place);
        if (Troupe.IsUp(animationController)) Jump();
        else Walk();
    }

    void Jump() => _ = new ActionJump(animationController, place, Turn, OnActionCancel, JumpTypeEnum.Forward);

    void Walk()
    {
        ActionMove walk = null!;
        walk = new(animationController, place, manner, () =>
        {
            if (Vector3.Distance(behaviorController.Object.Position, place) < Near) Turn();
            // The others leave no way for him.
            else if (tries-- == 0) Jump();
            else animationController.After(TryAgain, () =>
            {
                if (animationController.GetActionInChannel(BodyChanelEnum.Base) == walk) Walk();
            });
        }, OnActionCancel);
    }

    void Turn() => _ = new ActionTune(animationController, place, Troupe.Child(place), MoveType.Walk, () =>
    {
        OnActionComplete();
        Troupe.Rest(animationController);
    }, OnActionCancel);
}
