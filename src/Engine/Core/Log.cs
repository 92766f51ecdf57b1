namespace Engine.Core;

public enum LogLevel { Info, Warning, Error }

/// <summary>The one log. Any thread may write; a line's text is never changed. An error line makes a stage run fail.</summary>
public static class Log
{
    static readonly Lock Gate = new();

    /// <summary>Hears every line; may be called from any thread.</summary>
    public static event Action<LogLevel, string>? Written;
    public static int Errors { get; private set; }

    public static void Info(string text) => Write(LogLevel.Info, text);
    public static void Warning(string text) => Write(LogLevel.Warning, text);
    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>A callback failed: where, what, and the lines of code that led there.</summary>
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

    /// <summary>The form for a terminal; who listens to <see cref="Written"/> decides whether to print.</summary>
    public static void Print(LogLevel level, string text) =>
        (level == LogLevel.Info ? Console.Out : Console.Error).WriteLine(level == LogLevel.Info ? text : $"{level}: {text}");

    internal static void Clear() => Errors = 0;
}
