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

    public Atlas? GetAtlas(string atlasKey) => Name(atlasKey) is { } name && Media.TryFind<Atlas>(name, out var atlas) || Media.TryFind(Placeholder, out atlas) ? atlas : null;

    /// <summary>It will soon be needed.</summary>
    public void Prepare(string atlasKey)
    {
        if (Name(atlasKey) is { } name) Media.Prepare<Atlas>(name);
    }

    string? Name(string atlasKey) => AtlasBankItems.Find(i => i.name == atlasKey)?.atlasName;
}
