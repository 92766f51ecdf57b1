using System.Text.Json.Serialization;

namespace Game.Audio;

/// <summary>Tools for those who write the bank. The game itself uses none of them.</summary>
public sealed partial class SoundBank
{
    /// <summary>The text that <see cref="ProcessNewNames"/> reads.</summary>
    [JsonIgnore] public List<Sound> NewNames { get; } = [];

    /// <summary>The ids of all replies and numbers, and of the lines around names in longer replies.</summary>
    public HashSet<string> GetAllSounds() =>
    [
        .. CharacterSoundBanks.SelectMany(b => b.Replics.Concat(b.NumberReplics)).SelectMany(u => u.replies),
        .. CharacterSoundBanks.SelectMany(b => b.ListsReplics).SelectMany(u => u.RepliesLists).SelectMany(l => l.SingleElements).Where(e => e.IsName).Select(e => e.replie),
    ];

    /// <summary>Each name with the ids of the lines that say it in the nominative.</summary>
    public Dictionary<string, HashSet<string>> GetAllNamesForLang(Language language) =>
        CharacterSoundBanks.SelectMany(b => b.UserNameLocalizations).Where(l => l.Language == language).SelectMany(l => l.UserNameReplics)
            .GroupBy(u => u.Name).ToDictionary(g => g.Key, g => g.Select(u => u.Im).ToHashSet());

    public List<string>? GetAllSoundsById(CharacterNamesEnum characterName, string s) => Of(characterName)?.Replics.Find(u => u.Name == s)?.replies;

    public List<Sound?> GetSoundsById(string s) => GetSoundNamesById(s).ConvertAll(GetSound);

    public List<string> GetSoundNamesById(string s) => [.. CharacterSoundBanks.SelectMany(b => b.Replics.Find(u => u.Name == s)?.replies ?? [])];

    /// <summary>Adds a name that sounds the same in all cases, to the second language of a bank.</summary>
    public void AddName(string name, string path, int character, Sex sex) =>
        CharacterSoundBanks[character].UserNameLocalizations[1].UserNameReplics.Add(
            new() { Name = name, Im = path, Rod = path, Dat = path, Vin = path, Tvor = path, Pred = path, Sex = sex });

    /// <summary>Logs every reply that has no clip.</summary>
    [Inspected] public void CheckAllSounds()
    {
        foreach (var bank in CharacterSoundBanks)
            foreach (var unit in bank.Replics)
                foreach (var id in unit.replies)
                    if (GetSound(id) is null) Log.Error($"clip not found: {bank.Name} / {unit.Name} / {id}");
    }

    [Inspected] public void NamesToLower()
    {
        foreach (var unit in CharacterSoundBanks.SelectMany(b => b.UserNameLocalizations).SelectMany(l => l.UserNameReplics)) unit.Name = unit.Name.ToLowerInvariant();
    }

    /// <summary>Lists the names in the file names of new clips. A name follows after the twenty letters with which all such files begin.</summary>
    [Inspected] public void ProcessNewNames() =>
        Log.Info(string.Join("\n", NewNames.Where(c => c.Name.Length > 20).Select(c => c.Name[20..].Split('_')[0])));
}
