using Game.Play;

namespace Game.Tests.Application.Services;

public class TimeTests : WallClockTest
{
    static int Played => (int)MathF.Round(TimersService.AppDeltaTime.Seconds);

    [Fact]
    public void Play_time_counts_once_and_not_in_the_background()
    {
        TimersService.StartApp();
        Pass(5);
        TimersService.StartApp();
        Pass(5);
        Assert.InRange(Played, 9, 10);

        TimersService.Pause(true);
        var before = Played;
        Pass(30);
        TimersService.Pause(false);
        Pass(2);
        Assert.InRange(Played - before, 1, 2);
        // The machine slept with the lid closed.
        Now += TimeSpan.FromHours(8);
        Pass(2);
        Assert.InRange(Played, 11, 15);
        Assert.InRange(UserSettings.Instance.TotalPlayTime.Value, 10, 15);
    }

    [Fact]
    public void A_count_that_cannot_be_true_begins_anew()
    {
        (TimersService.GameDeltaTime.Seconds, TimersService.HouseDeltaTime.Seconds) = (10000, 10001);
        TimersService.StartApp();
        Assert.Equal((10000, 0), (TimersService.GameDeltaTime.Seconds, TimersService.HouseDeltaTime.Seconds));
    }

    /// <summary>In whatever order they end: the last one lets the clock run as it ran before the first.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pauses_that_overlap_stop_the_clock_until_the_last_has_ended(bool parentEndsFirst)
    {
        Clock.Scale = 0.5f;
        PauseGameService.PauseByParent();
        PauseGameService.PauseByOffline();
        PauseGameService.PauseByParent();
        Assert.Equal(0, Clock.Scale);
        if (parentEndsFirst) PauseGameService.ResumeByParent();
        else PauseGameService.ResumeByOffline();
        Assert.Equal(0, Clock.Scale);
        PauseGameService.ResumeByOffline();
        PauseGameService.ResumeByParent();
        Assert.Equal(0.5f, Clock.Scale);
        PauseGameService.ResumeByTransition();
        Assert.Equal(0.5f, Clock.Scale);
    }

    [Fact]
    public void A_muted_device_is_silent()
    {
        var device = new SceneObject("Device").Add<MuteSwitchDetector>();
        device.Object.Add<MasterAudio>();
        World.Step();
        foreach (var (said, volume) in new[] { ("true", 0), ("perhaps", 0), ("False", 1) })
        {
            device.OnMuteStateChanged(said);
            Assert.Equal(volume, SoundGroup.Master.Volume);
        }
    }

    [Fact]
    public void Jumps_are_counted_for_the_game_that_asks()
    {
        var device = new AccelerationService();
        ServiceLocator.Bind([typeof(AccelerationService)], device);
        var game = new SceneObject("Workout").Add<WorkoutGameController>();
        var counter = game.Object.Add<DetectActivityService>(d => d.workoutGameController = game);
        World.Step();
        for (var i = 0; i < 3; i++) device.OnJump.Send();
        Steps(60);
        Assert.Equal((3, 3, 0), (counter.GetActivityCount(ActivityTypeEnum.Jump), game.score, counter.Sits));
        Assert.InRange(counter.GetTimeFromLastActivity(ActivityTypeEnum.Jump), 0.9f, 1.1f);
        counter.Object.DestroyNow();
        device.OnJump.Send();
        Assert.Equal(3, counter.Jumps);
    }
}
