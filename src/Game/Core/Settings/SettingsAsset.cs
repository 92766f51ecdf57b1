using System.Reflection;
using System.Text.Json;

namespace Game.Core.Settings;

/// <summary>
/// Configuration that comes with the game: <c>CommonSettings.Instance.MusicEnable.Value</c>. The class's one object is read at its first use from
/// the JSON file named like the class with "Data" at its end.
/// </summary>
public abstract class SettingsAsset<T> where T : SettingsAsset<T>, new()
{
    public static T Instance => (T)(SettingsAssets.Loaded.GetValueOrDefault(typeof(T)) ?? (SettingsAssets.Loaded[typeof(T)] = Load()));

    static string ResourceName => typeof(T).Name.EndsWith("Data", StringComparison.Ordinal) ? typeof(T).Name : $"{typeof(T).Name}Data";

    /// <summary>The class's own defaults stand in for a file that is missing or broken, so that the game still runs.</summary>
    static T Load()
    {
        T? asset = null;
        if (Media.Find<string>(ResourceName) is { } text)
            try { asset = Json.Read<T>(text); }
            catch (JsonException e) { Log.Error($"{ResourceName} can't be read: {e.Message}"); }
        asset ??= new T();
        asset.OnLoaded();
        return asset;
    }

    /// <summary>Runs before anybody gets the object: each typed value learns its stored key.</summary>
    protected virtual void OnLoaded()
    {
        var group = typeof(T).GetCustomAttribute<SettingsGroupAttribute>(true)?.Name ?? typeof(T).Name;
        foreach (var field in typeof(T).GetFields(BindingFlags.Public | BindingFlags.Instance))
            if (field.GetCustomAttribute<SettingsValueAttribute>() is { } mark && field.GetValue(this) is IValueInitialise value)
                value.Initialise(group, mark.StoredAs ?? field.Name, mark.Mutable);
    }
}

static class SettingsAssets
{
    /// <summary>Emptied by a test that begins anew.</summary>
    public static readonly Dictionary<Type, object> Loaded = [];
}
