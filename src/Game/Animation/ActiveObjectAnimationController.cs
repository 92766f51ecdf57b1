namespace Game.Animation;

/// <summary>
/// Runs the actions of one object, be it a friend, a ball or a piece of a puzzle. Each body channel has one holder: a new action takes its channels
/// from those who hold them, and they are stopped and cancelled at once. The new one begins with the next frame.
/// </summary>
public partial class ActiveObjectAnimationController : Component
{
    readonly OrderedDictionary<BodyChanelEnum, ActionBase?> chanels = [];
    readonly List<ActionBase> recentlyCreatedActions = [], activeActions = [], actionsToRemove = [], newActions = [];

    /// <summary>Who was started and not yet displaced, in the order of starting. Those who are done stay until somebody takes their channels.</summary>
    public IReadOnlyList<ActionBase> ActiveActions => activeActions;

    /// <summary>It was dragged or thrown and has not landed yet.</summary>
    public bool InAir { get; set; }

    public Signal OnLanded { get; set; } = new();
    /// <summary>A moment of a clip, by its text.</summary>
    public Signal<string> OnAnimatorEvent { get; set; } = new();
    /// <summary>An action has just taken this channel.</summary>
    public Signal<BodyChanelEnum> OnActionAdded { get; set; } = new();

    public override void OnWake() => Register(BodyChanelEnum.Base, BodyChanelEnum.Body);

    /// <summary>The channels that this body has, all free.</summary>
    protected void Register(params ReadOnlySpan<BodyChanelEnum> own)
    {
        chanels.Clear();
        foreach (var chanel in own) chanels.Add(chanel, null);
    }

    /// <summary>The last line of every action's constructor. Channels that this body lacks are ignored.</summary>
    public void AddActionToChanels(ActionBase action)
    {
        if (!recentlyCreatedActions.Contains(action) && !activeActions.Contains(action)) recentlyCreatedActions.Add(action);
        var mask = action.GetChanels();
        if (action.Priority != 0 && IsOutranked(action, mask))
        {
            recentlyCreatedActions.Remove(action);
            return;
        }
        // Whoever is cancelled may begin something else on these channels at once: the newcomer displaces that too.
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

    /// <summary>Who holds a channel, at work or done. Asking for one that this body lacks is a mistake.</summary>
    public ActionBase? GetActionInChannel(BodyChanelEnum chanel) => chanels[chanel];

    protected bool Has(BodyChanelEnum chanel) => chanels.ContainsKey(chanel);

    /// <summary>One of exactly this class is at work.</summary>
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

    /// <summary>Who is constructed meanwhile begins in the next frame, and who is displaced meanwhile never does.</summary>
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

    /// <summary>Called at the end of every frame: what the body does when nobody asks for anything.</summary>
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

    // What else clips ask for; only some bodies can do it.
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
