using Game.Application.Start;
using Game.Tests.Application;
using Game.Video;

namespace Game.Tests.Flow;

public class BlockTimerTests : WallClockTest
{
    readonly DirectorTimersService timers = new();

    public BlockTimerTests()
    {
        World.Step();
        timers.Initialize();
    }

    static TimeEventConfig After(int seconds, string name, int again = 0) => new() { timeout = seconds, repeatTimeout = again, names = [name] };

    void Begin(params TimeEventConfig[] events) => timers.InitTimers([new() { name = CharacterNamesEnum.Zuri, timeEvents = [.. events] }]);

    /// <summary>What fires, and in which second.</summary>
    List<string> Watch(int seconds)
    {
        var told = new List<string>();
        for (var second = 1; second <= seconds; second++)
        {
            Steps(61);
            if (timers.PopTimerEvent() is { } fired) told.Add($"{second} {fired.name}");
        }
        return told;
    }

    [Fact]
    public void Each_event_has_its_time_and_one_comes_after_the_other()
    {
        Begin(After(0, "at once"), After(5, "five"), After(5, "also five"), After(3, "often", again: 10));
        Assert.Equal("at once", timers.PopTimerEvent()?.name);
        Assert.Equal(["3 often", "5 five", "6 also five", "13 often"], Watch(20));
    }

    [Fact]
    public void Nothing_of_the_old_block_comes_in_the_new_one()
    {
        Begin(After(0, "old"));
        Begin(After(4, "new"));
        Assert.Equal(["4 new"], Watch(8));
        timers.pauseOn = true;
        Begin(After(2, "later"));
        Assert.Empty(Watch(5));
        Assert.True(timers.pauseOn);
        timers.pauseOn = false;
        Assert.Equal(["2 later"], Watch(5));
    }

    /// <summary>Each second finds the event that waits for the end once more.</summary>
    [Fact]
    public void While_an_event_waits_for_the_end_of_a_film_the_others_wait_too()
    {
        var film = new SceneObject("Film").Add<VideoTimersService>();
        foreach (var (type, value) in new[] { (VideoTimeType.Duration, 30), (VideoTimeType.ClipTime, 25), (VideoTimeType.SceneTime, 100) }) film.SetVideoTime(type, value);
        Begin(After(4, "scene"), new() { timeout = 20, names = ["film"], timerType = TimerType.Video, freezeTimerUntilVideoEnds = 10 });
        Assert.Empty(Watch(10));
        // Another film begins.
        Steps(10);
        film.SetVideoTime(VideoTimeType.ClipTime, 0);
        timers.DropWaitTimer();
        Assert.Equal(["1 film", "4 scene"], Watch(6));
    }

    /// <summary>A menu lies over the scene, or a friend is in the middle of something.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_window_that_comes_back_does_not_end_a_pause_that_began_before(bool paused)
    {
        ServiceLocator.Bind([typeof(DirectorTimersService)], timers);
        var focus = new SceneObject("Focus").Add<AppFocusService>();
        timers.pauseOn = paused;
        focus.OnAppPause(true);
        Assert.True(timers.pauseOn);
        focus.OnAppPause(false);
        Assert.Equal(paused, timers.pauseOn);
    }
}
