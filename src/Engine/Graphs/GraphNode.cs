namespace Engine.Graphs;

public enum GraphStatus { Resting, Running, Success, Failure }

/// <summary>
/// One piece of behaviour: a task, a list of them, a state machine. Its owner asks it once a tick until it has ended.
/// Stopping reaches the children before their owner, each once, and whatever a stopped piece reports later is ignored:
/// a graph may be restarted from anywhere, also from inside one of its own tasks.
/// </summary>
public abstract class GraphNode
{
    int _run;
    // A callback may end a piece between two ticks; the next tick then only asks how it ended.
    bool _ticking, _unheard;

    public GraphOwner Owner { get; private set; } = null!;
    public SceneObject Agent => Owner.Object;
    public Blackboard Board => Owner.Board;
    public GraphStatus Status { get; private set; }
    public bool Running => Status == GraphStatus.Running;

    /// <summary>The pieces inside, in order.</summary>
    public virtual IReadOnlyList<GraphNode> Children => [];

    internal void Join(GraphOwner owner)
    {
        Owner = owner;
        Param.Bind(this, owner.Board);
        foreach (var child in Children) child.Join(owner);
        OnJoined();
    }

    /// <summary>Once, when the graph is made for its owner.</summary>
    protected virtual void OnJoined() { }

    /// <summary>One tick: begins when it rests, goes on when it runs. An exception ends this piece as failed, the graph goes on.</summary>
    internal GraphStatus Tick()
    {
        if (_unheard)
        {
            _unheard = false;
            return Status;
        }
        var run = _run;
        _ticking = true;
        try
        {
            if (!Running)
            {
                run = ++_run;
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
        finally { _ticking = false; }
        return Status;
    }

    protected abstract void Begin();
    protected virtual void Continue() { }
    /// <summary>About to end, while the children still run.</summary>
    protected virtual void Leaving() { }
    /// <summary>Ended by itself or from outside; the children are already still.</summary>
    protected virtual void Ended(bool interrupted) { }

    protected int ThisRun => _run;

    /// <summary>True while the run with this number goes on: ask it after every call that may have restarted the graph.</summary>
    protected bool StillIn(int run) => Running && _run == run;

    protected void EndRun(int run, bool success)
    {
        if (!StillIn(run)) return;
        Status = success ? GraphStatus.Success : GraphStatus.Failure;
        _unheard = !_ticking;
        Leaving();
        foreach (var child in Children) child.Halt();
        Guarded(false);
    }

    /// <summary>Stops inside this call; a piece that does not run stays as it is.</summary>
    internal void Halt()
    {
        _unheard = false;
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

    /// <summary>The pieces below of one kind, depth first, itself included.</summary>
    public IEnumerable<T> Below<T>() where T : class
    {
        if (this is T match) yield return match;
        foreach (var child in Children)
            foreach (var found in child.Below<T>()) yield return found;
    }
}
