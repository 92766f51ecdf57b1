namespace Engine.Graphs;

/// <summary>Several pieces in an order.</summary>
public abstract class GraphList(params GraphNode[] steps) : GraphNode
{
    readonly List<GraphNode> steps = [.. steps];
    public sealed override IReadOnlyList<GraphNode> Children => this.steps;

    /// <summary>Adds a step while the graph is being created.</summary>
    public void Add(GraphNode step) => this.steps.Add(step);
}

/// <summary>
/// Runs its steps one after the other; the next one begins in the same tick. When one fails, all of it fails, unless <see cref="GoesOn"/> is set.
/// </summary>
public sealed class InTurn(params GraphNode[] steps) : GraphList(steps)
{
    int at;

    /// <summary>Goes on after a step that failed: a conversation continues although one line is missing.</summary>
    public bool GoesOn { get; init; }

    protected override void Begin() { at = 0; Continue(); }

    protected override void Continue()
    {
        var run = ThisRun;
        while (at < Children.Count)
        {
            var status = Children[at].Tick();
            if (!StillIn(run) || status == GraphStatus.Running) return;
            // A step that was stopped from outside without a result counts as done.
            if (status == GraphStatus.Failure && !GoesOn) { EndRun(run, false); return; }
            at++;
        }
        EndRun(run, true);
    }
}

/// <summary>Tries its steps one after the other until one succeeds.</summary>
public sealed class FirstThatWorks(params GraphNode[] steps) : GraphList(steps)
{
    int at;

    protected override void Begin() { at = 0; Continue(); }

    protected override void Continue()
    {
        var run = ThisRun;
        while (at < Children.Count)
        {
            var status = Children[at].Tick();
            if (!StillIn(run) || status == GraphStatus.Running) return;
            if (status == GraphStatus.Success) { EndRun(run, true); return; }
            at++;
        }
        EndRun(run, false);
    }
}

/// <summary>Runs all steps at the same time. Ends when all have ended.</summary>
public sealed class AtOnce(params GraphNode[] steps) : GraphList(steps)
{
    bool[] done = [];

    protected override void Begin() { done = new bool[Children.Count]; Continue(); }

    protected override void Continue()
    {
        var run = ThisRun;
        for (var i = 0; i < Children.Count; i++)
        {
            if (done[i]) continue;
            var status = Children[i].Tick();
            if (!StillIn(run)) return;
            done[i] = status != GraphStatus.Running;
        }
        if (Array.TrueForAll(done, d => d)) EndRun(run, Children.All(c => c.Status != GraphStatus.Failure));
    }
}

/// <summary>Runs one of its steps at random, never the same one twice in a row unless there is only one.</summary>
public sealed class OneOf(params GraphNode[] steps) : GraphList(steps)
{
    int at = -1;

    protected override void Begin()
    {
        if (Children.Count == 0) { EndRun(ThisRun, false); return; }
        var next = World.Luck.Int(0, at < 0 || Children.Count == 1 ? Children.Count : Children.Count - 1);
        at = at >= 0 && Children.Count > 1 && next >= at ? next + 1 : next;
        Continue();
    }

    protected override void Continue()
    {
        var run = ThisRun;
        var status = Children[at].Tick();
        if (StillIn(run) && status != GraphStatus.Running) EndRun(run, status == GraphStatus.Success);
    }
}

/// <summary>Repeats a step for ever or so many times, with a tick between two rounds.</summary>
public sealed class Again(GraphNode step, int times = int.MaxValue) : GraphNode
{
    int left;
    public override IReadOnlyList<GraphNode> Children { get; } = [step];

    protected override void Begin() { left = times; Continue(); }

    protected override void Continue()
    {
        var run = ThisRun;
        var status = step.Tick();
        if (StillIn(run) && status != GraphStatus.Running && (--left <= 0 || Owner.LeavesOut)) EndRun(run, status == GraphStatus.Success);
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

/// <summary>Asks once, when it begins, and then runs one of the two steps. Without a second one there may be nothing to do, which is fine.</summary>
public sealed class If(Func<Blackboard, bool> question, GraphNode then, GraphNode? otherwise = null) : GraphNode
{
    GraphNode? chosen;
    public override IReadOnlyList<GraphNode> Children { get; } = otherwise is null ? [then] : [then, otherwise];

    protected override void Begin()
    {
        chosen = question(Board) ? then : otherwise;
        Continue();
    }

    protected override void Continue()
    {
        var run = ThisRun;
        var status = chosen?.Tick() ?? GraphStatus.Success;
        if (StillIn(run) && status != GraphStatus.Running) EndRun(run, status == GraphStatus.Success);
    }
}
