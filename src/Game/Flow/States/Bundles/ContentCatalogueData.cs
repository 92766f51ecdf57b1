namespace Game.Flow.States.Bundles;

/// <summary>What lies under a label.</summary>
public sealed class ContentEntry
{
    public string label = "";
    /// <summary>Folders below media/.</summary>
    public string[] folders = [];
    public string[] templates = [];
}

/// <summary>Labels of sounds and packs. States need no entry: each is a label for its own scene.</summary>
public sealed class ContentCatalogueData : SettingsAsset<ContentCatalogueData>
{
    public ContentEntry[] entries = [];

    public static ContentEntry? Find(string label) => Array.Find(Instance.entries, entry => entry.label == label);
}
