namespace Game.Characters.Commands;

/// <summary>A command that its creator may cancel.</summary>
public interface ICancellableCommand
{
    void Cancel();
}

/// <summary>
/// One thing that a friend does: walk there, say this, take that. The constructor runs it; keep the object only if you may cancel it. The constructor of a
/// command makes its actions and hands them <see cref="OnActionComplete"/> and <see cref="OnActionCancel"/>. OnComplete is called at most once,
/// and not at all when another command has displaced this one.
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
    /// <param name="trunkAction">True for a spoken line. Commands during a line are saved with their time since its beginning.</param>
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

    /// <summary>For a target that is missing or destroyed: the script goes on without this command.</summary>
    protected void GiveUp()
    {
        Log.Error("Target must not be null!");
        OnActionComplete();
    }

    /// <summary>True when the thing has rolled to a place where he can't walk.</summary>
    protected bool IsLost(Vector3 thing)
    {
        var home = behaviorController.SavedState.StartPosition ?? behaviorController.Object.Position;
        return !WalkFloor.Nearest(thing with { Y = home.Y }, 1, out _) && WalkFloor.Nearest(home, 1, out _);
    }

    /// <summary>Where he can stand to reach something: before a table, on his side of it. If there is no floor within a metre, it is the thing's own place.</summary>
    protected Vector3 PlaceBefore(Vector3 thing)
    {
        if (WalkFloor.Nearest(thing, 0.02f, out var place)) return place;
        // From the middle of a table the nearest floor may also lie behind it.
        var toHim = Calc.Normal((behaviorController.Object.Position - thing) with { Y = 0 });
        return WalkFloor.Nearest(thing + toHim * 0.1f, 1, out place) ? place : thing;
    }

    /// <summary>Reports the end, but leaves the saved command as it is.</summary>
    protected void ReportComplete()
    {
        behaviorController.Object.Get<ActiveObjectBehaviorController>()?.ActionComplete(Type);
        InvokeComplete();
    }

    /// <summary>Saves his place and direction. If the child drags him away later, he comes back to them.</summary>
    protected void SavePlace()
    {
        behaviorController.SavedState.Position = behaviorController.Object.Position;
        behaviorController.SavedState.ForwardLook = behaviorController.Object.Forward;
    }

    /// <summary>For commands that end with his arrival at a place.</summary>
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
