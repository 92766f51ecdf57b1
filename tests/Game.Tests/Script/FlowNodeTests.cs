/*
 * Each test builds a small graph of a dummy node, the node under test and a node that switches the
 * lamp off, and sends "go" into it. The lamp therefore shows whether the signal has come out of
 * the middle node: it burns while the node holds the signal and is off afterwards. Send does this
 * wiring and keeps the graph in a field, so that a test can send "go" a second time through the
 * same nodes.
 */
using Game.Script;

namespace Game.Tests.Script;

/// <summary>A signal goes through a node, and then the lamp goes out.</summary>
public sealed class FlowNodeTests : GameTest
{
    readonly SceneObject lamp, bell;
    FlowGraph graph = null!;

    public FlowNodeTests()
    {
        new SceneObject("loop").Add<UpdateService>();
        new SceneObject("routines").Add<CoroutineService>();
        (lamp, bell) = (new("lamp"), new("bell"));
        bell.Add<InteractableObject>();
    }

    /// <summary>
    /// The lamp node is fed false for "Enable", so a signal that reaches it turns the lamp off. A
    /// frame passes between adding the owner and sending "go".
    /// </summary>
    GraphOwner Send(FlowNode node, string? input = null, object? value = null)
    {
        graph = new();
        var (first, last) = (graph.Add(new DummyNode()), graph.Add(new EnableObjectNode(lamp)));
        graph.Add(node);
        graph.When("go", first, "In").Connect(first, "Out", node, "In").Connect(node, "Out", last, "In").Feed(last, "Enable", () => false);
        if (input is not null) graph.Feed(node, input, () => value);
        var owner = new SceneObject("graph").Add<GraphOwner>(o => o.Plan = new(() => graph));
        World.Step();
        graph.Send("go");
        return owner;
    }

    [Fact]
    public void It_waits_for_a_time()
    {
        // Half a second is 30 frames at 60 a second, so the lamp still burns after 28 and is off
        // after 32.
        Send(new WaitSecondNode(), "Seconds", 0.5f);
        Steps(28);
        Assert.True(lamp.Active);
        Steps(4);
        Assert.False(lamp.Active);
    }

    [Fact]
    public void It_waits_for_a_touch_and_not_when_it_is_called_off()
    {
        var node = new WaitInteractNode(bell);
        Send(node, "Interact", InteractType.Tap);
        // The click after this must do nothing. The second "go" then shows that a cancelled node
        // can wait again.
        node.Cancel();
        bell.Get<InteractableObject>()!.InjectInput(InputType.Click);
        Assert.True(lamp.Active);
        graph.Send("go");
        bell.Get<InteractableObject>()!.InjectInput(InputType.Click);
        Assert.False(lamp.Active);
    }

    [Fact]
    public void A_thing_that_pops_up_twice_keeps_its_size()
    {
        bell.LocalScale = new(2, 1, 1);
        Send(new BumpNode(bell));
        Steps(2);
        // This comes two frames into the first bump, when the size may be halfway. The end size
        // must still come from the X of 2, on all axes.
        graph.Send("go");
        Steps(50);
        Assert.True(lamp.Active);
        Steps(15);
        Assert.Equal((false, new Vector3(2)), (lamp.Active, bell.LocalScale));
    }

    [Theory]
    [InlineData(true)]     // a bell can't walk
    [InlineData(false)]
    public void Without_what_a_node_needs_the_signal_goes_on(bool there)
    {
        var who = new Param<SceneObject?> { Value = there ? bell : null };
        foreach (var node in new FlowNode[] { new MoveToNode(who, lamp), new RotateToNode(who, lamp), new TakeNode(who, lamp), new SpeakNode(who) })
        {
            lamp.Active = true;
            Send(node);
            // No frame runs after Send, so the nodes must pass the signal on within the very same
            // call.
            Assert.False(lamp.Active);
        }
    }

    [Fact]
    public void When_the_graph_ends_nothing_follows()
    {
        Send(new WaitSecondNode(), "Seconds", 0.2f).End();
        // The wait would be over after 12 frames, so 30 leave no doubt.
        Steps(30);
        Assert.True(lamp.Active);
    }
}
