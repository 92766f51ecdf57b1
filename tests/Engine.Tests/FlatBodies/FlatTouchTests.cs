namespace Engine.Tests.FlatBodies;

/// <summary>Flat touches start and end in pairs like those in space, and a platform lets things pass from below.</summary>
public class FlatTouchTests : WorldTest
{
    static readonly List<string> Told = [];
    public FlatTouchTests() => Told.Clear();

    sealed class Listener : Component
    {
        public Contact Last;
        public Action? Also;
        public override void OnContactStart(Contact c) { Last = c; Tell("hit " + c.Other.Object.Name); }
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
        o.Add<FlatBox>(b => (b.Size, b.Trigger) = (Vector2.One, trigger));
        if (kind is { } k) o.Add<FlatBody>(b => (b.Kind, b.Gravity) = (k, false));
        o.Add<Listener>();
        return o;
    }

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
        // The depth doesn't matter for flat shapes.
        var (a, b) = (Thing("a", new(-5, 0, 3), mover), Thing("b", default, other, trigger));
        Steps(3);
        Assert.Empty(Told);
        a.Position = new(-0.9f, 0, 3);
        Steps(1);
        Assert.Equal(!tells ? [] : trigger ? ["a in b", "b in a"] : ["a hit b", "b hit a"], Told);
        Told.Clear();
        a.Position = new(-5, 0, 3);
        Assert.Equal(!tells ? [] : trigger ? ["a out b", "b out a"] : ["a left b", "b left a"], Told);
        Steps(1);
        Assert.Equal(tells ? 2 : 0, Told.Count);
    }

    [Theory]
    [InlineData("shape off")]
    [InlineData("object off")]
    [InlineData("parent off")]
    [InlineData("destroyed")]
    [InlineData("destroyed now")]
    [InlineData("shape removed")]
    [InlineData("body removed")]
    [InlineData("moved away")]
    [InlineData("parent moved away")]
    [InlineData("not simulated")]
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
            if (how == "shape off") a.Get<FlatBox>()!.Enabled = false;
            if (how == "object off") a.Active = false;
            if (how == "parent off") a.Parent!.Active = false;
            if (how == "destroyed") a.Destroy();
            if (how == "destroyed now") a.DestroyNow();
            if (how == "shape removed") a.Remove(a.Get<FlatBox>()!);
            if (how == "body removed") a.Remove(a.Get<FlatBody>()!);
            if (how == "moved away") a.Position = new(0, 5, 0);
            if (how == "parent moved away") a.Parent!.Position = new(0, 5, 0);
            if (how == "not simulated") a.Get<FlatBody>()!.Simulated = false;
            if (how == "other kind") a.Get<FlatBody>()!.Kind = BodyKind.Kinematic;
            Assert.Equal(trigger ? ["a out b", "b out a"] : ["a left b", "b left a"], Told);
            Told.Clear();
            Steps(2);
            // A thing that has only become another kind still stands there, so the touch is reported again.
            if (how == "other kind") Assert.Equal(trigger ? ["a in b", "b in a"] : ["a hit b", "b hit a"], Told);
            else Assert.Empty(Told);
        }
    }

    [Fact]
    public void Shape_and_body_get_the_speed_before_the_hit()
    {
        var floor = Thing("floor", default, null);
        var root = new SceneObject("root") { Position = new(0, 3, 0) };
        new SceneObject("foot", root).Add<FlatBall>(b => b.Radius = 0.5f);
        root.Add<FlatBody>(b => b.Bounce = 1);
        root.Add<Listener>();
        while (Told.Count == 0) World.Step();
        Assert.Equal(["floor hit foot", "root hit floor"], Told.Order());
        var heard = floor.Get<Listener>()!.Last;
        Assert.Equal(("floor", "foot"), (heard.Mine.Object.Name, heard.Other.Object.Name));
        Assert.InRange(heard.Speed.Y, -6.6f, -5.8f);
        Assert.Equal(0.5f, heard.Point.Y, 0.1f);
        Told.Clear();
        Steps(10);
        Assert.Equal(["floor left foot", "root left floor"], Told.Order());
    }

    [Fact]
    public void A_callback_may_change_everything()
    {
        var (a, b) = (Thing("a", default, BodyKind.Dynamic), Thing("b", new(0.9f, 0, 0), BodyKind.Dynamic));
        var c = Thing("c", new(-0.9f, 0, 0), null, trigger: true);
        a.Get<Listener>()!.Also = () =>
        {
            a.Get<Listener>()!.Also = null;
            b.Get<FlatBody>()!.Kind = BodyKind.Kinematic;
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

    /// <summary>A thing flies up through the platform without a bump and lands on it. Both touches are reported, and their speeds show which is which.</summary>
    [Theory]
    [InlineData("box")]
    [InlineData("edge")]
    public void A_platform_lets_through_who_comes_from_below(string kind)
    {
        var platform = new SceneObject("platform") { Position = new(0, 3, 0) };
        if (kind == "box") platform.Add<FlatBox>(b => (b.Size, b.Center, b.OneWay) = (new(4, 0.4f), new(0, -0.2f), true));
        else platform.Add<FlatEdge>(e => (e.Points, e.OneWay) = ([new(-2, 0), new(2, 0)], true));
        platform.Add<Listener>();
        var jumper = new SceneObject("jumper");
        jumper.Add<FlatCapsule>(c => (c.Radius, c.Height) = (0.4f, 1.6f));
        var body = jumper.Add<FlatBody>(b => (b.LockedTurn, b.Velocity) = (true, new(0, 11)));
        var highest = 0f;
        var speeds = new List<float>();
        platform.Get<Listener>()!.Also = () => { if (Told[^1].Contains("hit")) speeds.Add(platform.Get<Listener>()!.Last.Speed.Y); };
        for (var i = 0; i < 240; i++)
        {
            World.Step();
            highest = MathF.Max(highest, jumper.Position.Y);
        }
        Assert.Equal(11 * 11 / 2 / 9.81f, highest, 0.15f);
        Assert.Equal(3.8f, jumper.Position.Y, 0.03f);
        Assert.True(body.Resting);
        Assert.Equal(["platform hit jumper", "platform left jumper", "platform hit jumper"], Told);
        Assert.True(speeds is [> 5, < -4], string.Join(' ', speeds));
    }

    [Fact]
    public void A_thing_that_turns_back_inside_a_platform_falls_through_it()
    {
        var platform = new SceneObject("platform") { Position = new(0, 3, 0) };
        platform.Add<FlatBox>(b => (b.Size, b.OneWay) = (new(4, 0.4f), true));
        var jumper = new SceneObject("jumper");
        jumper.Add<FlatBall>(c => c.Radius = 0.5f);
        jumper.Add<FlatBody>(b => b.Velocity = new(0, 7.9f));
        Steps(60);
        Assert.InRange(jumper.Position.Y, 2.9f, 3.5f);
        Steps(60);
        Assert.True(jumper.Position.Y < 0);
    }

    [Fact]
    public void Boxes_on_an_interface_touch_without_bodies()
    {
        var canvas = new SceneObject("canvas");
        canvas.Add<Canvas>();
        SceneObject Marker(string name, float x)
        {
            var o = new SceneObject(name, canvas);
            o.Add<Box>(b => b.Size = new(80, 60));
            o.Add<FlatBox>(b => b.Trigger = true);
            o.Add<Listener>();
            o.LocalPosition = new(x, 0, 0);
            return o;
        }
        var (a, _) = (Marker("a", -200), Marker("b", 0));
        // This one has the same coordinates, but in the world.
        Thing("c", default, BodyKind.Static, true);
        Steps(2);
        Assert.Empty(Told);
        a.LocalPosition = new(-79, 0, 0);
        Steps(2);
        Assert.Equal(["a in b", "b in a"], Told);
        a.Get<Box>()!.Size = new(60, 60);
        Steps(2);
        Assert.Equal(["a out b", "b out a"], Told[2..]);
    }

    /// <summary>The things are far apart in the world, but one is behind the other on the screen.</summary>
    [Fact]
    public void Markers_touch_when_their_things_overlap_on_the_screen()
    {
        new SceneObject("eye") { Position = new(0, 0, -10) }.Add<Camera>();
        var canvas = new SceneObject("canvas");
        canvas.Add<Canvas>();
        SceneObject Marked(string name, Vector3 at)
        {
            var thing = new SceneObject(name) { Position = at };
            var marker = new SceneObject("over " + name, canvas);
            marker.Add<Box>(b => b.Size = new(60, 60));
            marker.Add<FlatBox>(b => b.Trigger = true);
            marker.Add<Marker>(m => m.Over = thing);
            marker.Add<Listener>();
            return thing;
        }
        var (near, _) = (Marked("near", new(3, 0, 0)), Marked("far", new(0, 0, 30)));
        Steps(2);
        Assert.Empty(Told);
        near.Position = new(0.1f, 0, 0);
        Steps(1);
        Assert.Equal(["over near in over far", "over far in over near"], Told);
        near.Destroy();
        Steps(2);
        Assert.Equal(4, Told.Count);
        Assert.Equal(["over far"], canvas.Children.Select(c => c.Name));
    }
}
