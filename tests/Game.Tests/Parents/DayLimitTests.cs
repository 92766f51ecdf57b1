using Game.Parents;
using Game.Tests.Application;

namespace Game.Tests.Parents;

public class DayLimitTests : WallClockTest
{
    readonly DayLimitService limit = new();

    static int Unix => (int)Now.ToUnixTimeSeconds();

    /// <summary>Half an hour of play, an hour of sleep. The wake-up is stored as a moment, or 1 when none is due.</summary>
    [Theory]
    [InlineData(1799, 1, false, 1)]
    [InlineData(1800, 1, true, -1)]
    [InlineData(5399, 1, true, -1)]
    [InlineData(5401, 1, false, 1800)]
    public void Play_ends_at_the_limit_and_a_long_absence_is_as_good_as_sleep(int playedSince, int until, bool sleeps, int alive)
    {
        var user = UserSettings.Instance;
        (user.SessionTimeLimit.Value, user.UnavailableTimeLimit.Value, user.UnavailableTime.Value, user.StartSessionTime.Value) = (1800, 3600, until, Unix - playedSince);
        ServiceLocator.Bind([typeof(DayLimitService)], limit);
        limit.StartApp();
        Assert.Equal(alive == 1, limit.IsSleepVerySoon());
        Assert.Equal(sleeps, limit.ProcessTimersAndCheckSleep(true, true));
        Assert.Equal(alive, limit.SecondsAlive);
        // Also who is still finishing something then is offered nothing new.
        Assert.Equal(sleeps || alive == 1, DayLimitService.TooLateToBegin);
        if (!sleeps) return;
        var wakes = user.UnavailableTime.Value;
        Assert.Equal(user.StartSessionTime.Value + 5400, wakes);
        Now += TimeSpan.FromSeconds(wakes - Unix - 1);
        Assert.True(limit.ProcessTimersAndCheckSleep(true, true));
        Now += TimeSpan.FromSeconds(1);
        Assert.False(limit.ProcessTimersAndCheckSleep(true, true));
        Assert.Equal((DayLimitService.SleepStatus.WakeUp.ToString(), Unix), (limit.GetCurrentStatusStr(), user.StartSessionTime.Value));
    }

    /// <summary>Also in the very second in which the day ends.</summary>
    [Theory]
    [InlineData(235, false, false)]
    [InlineData(225, true, false)]
    [InlineData(185, true, true)]
    [InlineData(0, true, true)]
    public void Invitations_end_earlier_than_choices_because_a_child_needs_time_to_follow(int left, bool noInvitation, bool noChoice)
    {
        var user = UserSettings.Instance;
        (user.SessionTimeLimit.Value, user.UnavailableTimeLimit.Value, user.UnavailableTime.Value, user.StartSessionTime.Value) = (1800, 3600, 1, Unix - 1800 + left);
        ServiceLocator.Bind([typeof(DayLimitService)], limit);
        limit.StartApp();
        Assert.Equal((noInvitation, noChoice), (DayLimitService.TooLateToOffer, DayLimitService.TooLateToBegin));
    }

    /// <summary>By the network, or after an empty battery.</summary>
    [Theory]
    [InlineData(-86400)]
    [InlineData(-3600)]
    public void A_clock_that_is_set_back_gives_nobody_a_longer_day_or_night(int seconds)
    {
        var user = UserSettings.Instance;
        (user.SessionTimeLimit.Value, user.UnavailableTimeLimit.Value, user.UnavailableTime.Value, user.StartSessionTime.Value) = (1800, 3600, 1, Unix - 1000);
        limit.StartApp();
        Assert.False(limit.ProcessTimersAndCheckSleep(true, true));
        Now += TimeSpan.FromSeconds(seconds);
        Assert.False(limit.ProcessTimersAndCheckSleep(true, true));
        Assert.Equal(800, limit.SecondsAlive);
        Now += TimeSpan.FromSeconds(800);
        Assert.True(limit.ProcessTimersAndCheckSleep(true, true));
        Now += TimeSpan.FromSeconds(seconds);
        Assert.True(limit.ProcessTimersAndCheckSleep(true, true));
        Assert.Equal(3600, limit.SecondsToWakeUp);
    }

    /// <summary>The battery was empty, and the clock begins in another year.</summary>
    [Fact]
    public void A_clock_that_was_set_back_before_the_start_lets_nobody_sleep_for_years()
    {
        var user = UserSettings.Instance;
        (user.SessionTimeLimit.Value, user.UnavailableTimeLimit.Value, user.UnavailableTime.Value, user.StartSessionTime.Value) = (1800, 3600, Unix + 3000, Unix - 2400);
        Now -= TimeSpan.FromDays(2000);
        limit.StartApp();
        Assert.True(limit.ProcessTimersAndCheckSleep(true, true));
        Assert.Equal(5400, limit.SecondsToWakeUp);
    }

    [Fact]
    public void Parents_and_users_without_a_limit_never_sleep()
    {
        var user = UserSettings.Instance;
        (user.SessionTimeLimit.Value, user.UnavailableTime.Value, user.StartSessionTime.Value) = (1800, 1, Unix - 100000);
        limit.StartApp();
        Assert.False(limit.ProcessTimersAndCheckSleep(true, true));
        (user.UnavailableTime.Value, user.IsParent.Value) = (Unix + 100, true);
        Assert.False(limit.ProcessTimersAndCheckSleep(true, true));
    }

    /// <summary>In the middle of the day, just before its end, or while the friends sleep.</summary>
    [Theory]
    [InlineData(600)]
    [InlineData(1790)]
    [InlineData(2000)]
    public void From_the_moment_on_in_which_parents_claim_the_device_nobody_sleeps(int playedSince)
    {
        var user = UserSettings.Instance;
        (user.SessionTimeLimit.Value, user.UnavailableTimeLimit.Value, user.UnavailableTime.Value, user.StartSessionTime.Value) = (1800, 3600, 1, Unix - playedSince);
        limit.StartApp();
        Steps(2);
        Assert.Equal(playedSince > 1800, limit.IsSleepStatus());
        user.IsParent.Value = true;
        Assert.False(limit.IsSleepVerySoon());
        Now += TimeSpan.FromSeconds(1500);
        Steps(2);
        Assert.False(limit.IsSleepStatus());
    }
}
