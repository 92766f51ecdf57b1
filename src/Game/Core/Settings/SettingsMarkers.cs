using Vorn.Meta;

namespace Game.Core.Settings;

/// <summary>Names the group whose name begins the stored keys of a settings class.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SettingsGroupAttribute(string name) : TypeAttribute
{
    public string Name { get; } = name;
}

/// <summary>On a field that holds a typed value.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SettingsValueAttribute : Attribute
{
    /// <summary>What is written survives a restart.</summary>
    public bool Mutable { get; set; }

    /// <summary>For a value that players' stores know by another name than the field's.</summary>
    public string? StoredAs { get; set; }
}

public interface IValueInitialise
{
    void Initialise(string group, string name, bool mutable);
}

public static class SettingValueUtility
{
    public static string GetName(string group, string name) => $"{group}_{name}";
}

/// <summary>Describes one value where several groups are listed.</summary>
public sealed record SettingsValueInfo(string Group, string Name, string Tag, Type Type);

/// <summary>By group, and within a group by name.</summary>
public sealed class SettingsValueInfoComparer : IComparer<SettingsValueInfo>
{
    public static SettingsValueInfoComparer Instance { get; } = new();

    public int Compare(SettingsValueInfo? a, SettingsValueInfo? b)
    {
        var order = NameComparer.Instance.Compare(a?.Group, b?.Group);
        return order != 0 ? order : NameComparer.Instance.Compare(a?.Name, b?.Name);
    }
}
