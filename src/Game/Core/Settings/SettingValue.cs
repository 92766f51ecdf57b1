namespace Game.Core.Settings;

/// <summary>What all typed values have in common, whatever they hold.</summary>
public abstract class ValueDrawer;

/// <summary>
/// One setting. The asset gives the default; what was stored goes before it. Only a mutable one is stored when written,
/// any other lives until the program ends.
/// </summary>
public abstract class SettingValue<T> : ValueDrawer, IValueInitialise
{
    internal T value;
    string? name;
    bool permanent;

    private protected SettingValue(T value) => this.value = value;

    public T Value
    {
        get => Storage.HasValue(name) ? Load(Storage, name!) : value;
        set
        {
            if (permanent) Save(Storage, name!, value);
            else this.value = value;
        }
    }

    /// <summary>Back to the default.</summary>
    public void RemoveValue() => Storage.RemoveValue(name);

    public void Initialise(string group, string name, bool mutable) => (this.name, permanent) = (SettingValueUtility.GetName(group, name), mutable);

    static IStorage Storage => OverrideSettingsStorage.Instance;

    private protected abstract T Load(IStorage storage, string name);
    private protected abstract void Save(IStorage storage, string name, T value);

    public override string ToString() => $"{name} = {Value}";
}

public sealed class IntValue(int value = 0) : SettingValue<int>(value)
{
    private protected override int Load(IStorage storage, string name) => storage.GetInt(name);
    private protected override void Save(IStorage storage, string name, int value) => storage.SetInt(name, value);
}

public sealed class FloatValue(float value = 0) : SettingValue<float>(value)
{
    private protected override float Load(IStorage storage, string name) => storage.GetFloat(name);
    private protected override void Save(IStorage storage, string name, float value) => storage.SetFloat(name, value);
}

public sealed class BoolValue(bool value = false) : SettingValue<bool>(value)
{
    private protected override bool Load(IStorage storage, string name) => storage.GetBool(name);
    private protected override void Save(IStorage storage, string name, bool value) => storage.SetBool(name, value);
}

public sealed class StringValue(string value = "") : SettingValue<string>(value)
{
    private protected override string Load(IStorage storage, string name) => storage.GetString(name);
    private protected override void Save(IStorage storage, string name, string value) => storage.SetString(name, value);
}

/// <summary>Stored by the member's name.</summary>
public class EnumValue<T>(T value = default) : SettingValue<T>(value) where T : struct, Enum
{
    private protected override T Load(IStorage storage, string name) => DefaultConverter.ParseEnum<T>(storage.GetString(name));
    private protected override void Save(IStorage storage, string name, T value) => storage.SetString(name, DefaultConverter.ToString(value));
}

public enum Language { None, English, Russian, Spanish, Chinese }
public enum ServerType { Dev, Stage, Prod, Custom }

public sealed class LanguageEnumValue(Language value = default) : EnumValue<Language>(value);
public sealed class ServerTypeValue(ServerType value = default) : EnumValue<ServerType>(value);
