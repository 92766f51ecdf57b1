using System.Text.Json.Serialization;

namespace Game.Flow.Blocks;

/// <summary>Boxes with surprises: for each box a list of what may come out.</summary>
public sealed class UnlockContentModel
{
    public bool introMode;
    public ActionConfig? onBackButton;
    public List<List<BoxParams>>? boxes;
}

[JsonConverter(typeof(CustomStringEnumConverter))]
public enum ContentType { None, Module, CharacterItem }

/// <summary>Written as a number.</summary>
public enum ItemContentType { Hat }

public sealed class BoxParams
{
    public ContentType type;
    /// <summary>Read as <see cref="ModuleBoxParams"/> or <see cref="ItemBoxParams"/>.</summary>
    public Dictionary<string, object?>? model;
}

public sealed class ModuleBoxParams
{
    /// <summary>A <see cref="ModuleContentType"/>.</summary>
    public string? moduleType;
    /// <summary>Also the name of its picture.</summary>
    public string? moduleName;
    public ActionConfig? onClick;
}

public sealed class ItemBoxParams
{
    public ItemContentType itemType;
    public string? character;
    public string? itemName;
}
