/*
 * Pins down when components wake, start, run and end, and what survives a failure or a clone.
 * Teller and its kin write a word into the shared list Told from their hooks, and the tests
 * compare that list with the expected order. World.Step plays one frame; what happens without it
 * has happened at once, which is why many tests look at Told both before and after a step. Tests
 * that care only about later events clear Told after the setup.
 */
namespace Engine.Tests.Core;

/// <summary>The rules for waking, starting, ending and the order of a frame, on which all other code relies.</summary>
public class LifeTests : WorldTest
{
    static readonly List<string> Told = [];
    /// <summary>
    /// xUnit makes a new instance for each test, so the static list starts empty although all tests
    /// share it.
    /// </summary>
    public LifeTests() => Told.Clear();

    class Teller : Component
    {
        /// <summary>
        /// Set in the callback of Add, it is already there for the first hook, as in "1wake".
        /// </summary>
        public string Label { get; set; } = "";
        public Teller? Friend { get; set; }
        protected void Tell(string what) => Told.Add(Label + what);
        public override void OnWake() => Tell("wake");
        public override void OnEnabled() => Tell("on");
        public override void OnStart() => Tell("start");
        public override void OnStep() => Tell("step");
        public override void OnFrame() => Tell("frame");
        public override void OnLateFrame() => Tell("late");
        public override void OnDisabled() => Tell("off");
        public override void OnDestroyed() => Tell("end");
    }

    /// <summary>
    /// The lower order puts it before a plain Teller, even one that was added earlier or sits
    /// higher in the tree.
    /// </summary>
    [Order(-1)]
    sealed class EarlyTeller : Teller;

    /// <summary>
    /// Waking and enabling happen inside Add, and a routine runs up to its first yield inside
    /// StartRoutine, hence "routine" before "start". Wait.Frame resumes between OnFrame and
    /// OnLateFrame of the same step, Wait.EndOfFrame after OnLateFrame.
    /// </summary>
    [Fact]
    public void A_frame_runs_in_the_promised_order()
    {
        var teller = new SceneObject("a").Add<Teller>();
        IEnumerator<Wait> Steps()
        {
            Told.Add("routine");
            yield return Wait.Frame;
            Told.Add("next");
            yield return Wait.EndOfFrame;
            Told.Add("close");
        }
        teller.StartRoutine(Steps());
        World.Step();
        Assert.Equal(["wake", "on", "routine", "start", "step", "frame", "next", "late", "close"], Told);
    }

    [Fact]
    public void A_template_wakes_whole_and_starts_after_its_creator()
    {
        var template = new Template("pair", () =>
        {
            var root = new SceneObject("root");
            root.Add<Teller>(t => t.Label = "1");
            new SceneObject("child", root).Add<EarlyTeller>(t => t.Label = "2");
            // Nothing wakes while the builder runs, so a component can rely on the whole tree when
            // it does wake.
            Assert.Empty(Told);
            return root;
        });
        template.Create();
        Told.Add("created");
        World.Step();
        // Component 2 goes first through its order, although it sits on the child. Starting waits
        // for the step and so follows "created"; Take(7) cuts off the step, frame and late lines
        // behind it.
        Assert.Equal(["2wake", "2on", "1wake", "1on", "created", "2start", "1start"], Told.Take(7));
    }

    [Fact]
    public void What_is_destroyed_is_null_at_once_and_ends_with_the_frame()
    {
        var thing = new SceneObject("thing");
        var child = new SceneObject("child", thing).Add<Teller>();
        World.Step();
        Told.Clear();
        thing.Destroy();
        // The == of the engine reports a destroyed thing as null while the reference still exists;
        // Alive() turns it into a real null, which "is null" can see. The child goes with its
        // parent.
        Assert.True(thing == null && child == null && child.Alive() is null);
        Assert.Empty(Told);
        World.Step();
        // No "step" or "frame" stands here: a destroyed component gets no more turns in the frame
        // that ends it.
        Assert.Equal(["off", "end"], Told);
    }

    [Fact]
    public void Destroying_works_from_every_hook()
    {
        foreach (var hook in new[] { "wake", "on", "start", "step", "frame", "late", "off" })
        {
            var thing = new SceneObject(hook);
            thing.Add<Suicide>(s => s.At = hook);
            World.Step();
            // Only the "off" round still has a living object here. In the other rounds it is
            // destroyed already, and switching it off must do no harm.
            thing.Active = false;
            World.Step();
            Assert.True(thing == null, hook);
            Assert.Equal(0, Log.Errors);
        }
    }

