namespace Game.Audio;

/// <summary>
/// The language of texts and voices: <c>ServiceLocator.Resolve&lt;LocalizationService&gt;()!.CurrentLanguage = Language.Russian;</c>
/// Only English and Russian have content of their own; each of the other languages uses one of these two.
/// </summary>
[RuntimeService(Order = 22), EditorService]
public sealed class LocalizationService : IInitialisable, IStateStart
{
    [Inspected(Mode = ExecuteMode.EditAndRuntime)] readonly Dictionary<string, string> texts = new(StringComparer.Ordinal);

    public Signal<Language> LanguageChanged { get; set; } = new();

    /// <summary>True during an exercise: the letters and digits that are seen are English. Spoken lines and written texts stay in the child's own language.</summary>
    public bool DebugEduGameRunning { get; set; }

    [Inspected(Mutable = true, Mode = ExecuteMode.EditAndRuntime)]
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

    static Language Seen => ServiceLocator.Resolve<LocalizationService>()?.CurrentLanguage ?? CommonSettings.Instance.Language.Value;

    public void Initialize() => ReloadLanguage();
    public void Shutdown() { }

    public void StartState() { }
    /// <summary>Called when a state ends, because an exercise that was left in the middle can't reset this itself.</summary>
    public void StopState() => DebugEduGameRunning = false;

    /// <summary>Sets the language by the name that the server uses.</summary>
    public void LocaleCodeUpdated(string? locale) => CurrentLanguage = GetLanguageByString(locale);

    public static Language GetLanguageByString(string? code) => code == "ru" ? Language.Russian : Language.English;

    /// <summary>The language as it is written in the labels of content.</summary>
    public static string GetLocaleCode() => Seen == Language.English ? "en" : "ru";

    /// <summary>The family's own language, also during an exercise: whatever is said or written is always in this one.</summary>
    public static string OwnLocaleCode => CommonSettings.Instance.Language.Value == Language.Russian ? "ru" : "en";

    /// <summary>Until the family has chosen a language, the game speaks that of the system. Only the game in its window asks for it: tests and the stage stay English.</summary>
    public static void FollowSystem() => CommonSettings.Instance.Language.value = GetLanguageByString(Machine.Language);

    // ---- texts ----

    public void ReloadLanguage() => LoadTextTable(texts);

    public void LoadTextTable(Dictionary<string, string> texts)
    {
        texts.Clear();
        if (Array.Find(LocalizationData.Instance.Items, i => i.Language == CommonSettings.Instance.Language.Value) is not { } language)
        {
            Log.Warning($"Language not found : {CurrentLanguage}");
            return;
        }
        foreach (var item in language.Items) texts[item.Tag] = item.Value;
    }

    /// <summary>A text in the child's own language, or the words of a spoken line.</summary>
    public string GetText(string tag) =>
        texts.TryGetValue(tag, out var text) ? text
            : SpokenLine.Find(tag)?.Text(CommonSettings.Instance.Language.Value == Language.Russian, UserSettings.Instance.Gender.Value == "female") ?? $"[NOT FOUND] : {tag}";

    /// <summary>One of the few texts that the app needs before any content is loaded; empty for an unknown key.</summary>
    public string GetLocalString(string? key) => BuiltInTexts.Find(key, OwnLocaleCode == "ru");

    // ---- names of clips and pictures ----

    /// <summary>The clip for the line "Menu.Hello" is "Menu.Hello_.ru", and the one for a girl "Menu.Hello_.f.ru".</summary>
    public string GetAudioFileNameForReply(string tag, string genderPostfix) =>
        DebugSettings.Instance.FastSpeak.Value ? Sounds.Tap : $"{PrefixForLanguage()}{tag}_.{genderPostfix}{OwnLocaleCode}";

    public string PrefixForLanguage() => "";
    public string PostfixForLanguage() => CurrentLanguage == Language.Russian ? "ru" : "en";

    /// <summary>The picture for the current language. A picture with letters has an English version whose name ends in "En".</summary>
    public static Picture? GetLocalizedSpriteByCode(string code)
    {
        if (Seen == Language.English && Media.TryFind<Picture>(code + "En", out var english)) return english;
        return Media.TryFind<Picture>(code, out var picture) ? picture : null;
    }

    public string GetLocalizedImageByString(string code) => CurrentLanguage == Language.Russian ? code : code + "En";
}
