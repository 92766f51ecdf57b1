namespace Engine.Graphs;

/// <summary>Something to do. Override <see cref="OnExecute"/>, and call <see cref="EndAction"/> when it is done, at once or later.</summary>
public abstract class GraphTask : GraphNode
{
    bool ready;
    string? unfit;

    /// <summary>False for a task that is over as soon as it has begun: it also runs when its list is left out.</summary>
    public virtual bool TakesTime => true;

    /// <summary>Called once, before the first execution. Return a text when the task can't work: it then always fails.</summary>
    public virtual string? OnInit() => null;
    public abstract void OnExecute();
    /// <summary>Called in each tick after the first one, while it runs.</summary>
    public virtual void OnUpdate() { }
    /// <summary>Called when it has ended by itself or was interrupted.</summary>
    public virtual void OnStop(bool interrupted) { }
    public virtual void OnPause(bool paused) { }

    /// <summary>Ends the task. Calling it twice, or after the task was stopped, does nothing.</summary>
    public void EndAction(bool success = true) => EndRun(ThisRun, success);

    /// <summary>Returns a function for callbacks that may come late: it ends only this execution, never a later one.</summary>
    protected Action<bool> Ending()
    {
        var run = ThisRun;
        return success => EndRun(run, success);
    }

    public Routine StartRoutine(IEnumerator<Wait> steps) => Owner.StartRoutine(steps);

    protected sealed override void Begin()
    {
        if (Owner.LeavesOut && TakesTime)
        {
            EndAction();
            return;
        }
        if (!ready)
        {
            ready = true;
            unfit = OnInit();
            if (unfit is not null) Log.Error($"{Agent.Path} ({GetType().Name}): {unfit}");
        }
        if (unfit is null) OnExecute();
        else EndAction(false);
    }

    protected sealed override void Continue() => OnUpdate();
    protected sealed override void Ended(bool interrupted) => OnStop(interrupted);
    protected sealed override void OnPaused(bool paused) => OnPause(paused);
}

/// <summary>A question with yes or no as the answer. It is switched on when the state or branch that uses it begins.</summary>
public abstract class GraphCondition
{
    public GraphOwner Owner { get; private set; } = null!;
    public SceneObject Agent => Owner.Object;
    public Blackboard Board => Owner.Board;
    public bool Watched { get; private set; }

    public virtual string? OnInit() => null;
    public virtual void OnEnable() { }
    public virtual void OnDisable() { }
    public abstract bool OnCheck();

    internal void Join(GraphOwner owner)
    {
        Owner = owner;
        Param.Bind(this, owner.Board);
        if (OnInit() is { } trouble) Log.Error($"{Agent.Path} ({GetType().Name}): {trouble}");
    }

    internal void Watch(bool on)
    {
        if (Watched == on) return;
        Watched = on;
        Safely(on ? static me => { me.OnEnable(); return true; } : static me => { me.OnDisable(); return true; });
    }

    /// <summary>Switches the condition off. It can call this while it is asked and still answer yes.</summary>
    protected void StopWatching() => Watch(false);

    internal bool Check() => Safely(static me => me.OnCheck());

    /// <param name="call">Static, because conditions are asked in every frame and must cost no memory.</param>
    bool Safely(Func<GraphCondition, bool> call)
    {
        try { return call(this); }
        catch (Exception e)
        {
            Log.Failure($"{Agent.Path} ({GetType().Name})", e);
            return false;
        }
    }
}

/// <summary>A condition in one line of C#.</summary>
public sealed class Ask(Func<Blackboard, bool> question) : GraphCondition
{
    public override bool OnCheck() => question(Board);
}
