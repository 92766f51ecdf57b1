/*
 * Sends changed values of the user, his play times, or only a question about his limits, and takes
 * in the record that comes back. Values go to "user", a mere question to "user/status", and
 * ParseResponse tells them apart by the address. Play times are noted when they are sent and taken
 * off the timers only after a readable answer. A static switch, shared by these commands, decides
 * whether the times go along.
 */
using Game.Audio;
using Game.Flow.Models;
using Game.Parents;

namespace Game.Flow.Server.Commands;

/// <summary>
/// Tells what has changed of the user and how long he has played; the answer is his record. Without a changed value it only asks how he stands, and that
/// answer may change only his limits and free values.
/// </summary>
public sealed class ServerCommandUser : ServerCommandBase
{
    const string Status = "user/status";
    /// <summary>
    /// The constructor picks these by position, so their order must match the values there.
    /// </summary>
    static readonly string[] Limits = ["sessionTimeLimit", "unavailableTime", "unavailableTimeLimit"];

    /// <summary>
    /// What each timer showed when it was sent.
    /// </summary>
    readonly List<(PlayTimer Timer, float Seconds)> sent = [];
    readonly bool carriesLimits;

    public User? user { get; private set; }

    /// <summary>The play times go along with every other command.</summary>
    public static int timersSentCounters { get; internal set; }

    /// <summary>A value of -1 isn't sent.</summary>
    public ServerCommandUser(Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail, int timeout = 7, int calls = 3, float callDelay = 3, int callBackId = 0,
        int sessionTimeLimit = -1, long unavailableTime = -1, long unavailableTimeLimit = -1, long baseBlockId = -1,
        int timingInitBlock = -1, int timingNextBlock = -1, int timingInterrupt = -1, bool defaultServerTimers = false) : base(onComplete, onFail, timeout, calls, callDelay, callBackId)
    {
        var values = new Dictionary<string, object?>();
        // Transition times go alone: the limits, the base block and the play times are not sent
        // with them, and the switch for play times doesn't move. With defaultServerTimers the
        // object goes out empty.
        if (defaultServerTimers || timingInitBlock != -1)
        {
            values["transitionParams"] = defaultServerTimers ? new Dictionary<string, object?>() : new Dictionary<string, object?>
            {
                ["timingInitBlock"] = new Dictionary<string, object?> { ["time"] = timingInitBlock, ["nextDay"] = false },
                ["timingNextBlock"] = new Dictionary<string, object?> { ["time"] = timingNextBlock, ["nextDay"] = false },
                ["timingInterrupt"] = new Dictionary<string, object?> { ["time"] = timingInterrupt },
            };
            SendJson(values, true);
            return;
        }
        foreach (var (name, value) in new[] { (Limits[0], sessionTimeLimit), (Limits[1], unavailableTime), (Limits[2], unavailableTimeLimit), ("baseBlockId", baseBlockId) })
            if (value != -1) values[name] = value;
        // A chosen locale counts as a changed value, so with it the command goes to "user" even if
        // nothing else was given.
        if (CommonSettings.Instance.LocaleOverride.Value is { Length: > 0 } locale) values["locale"] = locale;
        // Has to be settled before the play times join the values. Otherwise a mere question would
        // count as an update whenever a timer had run.
        var updates = values.Count > 0;
        carriesLimits = Limits.Any(values.ContainsKey);
        if (timersSentCounters == 0) AddPlayTimes(values);
        // Goes 0, 1, 0: the first command brings the times, the second doesn't. It moves when the
        // command is made, whether or not an answer comes.
        timersSentCounters = 1 - timersSentCounters;
        SendJson(values, updates);
    }

    /// <summary>With whatever a page or a game knows of the user.</summary>
    public ServerCommandUser(Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail, Dictionary<string, object?>? requestParams, int callBackId = 0)
        : base(onComplete, onFail, 7, 3, 3, callBackId)
    {
        carriesLimits = HasLimits(requestParams);
        // Copied, because SendJson adds the block's id and would otherwise write it into the
        // caller's dictionary.
        SendJson(new(requestParams ?? []), true);
    }

    /// <summary>
    /// The key's presence decides, also when its value is null.
    /// </summary>
    internal static bool HasLimits(IReadOnlyDictionary<string, object?>? values) => values is not null && Limits.Any(values.ContainsKey);

    void AddPlayTimes(Dictionary<string, object?> values)
    {
        values["activeSessionTime"] = ServiceLocator.Resolve<DayLimitService>()?.CurrentSessionPlayTime() ?? 0;
        foreach (var timer in TimersService.All)
        {
            if (timer.Seconds <= 0) continue;
            // A timer that shows 40 here and 55 when the answer comes keeps 15. If no readable
            // answer comes nothing is taken off, so the 40 can be sent again.
            sent.Add((timer, timer.Seconds));
            values[timer.Key] = timer.Seconds;
        }
    }

    void SendJson(Dictionary<string, object?> values, bool updateValues)
    {
        values["blockId"] = Director.CurrentBlockId;
        SendRequestCommand(updateValues ? "user" : Status, Json.Write(values));
    }

    public override bool ParseResponse()
    {
        if (ConfigDeserializer.DeserializeUser(DataDict!.GetValueOrDefault("user")) is not { } record) return false;
        // After a mere question only three values move into the user already held, and the rest of
        // the answer is dropped. When no user is held yet, the answer's whole record is taken, as
        // after an update.
        if (Url.EndsWith(Status, StringComparison.Ordinal) && UserManager.user is { } held)
        {
            (held.data, held.sessionTimeLimit, held.unavailableTimeLimit) = (record.data, record.sessionTimeLimit, record.unavailableTimeLimit);
            record = held;
        }
        else ServiceLocator.Resolve<ChildNameService>()?.UpdateUserFromServer(record);
        user = record;
        UserManager.UpdateUserFromServer(record, true, carriesLimits);
        // What was played while the question was on its way remains for the next one.
        foreach (var (timer, seconds) in sent) timer.Seconds = MathF.Max(0, timer.Seconds - seconds);
        return true;
    }
}
