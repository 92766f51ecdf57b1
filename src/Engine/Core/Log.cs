namespace Engine.Core;

public enum LogLevel { Info, Warning, Error }

/// <summary>The one log. Any thread may write to it. A run of the stage that logs an error fails.</summary>
public static class Log
{
    static readonly Lock Gate = new();

    /// <summary>Raised for every line, possibly on another thread.</summary>
    public static event Action<LogLevel, string>? Written;
    public static int Errors { get; private set; }

    public static void Info(string text) => Write(LogLevel.Info, text);
    public static void Warning(string text) => Write(LogLevel.Warning, text);
    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>Logs that a callback failed: where, why, and the stack trace.</summary>
    public static void Failure(string where, Exception e) => Write(LogLevel.Error, $"{where}: {e}");

    static void Write(LogLevel level, string text)
    {
        lock (Gate)
        {
            if (level == LogLevel.Error) Errors++;
            if (Written is { } heard) heard(level, text);
            else Print(level, text);
        }
    }

    /// <summary>Writes a line to the terminal. Whoever listens to <see cref="Written"/> decides whether to call it.</summary>
    public static void Print(LogLevel level, string text) =>
        (level == LogLevel.Info ? Console.Out : Console.Error).WriteLine(level == LogLevel.Info ? text : $"{level}: {text}");

    internal static void Clear() => Errors = 0;
}
