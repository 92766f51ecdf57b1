namespace Game.Characters.Commands;

/// <summary>A command that its creator may call off.</summary>
public interface ICancellableCommand
{
    void Cancel();
}

/// <summary>
/// One act of one friend: walk there, say this, take that. To construct it is to run it; keep the object only to call it off. The constructor of a
/// command makes its actions and hands them <see cref="OnActionComplete"/> and <see cref="OnActionCancel"/>. It tells its end at most once,
/// and not at all when something else has taken the friend.
/// </summary>
public abstract class CharacterCommandBase(
    CharacterBehaviorController behaviorController, CharacterAnimationController animationController, Action? onComplete, Action? onFail = null, Guid newId = default)
{
    readonly Guid id = newId == default ? Guid.NewGuid() : newId;
    Action? savedAction;

    protected CharacterCommandBase(CharacterBehaviorController behaviorController, Action? onComplete, Action? onFail = null, Guid newId = default)
        : this(behaviorController, behaviorController.Object.Get<CharacterAnimationController>()!, onComplete, onFail, newId) { }

    protected CharacterBehaviorController behaviorController { get; } = behaviorController;
    protected CharacterAnimationController animationController { get; } = animationController;

    public ActiveObjectCommandEnum Type { get; protected init; }
    public Action? OnComplete { get; set; } = behaviorController.SavedState.IsTold(newId) ? null : onComplete;
    public Action? OnFail { get; set; } = onFail;

    public Guid GetId() => id;

    /// <summary>Remembers how to make this command again, should a hand interrupt it.</summary>
    /// <param name="action">Constructs the same command with the same id, and saves nothing itself.</param>
    /// <param name="trunkAction">A line that is spoken: others are kept by their distance from it.</param>
    protected void SaveCurrentAction(Action action, bool trunkAction = false)
    {
        savedAction = action;
        behaviorController.SavedState.SaveAction(action, Type, id, trunkAction);
    }

    public virtual void OnActionComplete()
    {
        behaviorController.SavedState.CompleteAction(this);
        ReportComplete();
    }

    public virtual void OnActionCancel() => behaviorController.SavedState.CancelAction(this);

    public virtual void OnActionFail()
    {
        behaviorController.SavedState.SavedActions.RemoveAll(a => a.Action.Equals(savedAction));
        behaviorController.Object.Get<ActiveObjectBehaviorController>()?.ActionFail(Type);
        InvokeFail();
    }

    /// <summary>What he should deal with isn't there, or not any more: his script goes on without it.</summary>
    protected void GiveUp()
    {
        Log.Error("Target must not be null!");
        OnActionComplete();
    }

    /// <summary>Tells everybody that it is done, but leaves what has been saved of it as it is.</summary>
    protected void ReportComplete()
    {
        behaviorController.Object.Get<ActiveObjectBehaviorController>()?.ActionComplete(Type);
        InvokeComplete();
    }

    /// <summary>Where he stands and faces now is where he belongs, should a hand carry him off later.</summary>
    protected void SavePlace()
    {
        behaviorController.SavedState.Position = behaviorController.Object.Position;
        behaviorController.SavedState.ForwardLook = behaviorController.Object.Forward;
    }

    /// <summary>He has reached his place, and with it the end of the command.</summary>
    protected void CompleteHere()
    {
        SavePlace();
        OnActionComplete();
    }

    protected void InvokeComplete()
    {
        var complete = OnComplete;
        OnComplete = null;
        complete?.Invoke();
    }

    protected void InvokeFail()
    {
        var fail = OnFail;
        OnFail = null;
        fail?.Invoke();
    }
}
