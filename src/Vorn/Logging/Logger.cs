namespace Vorn.Logging;

public enum LoggerType { Info, Warning, Error }

public readonly record struct LogEntry(LoggerType Type, string Text);

public interface ILogger
{
    void AddLog(LoggerType type, string text);
}

/// <summary>
/// The log of the framework itself. Lines are collected until the application has chosen a logger, which then gets all of them. Other code uses <see cref="Log"/>.
/// </summary>
public static class Logger
{
    static volatile ILogger logger = new AccumulateLogger();

    public static void AddInfo(string text) => logger.AddLog(LoggerType.Info, text);
    public static void AddWarning(string text) => logger.AddLog(LoggerType.Warning, text);
    public static void AddError(string text) => logger.AddLog(LoggerType.Error, text);

    public static void SetLogger(ILogger next)
    {
        var replaced = logger;
        logger = next;
        if (replaced is not AccumulateLogger collected) return;
        foreach (var entry in collected.Logs) next.AddLog(entry.Type, entry.Text);
    }
}

public sealed class AccumulateLogger : ILogger
{
    public LinkedList<LogEntry> Logs { get; } = [];

    public void AddLog(LoggerType type, string text)
    {
        lock (Logs) Logs.AddLast(new LogEntry(type, text));
    }
}

/// <summary>Writes the lines to the engine's log.</summary>
public sealed class EngineLogger : ILogger
{
    public void AddLog(LoggerType type, string text)
    {
        if (type == LoggerType.Warning) Log.Warning(text);
        else if (type == LoggerType.Error) Log.Error(text);
        else Log.Info(text);
    }
}
