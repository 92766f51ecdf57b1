namespace Game.Core.Settings;

/// <summary>Where typed values are kept. What isn't there reads as zero, false or an empty text.</summary>
public interface IStorage
{
    bool HasValue(string? name);
    void RemoveValue(string? name);
    void RemoveValues();
    bool GetBool(string name);
    void SetBool(string name, bool value);
    int GetInt(string name);
    void SetInt(string name, int value);
    float GetFloat(string name);
    void SetFloat(string name, float value);
    string GetString(string name);
    void SetString(string name, string? value);
}

public static class OverrideSettingsStorage
{
    static PrefsStorage? instance;

    public static IStorage Instance => instance ??= new PrefsStorage();

    /// <summary>The end of the program: all is on the disk. The next use reads the files again, as a new start does.</summary>
    public static void Close()
    {
        instance?.Flush();
        instance = null;
    }
}
