using Game.Flow.Server.Commands;
using Game.Parents;
using Game.Video;

namespace Game.Application.Services;

/// <summary>Seconds of one kind of play that the server doesn't know of yet.</summary>
public sealed class PlayTimer(string name)
{
    public string Name { get; } = name;
    /// <summary>As the server calls it.</summary>
    public string Key { get; } = char.ToLowerInvariant(name[0]) + name[1..];
    public float Seconds { get; set; }
}

/// <summary>
/// How long the app runs and the child plays, by kind. A real second is a real second, also when the world's clock stands still; time in the background
/// counts for nothing.
/// </summary>
public static class TimersService
{
    const float updateInterval = 1;
    /// <summary>Seconds. A larger count must be a mistake: it is reported and begins anew.</summary>
    const float Most = 10000;
    /// <summary>Seconds. A longer gap between two ticks means that the machine slept or its clock was set; it doesn't count as play.</summary>
    const float Asleep = 60;

    static DateTimeOffset lastTime;
    static Routine? ticking;

    public static PlayTimer AppDeltaTime { get; } = new("AppDeltaTime");
    public static PlayTimer ActiveDeltaTime { get; } = new("ActiveDeltaTime");
    public static PlayTimer VideoDeltaTime { get; } = new("VideoDeltaTime");
    public static PlayTimer RewardVideoDeltaTime { get; } = new("RewardVideoDeltaTime");
    public static PlayTimer GameDeltaTime { get; } = new("GameDeltaTime");
    public static PlayTimer ReplayGameDeltaTime { get; } = new("ReplayGameDeltaTime");
    public static PlayTimer EduGameDeltaTime { get; } = new("EduGameDeltaTime");
    public static PlayTimer EduReplayGameDeltaTime { get; } = new("EduReplayGameDeltaTime");
    public static PlayTimer ScenarioDeltaTime { get; } = new("ScenarioDeltaTime");
    public static PlayTimer ReplayScenarioDeltaTime { get; } = new("ReplayScenarioDeltaTime");
    public static PlayTimer HouseDeltaTime { get; } = new("HouseDeltaTime");
    public static PlayTimer ParentDeltaTime { get; } = new("ParentDeltaTime");

    public static IReadOnlyList<PlayTimer> All { get; } =
    [
        AppDeltaTime, ActiveDeltaTime, VideoDeltaTime, RewardVideoDeltaTime, GameDeltaTime, ReplayGameDeltaTime, EduGameDeltaTime, EduReplayGameDeltaTime,
        ScenarioDeltaTime, ReplayScenarioDeltaTime, HouseDeltaTime, ParentDeltaTime,
    ];

    /// <summary>The app may start more than once in a run.</summary>
    public static void StartApp()
    {
        if (ticking is { Running: true }) UpdateTimers();
        Begin();
    }

    public static void Pause(bool pauseStatus)
    {
        if (!pauseStatus) Begin();
        else if (ticking is not null)
        {
            UpdateTimers();
            End();
        }
    }

    static void Begin()
    {
        End();
        lastTime = App.WallClock();
        ticking = ServiceLocator.Resolve<CoroutineService>()?.StartRoutine(Tick());
    }

    static void End()
    {
        ticking?.Stop();
        ticking = null;
    }

    internal static void Clear()
    {
        End();
        foreach (var timer in All) timer.Seconds = 0;
    }

    static IEnumerator<Wait> Tick()
    {
        while (true)
        {
            UpdateTimers();
            yield return Wait.RealSeconds(updateInterval);
        }
    }

    static void UpdateTimers()
    {
        var now = App.WallClock();
        var delta = (float)(now - lastTime).TotalSeconds;
        lastTime = now;
        if (delta is < 0 or > Asleep) delta = 0;

        AppDeltaTime.Seconds += delta;
        CheckTimers();
        if (delta > 0) UserSettings.Instance.TotalPlayTime.Value += delta;
        if (ServiceLocator.Resolve<DayLimitService>()?.IsSleepStatus() == true) return;
        ActiveDeltaTime.Seconds += delta;
        if (ServiceLocator.Resolve<Director>() is { } director && TimerOf(director.TimerMode) is { } timer) timer.Seconds += delta;
        Statistics.CheckHourlyEvents();
    }

    static PlayTimer? TimerOf(DirectorTimerMode mode) => mode switch
    {
        DirectorTimerMode.General => ServiceLocator.Resolve<VideoSceneController>()?.IsVideoPlaying() == true ? VideoDeltaTime : null,
        DirectorTimerMode.Scenario => ScenarioDeltaTime,
        DirectorTimerMode.ScenarioReplay => ReplayScenarioDeltaTime,
        DirectorTimerMode.Game => GameDeltaTime,
        DirectorTimerMode.GameReplay => ReplayGameDeltaTime,
        DirectorTimerMode.EduGame => EduGameDeltaTime,
        DirectorTimerMode.EduGameReplay => EduReplayGameDeltaTime,
        DirectorTimerMode.House => HouseDeltaTime,
        DirectorTimerMode.Parent => ParentDeltaTime,
        DirectorTimerMode.RewardVideo => RewardVideoDeltaTime,
        _ => null,
    };

    static void CheckTimers()
    {
        var message = "";
        foreach (var timer in All)
        {
            if (timer.Seconds <= Most) continue;
            message += $"{timer.Name} {DefaultConverter.ToString(timer.Seconds)}, ";
            timer.Seconds = 0;
        }
        if (message.Length > 0) _ = new ServerCommandError(ErrorType.WrongTime, new Dictionary<string, object?> { ["message"] = message });
    }
}
