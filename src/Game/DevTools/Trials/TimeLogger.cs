namespace Game.DevTools.Trials;

/// <summary>Writes how long things take: <c>TimeLogger.GetTimeLogger("loading").AddPoint("pictures");</c></summary>
public sealed class TimeLogger
{
    static readonly Dictionary<string, TimeLogger> loggers = [];

    readonly string name;
    double last = Clock.Now;

    TimeLogger(string name)
    {
        this.name = name;
        Log.Info($"TMR {name}, INIT");
    }

    public static TimeLogger Instance() => GetTimeLogger("static");

    /// <summary>Replaces an older one of this name.</summary>
    public static TimeLogger CreateTimeLogger(string key) => loggers[key] = new(key);
    public static TimeLogger GetTimeLogger(string key) => loggers.GetValueOrDefault(key) ?? CreateTimeLogger(key);

    /// <summary>Writes the seconds since the last point.</summary>
    public void AddPoint(string label)
    {
        Log.Info(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"TMR {name}, {label}: {(float)(Clock.Now - last)}"));
        last = Clock.Now;
    }
}
