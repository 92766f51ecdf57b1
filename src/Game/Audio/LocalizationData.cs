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

/// <summary>Texts in both languages that are only written. The words of spoken lines are in the tables beside the clips.</summary>
public sealed class LocalizationData : SettingsAsset<LocalizationData>
{
    public LocalizationLanguageItem[] Items = [];
}
