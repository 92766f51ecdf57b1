namespace Engine.Graphs;

/// <summary>
/// States and the transitions between them. In each tick the current state runs, then its transitions are checked in order and at most one is used.
/// So a circle of empty states can't block a frame.
/// </summary>
public sealed class StateMachine : GraphNode
{
    readonly List<GraphState> states = [];
    readonly List<GraphLink> fromAnywhere = [];

    public GraphState? Current { get; private set; }
    public IReadOnlyList<GraphState> States => states;
    public override IReadOnlyList<GraphNode> Children => states;

    /// <summary>Adds a state that runs these tasks one after the other. The machine begins with the first state that was added.</summary>
    public GraphState State(string name, params GraphNode[] tasks) => Add(new GraphState { Name = name, Actions = new InTurn(tasks) { GoesOn = true } });

    public T Add<T>(T state) where T : GraphState
    {
        states.Add(state);
        return state;
    }

    /// <summary>Adds a transition from every state except the one that it leads to.</summary>
    public void FromAnywhere(GraphState to, GraphCondition when) => fromAnywhere.Add(new(to, when));

    protected override void OnJoined()
    {
        foreach (var link in fromAnywhere.Concat(states.SelectMany(s => s.Links))) link.When?.Join(Owner);
    }

    protected override void Begin()
    {
        foreach (var link in fromAnywhere) link.When?.Watch(true);
        if (states.Count == 0) EndRun(ThisRun, false);
        else Enter(states[0]);
    }

    protected override void Continue()
    {
        var run = ThisRun;
        var state = Current!;
        if (state.Running) state.Tick();
        if (!StillIn(run)) return;
        foreach (var link in fromAnywhere)
            if (link.To != state && link.When!.Check()) { if (StillIn(run)) Enter(link.To); return; }
        for (var i = 0; i < state.Links.Count; i++)
        {
            var link = state.Links[i];
            if (link.When is null ? state.Running : !link.When.Check()) continue;
            if (StillIn(run)) Enter(link.To);
            return;
        }
        if (!state.Running && state.EndsAll) EndRun(run, state.Status == GraphStatus.Success);
    }

    /// <summary>Leaves the current state and enters this one, inside the call.</summary>
    public void Enter(GraphState state)
    {
        if (Current is { } old) Leave(old);
        Current = state;
        foreach (var link in state.Links) link.When?.Watch(true);
        state.Tick();
    }

    static void Leave(GraphState state)
    {
        foreach (var link in state.Links) link.When?.Watch(false);
        state.Halt();
        state.Exit();
    }

    // Conditions are switched off before the first task is stopped: what a stopping task does must not start a transition.
    protected override void Leaving()
    {
        foreach (var link in fromAnywhere) link.When?.Watch(false);
        foreach (var link in Current?.Links ?? []) link.When?.Watch(false);
    }

    protected override void Ended(bool interrupted)
    {
        var state = Current;
        Current = null;
        state?.Exit();
    }
}

/// <summary>A transition to another state. Without a condition it is used when the state has finished.</summary>
public sealed record GraphLink(GraphState To, GraphCondition? When);

/// <summary>A state with a list of tasks. Derive from it for states that do more.</summary>
public class GraphState : GraphNode
{
    readonly List<GraphLink> links = [];

    public string Name { get; init; } = "";
    /// <summary>The tasks that run while the state lasts. When they are done, the state has finished.</summary>
    public GraphList Actions { get; init; } = new InTurn();
    /// <summary>When this state has finished, the whole machine ends.</summary>
    public bool EndsAll { get; set; }
    public IReadOnlyList<GraphLink> Links => links;
    public override IReadOnlyList<GraphNode> Children => [Actions];

    /// <summary>Adds a transition to another state. The first one whose condition is true is used.</summary>
    public GraphState To(GraphState next, GraphCondition? when = null)
    {
        links.Add(new(next, when));
        return this;
    }

    public GraphState To(GraphState next, Func<Blackboard, bool> when) => To(next, new Ask(when));

    public virtual void OnEnter() { }
    public virtual void OnUpdate() { }
    /// <summary>Called when the machine leaves the state, whether it has finished or not.</summary>
    public virtual void OnExit() { }
    public virtual void OnPause(bool paused) { }

    /// <summary>When this is false, the state lasts until <see cref="Finish"/> is called, whatever its tasks do.</summary>
    protected virtual bool FinishesWithActions => true;

    /// <summary>Finishes the state, so that transitions without a condition can be used.</summary>
    public void Finish(bool success = true) => EndRun(ThisRun, success);

    protected sealed override void Begin()
    {
        var run = ThisRun;
        acting = true;
        foreach (var step in Actions.Below<Act.OnceStep>()) step.Done = false;
        OnEnter();
        if (StillIn(run)) Act(run);
    }

    protected sealed override void Continue()
    {
        var run = ThisRun;
        OnUpdate();
        if (StillIn(run)) Act(run);
    }

    bool acting;

    /// <summary>Stops the tasks. The state lasts until they have been begun anew and have ended.</summary>
    protected void StopActions()
    {
        acting = false;
        Actions.Halt();
    }

    /// <summary>Begins the tasks anew with the first one.</summary>
    protected void BeginActions()
    {
        Actions.Halt();
        acting = true;
    }

    void Act(int run)
    {
        if (!acting) return;
        var status = Actions.Tick();
        if (!StillIn(run) || status == GraphStatus.Running) return;
        acting = false;
        if (FinishesWithActions) EndRun(run, status == GraphStatus.Success);
    }

    internal void Exit()
    {
        try { OnExit(); }
        catch (Exception e) { Log.Failure($"{Agent.Path} ({GetType().Name} {Name})", e); }
    }

    protected sealed override void OnPaused(bool paused) => OnPause(paused);
}
