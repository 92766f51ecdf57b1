namespace Game.Audio;

/// <summary>The language of texts and voices.</summary>
[RuntimeService(Order = 22)]
public sealed class LocalizationService
{
    /// <summary>Voices are English or Russian.</summary>
    public static string GetLocaleCode() => CommonSettings.Instance.Language.Value == Language.English ? "en" : "ru";
}
