namespace Game.Video;

/// <summary>How long a child may play in a day. There is no limit yet, so nobody has to sleep.</summary>
[RuntimeService(Order = 7)]
public sealed class DayLimitService
{
    /// <summary>Less than three minutes are left.</summary>
    public bool IsSleepVerySoon() => false;
    public void UpdateUnavailableTime(int time) => UserSettings.Instance.UnavailableTime.Value = time;
    /// <summary>Whether it is time to sleep now.</summary>
    public bool ProcessTimersAndCheckSleep(bool skipDirectorCalls, bool checkBothSleepAndGoSleep) => false;
}
