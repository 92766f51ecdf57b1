namespace Engine.Tests.Bodies;

/// <summary>Each start of a contact or trigger is followed by its end, whoever moves and however it ends.</summary>
public class TouchTests : WorldTest
{
    static readonly List<string> Told = [];
    public TouchTests() => Told.Clear();

    sealed class Listener : Component
    {
        public Action? Also;
        public override void OnContactStart(Contact c) => Tell("hit " + c.Other.Object.Name);
        public override void OnContactEnd(Contact c) => Tell("left " + c.Other.Object.Name);
        public override void OnTriggerStart(Collider other) => Tell("in " + other.Object.Name);
        public override void OnTriggerEnd(Collider other) => Tell("out " + other.Object.Name);
        void Tell(string what)
        {
            Told.Add($"{Object.Name} {what}");
            Also?.Invoke();
        }
    }

    static SceneObject Thing(string name, Vector3 at, BodyKind? kind, bool trigger = false)
    {
        var o = new SceneObject(name) { Position = at };
        o.Add<BoxShape>(b => (b.Size, b.Trigger) = (Vector3.One, trigger));
        if (kind is { } k) o.Add<Body>(b => (b.Kind, b.Gravity) = (k, false));
        o.Add<Listener>();
        return o;
    }

    /// <summary>Both things, and whether their touch is reported: at least one of them must have a body.</summary>
    public static TheoryData<BodyKind?, BodyKind?, bool, bool> Pairings
    {
        get
        {
            var rows = new TheoryData<BodyKind?, BodyKind?, bool, bool>();
            BodyKind?[] kinds = [null, BodyKind.Static, BodyKind.Kinematic, BodyKind.Dynamic];
            foreach (var a in kinds)
                foreach (var b in kinds)
                    foreach (var trigger in new[] { false, true })
                        rows.Add(a, b, trigger, a is not null || b is not null);
            return rows;
        }
    }

    [Theory, MemberData(nameof(Pairings))]
    public void All_pairs_report_their_start_and_end(BodyKind? mover, BodyKind? other, bool trigger, bool tells)
    {
        var (a, b) = (Thing("a", new(-5, 0, 0), mover), Thing("b", default, other, trigger));
        Steps(3);
        Assert.Empty(Told);
        a.Position = new(-0.9f, 0, 0);
        Steps(1);
        Assert.Equal(!tells ? [] : trigger ? ["a in b", "b in a"] : ["a hit b", "b hit a"], Told);
        Told.Clear();
        a.Position = new(-5, 0, 0);
        Steps(1);
        Assert.Equal(!tells ? [] : trigger ? ["a out b", "b out a"] : ["a left b", "b left a"], Told);
    }

    [Theory]
    [InlineData("collider off")]
    [InlineData("object off")]
    [InlineData("parent off")]
    [InlineData("destroyed")]
    [InlineData("destroyed now")]
    [InlineData("collider removed")]
    [InlineData("body removed")]
    [InlineData("moved away")]
    [InlineData("parent moved away")]
    [InlineData("other kind")]
    public void An_end_caused_by_a_call_is_reported_inside_that_call(string how)
    {
        foreach (var trigger in new[] { false, true })
        {
            World.Clear();
            Told.Clear();
            var (a, b) = (Thing("a", default, BodyKind.Dynamic), Thing("b", new(0.9f, 0, 0), null, trigger));
            a.MoveUnder(new SceneObject("parent"));
            Steps(1);
            Assert.Equal(2, Told.Count);
            Told.Clear();
            if (how == "collider off") a.Get<BoxShape>()!.Enabled = false;
            if (how == "object off") a.Active = false;
            if (how == "parent off") a.Parent!.Active = false;
            if (how == "destroyed") a.Destroy();
            if (how == "destroyed now") a.DestroyNow();
            if (how == "collider removed") a.Remove(a.Get<BoxShape>()!);
            if (how == "body removed") a.Remove(a.Get<Body>()!);
            if (how == "moved away") a.Position = new(0, 5, 0);
            if (how == "parent moved away") a.Parent!.Position = new(0, 5, 0);
            if (how == "other kind") a.Get<Body>()!.Kind = BodyKind.Kinematic;
            Assert.Equal(trigger ? ["a out b", "b out a"] : ["a left b", "b left a"], Told);
            Told.Clear();
            Steps(2);
            // A thing that has only become another kind still stands there, so the touch is reported again.
            if (how == "other kind") Assert.Equal(trigger ? ["a in b", "b in a"] : ["a hit b", "b hit a"], Told);
            else Assert.Empty(Told);
        }
    }

