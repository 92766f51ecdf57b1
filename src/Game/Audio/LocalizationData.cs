namespace Game.Audio;

public sealed class LocalizationItem
{
    public string Tag = "";
    public string Value = "";
    public string AudioClipName = "";
}

public sealed class LocalizationLanguageItem
{
    public Language Language;
    public LocalizationItem[] Items = [];
}

/// <summary>The texts of both languages: those of its file, and the words of every spoken line.</summary>
public sealed class LocalizationData : SettingsAsset<LocalizationData>
{
    public LocalizationLanguageItem[] Items = [];

    protected override void OnLoaded()
    {
        base.OnLoaded();
        var lines = SpokenLines.All;
        Add(Language.English, lines.Select(l => new LocalizationItem { Tag = l.Id, Value = l.English }));
        Add(Language.Russian, lines.Select(l => new LocalizationItem { Tag = l.Id, Value = l.Russian }));
    }

    void Add(Language language, IEnumerable<LocalizationItem> lines)
    {
        var known = Array.Find(Items, i => i.Language == language);
        if (known is null) Items = [.. Items, known = new() { Language = language }];
        // The file has the last word.
        known.Items = [.. lines, .. known.Items];
    }
}
