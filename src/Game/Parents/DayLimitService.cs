using Game.Audio;
using Game.Flow.Server;
using Game.Flow.Server.Commands;
using Game.Ui;

namespace Game.Parents;

/// <summary>
/// How long a child may play in one go: after that the friends sleep for a while, also when the app was closed meanwhile. It decides, the Director carries it
/// out. The limits come with the user's record; one of 0 switches the rule off. All times are whole seconds, moments since 1970.
/// </summary>
[RuntimeService(Order = 7)]
public sealed class DayLimitService
{
    public enum SleepStatus { None, Sleep, GoSleep, Wake, WakeUp }

    /// <summary>Two warnings come before the end, each once in a while.</summary>
    const int FirstWarning = 180, SecondWarning = 60;

    /// <summary>At most so many seconds pass between a child's choice and the beginning of what he has chosen.</summary>
    const int Choosing = 10;

    /// <summary>Seconds from an invitation to the choice of a game, through the menu, for a slow child.</summary>
    const int Following = 40;

    /// <summary>Seconds before a developer's wake-up, so that he can look away from his panel.</summary>
    const float WakeUpDelay = 10;

    bool active, simulateWakeUp;
    SleepStatus currentStatus;
    Routine? routine;
    // What the message says, so that it is written only when it changes; 0 and 0 for none.
    (int Hours, int Minutes) told;
    // What the clock said the last time, 0 before the first.
    int seen;

    public int SecondsToWakeUp { get; set; }
    /// <summary>What is left of the time to play; -1 without a limit.</summary>
    public int SecondsAlive { get; set; } = -1;

    static UserSettings User => UserSettings.Instance;
    static int UnixNow => (int)App.WallClock().ToUnixTimeSeconds();
    static Director? Director => ServiceLocator.Resolve<Director>();

    public void StartApp()
    {
        Log.Info("DLS StartApp");
        active = true;
        Resume();
    }

    public void StopApp()
    {
        if (active) Log.Info("DLS StopApp");
        Pause();
    }

    public void Pause() => routine?.Stop();

    public void Resume()
    {
        Pause();
        // Meanwhile the parents may have chosen another language.
        told = (-1, 0);
        if (active) routine = ServiceLocator.Resolve<CoroutineService>()?.StartRoutine(EachFrame());
    }

    IEnumerator<Wait> EachFrame()
    {
        while (true)
        {
            ProcessTimers(false);
            yield return Wait.Frame;
        }
    }

    public void PlayApp()
    {
        if (active && User.SessionTimeLimit.Value == 0) User.StartSessionTime.Value = UnixNow;
    }

    /// <summary>The time to play begins anew, now or at the given second.</summary>
    public void NewSession(int nowTimeStamp)
    {
        if (!active) return;
        User.StartSessionTime.Value = nowTimeStamp == 0 ? UnixNow : nowTimeStamp;
        ServiceLocator.Resolve<GlobalEventsService>()?.NewSession();
    }

    /// <summary>Whether it is time to sleep now.</summary>
    public bool ProcessTimersAndCheckSleep(bool skipDirectorCalls, bool checkBothSleepAndGoSleep)
    {
        if (!active || User.IsParent.Value) return false;
        var status = ProcessTimers(skipDirectorCalls);
        var sleeps = status == SleepStatus.GoSleep || checkBothSleepAndGoSleep && status == SleepStatus.Sleep;
        Log.Info($"DLS ProcessTimersAndGetSleepStatus {sleeps}");
        return sleeps;
    }

    public bool IsSleepStatus() => active && currentStatus is SleepStatus.Sleep or SleepStatus.GoSleep;

    /// <summary>Less than three minutes are left. Nothing new begins any more: whatever ends now, all go to bed after it.</summary>
    public bool IsSleepVerySoon() => Left is >= 1 and < FirstWarning;

    /// <summary>True when nothing would begin any more that a child chooses now, also when he is still finishing something after bedtime.</summary>
    public static bool TooLateToBegin => IsLate(Choosing);

    /// <summary>True when a child who follows an invitation may come too late. Ask it before you offer him something new.</summary>
    public static bool TooLateToOffer => IsLate(Choosing + Following);

    static bool IsLate(int ahead) => ServiceLocator.Resolve<DayLimitService>() is { } limit && (limit.IsSleepStatus() || limit.Left < FirstWarning + ahead);

    /// <summary>Seconds to play by the clock; null when nobody goes to bed.</summary>
    int? Left => active && !User.IsParent.Value && User.StartSessionTime.Value != 0 && User.SessionTimeLimit.Value != 0 && User.UnavailableTimeLimit.Value != 0
        ? User.StartSessionTime.Value + User.SessionTimeLimit.Value - UnixNow : null;

    public int CurrentSessionPlayTime() => active ? UnixNow - User.StartSessionTime.Value : 0;
    public string GetCurrentStatusStr() => active ? currentStatus.ToString() : "";

    /// <summary>Until when the friends sleep; -1: it follows from the running session.</summary>
    public void UpdateUnavailableTime(int unavailableTime)
    {
        if (!active) return;
        if (unavailableTime == -1)
            unavailableTime = (User.StartSessionTime.Value == 0 ? UnixNow : User.StartSessionTime.Value) + User.SessionTimeLimit.Value + User.UnavailableTimeLimit.Value;
        (User.UnavailableTime.Value, User.UserDirty.Value) = (unavailableTime, true);
        Log.Info($"DLS Sleep unavailableTime: {unavailableTime}");
        _ = new ServerCommandLog(StatEvent.UpdateUser, new() { ["from"] = "UpdateUnavailableTime" });
        // The answer is the server's whole record. What the parents have changed and the server doesn't know yet goes along, or the answer would undo it.
        _ = User.UnsentChanges.Value.Length > 0 ? UserChanges.Send(OnComplete, OnFail, callBackId: 1) : new ServerCommandUser(OnComplete, OnFail, callBackId: 1, unavailableTime: unavailableTime);

        static void OnComplete(ServerCommandBase command) => Log.Info("DLS onComplete");
        static void OnFail(ServerCommandBase command) => Log.Info("DLS onFail");
    }

