namespace Vorn.Tests.Loop;

public class UpdaterTests : WorldTest
{
    static readonly List<string> Ran = [];

    sealed class Item(string name, Action? more = null) : IUpdatable
    {
        public void ComputeUpdate()
        {
            Ran.Add(name);
            more?.Invoke();
        }
    }

    readonly UpdateService service;
    readonly Item a = new("a"), c = new("c"), d = new("d");

    public UpdaterTests()
    {
        Ran.Clear();
        service = new SceneObject("loop").Add<UpdateService>();
    }

    static string Passes(IUpdatable updater, int count = 1)
    {
        Ran.Clear();
        for (var i = 0; i < count; i++) updater.ComputeUpdate();
        return string.Concat(Ran);
    }

    [Fact]
    public void An_item_can_remove_itself_without_changing_the_order()
    {
        var updater = service.Updater;
        Item b = null!;
        b = new("b", () => updater.RemoveUpdatable(b));
        foreach (var item in new[] { a, b, c, d }) updater.AddUpdatable(item);
        Assert.Equal("abcd", Passes(updater));
        Assert.Equal("acd", Passes(updater));
    }

    [Fact]
    public void Adding_and_removing_take_effect_in_the_same_pass()
    {
        var updater = service.Updater;
        Item b = null!;
        b = new("b", () =>
        {
            updater.RemoveUpdatable(c);
            updater.AddUpdatable(d);
            updater.RemoveUpdatable(b);
        });
        foreach (var item in new[] { a, b, c }) updater.AddUpdatable(item);
        Assert.Equal("abd", Passes(updater));
        Assert.Equal("ad", Passes(updater));
        Assert.ThrowsAny<Exception>(() => updater.RemoveUpdatable(b));
    }

    [Fact]
    public void A_failing_item_does_not_stop_the_others()
    {
        service.Updater.AddUpdatable(new Item("bad", () => throw new InvalidOperationException("on purpose")));
        service.Updater.AddUpdatable(a);
        Assert.Equal(2, Lines(() => Steps(2)).Count);
        Assert.Equal(["bad", "a", "bad", "a"], Ran);
    }

    [Fact]
    public void A_smooth_updater_spreads_its_items_over_the_period()
    {
        var updater = service.OneSecondUpdater;
        Item b = new("b");
        foreach (var item in new[] { a, b, c, d }) updater.AddUpdatable(item);
        Steps(5, 0.25f);
        Assert.Equal("abcda", string.Concat(Ran));
        updater.RemoveUpdatable(c);
        Ran.Clear();
        Clock.Scale = 0;
        Steps(10, 0.25f);
        Assert.Empty(Ran);
        Clock.Scale = 1;
        Steps(8, 0.25f);
        Assert.StartsWith("bdabd", string.Concat(Ran));
    }

    [Fact]
    public void A_delay_updater_starts_at_a_random_moment_and_then_runs_all_items_together()
    {
        var updater = new DelayUpdater(1);
        updater.AddUpdatable(a);
        updater.AddUpdatable(c);
        service.Updater.AddUpdatable(updater);
        Steps(16, 0.25f);
        Assert.InRange(Ran.Count, 6, 8);
        Assert.Equal("acac", string.Concat(Ran)[..4]);
    }

    [Fact]
    public void Each_part_of_the_frame_has_its_updater()
    {
        service.LateUpdater.AddUpdatable(new Item("late"));
        service.FixedUpdater.AddUpdatable(new Item("step"));
        service.Updater.AddUpdatable(new Item("frame"));
        World.Step(Clock.StepTime * 2);
        Assert.Equal(["step", "step", "frame", "late"], Ran);
    }
}
