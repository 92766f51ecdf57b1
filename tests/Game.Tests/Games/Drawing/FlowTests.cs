using Places.Games.Drawing.PaintGame.Flows;

namespace Game.Tests.Games.Drawing;

// Inside, or it would be the namespace Game.Flow.
using Flow = Places.Games.Drawing.PaintGame.Flows.Flow;

/// <summary>Each step writes a letter when it is done.</summary>
public sealed class FlowTests : GameTest
{
    readonly StartGroupFlow race = new();
    string heard = "";

    public FlowTests() => new SceneObject("Services").Add<CoroutineService>();

    CallbackFlow Say(char letter, params Flow[] then) => new(() => heard += letter, then);
    static WaitSecondsFlow Wait(float seconds, params Flow[] then) => new(seconds, then);

    Flow Make(string what)
    {
        switch (what)
        {
            case "side by side": return Say('a', Say('b', Say('c')), Say('d'));
            case "race":
                race.AddOutput(Wait(2, Say('x'), new EndGroupFlow(race, Say('y'))));
                race.AddOutput(Wait(1, new EndGroupFlow(race, Say('a', Wait(1, Say('b'))))));
                return race;
            case "loop":
                var again = Wait(1);
                var any = new RandomFlow(Say('a', again), Say('a', again));
                again.AddOutput(any);
                return any;
            case "one of two": return new RandomFlow(Say('a'), Say('a'));
            default: return what == "empty group" ? race : new RandomFlow();
        }
    }

    [Theory]
    [InlineData("side by side", "abcd", "abcd")]
    [InlineData("race", "", "ab")]
    [InlineData("loop", "a", "aaaa")]
    [InlineData("one of two", "a", "a")]
    [InlineData("empty group", "", "")]
    [InlineData("empty choice", "", "")]
    public void Steps_follow_each_other_until_they_are_stopped_and_can_begin_again(string what, string atOnce, string inFourSeconds)
    {
        var flow = Make(what);
        for (var round = 0; round < 2; round++)
        {
            heard = "";
            flow.OnStart();
            Assert.Equal(atOnce, heard);
            Steps(230);
            Assert.Equal(inFourSeconds, heard);
            FlowUtility.StopFlow(flow);
            Steps(120);
            Assert.Equal((inFourSeconds, false), (heard, flow.Active));
        }
    }

    sealed class Phase : BasePhase { public void Begin(Flow flow) => StartFlow(flow); }

    [Fact]
    public void A_phase_begins_a_running_flow_anew()
    {
        var (phase, flow) = (new Phase(), Wait(1, Say('a')));
        phase.Begin(flow);
        Assert.Throws<InvalidOperationException>(flow.OnStart);
        Steps(30);
        phase.Begin(flow);
        Steps(45);
        Assert.Equal("", heard);
        Steps(45);
        Assert.Equal("a", heard);
        phase.Begin(flow);
        phase.Stop();
        Steps(90);
        Assert.Equal("a", heard);
    }
}