    SleepStatus ProcessTimers(bool skipDirectorCalls)
    {
        var asleep = MustSleep();
        var slept = currentStatus is SleepStatus.Sleep or SleepStatus.GoSleep;
        currentStatus = asleep ? slept ? SleepStatus.Sleep : SleepStatus.GoSleep : slept ? SleepStatus.WakeUp : SleepStatus.Wake;
        if (!asleep) Warn();
        if (currentStatus != SleepStatus.Wake) UpdateSleepMessage(asleep ? SecondsToWakeUp : 0);
        if (currentStatus == SleepStatus.WakeUp)
        {
            Log.Info($"DLS WakeUp {SecondsToWakeUp}");
            NewSession(0);
            if (!skipDirectorCalls) Director?.WakeUp();
        }
        if (currentStatus == SleepStatus.GoSleep)
        {
            Log.Info($"DLS GoSleep {SecondsToWakeUp}");
            if (!skipDirectorCalls) Director?.GoSleep();
        }
        return currentStatus;
    }

    /// <summary>A clock that is set back, by the network or after an empty battery, takes the session along: or a child would play or wait a day longer.</summary>
    void FollowClock()
    {
        // After an empty battery it may stand before the last session, and the friends would sleep for years.
        if (seen == 0) seen = User.StartSessionTime.Value;
        var back = seen - UnixNow;
        seen = UnixNow;
        if (back < FirstWarning) return;
        Log.Info($"DLS the clock went back by {back} s");
        if (User.StartSessionTime.Value > back) User.StartSessionTime.Value -= back;
        if (User.UnavailableTime.Value > back) User.UnavailableTime.Value -= back;
    }

    bool MustSleep()
    {
        FollowClock();
        var (now, start, until, limit, rest) = (UnixNow, User.StartSessionTime.Value, User.UnavailableTime.Value, User.SessionTimeLimit.Value, User.UnavailableTimeLimit.Value);
        SecondsAlive = -1;
        // Parents may say in the middle of the day, or of the night, that this device is theirs.
        if (User.IsParent.Value) return false;
        if (simulateWakeUp)
        {
            simulateWakeUp = false;
            NewSession(0);
            // Or the next step would send them to bed again.
            if (now < until) UpdateUnavailableTime(now);
            return false;
        }
        SecondsToWakeUp = until - now;
        if (until == 0)
        {
            NewSession(0);
            UpdateUnavailableTime(1);
            return false;
        }
        if (now < until) return true;
        if (until > start)
        {
            NewSession(0);
            return false;
        }
        if (limit == 0 || rest == 0) return false;
        var elapsed = now - start;
        if (start != 0 && elapsed < limit)
        {
            SecondsAlive = limit - elapsed;
            return false;
        }
        // A pause that was longer than the sleep counts as sleep.
        if (start == 0 || elapsed >= limit + rest)
        {
            NewSession(0);
            return false;
        }
        UpdateUnavailableTime(-1);
        SecondsToWakeUp = User.UnavailableTime.Value - now;
        return true;
    }

    /// <summary>Tells parents how long the friends will still sleep; 0 takes the message away.</summary>
    void UpdateSleepMessage(int seconds)
    {
        if (ServiceLocator.Resolve<UIService>()?.GetWindow<UIParentPanel>() is not { } panel) return;
        var (hours, rest) = (seconds / 3600, seconds % 3600);
        // The last minute of an hour already counts as the next hour.
        var say = Director.CurrentBlock?.moduleType != ModuleType.Sleep || seconds <= 0 ? (0, 0) : rest >= 3540 ? (hours + 1, 0) : (hours, rest / 60 + 1);
        if (say == told) return;
        told = say;
        Log.Info($"DLS UpdateSleepMessage {seconds}");
        if (say == (0, 0))
        {
            panel.HideParentMessage();
            return;
        }
        var minutes = $"{say.Item2} {Text("minutes")}";
        panel.ShowParentMessage($"{Text("wuzo_still_sleep")} {(say.Item1 < 1 ? minutes : $"{say.Item1} {Text("hours")} {minutes}")}");

        static string Text(string key) => ServiceLocator.Resolve<LocalizationService>()?.GetLocalString(key) ?? "";
    }

    /// <summary>For developers: soon the friends wake up as if their sleep were over.</summary>
    [Inspected] public void DebugWakeUp() => ServiceLocator.Resolve<CoroutineService>()?.WaitSeconds(WakeUpDelay, () => simulateWakeUp = true);

    void Warn()
    {
        if (SecondsAlive is -1 or > FirstWarning) return;
        var (warning, pause) = SecondsAlive >= SecondWarning ? (GlobalEventType.SleepWarning, FirstWarning) : (GlobalEventType.SleepWarningSoon, SecondWarning);
        if (Math.Abs(StatSettings.Instance.LastSleepWarningTimeStamp.Value - UnixNow) <= pause) return;
        var events = ServiceLocator.Resolve<GlobalEventsService>();
        // Nobody has had time for the first one: it would come too late.
        if (warning == GlobalEventType.SleepWarningSoon) events?.RemoveEvent(GlobalEventType.SleepWarning);
        events?.AddGlobalEvent(warning);
        StatSettings.Instance.LastSleepWarningTimeStamp.Value = UnixNow;
    }
}
