using Game.Script;
using Game.Script.Commands;

namespace Game.Tests.Script;

public class CompositeCommandTests : GameTest
{
    readonly List<string> told = [];

    public CompositeCommandTests() => new SceneObject("routines").Add<CoroutineService>();

    CallbackCommand Tell(string word) => new(() => told.Add(word));
    T Ends<T>(T command) where T : ICommand
    {
        command.OnComplete = () => told.Add("end");
        return command;
    }

    static void Wait(float seconds)
    {
        for (var i = 0; i < seconds * 10; i++) World.Step(0.1f);
    }

    [Fact]
    public void A_sequence_takes_its_steps_in_order_and_when_cancelled_no_other_follows()
    {
        var steps = Ends(new SequenceCommand([Tell("a"), new WaitSecondsCommand(0.5f), Tell("b")]));
        steps.Start();
        Assert.Equal(["a"], told);
        Wait(0.6f);
        Assert.Equal(["a", "b", "end"], told);
        steps.Start();
        steps.Cancel();
        Wait(1);
        Assert.Equal(["a", "b", "end", "a"], told);
        Assert.StartsWith("CompositeCommandTests.cs : ", steps.info, StringComparison.Ordinal);
    }

    [Fact]
    public void One_that_contains_itself_and_never_waits_takes_a_round_a_frame_until_all_of_it_is_stopped()
    {
        var song = new SequenceCommand([Tell("la")]);
        song.Add(song).Start();
        for (var i = 0; i < 5; i++) World.Step();
        Assert.InRange(told.Count, 4, 7);
        CommandUtility.StopCommand(song);
        told.Clear();
        Wait(1);
        Assert.Empty(told);
    }

    [Fact]
    public void Others_are_done_at_once_or_with_the_one_that_was_chosen()
    {
        Ends(new ParallelCommand(new SequenceCommand([new WaitSecondsCommand(1), Tell("late")]), Tell("now"))).Start();
        Ends(new BrunchCommand(Tell("yes"), Tell("no"), () => false)).Start();
        Ends(new RandomCommand(Tell("only"))).Start();
        Ends(new RandomCommand()).Start();
        Assert.Equal(["now", "end", "no", "end", "only", "end", "end"], told);
        Wait(1.2f);
        Assert.Equal("late", told[^1]);
    }
}
