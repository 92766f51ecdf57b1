namespace Engine.Tests;

/// <summary>Each test begins in an empty world and may not leave an error line behind that it did not ask for.</summary>
public abstract class WorldTest : IDisposable
{
    static WorldTest() => DiskCache.Folder = Path.Combine(Path.GetTempPath(), "wuzo-test-cache");
    protected WorldTest() => World.Clear();

    public virtual void Dispose()
    {
        World.Clear();
        GC.SuppressFinalize(this);
    }

    protected static void Steps(int count, float seconds = 1 / 60f)
    {
        for (var i = 0; i < count; i++) World.Step(seconds);
    }

    /// <summary>The warnings and errors that are written meanwhile.</summary>
    protected static List<string> Lines(Action during)
    {
        var lines = new List<string>();
        void Hear(LogLevel level, string text) { if (level != LogLevel.Info) lock (lines) lines.Add(text); }
        Log.Written += Hear;
        try { during(); }
        finally { Log.Written -= Hear; }
        return lines;
    }
}
