namespace Game.Audio;

/// <summary>
/// The language of texts and voices: <c>ServiceLocator.Resolve&lt;LocalizationService&gt;()!.CurrentLanguage = Language.Russian;</c>
/// English and Russian have content; each of the others counts as one of these two.
/// </summary>
[RuntimeService(Order = 22), EditorService]
public sealed class LocalizationService : IInitialisable, IStateStart
{
    readonly Dictionary<string, string> texts = new(StringComparer.Ordinal);

    public Signal<Language> LanguageChanged { get; set; } = new();

    /// <summary>Exercises are English. The table of texts stays the child's own meanwhile.</summary>
    public bool DebugEduGameRunning { get; set; }

    public Language CurrentLanguage
    {
        get => DebugEduGameRunning ? Language.English : CommonSettings.Instance.Language.Value;
        set
        {
            var before = CommonSettings.Instance.Language.Value;
            CommonSettings.Instance.Language.Value = value;
            ReloadLanguage();
            if (before != value) LanguageChanged.Send(value);
            Log.Info($"LocalizationService: set language {before}");
        }
    }

    static Language Spoken => ServiceLocator.Resolve<LocalizationService>()?.CurrentLanguage ?? CommonSettings.Instance.Language.Value;

    public void Initialize() => ReloadLanguage();
    public void Shutdown() { }

    public void StartState() { }
    /// <summary>An exercise that was left in the middle could not say that it has ended.</summary>
    public void StopState() => DebugEduGameRunning = false;

    /// <summary>What the server calls the language.</summary>
    public void LocaleCodeUpdated(string? locale) => CurrentLanguage = GetLanguageByString(locale);

    public static Language GetLanguageByString(string? code) => code == "ru" ? Language.Russian : Language.English;

    /// <summary>As the labels of content have it.</summary>
    public static string GetLocaleCode() => Spoken == Language.English ? "en" : "ru";

    // ---- texts ----

    public void ReloadLanguage() => LoadTextTable(texts);

    public void LoadTextTable(Dictionary<string, string> texts)
    {
        texts.Clear();
        if (Array.Find(LocalizationData.Instance.Items, i => i.Language == CurrentLanguage) is not { } language)
        {
            Log.Warning($"Language not found : {CurrentLanguage}");
            return;
        }
        foreach (var item in language.Items) texts[item.Tag] = item.Value;
    }

    /// <summary>A text of the child's own language, or the words of a spoken line.</summary>
    public string GetText(string tag) =>
        texts.TryGetValue(tag, out var text) ? text
            : SpokenLine.Find(tag)?.Text(CommonSettings.Instance.Language.Value == Language.Russian, UserSettings.Instance.Gender.Value == "female") ?? $"[NOT FOUND] : {tag}";

    /// <summary>The few texts that the app needs before any content is there; empty for an unknown key.</summary>
    public string GetLocalString(string? key) => BuiltInTexts.Find(key, CurrentLanguage == Language.Russian);

    // ---- names of clips and pictures ----

    /// <summary>"Menu.Hello" is said in the clip "Menu.Hello_.ru", and to a girl in "Menu.Hello_.f.ru".</summary>
    public string GetAudioFileNameForReply(string tag, string genderPostfix) =>
        DebugSettings.Instance.FastSpeak.Value ? Sounds.Tap : $"{PrefixForLanguage()}{tag}_.{genderPostfix}{PostfixForLanguage()}";

    public string PrefixForLanguage() => "";
    public string PostfixForLanguage() => CurrentLanguage == Language.Russian ? "ru" : "en";

    /// <summary>A picture that shows letters has a second one for English, with "En" at its name's end.</summary>
    public static Picture? GetLocalizedSpriteByCode(string code)
    {
        if (Spoken == Language.English && Media.TryFind<Picture>(code + "En", out var english)) return english;
        return Media.TryFind<Picture>(code, out var picture) ? picture : null;
    }

    public string GetLocalizedImageByString(string code) => CurrentLanguage == Language.Russian ? code : code + "En";
}
