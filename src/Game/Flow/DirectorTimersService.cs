using Game.Video;

namespace Game.Flow;

/// <summary>
/// Tells the friends beside a video when to do something by themselves. An event that has fired waits until the scene takes it with
/// <see cref="PopTimerEvent"/>; until then time goes on, but no other event fires.
/// </summary>
[RuntimeService(Order = 9)]
public sealed class DirectorTimersService : IInitialisable, IUpdatable
{
    const float stepTime = 1;
    /// <summary>Seconds between a video's end and the events that waited for it.</summary>
    const int offsetAddon = 3;

    List<ActorConfig>? actors;
    List<TimeEventConfig> extraTimeEvents = [];
    VideoTimersService? videoTimersService;
    // Both timers leave out the time in which they were frozen: timeOffset is the sum of earlier freezes, currentWaitTime the length of the running one.
    float timerFromStartScene, currentStepTimer, timeOffset, currentWaitTime;
    int waitTime;
    bool hasSceneTimers, hasVideoTimers;
    TimeEventConfig? firedEventWaitingForApply;

    /// <summary>The app is put aside, or something lies over the scene.</summary>
    public bool pauseOn { get; set; }
    public Signal<TimeEventConfig> OnTimerUsed { get; set; } = new();

    float Frozen => timeOffset + currentWaitTime;
    VideoTimersService? Video => videoTimersService.Alive() ?? (videoTimersService = ServiceLocator.Resolve<VideoTimersService>());

    public void Initialize() => UpdateService.Instance.Updater.AddUpdatable(this);
    public void Shutdown() => UpdateService.Instance.Updater.RemoveUpdatable(this);

    /// <summary>Begins to count for a block. What is due at once fires here.</summary>
    public void InitTimers(List<ActorConfig> actors)
    {
        timerFromStartScene = 0;
        currentStepTimer = 0;
        timeOffset = 0;
        currentWaitTime = 0;
        waitTime = 0;
        (this.actors, extraTimeEvents, firedEventWaitingForApply, videoTimersService) = (actors, [], null, null);
        var events = actors.SelectMany(actor => actor.timeEvents ?? []).ToArray();
        hasSceneTimers = events.Any(e => e.timerType == TimerType.Scene);
        hasVideoTimers = events.Any(e => e.timerType == TimerType.Video);
        ProcessTimers(0, TimerType.Scene, null);
        if (firedEventWaitingForApply is null) ProcessTimers(0, TimerType.Video, null);
    }

    /// <summary>Counts by the scene's time.</summary>
    public void AddExtraTimer(TimeEventConfig extra)
    {
        Log.Info($"SWUS AddExtraTimer type: {extra.type}, name: {extra.name}, sayReplyId: {extra.sayReplyId}");
        extraTimeEvents.Add(extra);
    }

    public void StopTimers() => actors = null;
    public void PauseTimers(bool enable) => pauseOn = enable;

    /// <summary>Called when a new video begins; the timers no longer wait for the end of the old one.</summary>
    public void DropWaitTimer()
    {
        if (waitTime >= 1 && currentWaitTime > 0) EndFreeze();
    }

    /// <summary>Gives out the event that has fired; the next call gives null.</summary>
    public TimeEventConfig? PopTimerEvent()
    {
        if (firedEventWaitingForApply is not { } fired) return null;
        Log.Info($"SWUS PopTimerEvent {fired}");
        OnTimerUsed.Send(fired);
        firedEventWaitingForApply = null;
        return fired;
    }

    public void ComputeUpdate()
    {
        if (pauseOn || actors is null) return;
        currentStepTimer += Clock.Delta;
        timerFromStartScene += Clock.Delta;
        if (waitTime > 0) currentWaitTime += Clock.Delta;
        if (currentStepTimer < stepTime) return;
        currentStepTimer = 0;
        if (firedEventWaitingForApply is not null) return;
        if (waitTime > 0 && currentWaitTime >= waitTime) EndFreeze();
        ProcessExtraTimers();
        if (hasSceneTimers && firedEventWaitingForApply is null) ProcessSceneTimers();
        if (hasVideoTimers && firedEventWaitingForApply is null) ProcessVideoTimers();
    }

    void EndFreeze()
    {
        timeOffset += currentWaitTime;
        (waitTime, currentWaitTime) = (0, 0);
    }

    public void ProcessSceneTimers() => ProcessTimers(timerFromStartScene - Frozen, TimerType.Scene, null);

    public void ProcessVideoTimers()
    {
        if (Video is { } video)
            ProcessTimers(video.GetVideoTime(VideoTimeType.SceneTime) - Frozen, TimerType.Video, video.GetVideoTime(VideoTimeType.Duration) - video.GetVideoTime(VideoTimeType.ClipTime));
    }

    public void ProcessExtraTimers()
    {
        foreach (var extra in extraTimeEvents)
            if (IsDue(extra, timerFromStartScene - Frozen, TimerType.Scene))
            {
                TimerFound(extra, null);
                return;
            }
    }

    void ProcessTimers(float timer, TimerType timerType, float? timeToVideoEnd)
    {
        foreach (var actor in actors ?? [])
            foreach (var each in actor.timeEvents ?? [])
            {
                each.characterName = actor.name;
                if (!IsDue(each, timer, timerType)) continue;
                TimerFound(each, timeToVideoEnd);
                return;
            }
    }

    static bool IsDue(TimeEventConfig each, float timer, TimerType timerType)
    {
        if (each.timerType != timerType) return false;
        if (each.firedCount == 0) return each.timeout < 1 || timer > each.timeout;
        return each.repeatTimeout >= 1 && timer > each.timeout + (float)each.repeatTimeout * each.firedCount;
    }

    /// <summary>Fires the event. Nobody should speak shortly before a video's end, so there the timers freeze, and the event is checked again afterwards.</summary>
    void TimerFound(TimeEventConfig found, float? timeToVideoEnd)
    {
        if (timeToVideoEnd is { } left && left <= found.freezeTimerUntilVideoEnds)
        {
            // Each check until the end begins the freeze anew, and what has passed of it still counts as frozen.
            EndFreeze();
            (waitTime, currentWaitTime) = ((int)left + offsetAddon, 0);
            Log.Info($"SWUS FreezeTimers for  {DefaultConverter.ToString(left + offsetAddon)}, total offset {DefaultConverter.ToString(timeOffset)} waitTime {waitTime}");
            return;
        }
        Log.Info($"SWUS FireTimer {found}");
        found.firedCount++;
        firedEventWaitingForApply = found;
    }
}
