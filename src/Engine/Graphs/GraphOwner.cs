namespace Engine.Graphs;

/// <summary>Describes a behaviour. Each owner creates pieces of its own from it, so owners can share a plan, and clones keep it.</summary>
public sealed class GraphPlan(Func<GraphNode> make)
{
    internal GraphNode Make() => make();
}

/// <summary>Runs a graph on its object while the object is switched on.</summary>
public sealed class GraphOwner : Component
{
    GraphNode? root;
    Blackboard? board;
    bool entering;
    float wait;

    /// <summary>What to run. Setting another plan stops the old one now and begins the new one with the next tick.</summary>
    public GraphPlan? Plan
    {
        get;
        set
        {
            if (ReferenceEquals(field, value)) return;
            field = value;
            root?.Halt();
            root = null;
            entering = Running;
        }
    }

    /// <summary>Begins when its object is switched on. Otherwise call <see cref="Begin"/>.</summary>
    public bool BeginsItself { get; set; } = true;
    /// <summary>Seconds between two ticks; with 0 there is one in each frame.</summary>
    public float Interval { get; set; }
    [NotCloned] public bool Running { get; private set; }
    /// <summary>True inside <see cref="GraphNode.LeaveOut"/>.</summary>
    [NotCloned] public bool LeavesOut { get; internal set; }
    [NotCloned] public bool Paused { get; set { if (field != value) { field = value; root?.Pause(value); } } }

    /// <summary>The blackboard on the same object; one is added when there is none.</summary>
    public Blackboard Board => board ??= Object.Get<Blackboard>() ?? Object.Add<Blackboard>();

    /// <summary>The running pieces, for tools and tests.</summary>
    public GraphNode? Root => root;

    internal override void Attach()
    {
        GraphRunner.Live.Add(this);
        if (BeginsItself) Begin();
    }

    internal override void Detach()
    {
        End();
        GraphRunner.Live.Remove(this);
    }

    /// <summary>Begins with the next tick.</summary>
    public void Begin()
    {
        if (Running || Plan is null) return;
        (Running, entering, wait) = (true, true, 0);
    }

    /// <summary>Stops the graph inside this call.</summary>
    public void End()
    {
        if (!Running) return;
        Running = false;
        root?.Halt();
    }

    /// <summary>Stops the running tasks inside this call and begins again with the next tick, never earlier. The blackboard keeps its values.</summary>
    public void Restart()
    {
        if (!On || Plan is null) return;
        root?.Halt();
        (Running, entering, wait) = (true, true, 0);
    }

    internal void Tick()
    {
        if (!Running || Paused) return;
        wait -= Clock.Delta;
        if (wait > 0) return;
        wait = Interval;
        if (root is null)
        {
            root = Plan!.Make();
            root.Join(this);
        }
        entering = false;
        var status = root.Tick();
        if (Running && !entering && status is GraphStatus.Success or GraphStatus.Failure) End();
    }
}