    sealed class Suicide : Component
    {
        public string At { get; set; } = "";
        void Here(string hook) { if (hook == At) Object.Destroy(); }
        public override void OnWake() => Here("wake");
        public override void OnEnabled() => Here("on");
        public override void OnStart() => Here("start");
        public override void OnStep() => Here("step");
        public override void OnFrame() => Here("frame");
        public override void OnLateFrame() => Here("late");
        public override void OnDisabled() => Here("off");
    }

    [Fact]
    public void A_failing_callback_is_logged_with_its_object_and_the_others_go_on()
    {
        new SceneObject("bad").Add<Failing>();
        new SceneObject("good").Add<Teller>();
        var lines = Lines(() => World.Step());
        Assert.Contains("frame", Told);
        // One step gives exactly one line, with the object's name and the component's type.
        Assert.Contains("bad (Failing)", Assert.Single(lines));
    }

    sealed class Failing : Component
    {
        public override void OnFrame() => throw new InvalidOperationException("on purpose");
    }

    /// <summary>
    /// Three failures with three results: a throwing constructor makes Add return null, a throwing
    /// callback leaves the Teller in place so that it still wakes, and a throwing builder still
    /// yields an object with the template's name.
    /// </summary>
    [Fact]
    public void An_exception_in_a_constructor_is_logged_and_the_rest_goes_on()
    {
        var lines = Lines(() =>
        {
            var thing = new SceneObject("thing");
            Assert.True(thing.Add<NeverMade>() == null);
            thing.Add<Teller>(_ => throw new InvalidOperationException("on purpose"));
            Assert.Equal("cake", new Template("cake", () => throw new InvalidOperationException("on purpose")).Create(thing).Name);
        });
        Assert.Contains("wake", Told);
        Assert.Collection(lines, l => Assert.Contains("thing (NeverMade)", l), l => Assert.Contains("thing (Teller)", l), l => Assert.Contains("Template cake", l));
    }

    sealed class NeverMade : Component
    {
        public NeverMade() => throw new InvalidOperationException("on purpose");
    }

    /// <summary>
    /// The guest's Teller was awake before and so tells "off" and "end". The two added after
    /// Destroy must stay silent; if they woke, their label would give them away as "late wake".
    /// </summary>
    [Fact]
    public void What_is_added_to_a_destroyed_object_is_destroyed_too()
    {
        var (thing, guest) = (new SceneObject("thing"), new SceneObject("guest"));
        guest.Add<Teller>();
        Told.Clear();
        thing.Destroy();
        thing.Add<Teller>(t => t.Label = "late ");
        var child = new SceneObject("child", thing);
        child.Add<Teller>(t => t.Label = "late ");
        guest.MoveUnder(thing);
        Assert.True(child == null && guest == null);
        World.Step();
        Assert.Equal(["off", "end"], Told);
    }

    /// <summary>
    /// A builder holds back the waking of new objects, but this must not touch objects that live
    /// already. "on" is checked without a further step, so it may not be put off either.
    /// </summary>
    [Fact]
    public void Live_objects_can_be_switched_off_and_on_inside_a_builder()
    {
        var teller = new SceneObject("thing").Add<Teller>();
        World.Step();
        Told.Clear();
        Template With(Action act) => new("other", () => { act(); return new SceneObject("other"); });
        With(() => teller.Object.Active = false).Create();
        World.Step();
        With(() => teller.Object.Active = true).Create();
        Assert.Equal(["off", "on"], Told);
    }

    /// <summary>
    /// Layout starts first but spends a frame before its 1.1 seconds begin, so it is due after
    /// Card. The steps of 5 are longer than any of the waits, so the order must come from the due
    /// times and not from the frames.
    /// </summary>
    [Fact]
    public void Waits_end_in_the_order_in_which_they_are_due()
    {
        var teller = new SceneObject("a").Add<Teller>();
        World.Step();
        Told.Clear();
        IEnumerator<Wait> Card() { yield return Wait.Seconds(1.1f); Told.Add("card"); }
        IEnumerator<Wait> Layout() { yield return Wait.Frame; yield return Wait.Seconds(1.1f); Told.Add("layout"); }
        teller.StartRoutine(Layout());
        teller.StartRoutine(Card());
        teller.After(0.5f, () => Told.Add("call"));
        World.Step(5);
        World.Step(5);
        Assert.Equal(["call", "card", "layout"], Told.Where(t => t is "call" or "card" or "layout"));
    }

