namespace Game.Application.Reports;

/// <summary>A service that counts how families use the game. Only its implementations in this file know which one it is.</summary>
public interface IAnalytics
{
    /// <summary>False: what is told goes nowhere.</summary>
    bool Available { get; }
    /// <summary>With sessions counted by itself, and with the rules that protect children.</summary>
    void Begin(string apiKey);
    void LogEvent(string name, IReadOnlyDictionary<string, object?> parameters);
    void SetUserId(string id);
    void SetProperty(string name, object? value);
    /// <summary>The first value stays.</summary>
    void SetPropertyOnce(string name, object? value);
    void AddToProperty(string name, float value);
}

/// <summary>Used when the build has no such service. It only keeps the last events, for developers.</summary>
public sealed class AnalyticsMemory : IAnalytics
{
    const int Most = 500;

    public Queue<(string Name, Dictionary<string, object?> Parameters)> Events { get; } = new();
    public Dictionary<string, object?> Properties { get; } = [];
    public string? UserId { get; private set; }

    public bool Available => false;

    public void Begin(string apiKey) => Log.Info("Analytics: not available");

    public void LogEvent(string name, IReadOnlyDictionary<string, object?> parameters)
    {
        if (Events.Count == Most) Events.Dequeue();
        Events.Enqueue((name, new(parameters)));
    }

    public void SetUserId(string id) => UserId = id;
    public void SetProperty(string name, object? value) => Properties[name] = value;
    public void SetPropertyOnce(string name, object? value) => Properties.TryAdd(name, value);
    public void AddToProperty(string name, float value) => Properties[name] = Properties.GetValueOrDefault(name) is float before ? before + value : value;
}
