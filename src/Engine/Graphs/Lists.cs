namespace Engine.Graphs;

/// <summary>Pieces with an order.</summary>
public abstract class GraphList(params GraphNode[] steps) : GraphNode
{
    readonly List<GraphNode> _steps = [.. steps];
    public sealed override IReadOnlyList<GraphNode> Children => _steps;

    /// <summary>A step more, or one less, while the graph is being built.</summary>
    public void Add(GraphNode step) => _steps.Add(step);
    public void Remove(GraphNode step) => _steps.Remove(step);
}

/// <summary>One after the other, the next in the same tick. Ends with the first that fails, unless it is told to go on.</summary>
public sealed class InTurn(params GraphNode[] steps) : GraphList(steps)
{
    int _at;

    /// <summary>A step that fails is passed over: the conversation goes on although a line is missing.</summary>
    public bool GoesOn { get; init; }

    protected override void Begin() { _at = 0; Continue(); }

    protected override void Continue()
    {
        var run = ThisRun;
        while (_at < Children.Count)
        {
            var status = Children[_at].Tick();
            if (!StillIn(run) || status == GraphStatus.Running) return;
            // A step that was stopped from outside without a result counts as done.
            if (status == GraphStatus.Failure && !GoesOn) { EndRun(run, false); return; }
            _at++;
        }
        EndRun(run, true);
    }
}

/// <summary>Tries one after the other until one succeeds.</summary>
public sealed class FirstThatWorks(params GraphNode[] steps) : GraphList(steps)
{
    int _at;

    protected override void Begin() { _at = 0; Continue(); }

    protected override void Continue()
    {
        var run = ThisRun;
        while (_at < Children.Count)
        {
            var status = Children[_at].Tick();
            if (!StillIn(run) || status == GraphStatus.Running) return;
            if (status == GraphStatus.Success) { EndRun(run, true); return; }
            _at++;
        }
        EndRun(run, false);
    }
}

/// <summary>All side by side; ends when all have ended, or with the first one when asked to.</summary>
public sealed class AtOnce(params GraphNode[] steps) : GraphList(steps)
{
    public bool UntilFirst { get; init; }
    bool[] _done = [];

    protected override void Begin() { _done = new bool[Children.Count]; Continue(); }

    protected override void Continue()
    {
        var run = ThisRun;
        for (var i = 0; i < Children.Count; i++)
        {
            if (_done[i]) continue;
            var status = Children[i].Tick();
            if (!StillIn(run)) return;
            _done[i] = status != GraphStatus.Running;
            if (_done[i] && UntilFirst) { EndRun(run, status == GraphStatus.Success); return; }
        }
        if (Array.TrueForAll(_done, d => d)) EndRun(run, Children.All(c => c.Status != GraphStatus.Failure));
    }
}

/// <summary>One of them, by chance; never the same twice running when there are others.</summary>
public sealed class OneOf(params GraphNode[] steps) : GraphList(steps)
{
    int _at = -1;

    protected override void Begin()
    {
        if (Children.Count == 0) { EndRun(ThisRun, false); return; }
        var next = World.Luck.Int(0, _at < 0 || Children.Count == 1 ? Children.Count : Children.Count - 1);
        _at = _at >= 0 && Children.Count > 1 && next >= _at ? next + 1 : next;
        Continue();
    }

    protected override void Continue()
    {
        var run = ThisRun;
        var status = Children[_at].Tick();
        if (StillIn(run) && status != GraphStatus.Running) EndRun(run, status == GraphStatus.Success);
    }
}

/// <summary>Again and again, a tick between two rounds; without end, or so many times.</summary>
public sealed class Again(GraphNode step, int times = int.MaxValue) : GraphNode
{
    int _left;
    public override IReadOnlyList<GraphNode> Children { get; } = [step];

    protected override void Begin() { _left = times; Continue(); }

    protected override void Continue()
    {
        var run = ThisRun;
        var status = step.Tick();
        if (StillIn(run) && status != GraphStatus.Running && --_left <= 0) EndRun(run, status == GraphStatus.Success);
    }
}

/// <summary>Runs the step only while the condition holds; fails as soon as it does not.</summary>
public sealed class While(GraphCondition condition, GraphNode step) : GraphNode
{
    public override IReadOnlyList<GraphNode> Children { get; } = [step];

    protected override void OnJoined() => condition.Join(Owner);
    protected override void Begin() { condition.Watch(true); Continue(); }

    protected override void Continue()
    {
        var run = ThisRun;
        if (!condition.Check()) { EndRun(run, false); return; }
        var status = step.Tick();
        if (StillIn(run) && status != GraphStatus.Running) EndRun(run, status == GraphStatus.Success);
    }

    protected override void Ended(bool interrupted) => condition.Watch(false);
}