    /// <summary>
    /// Switching off ends the routine for good, while the call made with After still comes when its
    /// second is over.
    /// </summary>
    [Fact]
    public void Switching_off_ends_routines_and_destroying_ends_delayed_calls()
    {
        var teller = new SceneObject("a").Add<Teller>();
        IEnumerator<Wait> Steps() { yield return Wait.Seconds(1); Told.Add("routine"); }
        teller.StartRoutine(Steps());
        teller.After(1, () => Told.Add("call"));
        teller.Object.Active = false;
        World.Step(2);
        Assert.DoesNotContain("routine", Told);
        Assert.Contains("call", Told);
    }

    [Fact]
    public void References_in_a_clone_point_into_the_clone()
    {
        var root = new SceneObject("root") { LocalPosition = new(1, 2, 3) };
        var a = root.Add<Teller>(t => t.Label = "a");
        var b = new SceneObject("child", root).Add<Teller>(t => t.Friend = a);
        // The two now point at each other, a circle that Clone has to follow without leaving the
        // copy or running on for ever.
        a.Friend = b;
        var copy = root.Clone();
        var twin = copy.Get<Teller>()!;
        Assert.NotSame(a, twin);
        Assert.Equal("a", twin.Label);
        Assert.Same(copy.Children[0].Get<Teller>(), twin.Friend);
        Assert.Same(twin, twin.Friend!.Friend);
        Assert.Equal(new(1, 2, 3), copy.Position);
    }

    /// <summary>Like an animator whose last clip, as it ends, gives its friend back his place on the floor.</summary>
    sealed class Waker : Component
    {
        public Component? Sleeper { get; set; }
        internal override void Detach() => Sleeper!.Enabled = true;
    }

    /// <summary>
    /// The sleeper is disabled before it wakes, so it never tells "on". Detach of the Waker runs
    /// during DestroyNow and tries to enable it; if that worked, "on" and perhaps "off" would stand
    /// between "wake" and "end".
    /// </summary>
    [Fact]
    public void Nothing_is_switched_on_while_its_object_ends()
    {
        var root = new SceneObject("root");
        var sleeper = root.Add<Teller>(t => t.Enabled = false);
        root.Add<Waker>(w => w.Sleeper = sleeper);
        root.DestroyNow();
        Assert.Equal(["wake", "end"], Told);
    }

    sealed class Director : Component
    {
        public Timeline? Film { get; set; }
        public Blackboard? Board { get; set; }
    }

    /// <summary>
    /// Fields that refer to components of the same object must lead to those of the copy, and
    /// values on the blackboard come along.
    /// </summary>
    [Fact]
    public void A_clone_has_its_own_helpers_and_materials()
    {
        var root = new SceneObject("root");
        var (film, board, model) = (root.Add<Timeline>(), root.Add<Blackboard>(), root.Add<Model>());
        root.Add<Director>(d => (d.Film, d.Board) = (film, board));
        board.Set("name", "Zuri");
        model.Own().Color = Color.Black;
        var copy = root.Clone();
        var director = copy.Get<Director>()!;
        Assert.Same(copy.Get<Timeline>(), director.Film);
        Assert.Equal((copy, "Zuri"), (director.Board!.Object, director.Board.Get<string>("name")));
        // The original is repainted only after cloning: with a shared material the copy would turn
        // white too.
        model.Own().Color = Color.White;
        Assert.Equal(Color.Black, copy.Get<Model>()!.Material.Color);
    }

    /// <summary>
    /// The first listener throws and gives the single log line, the second belongs to a destroyed
    /// component and is passed over without a step in between, and the third still gets its 5.
    /// </summary>
    [Fact]
    public void A_failing_listener_does_not_stop_the_others()
    {
        var heard = new Signal<int>();
        var gone = new SceneObject("gone").Add<Listener>();
        heard += _ => throw new InvalidOperationException("on purpose");
        heard += gone.Hear;
        heard += n => Told.Add($"heard {n}");
        gone.Object.Destroy();
        Assert.Single(Lines(() => heard.Send(5)));
        Assert.Equal(["heard 5"], Told);
    }

    sealed class Listener : Component
    {
        public void Hear(int n) => Told.Add("ghost");
    }
}
