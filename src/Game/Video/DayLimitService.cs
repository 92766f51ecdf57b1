namespace Game.Video;

/// <summary>How long a child may play in a day. There is no limit yet, so nobody has to sleep.</summary>
[RuntimeService(Order = 7)]
public sealed class DayLimitService
{
    /// <summary>Less than three minutes are left.</summary>
    public bool IsSleepVerySoon() => false;

    /// <summary>Until when the friends sleep; below 0 it follows from the running session.</summary>
    public void UpdateUnavailableTime(int time)
    {
        var user = UserSettings.Instance;
        user.UnavailableTime.Value = time >= 0 ? time : user.StartSessionTime.Value + user.SessionTimeLimit.Value + user.UnavailableTimeLimit.Value;
    }

    /// <summary>Whether it is time to sleep now.</summary>
    public bool ProcessTimersAndCheckSleep(bool skipDirectorCalls, bool checkBothSleepAndGoSleep) => false;
}
