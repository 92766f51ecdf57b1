namespace Game.Animation;

/// <summary>
/// Runs the actions of one object, be it a friend, a ball or a piece of a puzzle. Each body channel has one holder: a new action takes its channels
/// from the actions that hold them, which are stopped and cancelled at once. The new action starts in the next frame.
/// </summary>
public partial class ActiveObjectAnimationController : Component
{
    readonly OrderedDictionary<BodyChanelEnum, ActionBase?> chanels = [];
    readonly List<ActionBase> recentlyCreatedActions = [], activeActions = [], actionsToRemove = [], newActions = [];

    /// <summary>All started actions, in the order in which they started. An action that is done stays here until another one takes its channels.</summary>
    [Inspected] public IReadOnlyList<ActionBase> ActiveActions => activeActions;

    /// <summary>True from the moment it is dragged or thrown until it lands.</summary>
    public bool InAir { get; set; }

    /// <summary>Where it was when it came into the world. What falls out of the world comes back there.</summary>
    public Vector3 StartPosition { get; private set; }

    public Signal OnLanded { get; set; } = new();
    /// <summary>Raised at each marked moment of a clip, with the text of the mark.</summary>
    public Signal<string> OnAnimatorEvent { get; set; } = new();
    /// <summary>Raised when an action has taken a channel.</summary>
    public Signal<BodyChanelEnum> OnActionAdded { get; set; } = new();

    public override void OnWake() => Register(BodyChanelEnum.Base, BodyChanelEnum.Body);
    public override void OnStart() => StartPosition = Object.Position;

    /// <summary>Defines which channels this body has. All of them are free.</summary>
    protected void Register(params ReadOnlySpan<BodyChanelEnum> own)
    {
        chanels.Clear();
        foreach (var chanel in own) chanels.Add(chanel, null);
    }

    /// <summary>Gives an action its channels. Every action calls it at the end of its constructor. Channels that this body lacks are ignored.</summary>
    public void AddActionToChanels(ActionBase action)
    {
        if (!recentlyCreatedActions.Contains(action) && !activeActions.Contains(action)) recentlyCreatedActions.Add(action);
        var mask = action.GetChanels();
        if (action.Priority != 0 && IsOutranked(action, mask))
        {
            recentlyCreatedActions.Remove(action);
            return;
        }
        // A cancelled action may start another one on these channels at once. The new action displaces that one too.
        while (HolderToDisplace(mask) is { } holder) Displace(holder, action);
        for (var i = 0; i < chanels.Count; i++) if ((chanels.GetAt(i).Key & mask) != 0) chanels.SetAt(i, action);
        for (var i = 0; i < chanels.Count; i++) if ((chanels.GetAt(i).Key & mask) != 0) OnActionAdded.Send(chanels.GetAt(i).Key);
    }

    ActionBase? HolderToDisplace(BodyChanelEnum mask)
    {
        foreach (var (chanel, holder) in chanels) if ((chanel & mask) != 0 && holder is not null && !actionsToRemove.Contains(holder)) return holder;
        return null;
    }

    bool IsOutranked(ActionBase action, BodyChanelEnum mask)
    {
        foreach (var (chanel, holder) in chanels)
            if ((chanel & mask) != 0 && holder is { IsActive: true } && holder.Priority >= action.Priority) return true;
        return false;
    }

    void Displace(ActionBase holder, ActionBase by)
    {
        actionsToRemove.Add(holder);
        Guard(by, holder, static (a, previous) => a.HandlePreviousAction(previous));
        recentlyCreatedActions.Remove(holder);
    }

    /// <summary>The action that holds a channel, running or done. Throws when this body has no such channel.</summary>
    public ActionBase? GetActionInChannel(BodyChanelEnum chanel) => chanels[chanel];

    protected bool Has(BodyChanelEnum chanel) => chanels.ContainsKey(chanel);

    /// <summary>True while an action of exactly this class is running.</summary>
    public bool HasActiveAction<T>() where T : ActionBase => GetActiveAction<T>() is not null;

    public T? GetActiveAction<T>() where T : ActionBase
    {
        foreach (var action in activeActions) if (action.IsActive && action.GetType() == typeof(T)) return (T)action;
        return null;
    }

    public void Landed()
    {
        InAir = false;
        OnLanded.Send();
    }

    public override void OnFrame()
    {
        StartNewActions();
        RemoveDisplacedActions();
        foreach (var action in activeActions) Guard(action, 0, static (a, _) => a.Update());
        SetDefaultAction();
    }

    /// <summary>Actions that are constructed meanwhile start in the next frame, and those that are displaced meanwhile never do.</summary>
    void StartNewActions()
    {
        newActions.Clear();
        foreach (var action in recentlyCreatedActions) if (!activeActions.Contains(action)) newActions.Add(action);
        recentlyCreatedActions.Clear();
        activeActions.AddRange(newActions);
        foreach (var action in newActions)
        {
            if (action.CalledOff || actionsToRemove.Contains(action)) continue;
            action.Begun = true;
            Guard(action, 0, static (a, _) => a.Start());
        }
    }

    void RemoveDisplacedActions()
    {
        foreach (var action in actionsToRemove)
        {
            activeActions.Remove(action);
            var mask = action.GetChanels();
            for (var i = 0; i < chanels.Count; i++)
                if ((chanels.GetAt(i).Key & mask) != 0 && chanels.GetAt(i).Value == action) chanels.SetAt(i, null);
        }
        actionsToRemove.Clear();
    }

    /// <summary>Called at the end of every frame, to start what the body does when nothing else is asked of it.</summary>
    protected virtual void SetDefaultAction() { }

    public override void OnStep()
    {
        foreach (var action in activeActions) Guard(action, 0, static (a, _) => a.FixedUpdate());
    }

    public void AnimatorMove(float deltaTime)
    {
        foreach (var action in activeActions) Guard(action, deltaTime, static (a, time) => a.AnimatorMoved(time));
    }

    public virtual void AnimatorEvent(string message)
    {
        OnAnimatorEvent.Send(message);
        foreach (var action in activeActions) Guard(action, message, static (a, text) => a.AnimatorEvent(text));
    }

    // Clips also ask for lines, sounds and effects. Bodies that have them override these.
    public virtual void AnimatorReplic(string message) { }
    public virtual void AnimatorReplicSingle(string message) { }
    public virtual void AnimatorReplicSingleLinear(string message) { }
    public virtual void AnimatorFxSingle(string message) { }
    public virtual void AnimatorFx(string soundId) { }
    public virtual void AnimatorEffect(string effectId) { }

    /// <summary>One broken action must not stop the others. Nothing is called once the object is destroyed.</summary>
    protected void Guard<T>(ActionBase action, T told, Action<ActionBase, T> call)
    {
        if (this.Alive() is null) return;
        try { call(action, told); }
        catch (Exception e) { Log.Failure($"{Object.Path} ({action.GetType().Name})", e); }
    }
}
