namespace Engine.Tests.Graphs;

/// <summary>Every game restarts its graph from a callback of that same graph. If these rules didn't hold, games would freeze.</summary>
public class GraphTests : WorldTest
{
    static readonly List<string> Told = [];
    public GraphTests() => Told.Clear();

    sealed class Tell(string label, Action<GraphTask>? during = null) : GraphTask
    {
        public override void OnExecute() { Told.Add(label); during?.Invoke(this); }
        public override void OnStop(bool interrupted) => Told.Add(label + (interrupted ? " cut" : " end"));
    }

    static GraphOwner Run(Func<GraphNode> make, int frames = 1)
    {
        var owner = new SceneObject("actor").Add<GraphOwner>(o => o.Plan = new(make));
        Steps(frames);
        return owner;
    }

    static void End(GraphTask task) => task.EndAction();

    [Fact]
    public void A_restart_from_inside_a_task_stops_it_now_and_begins_with_the_next_tick()
    {
        var first = true;
        var owner = Run(() => new InTurn(new Tell("a", End), new Tell("b", t =>
        {
            if (!first) return;
            first = false;
            t.Owner.Restart();
            Told.Add("after");
            t.EndAction();  // too late: it was already stopped
        }), new Tell("never", End)));
        Assert.Equal(["a", "a end", "b", "b cut", "after"], Told);
        World.Step();
        Assert.Equal(["a", "a end", "b"], Told.Skip(5));
        Assert.True(owner.Running);
    }

    [Fact]
    public void A_late_callback_of_one_run_does_not_end_the_next()
    {
        Action<bool>? late = null;
        var owner = Run(() => new Waiting(e => late ??= e));
        owner.Restart();
        World.Step();
        late!(true);
        Assert.True(owner.Root!.Running);
    }

    [Fact]
    public void A_task_that_a_callback_ends_between_two_ticks_is_not_begun_again()
    {
        Action<bool>? end = null;
        var begun = 0;
        var owner = Run(() => new InTurn(new AtOnce(new Waiting(e => { end = e; begun++; }), Act.Wait(0.2f)), new Tell("next", End)));
        end!(true);
        Steps(20);
        Assert.Equal((1, false), (begun, owner.Running));
        Assert.Equal(["next", "next end"], Told);
        var alone = Run(() => new Waiting(e => end = e));
        end!(true);
        World.Step();
        Assert.False(alone.Running);
    }

    sealed class Waiting(Action<Action<bool>> give) : GraphTask
    {
        public override void OnExecute() => give(Ending());
    }

    [Fact]
    public void Conditions_are_switched_off_first_then_tasks_stop_then_their_state()
    {
        var watch = new Watch();
        var owner = Run(() =>
        {
            var machine = new StateMachine();
            var state = machine.Add(new TellingState { Actions = new InTurn(new Tell("task", _ => { })) });
            state.To(machine.State("other"), watch);
            return machine;
        });
        owner.End();
        owner.End();
        Assert.Equal(["watch", "enter", "task", "unwatch", "task cut", "exit"], Told);
    }

    sealed class TellingState : GraphState
    {
        public override void OnEnter() => Told.Add("enter");
        public override void OnExit() => Told.Add("exit");
    }

    sealed class Watch : GraphCondition
    {
        public override void OnEnable() => Told.Add("watch");
        public override void OnDisable() => Told.Add("unwatch");
        public override bool OnCheck() => false;
    }

    [Fact]
    public void A_state_machine_makes_one_transition_per_tick_also_out_of_a_running_state()
    {
        var go = false;
        var owner = Run(() =>
        {
            var machine = new StateMachine();
            var a = machine.State("a", Act.Wait(100));
            var b = machine.State("b");
            var c = machine.State("c");
            a.To(b, _ => go);
            b.To(c);
            c.To(b);
            return machine;
        }, 3);
        string Now() => ((StateMachine)owner.Root!).Current!.Name;
        Assert.Equal("a", Now());
        go = true;
        var seen = new List<string>();
        for (var i = 0; i < 4; i++) { World.Step(); seen.Add(Now()); }
        Assert.Equal(["b", "c", "b", "c"], seen);
    }