    [Fact]
    public void Collider_and_body_get_the_speed_before_the_hit()
    {
        var floor = Thing("floor", default, null);
        var root = new SceneObject("root") { Position = new(0, 3, 0) };
        new SceneObject("foot", root).Add<BallShape>(b => b.Radius = 0.5f);
        root.Add<Body>(b => b.Bounce = 1);
        root.Add<Listener>();
        Contact heard = default;
        floor.Add<Catcher>(c => c.Caught = contact => heard = contact);
        while (Told.Count == 0) World.Step();
        Assert.Equal(["floor hit foot", "root hit floor"], Told.Order());
        Assert.Equal(("floor", "foot"), (heard.Mine.Object.Name, heard.Other.Object.Name));
        Assert.InRange(heard.Speed.Y, -6.5f, -5.8f);
        Assert.Equal(0.5f, heard.Point.Y, 0.1f);
        Told.Clear();
        Steps(10);
        Assert.Equal(["floor left foot", "root left floor"], Told.Order());
    }

    sealed class Catcher : Component
    {
        public Action<Contact>? Caught;
        public override void OnContactStart(Contact c) => Caught?.Invoke(c);
    }

    [Fact]
    public void A_change_of_parent_does_not_end_a_touch()
    {
        var a = Thing("a", default, BodyKind.Kinematic);
        Thing("b", new(0.9f, 0, 0), null, trigger: true);
        Steps(1);
        a.MoveUnder(new SceneObject("hand") { Position = new(7, 7, 7), Angles = new(30, 0, 60) });
        Steps(3);
        Assert.Equal(["a in b", "b in a"], Told);
    }

    [Fact]
    public void A_callback_may_change_everything()
    {
        var (a, b) = (Thing("a", default, BodyKind.Dynamic), Thing("b", new(0.9f, 0, 0), BodyKind.Dynamic));
        var c = Thing("c", new(-0.9f, 0, 0), null, trigger: true);
        a.Get<Listener>()!.Also = () =>
        {
            a.Get<Listener>()!.Also = null;
            b.Get<Body>()!.Kind = BodyKind.Kinematic;
            c.DestroyNow();
            a.Destroy();
            Thing("d", new(0.9f, 0, 0), BodyKind.Dynamic);
        };
        Assert.Empty(Lines(() => Steps(3)));
        // For each start there is an end, except for the two things that are left.
        int Count(string word) => Told.Count(t => t.Contains(word));
        Assert.Equal(Count(" hit ") + Count(" in ") - 2, Count(" left ") + Count(" out "));
        Assert.Contains("d hit b", Told);
    }

    [Fact]
    public void Resting_together_is_one_contact()
    {
        var floor = new SceneObject("floor") { Position = new(0, -0.5f, 0) };
        floor.Add<BoxShape>(b => b.Size = new(20, 1, 20));
        var all = Enumerable.Range(0, 6).Select(i => Thing($"{i}", new(0, 0.5f + i, 0), BodyKind.Dynamic)).ToArray();
        foreach (var one in all) one.Get<Body>()!.Gravity = true;
        Steps(400);
        Assert.Equal(1 + 5 * 2, Told.Count);
    }

    [Fact]
    public void A_touch_can_be_started_and_ended_by_hand()
    {
        var (a, b) = (Thing("a", default, BodyKind.Dynamic), Thing("b", new(9, 0, 0), null));
        BodyWorld.Raise(a.Get<BoxShape>()!, b.Get<BoxShape>()!, new(0, -3, 0));
        Steps(3);
        Assert.Equal(["a hit b", "b hit a"], Told);
        BodyWorld.Part(a.Get<BoxShape>()!, b.Get<BoxShape>()!);
        Assert.Equal(4, Told.Count);
    }
}
