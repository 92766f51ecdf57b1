using Game.Script.Tasks;
using Game.Script;

namespace Game.Tests.Script;

public class CharacterTaskTests : GameTest
{
    /// <summary>A step that never calls back by itself.</summary>
    sealed class Lost : CharacterTaskWithTimeout
    {
        protected override void OnExecuteCommand(Action? onComplete) { }
    }

    readonly CharacterBehaviorController zuri;
    readonly Lost first = new(), second = new() { BaseTimeout = 5 };

    public CharacterTaskTests()
    {
        new SceneObject("routines").Add<CoroutineService>();
        zuri = new SceneObject("zuri").Add<CharacterBehaviorController>();
        new SceneObject("scene").Add<SceneController>().InitialiseScene([zuri]);
    }

    GraphOwner Run() => Run(new InTurn(first, second));

    static GraphOwner Run(GraphNode steps)
    {
        var graph = new SceneObject("graph").Add<GraphOwner>(o => o.Plan = new(() => steps));
        World.Step();
        return graph;
    }

    static void Wait(float seconds)
    {
        for (var i = 0; i < seconds * 10; i++) World.Step(0.1f);
    }

    [Fact]
    public void A_lost_step_ends_after_its_time_which_begins_anew_when_a_busy_friend_is_free()
    {
        Run();
        Wait(15);
        zuri.ChangeState(CharacterStateEnum.Unavailable);
        Wait(30);
        zuri.ChangeState(CharacterStateEnum.Available);
        Wait(19.5f);
        Assert.True(first.Running);
        Wait(1);
        Assert.Equal((false, true), (first.Running, second.Running));
        Wait(5);
        Assert.False(second.Running);
    }

    [Fact]
    public void A_step_that_ended_or_was_stopped_ends_no_later_one()
    {
        var graph = Run();
        Wait(18);
        var late = first.Done!;
        late();
        Wait(4);    // past the first step's time
        Assert.True(second.Running);
        late();
        Wait(0.5f);
        Assert.True(second.Running);

        graph.Restart();
        World.Step();
        second.Done!();
        Wait(19);
        Assert.True(first.Running);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_waits_for_what_a_friend_does_who_is_switched_off_or_gone(bool gone)
    {
        first.characterTransform = zuri.Object;
        Run();
        Assert.True(first.Running);
        if (gone) zuri.Object.Destroy();
        else zuri.Object.Active = false;
        Steps(5);
        Assert.False(first.Running);
    }

    [Fact]
    public void The_friend_is_who_runs_the_graph_or_who_is_named()
    {
        var vavo = new SceneObject("vavo").Add<CharacterBehaviorController>();
        var named = new Lost { characterTransform = zuri.Object };
        new SceneObject("graph").Add<GraphOwner>(o => o.Plan = new(() => named));
        var own = new Lost { characterTransform = zuri.Object };
        vavo.Object.Add<GraphOwner>(o => o.Plan = new(() => own));
        World.Step();
        Assert.Equal((zuri, vavo), (named.CharacterBehaviorController, own.CharacterBehaviorController));
    }

    [Theory]
    [InlineData(false, 2, 1.9f, 2)]
    [InlineData(true, 2, 0.4f, 0.5f)]
    public void A_wait_takes_game_time_and_is_short_for_developers_in_a_hurry(bool fast, float seconds, float notYet, float done)
    {
        (DebugSettings.Instance.FastWait.Value, DebugSettings.Instance.FastWaitDelay.Value) = (fast, 0.5f);
        var ended = 0;
        var wait = new WaitSecondsCommand(seconds) { OnComplete = () => ended++ };
        wait.Start();
        Wait(notYet);
        Assert.Equal(0, ended);
        Wait(done - notYet);
        Assert.Equal(1, ended);

        wait.Start();
        wait.Cancel();
        Wait(3);
        Assert.Equal(1, ended);
    }

    /// <summary>Goes on until somebody calls <see cref="WaitableTask.Done"/>.</summary>
    sealed class Polishes(Param<SceneObject?> lamp) : CharacterTask(t => lamp.Get<Breathing>(t).Depth = t.Who.Object.Position.X);

    [Theory]
    [InlineData("lamp", true)]
    [InlineData("stone", false)]    // it doesn't breathe
    [InlineData("nothing", false)]
    public void A_task_is_over_when_its_thing_is_missing_or_vanishes(string name, bool fits)
    {
        var lamp = new SceneObject("lamp");
        lamp.Add<Breathing>();
        var task = new Polishes(Param.Named<SceneObject?>(name)) { characterTransform = zuri.Object };
        new SceneObject("graph").Add<Blackboard>(b =>
        {
            b.Set("lamp", lamp);
            b.Set("stone", new SceneObject("stone"));
        }).Object.Add<GraphOwner>(o => o.Plan = new(() => task));
        World.Step();
        Assert.Equal(fits, task.Running);
        lamp.Destroy();
        Steps(2);
        Assert.False(task.Running);
    }

    [Fact]
    public void A_task_counts_what_the_child_does_to_a_friend_while_it_runs()
    {
        var hands = zuri.Object.Add<ActiveObjectInputHandlersController>();
        void Child(params InputHandlersControllerEventEnum[] does)
        {
            foreach (var happened in does)
            {
                hands.FireHandlerEvent(happened);
                World.Step();
            }
        }
        const InputHandlersControllerEventEnum Tap = InputHandlersControllerEventEnum.Tap, Drag = InputHandlersControllerEventEnum.StartDrag;
        var task = new CharacterTaskWaitForInputHandlerEvent(Tap, 3, Param.Named<bool>("done")) { characterTransform = zuri.Object };
        var graph = new SceneObject("graph");
        var board = graph.Add<Blackboard>();
        graph.Add<GraphOwner>(o => o.Plan = new(() => new Again(task, 2)));
        World.Step();
        Child(Tap, Tap, Drag);
        Assert.Equal((true, false), (task.Running, board.Get<bool>("done")));
        Child(Tap);
        Assert.True(board.Get<bool>("done"));

        World.Step();
        Child(Tap, Tap);
        Assert.Equal((true, false), (task.Running, board.Get<bool>("done")));
        Wait(21);
        Assert.Equal((false, false), (task.Running, board.Get<bool>("done")));
    }

    sealed class Late : BaseTask
    {
        public int Lates;
        public override void OnExecute()
        {
            base.OnExecute();
            EndActionBase(true);
        }
        protected override void OnLateStop()
        {
            base.OnLateStop();
            Lates++;
        }
    }

    [Fact]
    public void Two_frames_after_its_end_a_task_hears_of_it_and_says_so_when_it_runs_again_before()
    {
        var task = new Late();
        Run(new Again(task, 2));
        Assert.Single(Lines(() => World.Step()));
        Steps(3);
        Assert.Equal(2, task.Lates);
    }
}