    [Fact]
    public void Waiting_for_a_condition_costs_no_memory()
    {
        Run(() =>
        {
            var machine = new StateMachine();
            var waits = machine.State("waits", Act.Wait(100));
            for (var i = 0; i < 30; i++) waits.To(machine.State($"{i}"), static _ => false);
            return machine;
        }, 3);
        Assert.InRange(Allocated(10), 0, 2000);
    }

    [Fact]
    public void Parameters_are_read_when_used_and_written_back()
    {
        var task = new Doubling { Number = Param.Named<int>("n") };
        var owner = new SceneObject("actor").Add<GraphOwner>(o => o.Plan = new(() => new Again(task)));
        owner.Board.Set("n", 3L);
        Steps(2);
        Assert.Equal(12, owner.Board.Get<int>("n"));
        Assert.Equal(12.0, owner.Board.Get<double>("n"));
        Assert.Single(Lines(() => { owner.Board.Get<string>("missing"); owner.Board.Get<string>("missing"); }));
    }

    sealed class Doubling : GraphTask
    {
        public Param<int> Number { get; init; } = 1;
        public override void OnExecute() { Number.Value *= 2; EndAction(); }
    }

    [Fact]
    public void Switching_off_stops_a_graph_and_a_clone_has_its_own()
    {
        var owner = Run(() => new Tell("a"));
        owner.Object.Active = false;
        Steps(2);
        owner.Object.Active = true;
        World.Step();
        Assert.Equal(["a", "a cut", "a"], Told);
        owner.Board.Set("friend", owner.Object);
        var copy = owner.Object.Clone();
        World.Step();
        Assert.Equal("a", Told[^1]);
        Assert.Same(copy, copy.Get<Blackboard>()!.Get<SceneObject>("friend"));
    }

    [Fact]
    public void Lists_wait_choose_and_run_side_by_side()
    {
        var owner = Run(() => new InTurn(
            new AtOnce(new Tell("x", End), Act.Wait(0.1f)),
            new FirstThatWorks(new Tell("no", t => t.EndAction(false)), new Tell("yes", End)),
            new While(new Ask(b => !b.Has("stop")), new Tell("long"))) { GoesOn = true }, 10);
        Assert.Equal(["x", "x end", "no", "no end", "yes", "yes end", "long"], Told);
        owner.Board.Set("stop", true);
        World.Step();
        Assert.Equal("long cut", Told[^1]);
        Assert.False(owner.Running);
    }

    [Fact]
    public void A_list_that_is_left_out_makes_the_calls_that_it_would_have_made_and_is_over()
    {
        GraphNode Call(string label) => Act.Call(() => Told.Add(label));
        var left = new InTurn(
            Call("first"), Act.Wait(5), Act.WaitUntil(() => false), new While(new Ask(_ => false), Call("not while")), new If(_ => true, Call("then"), Call("otherwise")),
            new InTurn(new While(new Ask(_ => false), Call("not while")), Call("not after a failure")), new FirstThatWorks(Call("works"), Call("not needed")),
            new Again(new AtOnce(Call("both"), new OneOf(Call("both")))), new While(new Ask(_ => true), Call("last"))) { GoesOn = true };
        Run(() => new InTurn(new If(_ => Told.Count == 0, Act.Call(left.LeaveOut), otherwise: left), Call("answer")));
        Assert.Equal(["first", "then", "works", "both", "both", "last", "answer"], Told);
        Assert.False(left.Running);
    }

    [Fact]
    public void A_flow_graph_sends_signals_from_node_to_node()
    {
        var graph = new FlowGraph();
        var add = graph.Add(new AddNode());
        var end = graph.Add(new AddNode());
        graph.When("StartState", add, "In").Connect(add, "Out", end, "In").Feed(add, "Number", () => 5);
        var owner = Run(() => graph);
        graph.Send("StartState");
        graph.Send("Unknown");
        owner.End();
        graph.Send("StartState");
        Assert.Equal(["5", "1"], Told);
    }

    sealed class AddNode : FlowNode
    {
        public override void RegisterPorts()
        {
            var next = AddFlowOutput("Out");
            var number = AddValueInput("Number", 1);
            AddFlowInput("In", () => { Told.Add($"{number()}"); next.Call(); });
        }
    }
}
