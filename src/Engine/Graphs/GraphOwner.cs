namespace Engine.Graphs;

/// <summary>Describes a behaviour. Each owner creates pieces of its own from it, so owners can share a plan, and clones keep it.</summary>
public sealed class GraphPlan(Func<GraphNode> make)
{
    public string Name { get; init; } = "";
    internal GraphNode Make() => make();
}

/// <summary>Runs a graph on its object while the object is switched on.</summary>
public sealed class GraphOwner : Component
{
    GraphNode? _root;
    Blackboard? _board;
    bool _entering;
    float _wait;

    /// <summary>What to run. Setting another plan stops the old one now and begins the new one with the next tick.</summary>
    public GraphPlan? Plan
    {
        get;
        set
        {
            if (ReferenceEquals(field, value)) return;
            field = value;
            _root?.Halt();
            _root = null;
            _entering = Running;
        }
    }

    /// <summary>Begins when its object is switched on. Otherwise call <see cref="Begin"/>.</summary>
    public bool BeginsItself { get; set; } = true;
    /// <summary>Seconds between two ticks; with 0 there is one in each frame.</summary>
    public float Interval { get; set; }
    [NotCloned] public bool Running { get; private set; }
    [NotCloned] public bool Paused { get; set { if (field != value) { field = value; _root?.Pause(value); } } }

    /// <summary>The blackboard on the same object; one is added when there is none.</summary>
    public Blackboard Board => _board ??= Object.Get<Blackboard>() ?? Object.Add<Blackboard>();

    /// <summary>The running pieces, for tools and tests.</summary>
    public GraphNode? Root => _root;

    /// <summary>Raised when the whole graph has ended, with true when it succeeded.</summary>
    public Signal<bool> Ended { get; set; } = new();

    internal override void Attach()
    {
        GraphRunner.Live.Add(this);
        if (BeginsItself) Begin();
    }

    internal override void Detach()
    {
        End(false);
        GraphRunner.Live.Remove(this);
    }

    /// <summary>Begins with the next tick.</summary>
    public void Begin()
    {
        if (Running || Plan is null) return;
        (Running, _entering, _wait) = (true, true, 0);
    }

    /// <summary>Stops the graph inside this call.</summary>
    public void End(bool success = true)
    {
        if (!Running) return;
        Running = false;
        _root?.Halt();
        Ended.Send(success);
    }

    /// <summary>Stops the running tasks inside this call and begins again with the next tick, never earlier. The blackboard keeps its values.</summary>
    public void Restart()
    {
        if (!On || Plan is null) return;
        _root?.Halt();
        (Running, _entering, _wait) = (true, true, 0);
    }

    internal void Tick()
    {
        if (!Running || Paused) return;
        _wait -= Clock.Delta;
        if (_wait > 0) return;
        _wait = Interval;
        if (_root is null)
        {
            _root = Plan!.Make();
            _root.Join(this);
        }
        _entering = false;
        var status = _root.Tick();
        if (Running && !_entering && status is GraphStatus.Success or GraphStatus.Failure) End(status == GraphStatus.Success);
    }
}
