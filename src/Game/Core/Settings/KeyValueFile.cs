using System.Text.Json;

namespace Game.Core.Settings;

/// <summary>
/// Plain values under text keys in one file, on the disk after each change. A file that can't be read is kept aside and never keeps a child from playing.
/// </summary>
sealed class KeyValueFile
{
    readonly string path;
    readonly Dictionary<string, object?> values = [];
    bool warned;

    public KeyValueFile(string path)
    {
        this.path = path;
        try
        {
            if (File.Exists(path)) values = Json.Read<Dictionary<string, object?>>(File.ReadAllText(path)) ?? throw new JsonException("it is empty");
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} can't be read and is kept as {Path.GetFileName(PutAside())}: {e.Message}");
        }
    }

    public IReadOnlyDictionary<string, object?> Values => values;

    public bool Has(string key) => values.ContainsKey(key);

    public void Set(string key, object value)
    {
        values[key] = value;
        Save();
    }

    public void Remove(params ReadOnlySpan<string> keys)
    {
        var changed = false;
        foreach (var key in keys) changed |= values.Remove(key);
        if (changed) Save();
    }

    public void Clear()
    {
        values.Clear();
        Save();
    }

    void Save()
    {
        try { SafeFile.Write(path, Json.Write(values, indented: true)); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // On a full disk every write fails; one warning is enough.
            if (!warned) Log.Warning($"{path} can't be written, what changes now is lost at the end: {e.Message}");
            warned = true;
        }
    }

    string PutAside()
    {
        var aside = path + ".broken";
        try { File.Move(path, aside, true); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return path; }
        return aside;
    }
}
