using System.Text.Json;

namespace Game.Core.Settings;

/// <summary>
/// Plain values under text keys in one file, on the disk after each change. A file that can't be read is kept aside, and the one before it counts: it never
/// keeps a child from playing, nor from going to bed. Two windows of the game may use the same file.
/// </summary>
sealed class KeyValueFile
{
    readonly string path;
    Dictionary<string, object?> values = [];
    DateTime written;
    bool warned;

    public KeyValueFile(string path)
    {
        this.path = path;
        values = Read(path) ?? Read(Before) ?? [];
        written = File.GetLastWriteTimeUtc(path);
    }

    /// <summary>As it was before the last change.</summary>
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

    /// <summary>Takes over what another window has written meanwhile.</summary>
    void Refresh()
    {
        if (File.GetLastWriteTimeUtc(path) is var now && now == written) return;
        written = now;
        if (File.Exists(path)) values = Read(path) ?? values;
    }

    public IReadOnlyDictionary<string, object?> Values => values;

    public bool Has(string key) => values.ContainsKey(key);

    public void Set(string key, object value)
    {
        Refresh();
        values[key] = value;
        Save();
    }

    public void Remove(params ReadOnlySpan<string> keys)
    {
        Refresh();
        var changed = false;
        foreach (var key in keys) changed |= values.Remove(key);
        if (!changed) return;
        Save();
        // What was removed may be a secret.
        try { File.Delete(Before); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Warning($"{Before} can't be deleted: {e.Message}"); }
    }

    public void Clear()
    {
        values.Clear();
        Save();
    }

    void Save()
    {
        try
        {
            if (File.Exists(path)) File.Move(path, Before, true);
            SafeFile.Write(path, Json.Write(values, indented: true));
            written = File.GetLastWriteTimeUtc(path);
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
