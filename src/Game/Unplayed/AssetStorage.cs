using Vorn.Data;
using Vorn.Meta;

namespace Game.Unplayed;

public sealed class AssetStorageItem
{
    public string Name = "", Type = "", Value = "";
}

/// <summary>Values inside an asset, as text with the name of their type.</summary>
public sealed class AssetStorage : SettingsAsset<AssetStorage>, IStorage
{
    /// <summary>What the asset holds; while the game runs, <see cref="settings"/> does.</summary>
    public List<AssetStorageItem> data = [];
    readonly Dictionary<string, object> settings = [];

    /// <summary>To be called before the asset is written out.</summary>
    public void OnSaving()
    {
        data.Clear();
        foreach (var (name, value) in settings)
            if (ConvertService.ToString(value.GetType(), value, out var text)) data.Add(new() { Name = name, Type = value.GetType().Name, Value = text });
            else Log.Error($"Error to string, name : {name}");
    }

    protected override void OnLoaded()
    {
        // The converters are registered by the scan.
        MetaService.Initialise();
        settings.Clear();
        foreach (var item in data)
            if (TypeResolver.GetType(item.Type) is not { } type) Log.Error($"Error resolve type : {item.Type}");
            else if (ConvertService.TryParse(type, item.Value, out var value)) settings[item.Name] = value!;
            else Log.Error($"Error parce value : {item.Value} , type : {item.Type}");
    }

    public bool HasValue(string? name)
    {
        if (name is not null) return settings.ContainsKey(name);
        Log.Error("Value name is null");
        return false;
    }

    public void RemoveValue(string? name) { if (name is not null) settings.Remove(name); }
    public void RemoveValues() => settings.Clear();

    public bool GetBool(string name) => Get(name, false);
    public int GetInt(string name) => Get(name, 0);
    public float GetFloat(string name) => Get(name, 0f);
    public string GetString(string name) => Get(name, "");
    public void SetBool(string name, bool value) => settings[name] = value;
    public void SetInt(string name, int value) => settings[name] = value;
    public void SetFloat(string name, float value) => settings[name] = value;
    public void SetString(string name, string? value) => settings[name] = value ?? "";

    T Get<T>(string name, T otherwise) => settings.GetValueOrDefault(name) is T value ? value : otherwise;
}
