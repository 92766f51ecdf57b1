using Game.Flow.Models;

namespace Game.Tests.Application.Reports;

public class StatisticsTests : WallClockTest
{
    protected override bool SeeksTrouble => true;

    readonly AnalyticsMemory told = new();

    public StatisticsTests()
    {
        Statistics.Analytics = told;
        // It only has to be there: the records go nowhere without a ServerService.
        UserSettings.Instance.ServerUrl.Value = "http://127.0.0.1:1";
    }

    [Fact]
    public void Nothing_is_told_before_the_user_has_a_server_and_then_with_the_build()
    {
        UserSettings.Instance.ServerUrl.Value = "";
        Statistics.SendEvent(StatEvent.SelectCar);
        Assert.Empty(told.Events);
        UserSettings.Instance.ServerUrl.Value = "http://127.0.0.1:1";
        Statistics.SendEvent(StatEvent.Error, new() { ["blockId"] = 5, ["why"] = "x" }, skipServerLog: true);
        var (name, parameters) = Assert.Single(told.Events);
        Assert.Equal(("Error", 0, "x", "none"), (name, parameters["blockId"], parameters["why"], parameters["transitionEdition"]));
        Assert.False(told.Available);
    }

    [Fact]
    public void Hours_after_the_course_and_days_after_the_first_start_are_told_once()
    {
        Statistics.Init();
        UserSettings.Instance.TotalPlayTime.Value = 7200.5f;
        Statistics.OnBlockLoaded(1989);
        Statistics.OnBlockLoaded(LocalBlocks.Load("numbers6to10.control")!.id);
        foreach (var played in new[] { 10799, 14401, 14402 })
        {
            UserSettings.Instance.TotalPlayTime.Value = played;
            Statistics.CheckHourlyEvents();
        }
        Assert.Equal(("EndHour", 2), (told.Events.Single().Name, told.Events.Single().Parameters["n"]));

        Now += TimeSpan.FromSeconds(86399);
        Assert.Empty(Statistics.GetRetentionEvents()!);
        Now += TimeSpan.FromSeconds(1);
        Assert.Equal(["D-1"], Statistics.GetRetentionEvents());
        Now += TimeSpan.FromDays(29);
        Assert.Equal(["D-3", "D-7", "D-14", "D-30"], Statistics.GetRetentionEvents());
    }
}
