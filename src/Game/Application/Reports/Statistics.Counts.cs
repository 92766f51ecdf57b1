namespace Game.Application.Reports;

/// <summary>What happens only once, or once an hour or a day.</summary>
public partial class Statistics
{
    const int FirstLastBlock = 1990, LastLastBlock = 1999, Hour = 3600, Day = 86400;

    static StatSettings Stored => StatSettings.Instance;
    static int UnixNow => TimeUtil.NowTimeStamp();

    /// <summary>Once at the start of the app, before any event.</summary>
    public static void Init()
    {
        Analytics.Begin(BuildParams.Instance.AnalyticsKey);
        if (Stored.InstallAppTimeStamp.Value == 0) Stored.InstallAppTimeStamp.Value = UnixNow;
        var build = BuildParams.Instance;
        foreach (var (key, value) in BuildTexts) Analytics.SetProperty(key, value);
        Analytics.SetProperty("BuildNumber", build.BuildNumber);
        Analytics.SetProperty("ProductionBuild", build.ProdBuild);
        Analytics.SetProperty("DevelopmentInnerBuild", !build.ProdStats);
        CheckDailyEvents();
    }

    /// <summary>The last blocks of the course: from the first of them on, hours and days of play are counted.</summary>
    public static void OnBlockLoaded(int blockId)
    {
        if (blockId is < FirstLastBlock or > LastLastBlock || Stored.LastBlockPlayTimePoint.Value != 0) return;
        Stored.LastBlockPlayTimePoint.Value = (int)UserSettings.Instance.TotalPlayTime.Value;
        Stored.LastBlockDayOfEventSent.Value = App.WallClock().Day;
    }

    public static void CheckHourlyEvents()
    {
        if (Stored.LastBlockPlayTimePoint.Value == 0) return;
        var hours = (int)MathF.Floor((UserSettings.Instance.TotalPlayTime.Value - Stored.LastBlockPlayTimePoint.Value) / Hour);
        if (Stored.LastBlockHourlyEventsCount.Value >= hours) return;
        Stored.LastBlockHourlyEventsCount.Value = hours;
        SendEvent(StatEvent.EndHour, "n", hours);
    }

    static void CheckDailyEvents()
    {
        var today = App.WallClock().Day;
        if (Stored.LastBlockPlayTimePoint.Value == 0 || Stored.LastBlockDayOfEventSent.Value == today) return;
        Stored.LastBlockDayOfEventSent.Value = today;
        SendEvent(StatEvent.EndDay, "n", ++Stored.LastBlockDailyEventsCount.Value);
    }

    /// <summary>Sends what is due: the family still plays after so many days. Null before the first start was noted.</summary>
    public static List<string>? GetRetentionEvents()
    {
        if (Stored.InstallAppTimeStamp.Value == 0) return null;
        var days = (UnixNow - Stored.InstallAppTimeStamp.Value) / (double)Day;
        var due = new List<string>();
        foreach (var (after, sent) in new[]
        {
            (1, Stored.EventSentRetentionD1), (3, Stored.EventSentRetentionD3), (7, Stored.EventSentRetentionD7), (14, Stored.EventSentRetentionD14), (30, Stored.EventSentRetentionD30),
        })
        {
            if (days < after || sent.Value) continue;
            sent.Value = true;
            due.Add($"D-{DefaultConverter.ToString(after)}");
            SendEventPrivate(due[^1], null);
        }
        return due;
    }
}
