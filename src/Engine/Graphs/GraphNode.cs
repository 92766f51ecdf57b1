namespace Engine.Graphs;

public enum GraphStatus { Resting, Running, Success, Failure }

/// <summary>
/// One piece of behaviour: a task, a list of them, a state machine. Its owner calls it once a tick until it has ended.
/// When a piece is stopped, its children are stopped first, each of them once. Whatever a stopped piece reports later is ignored,
/// so a graph can be restarted from anywhere, also by one of its own tasks.
/// </summary>
public abstract class GraphNode
{
    int run;
    // A callback may end a piece between two ticks. The next tick then only fetches the result.
    bool ticking, unheard;

    public GraphOwner Owner { get; private set; } = null!;
    public SceneObject Agent => Owner.Object;
    public Blackboard Board => Owner.Board;
    public GraphStatus Status { get; private set; }
    public bool Running => Status == GraphStatus.Running;

    /// <summary>The pieces inside it, in order.</summary>
    public virtual IReadOnlyList<GraphNode> Children => [];

    internal void Join(GraphOwner owner)
    {
        Owner = owner;
        Param.Bind(this, owner.Board);
        foreach (var child in Children) child.Join(owner);
        OnJoined();
    }

    /// <summary>Called once, when the graph is created for its owner.</summary>
    protected virtual void OnJoined() { }

    /// <summary>Runs one tick: begins the piece, or continues it. An exception lets this piece fail, and the graph goes on.</summary>
    internal GraphStatus Tick()
    {
        if (unheard)
        {
            unheard = false;
            return Status;
        }
        var run = this.run;
        ticking = true;
        try
        {
            if (!Running)
            {
                run = ++this.run;
                Status = GraphStatus.Running;
                Begin();
            }
            else Continue();
        }
        catch (Exception e)
        {
            Log.Failure($"{Agent.Path} ({GetType().Name})", e);
            EndRun(run, false);
        }
        finally { ticking = false; }
        return Status;
    }

    protected abstract void Begin();
    protected virtual void Continue() { }
    /// <summary>Called before it ends, while its children still run.</summary>
    protected virtual void Leaving() { }
    /// <summary>Called when it has ended by itself or was stopped. Its children are already stopped.</summary>
    protected virtual void Ended(bool interrupted) { }

    /// <summary>For pieces that run their children in an order of their own.</summary>
    protected static GraphStatus TickChild(GraphNode child) => child.Tick();
    protected static void StopChild(GraphNode child) => child.Halt();

    protected int ThisRun => run;

    /// <summary>True while this run still goes on. Check it after every call that may have restarted the graph.</summary>
    protected bool StillIn(int run) => Running && this.run == run;

    protected void EndRun(int run, bool success)
    {
        if (!StillIn(run)) return;
        Status = success ? GraphStatus.Success : GraphStatus.Failure;
        unheard = !ticking;
        Leaving();
        foreach (var child in Children) child.Halt();
        Guarded(false);
    }

    /// <summary>Stops it inside this call. Does nothing when it isn't running.</summary>
    internal void Halt()
    {
        unheard = false;
        if (!Running) return;
        Status = GraphStatus.Resting;
        Leaving();
        foreach (var child in Children) child.Halt();
        Guarded(true);
    }

    void Guarded(bool interrupted)
    {
        try { Ended(interrupted); }
        catch (Exception e) { Log.Failure($"{Agent.Path} ({GetType().Name})", e); }
    }

    internal void Pause(bool paused)
    {
        if (!Running) return;
        foreach (var child in Children) child.Pause(paused);
        OnPaused(paused);
    }

    protected virtual void OnPaused(bool paused) { }

    /// <summary>Runs all of it inside this call, without the tasks that take time. Calls are still made, because what comes later may need them.</summary>
    public void LeaveOut()
    {
        Owner.LeavesOut = true;
        try { Tick(); }
        finally
        {
            Owner.LeavesOut = false;
            Halt();
        }
    }

    /// <summary>All pieces of one type, this one and those below it; each child is searched completely before the next one.</summary>
    public IEnumerable<T> Below<T>() where T : class
    {
        if (this is T match) yield return match;
        foreach (var child in Children)
            foreach (var found in child.Below<T>()) yield return found;
    }
}
