namespace Game.Audio;

/// <summary>The language of texts and voices: <c>ServiceLocator.Resolve&lt;LocalizationService&gt;()!.CurrentLanguage = Language.Russian;</c></summary>
[RuntimeService(Order = 22), EditorService]
public sealed class LocalizationService : IInitialisable
{
    public Signal<Language> LanguageChanged { get; set; } = new();

    public Language CurrentLanguage
    {
        get => CommonSettings.Instance.Language.Value;
        set
        {
            if (CurrentLanguage == value) return;
            CommonSettings.Instance.Language.Value = value;
            LanguageChanged.Send(value);
        }
    }

    public void Initialize() { }
    public void Shutdown() { }

    /// <summary>What the server calls the language.</summary>
    public void LocaleCodeUpdated(string? locale) => CurrentLanguage = locale == "ru" ? Language.Russian : Language.English;

    /// <summary>Voices are English or Russian.</summary>
    public static string GetLocaleCode() => CommonSettings.Instance.Language.Value == Language.English ? "en" : "ru";

    /// <summary>A picture that shows letters has a second one for English, with "En" at its name's end.</summary>
    public static Picture? GetLocalizedSpriteByCode(string code)
    {
        if (GetLocaleCode() == "en" && Media.TryFind<Picture>(code + "En", out var english)) return english;
        return Media.TryFind<Picture>(code, out var picture) ? picture : null;
    }
}
