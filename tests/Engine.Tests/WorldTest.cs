namespace Engine.Tests;

/// <summary>Each test begins in an empty world. It fails when an error was logged that it didn't ask for.</summary>
public abstract class WorldTest : IDisposable
{
    readonly List<string> unasked = [];
    static int asking;

    /// <summary>True for tests that cause errors on purpose.</summary>
    protected virtual bool SeeksTrouble => false;

    static WorldTest() => DiskCache.Folder = Path.Combine(Path.GetTempPath(), $"wuzo-test-cache-of-{Environment.UserName}");

    protected WorldTest()
    {
        World.Clear();
        Scenes.Forget();
        Log.Written += Watch;
    }

    public virtual void Dispose()
    {
        World.Clear();
        Log.Written -= Watch;
        GC.SuppressFinalize(this);
        Assert.True(unasked.Count == 0 || SeeksTrouble, string.Join("\n", unasked));
    }

    void Watch(LogLevel level, string text) { if (level == LogLevel.Error && asking == 0) unasked.Add(text); }

    protected static void Steps(int count, float seconds = 1 / 60f)
    {
        for (var i = 0; i < count; i++) World.Step(seconds);
    }

    /// <summary>The memory that so many frames ask for, in bytes.</summary>
    protected static long Allocated(int frames)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        Steps(frames);
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    /// <summary>The warnings and errors that are logged during the call.</summary>
    protected static List<string> Lines(Action during)
    {
        var lines = new List<string>();
        void Hear(LogLevel level, string text) { if (level != LogLevel.Info) lock (lines) lines.Add(text); }
        Log.Written += Hear;
        asking++;
        try { during(); }
        finally
        {
            asking--;
            Log.Written -= Hear;
        }
        return lines;
    }
}
