using System.Text.Json.Serialization;

namespace Game.Audio;

/// <summary>
/// Finds something for a friend to say about a subject: <c>SoundBank.Instance.GetSoundById(CharacterNamesEnum.Zimble, "CorrectAction")</c>
/// returns another way to praise the child each time.
/// </summary>
public sealed partial class SoundBank : SettingsAsset<SoundBank>
{
    /// <summary>The name for a child whose real name isn't known: "my friend".</summary>
    public const string AnyChild = "drug";

    public List<CharacterSoundBank> CharacterSoundBanks = [];

    /// <summary>The next reply for each friend and group.</summary>
    [JsonIgnore] public Dictionary<CharacterNamesEnum, Dictionary<string, int>> savedIndexes { get; } = [];

    /// <summary>The day and the part of it for which the child has been wished a good one.</summary>
    [JsonIgnore] public (DateTime Day, string Part) Wished { get; set; }

    public CharacterSoundBank? Of(CharacterNamesEnum characterName) => CharacterSoundBanks.Find(b => b.Name == characterName);

    public Sound? GetSound(string? id) => ServiceLocator.Resolve<AudioService>()?.GetVoiceAudioClip(id);

    /// <summary>A reply of the group. The first one is random, and the others follow in order.</summary>
    public Sound? GetSoundById(CharacterNamesEnum characterName, string s)
    {
        if (RepliesFor(characterName, s) is not { Count: > 0 } replies) return null;
        if (!savedIndexes.TryGetValue(characterName, out var places)) savedIndexes[characterName] = places = new(StringComparer.Ordinal);
        var index = places.TryGetValue(s, out var saved) ? saved < replies.Count ? saved : 0 : World.Looks.Int(0, replies.Count);
        places[s] = index + 1;
        return replies[index] is { } id ? GetSound(id) : null;
    }

    /// <summary>The id of any reply of the group.</summary>
    /// <param name="but">Not this one, if there is another.</param>
    public string? GetSoundNameById(CharacterNamesEnum characterName, string s, string? but = null)
    {
        var replies = RepliesFor(characterName, s);
        if (replies.Count > 1) replies = [.. replies.Where(id => id != but)];
        return replies.Count > 0 ? World.Looks.Of(replies) : null;
    }

    IReadOnlyList<string> RepliesFor(CharacterNamesEnum characterName, string s) => SuitingTheChild(Of(characterName)?.Replics.Find(u => u.Name == s)?.replies ?? []);

    /// <summary>
    /// Ask this before you choose one of several lines. Until it is known whether the child is a boy or a girl, Russian ones that tell them apart are left out, unless there are no others.
    /// </summary>
    public static IReadOnlyList<string> SuitingTheChild(IReadOnlyList<string> lines)
    {
        if (CommonSettings.Instance.Language.Value != Language.Russian || UserSettings.Instance.Gender.Value is { Length: > 0 }) return lines;
        string[] forAll = [.. lines.Where(static id => SpokenLine.Find(id) is not { } line || !SpokenLine.Forms().IsMatch(line.Russian))];
        return forAll.Length > 0 ? forAll : lines;
    }

    public ReplicsListUnitElement? GetReplicsListUnitById(CharacterNamesEnum characterName, string s) =>
        Of(characterName)?.ListsReplics.Find(u => u.Name == s) is { RepliesLists: { Count: > 0 } lists } ? World.Looks.Of(lists) : null;

    /// <summary>The clips that say a number: one up to 20 and for whole tens, two for the others ("twenty", "one"). Null above 99.</summary>
    public List<Sound?>? GetSoundsByNumber(CharacterNamesEnum characterName, int number)
    {
        if (number > 99 || Of(characterName) is not { } bank) return null;
        var (tens, ones) = (number / 10, number % 10);
        string[] names = number < 21 ? [DefaultConverter.ToString(number)] : ones == 0 ? [$"{tens}0"] : [$"{tens}0+", $"{ones}"];
        var clips = new List<Sound?>();
        foreach (var name in names)
        {
            if (bank.NumberReplics.Find(u => u.Name == name) is not { replies: [{ } id, ..] }) return null;
            clips.Add(GetSound(id));
        }
        return clips;
    }

    /// <summary>Whether the friends can say this name in the family's language.</summary>
    public bool Knows(string name) => Unit(CommonSettings.Instance.Language.Value, name) is not null;

    /// <summary>The same name in the letters of a language: Masha and Маша. Null when it was never recorded.</summary>
    public string? NameIn(Language language, string name)
    {
        // Parents who have typed "Дмитрий" read that again, although the friends say "Дима".
        if (Unit(language, name) is { } own) return own.Name;
        // "Мария" has two rows: the friends say "Маша", but in English she is "Maria" and not "Masha".
        var known = Unit(Language.English, name) ?? NamesIn(Language.Russian).FindLast(u => IsCalled(u, name));
        return known is null ? null : NamesIn(language).Find(u => u.Im == known.Im)?.Name;
    }

    UserNameReplicsUnit? Unit(Language language, string name) => NamesIn(language).Find(u => IsCalled(u, name));

    static bool IsCalled(UserNameReplicsUnit unit, string name) => string.Equals(Plain(unit.Name), Plain(name), StringComparison.OrdinalIgnoreCase);

    static string Plain(string name) => name.Replace('ё', 'е').Replace('Ё', 'Е');

    List<UserNameReplicsUnit> NamesIn(Language language) =>
        Of(CharacterNamesEnum.Zimble)?.UserNameLocalizations.Find(l => l.Language == language)?.UserNameReplics ?? [];

    /// <summary>What a friend calls the child: by name, or "my friend" when he can't say that name.</summary>
    public Sound? CallChild(CharacterNamesEnum characterName, Case padej = Case.Im) =>
        (UserSettings.Instance.Name.Value is { Length: > 0 } own ? GetNameById(characterName, padej, own) : null) ?? GetNameById(characterName, padej, AnyChild);

    /// <summary>The child's name in the current language, in whichever letters his parents or the server have written it.</summary>
    public Sound? GetNameById(CharacterNamesEnum characterName, Case padej, string name)
    {
        if (Of(characterName) is not { } bank) return Missing($"not find {characterName} replics");
        if (ServiceLocator.Resolve<LocalizationService>() is not { } localization) return Missing("not find localization manager");
        if (bank.UserNameLocalizations.Find(l => l.Language == localization.CurrentLanguage) is not { } names) return Missing("not find localized name");
        name = NameIn(localization.CurrentLanguage, name) ?? name;
        if (names.UserNameReplics.Find(u => string.Equals(u.Name, name, StringComparison.OrdinalIgnoreCase)) is not { } unit) return Missing("not find name");
        var id = padej switch
        {
            Case.Rod => unit.Rod,
            Case.Dat => unit.Dat,
            Case.Vin => unit.Vin,
            Case.Tvor => unit.Tvor,
            Case.Pred => unit.Pred,
            _ => unit.Im,
        };
        if (string.IsNullOrEmpty(id)) return Missing("not find replic id with correct padej");
        return GetSound(id) ?? Missing("not find clip in audio service");

        static Sound? Missing(string what)
        {
            Log.Info($"SoundBank: {what}");
            return null;
        }
    }
}
