namespace Game.Application.Services;

public sealed class AtlasBankItem
{
    /// <summary>What the game asks for.</summary>
    public string name = "";
    /// <summary>What lies under media/.</summary>
    public string atlasName = "";
}

/// <summary>Sheets of pictures by what they are for, so that a sheet can be exchanged.</summary>
public sealed class AtlasBank : SettingsAsset<AtlasBank>
{
    const string Placeholder = "placeholder";

    public List<AtlasBankItem> AtlasBankItems = [];

    public Atlas? GetAtlas(string atlasKey)
    {
        var item = AtlasBankItems.Find(i => i.name == atlasKey);
        return item is not null && Media.TryFind<Atlas>(item.atlasName, out var atlas) || Media.TryFind(Placeholder, out atlas) ? atlas : null;
    }
}
