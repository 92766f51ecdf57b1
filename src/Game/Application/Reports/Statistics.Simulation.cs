/*
 * Plays one invented user's course through Statistics.SendEvent, as a routine that waits after
 * each event. The user id and group are set directly on Analytics and stay there after the run,
 * until something sets others.
 */
namespace Game.Application.Reports;

/// <summary>For developers: the events of an invented user, to try the reports of the analytics service.</summary>
public partial class Statistics
{
    static readonly int[] Way = [1000, 10011, 10021, 10031, 10041, 101001, 1002, 1010, 11011, 11021, 11031, 102001, 11041, 1013, 1020, 12011, 12021, 101001, 12031, 12041, 12051, 1023, 1991];
    static int fakeUser = 2000;

    /// <summary>To be run as a routine; the delay lies between two events.</summary>
    public IEnumerator<Wait> SimulateEvents(float delay, bool allEvents = false)
    {
        // Static, so each run in one process gets an id of its own: 2000, then 2001.
        var id = fakeUser++;
        Log.Info($"SimulateEvents {allEvents} USERID {id}");
        Analytics.SetUserId(DefaultConverter.ToString(id));
        Analytics.SetProperty("groupId", World.Looks.Int(103, 105));
        foreach (var begin in new[] { StatEvent.AppStarted, StatEvent.AppLoaded })
        {
            SendEvent(begin);
            yield return Wait.Seconds(delay);
        }
        // With allEvents nobody leaves early: 2 starting events, the 23 blocks of Way, then EndDay
        // and EndHour with n from 1 to 10, which makes 45 events.
        var leaves = !allEvents && World.Looks.Int(0, 10) > 3;
        foreach (var block in Way.Take(leaves ? World.Looks.Int(1, Way.Length) : Way.Length))
        {
            SendEvent(StatEvent.RunBlock, "blockId", block);
            yield return Wait.Seconds(delay);
        }
        if (leaves) yield break;
        foreach (var each in new[] { StatEvent.EndDay, StatEvent.EndHour })
            for (var (n, last) = (1, allEvents ? 10 : World.Looks.Int(1, 10)); n <= last; n++)
            {
                SendEvent(each, "n", n);
                yield return Wait.Seconds(delay);
            }
    }
}
