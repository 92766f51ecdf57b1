using Game.Characters.Walls;

namespace Game.Tests.Animation;

/// <summary>Who gets which part of a body, and who hears of it.</summary>
public sealed class ActionRunnerTests : GameTest
{
    sealed class Probe : ActionBase
    {
        readonly BodyChanelEnum chanels;
        readonly List<string> heard;
        readonly string name;
        public Action? Started { get; set; }

        public Probe(ActiveObjectAnimationController runner, List<string> heard, string name, BodyChanelEnum chanels, int priority = 0) : base(runner)
        {
            (this.heard, this.name, this.chanels, Priority) = (heard, name, chanels, priority);
            (OnComplete, OnCancel) = (() => heard.Add($"{name} done"), () => heard.Add($"{name} cancelled"));
            runner.AddActionToChanels(this);
        }

        public override BodyChanelEnum GetChanels() => chanels;
        public override void Start() { IsActive = true; heard.Add($"{name} starts"); Started?.Invoke(); }
        public override void Stop() => IsActive = false;
        public override void OnCollisionEnter(Contact collision) => heard.Add($"hit {collision.Other.Object.Name}");
        public override void OnCollisionExit(Contact collision) => heard.Add($"left {collision.Other.Object.Name}");
        public void Finish() { Stop(); OnComplete?.Invoke(); }
    }

    const BodyChanelEnum Base = BodyChanelEnum.Base, Body = BodyChanelEnum.Body, Both = Base | Body, Head = BodyChanelEnum.Head;

    readonly List<string> heard = [];
    readonly ActiveObjectAnimationController runner;

    public ActionRunnerTests() => runner = new SceneObject("Ball").Add<ActiveObjectAnimationController>();

    Probe Make(string name, BodyChanelEnum chanels, int priority = 0) => new(runner, heard, name, chanels, priority);
    string Heard()
    {
        var all = string.Join(", ", heard);
        heard.Clear();
        return all;
    }

    // The first one, what has become of it when the second comes, and who then holds body and arms a frame later.
    [Theory]
    [InlineData(Base, 0, Body, 0, false, "A starts, B starts", "A", "B")]
    [InlineData(Base, 0, Base, 0, false, "A starts, A cancelled, B starts", "B", "")]
    [InlineData(Both, 0, Body, 0, false, "A starts, A cancelled, B starts", "", "B")]
    [InlineData(Base, 0, Base, 0, true, "A starts, A done, B starts", "B", "")]
    [InlineData(Base, 50, Base, 50, false, "A starts", "A", "")]
    [InlineData(Base, 50, Base, 0, false, "A starts, A cancelled, B starts", "B", "")]
    [InlineData(Base, 0, Base, 50, false, "A starts, A cancelled, B starts", "B", "")]
    [InlineData(Base, 50, Both, 50, false, "A starts", "A", "")]
    [InlineData(Base, 50, Base, 50, true, "A starts, A done, B starts", "B", "")]
    [InlineData(Head, 0, Head, 0, false, "A starts, B starts", "", "")]
    public void A_newcomer_takes_its_channels_unless_somebody_more_important_is_at_work(
        BodyChanelEnum first, int firstPriority, BodyChanelEnum second, int secondPriority, bool done, string heard, string atBase, string atBody)
    {
        var all = new Dictionary<ActionBase, string> { [Make("A", first, firstPriority)] = "A" };
        Steps(1);
        if (done) ((Probe)all.Keys.First()).Finish();
        all[Make("B", second, secondPriority)] = "B";
        Steps(1);
        Assert.Equal((heard, atBase, atBody), (Heard(), Holder(Base), Holder(Body)));
        string Holder(BodyChanelEnum chanel) => runner.GetActionInChannel(chanel) is { } held ? all[held] : "";
    }

    [Fact]
    public void Of_two_in_one_frame_only_the_second_begins()
    {
        Make("A", Base);
        Make("B", Base);
        Steps(2);
        Assert.Equal("B starts", Heard());
    }

    // Games go on from a cancelled action at once, often on the same channel; the one that cancelled it still wins.
    [Theory]
    [InlineData(Base, Base, Base)]
    [InlineData(Base, Both, Base)]
    [InlineData(Body, Base, Both)]
    public void What_begins_when_an_action_is_cancelled_gives_way_to_the_newcomer(BodyChanelEnum cancelled, BodyChanelEnum meanwhile, BodyChanelEnum newcomer)
    {
        Make("A", cancelled).OnCancel = () => Make("B", meanwhile);
        Make("Other", Both & ~cancelled);
        Steps(1);
        var next = Make("C", newcomer);
        Steps(2);
        Assert.Equal((true, next), (next.IsActive, runner.GetActionInChannel(newcomer & ~Body)));
        Assert.DoesNotContain("B starts", heard);
        var last = Make("D", Both);
        Steps(1);
        Assert.Equal([last], runner.ActiveActions);
    }

    [Fact]
    public void What_is_made_while_others_begin_begins_in_the_next_frame_and_what_it_displaces_never_does()
    {
        Make("A", Base).Started = () => Make("C", Body);
        Make("B", Body);
        Steps(1);
        Assert.Equal("A starts", Heard());
        Steps(1);
        Assert.Equal("C starts", Heard());
    }

    [Fact]
    public void A_failing_action_stops_nobody_else_and_a_cancelled_one_never_begins()
    {
        Make("A", Base).Started = () => throw new InvalidOperationException("on purpose");
        Make("B", Body);
        Assert.Single(Lines(() => Steps(1)));
        Assert.Equal("A starts, B starts", Heard());
        var late = Make("C", Base);
        late.Cancel();
        late.Cancel();
        Steps(1);
        Assert.Equal("A cancelled, C cancelled, C cancelled", Heard());
    }

    [Fact]
    public void Cancelling_one_that_has_ended_does_nothing()
    {
        var action = Make("A", Base);
        Steps(1);
        action.Finish();
        action.Cancel();
        Assert.Equal(("A starts, A done", action), (Heard(), runner.GetActionInChannel(Base)));
        Assert.False(runner.HasActiveAction<Probe>());
    }

    [Fact]
    public void Walls_and_ground_are_sides_of_the_screen_and_everything_else_is_a_thing()
    {
        Make("A", Base);
        Steps(1);
        Heard();
        var mine = runner.Object.Add<BallShape>();
        Contact With(SceneObject other) => new(mine, other.Get<BallShape>() ?? other.Add<BallShape>(), default, default);
        var wall = new SceneObject("Wall");
        wall.Add<FrustumWall>(w => w.side = FrustumSide.Left);
        var (ground, toy) = (new SceneObject("Ground") { Layer = Layers.Named("Ground") }, new SceneObject("Toy"));

        runner.OnContactStart(With(toy));
        Assert.Equal(("hit Toy", toy), (Heard(), runner.LastCollisionObject));
        runner.OnContactStart(With(wall));
        runner.OnContactStart(With(ground));
        Assert.Equal([FrustumSide.Left, FrustumSide.Bottom], runner.FrustumSidesContacts);
        Assert.Equal(("", null), (Heard(), runner.LastCollisionObject));
        // Whoever stands on the ground keeps the sides that he has touched.
        runner.OnContactEnd(With(wall));
        Assert.Equal([FrustumSide.Left, FrustumSide.Bottom], runner.FrustumSidesContacts);
        runner.OnContactEnd(With(ground));
        Assert.Empty(runner.FrustumSidesContacts);
        Assert.Equal("left Wall, left Ground", Heard());
    }
}
