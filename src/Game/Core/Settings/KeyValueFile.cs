using System.Text.Json;

namespace Game.Core.Settings;

/// <summary>
/// Plain values under text keys in one file, on the disk after each change. A file that can't be read is kept aside, and the state before the last change
/// counts: it never keeps a child from playing, nor from going to bed. Two windows of the game may use the same file.
/// </summary>
sealed class KeyValueFile
{
    /// <summary>Milliseconds that a value which changes all the time may wait.</summary>
    const long Patience = 20_000;

    readonly string path;
    readonly Dictionary<string, object?> waiting = [];
    Dictionary<string, object?> values;
    DateTime seen;
    long saved;
    bool warned;

    public KeyValueFile(string path)
    {
        this.path = path;
        values = Read(path) ?? Read(Before) ?? [];
        seen = File.GetLastWriteTimeUtc(path);
    }

    /// <summary>The state before the last change.</summary>
    string Before => path + ".before";

    static Dictionary<string, object?>? Read(string path)
    {
        try
        {
            return File.Exists(path) ? Json.Read<Dictionary<string, object?>>(File.ReadAllText(path)) ?? throw new JsonException("it is empty") : null;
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
        Refresh();
        values[key] = value;
        Save();
    }

    /// <summary>For what changes every second. It is written with the next other change, or after a while.</summary>
    public void SetSoon(string key, object value)
    {
        values[key] = waiting[key] = value;
        if (Environment.TickCount64 - saved > Patience) Flush();
    }

    /// <summary>Writes what is still waiting.</summary>
    public void Flush()
    {
        if (waiting.Count == 0) return;
        Refresh();
        Save();
    }

    public void Remove(params ReadOnlySpan<string> keys)
    {
        Refresh();
        var changed = false;
        foreach (var key in keys) changed |= values.Remove(key) | waiting.Remove(key);
        if (changed) Forget();
    }

    public void Clear()
    {
        values.Clear();
        Forget();
    }

    /// <summary>What was removed may be a secret. The second time it also leaves the state before.</summary>
    void Forget()
    {
        Save();
        Save();
    }

    /// <summary>Takes over what another window has written meanwhile.</summary>
    void Refresh()
    {
        if (File.GetLastWriteTimeUtc(path) == seen || !File.Exists(path)) return;
        values = Read(path) ?? values;
        foreach (var (key, value) in waiting) values[key] = value;
    }

    void Save()
    {
        waiting.Clear();
        saved = Environment.TickCount64;
        try
        {
            if (File.Exists(path)) File.Move(path, Before, true);
            SafeFile.Write(path, Json.Write(values, indented: true));
            seen = File.GetLastWriteTimeUtc(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // On a full disk every write fails; one warning is enough.
            if (!warned) Log.Warning($"{path} can't be written, what changes now is lost at the end: {e.Message}");
            warned = true;
        }
    }

    static string PutAside(string path)
    {
        var aside = path + ".broken";
        try { File.Move(path, aside, true); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return path; }
        return aside;
    }
}
