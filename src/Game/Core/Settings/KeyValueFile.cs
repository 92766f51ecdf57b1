using System.Text;
using System.Text.Json;

namespace Game.Core.Settings;

/// <summary>
/// Plain values under text keys in one file, written after each change. A file that can't be read is kept aside, and the state before the last change
/// counts: it never keeps a child from playing, nor from going to bed. A worker sees to it that the disk has that state, so a power cut can only damage the
/// newest one. Two windows of the game may use the same file.
/// </summary>
sealed class KeyValueFile
{
    /// <summary>Milliseconds that a value which changes all the time may wait.</summary>
    const long Patience = 20_000;
    /// <summary>Milliseconds that a change waits for another window, which may hang.</summary>
    const int LongestTurn = 500;

    readonly string path;
    readonly Dictionary<string, object?> waiting = [];
    Dictionary<string, object?> values;
    /// <summary>What stood in the file when this window last read or wrote it.</summary>
    string? known;
    Task keeping = Task.CompletedTask;
    long saved;
    bool warned;

    public KeyValueFile(string path)
    {
        this.path = path;
        values = Read(path) ?? Read(Before) ?? [];
    }

    /// <summary>The state before the last change.</summary>
    string Before => path + ".before";

    /// <returns>Null when there is nothing new that can be read.</returns>
    Dictionary<string, object?>? Read(string path)
    {
        try
        {
            if (!File.Exists(path) || File.ReadAllText(path) is var text && text == known) return null;
            var read = Json.Read<Dictionary<string, object?>>(text) ?? throw new JsonException("it is empty");
            known = text;
            return read;
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} can't be read and is kept as {Path.GetFileName(PutAside(path))}: {e.Message}");
            return null;
        }
    }

    public IReadOnlyDictionary<string, object?> Values => values;

    public bool Has(string key) => values.ContainsKey(key);

    public void Set(string key, object value)
    {
        using var turn = Turn();
        Refresh();
        values[key] = value;
        Save();
    }

    /// <summary>For what changes every second. It is written with the next other change, or after a while.</summary>
    public void SetSoon(string key, object value)
    {
        values[key] = waiting[key] = value;
        if (Environment.TickCount64 - saved > Patience) SaveWaiting();
    }

    void SaveWaiting()
    {
        using var turn = Turn();
        Refresh();
        Save();
    }

    /// <summary>For the end: writes what is still waiting, and waits for the disk.</summary>
    public void Flush()
    {
        if (waiting.Count > 0) SaveWaiting();
        keeping.Wait();
    }

    public void Remove(params ReadOnlySpan<string> keys)
    {
        using var turn = Turn();
        Refresh();
        var changed = false;
        foreach (var key in keys) changed |= values.Remove(key) | waiting.Remove(key);
        if (changed) Save(forgets: true);
    }

    public void Clear()
    {
        using var turn = Turn();
        values.Clear();
        Save(forgets: true);
    }

    /// <summary>One window at a time changes the file. The system ends its turn also after a crash.</summary>
    FileStream? Turn()
    {
        FileStream? turn = null;
        SpinWait.SpinUntil(() =>
        {
            try
            {
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                turn = new(path + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
                return true;
            }
            // Either another window has its turn, or nobody can write here. Then there is nothing to wait for, and saving tells so.
            catch (IOException) { return warned || !File.Exists(path + ".lock"); }
            catch (UnauthorizedAccessException) { return true; }
        }, LongestTurn);
        return turn;
    }

    /// <summary>Takes over what another window has written meanwhile.</summary>
    void Refresh()
    {
        if (Read(path) is not { } now) return;
        values = now;
        foreach (var (key, value) in waiting) values[key] = value;
    }

    /// <param name="forgets">What was removed may be a secret, and leaves the state before, too.</param>
    void Save(bool forgets = false)
    {
        waiting.Clear();
        saved = Environment.TickCount64;
        try
        {
            var now = Json.Write(values, indented: true);
            var before = forgets ? now : known ?? now;
            SafeFile.Write(path, now);
            known = now;
            keeping = keeping.ContinueWith(_ => Keep(before), TaskScheduler.Default);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // On a full disk every write fails; one warning is enough.
            if (!warned) Log.Warning($"{path} can't be written, what changes now is lost at the end: {e.Message}");
            warned = true;
        }
    }

    void Keep(string before)
    {
        try { SafeFile.Write(Before, Encoding.UTF8.GetBytes(before), toDisk: true); }
        // The next change tries again.
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }

    static string PutAside(string path)
    {
        var aside = path + ".broken";
        try { File.Move(path, aside, true); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return path; }
        return aside;
    }
}
