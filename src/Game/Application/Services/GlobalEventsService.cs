namespace Game.Application.Services;

public enum GlobalEventType { None, SleepWarning, SleepWarningSoon, SleepWarningInstant, GameWarningInstant, DirtWarning, DirtHardWarning }

/// <summary>Two events of one type are still two.</summary>
public sealed class GlobalEvent(GlobalEventType type)
{
    public GlobalEventType type { get; } = type;
}

/// <summary>
/// Warnings that may interrupt any scene. The sender need not know what is on the screen: the running scene
/// takes the oldest warning when it can and lets a friend say it.
/// </summary>
[RuntimeService(Order = 15)]
public sealed class GlobalEventsService
{
    readonly List<GlobalEvent> pool = [];
    GlobalEvent? lastAsked;

    public void AddGlobalEvent(GlobalEventType eventType)
    {
        pool.Add(new(eventType));
        Log.Info($"SWUS AddGlobalEvent {eventType}, pool size {pool.Count}");
    }

    public bool HasGlobalEvent(GlobalEventType eventType)
    {
        foreach (var waiting in pool) if (waiting.type == eventType) return true;
        return false;
    }

    /// <summary>It stays in the pool until <see cref="EventExecuted"/>.</summary>
    public GlobalEvent? GetEventToExecute()
    {
        if (pool.Count == 0) return null;
        // A warning may wait for many minutes, and scenes ask for it every second.
        if (lastAsked != pool[0]) Log.Info($"SWUS GetEventToExecute {pool.Count}");
        return lastAsked = pool[0];
    }

    public void EventExecuted(GlobalEvent globalEvent)
    {
        Log.Info($"SWUS EventExecuted {globalEvent.type}");
        pool.Remove(globalEvent);
        Log.Info($"SWUS pool size: {pool.Count}");
    }

    /// <summary>Nobody in this scene can say it: it waits for another one, and those behind it come first.</summary>
    public void Postpone(GlobalEvent globalEvent)
    {
        pool.Remove(globalEvent);
        pool.Add(globalEvent);
    }

    public void RemoveEvent(GlobalEventType globalEventType)
    {
        Log.Info($"SWUS RemoveEvent {globalEventType}");
        if (pool.Find(e => e.type == globalEventType) is { } oldest) pool.Remove(oldest);
    }

    /// <summary>A new session of play begins, so warnings about the old one are dropped.</summary>
    public void NewSession()
    {
        pool.Clear();
        Log.Info("SWUS EndSessionEndSession");
    }
}
