using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Studio.Voices;

/// <summary>
/// From a text to its sounds. They are written as in dictionaries, a letter each; capitals are diphthongs: A as in day, I my, O go, W now, Y boy.
/// english.words goes before the big lists, and what no list knows is left to another speaker.
/// </summary>
sealed partial class EnglishWords
{
    public const string Vowels = "AIOQWYaiuæɑɒɔəɛɜɪʊʌᵻɐeo";

    static readonly (string Theirs, string Ours)[] FromEspeak =
    [
        ("a^ɪ", "I"), ("a^ʊ", "W"), ("d^ʒ", "ʤ"), ("e^ɪ", "A"), ("t^ʃ", "ʧ"), ("ɔ^ɪ", "Y"), ("ə^l", "ᵊl"), ("ʲ", "j"), ("o^ʊ", "O"), ("ɜːɹ", "ɜɹ"), ("ɜː", "ɜɹ"), ("ɪ^ə", "iə"),
        ("ː", ""), ("ɚ", "əɹ"), ("r", "ɹ"), ("x", "k"), ("ɐ", "ə"), ("n̩", "ᵊn"), ("l̩", "ᵊl"), ("^", ""),
    ];

    readonly Dictionary<string, string>[] lists;
    readonly ConcurrentDictionary<string, string> guessed = new();

    public EnglishWords(string folder) =>
        lists = [WordList.Read("english.words"), Dictionary(Path.Combine(folder, "us_gold.json")), Dictionary(Path.Combine(folder, "us_silver.json"))];

    public EnglishWords(Dictionary<string, string> list) => lists = [list];

    public string Sounds(string text)
    {
        text = text.Replace("[", "").Replace("]", "").Replace('’', '\'').Replace('-', ' ').Trim();
        // Without a mark at their end short lines are mumbled.
        if (!".!?…,:;".Contains(text[^1])) text += '.';
        var line = "";
        string? following = null;
        // Backwards, since a word may sound differently before a vowel or before a pause.
        foreach (var token in Token().Matches(text).Select(m => m.Value).Reverse())
        {
            if (char.IsLetterOrDigit(token[0]) || token[0] == '\'')
            {
                following = Word(token.Trim('\''), following);
                line = ' ' + following + line;
            }
            else
            {
                following = null;
                line = (token.StartsWith("...") ? "…" : token[0] == '—' ? " —" : token[..1]) + line;
            }
        }
        return line.Trim();
    }

    string Word(string word, string? following)
    {
        var beforeVowel = following is not null && Vowels.Contains(following.TrimStart('ˈ', 'ˌ')[0]);
        return word.ToLowerInvariant() switch
        {
            "a" => "ɐ",
            "an" => "ɐn",
            "the" => beforeVowel ? "ði" : "ðə",
            "to" => following is null ? "tˈu" : beforeVowel ? "tʊ" : "tə",
            "in" => following is null ? "ˈɪn" : "ɪn",
            "i" => "ˌI",
            _ => Known(word) ?? WithEnding(word) ?? guessed.GetOrAdd(word, Guess),
        };
    }

    string? Known(string word)
    {
        foreach (var list in lists)
            foreach (var spelling in new[] { word, word.ToLowerInvariant(), word[..1].ToUpperInvariant() + word[1..].ToLowerInvariant() })
                if (list.TryGetValue(spelling, out var sounds)) return sounds;
        return null;
    }

    /// <summary>Plurals and the like of words that the lists know.</summary>
    string? WithEnding(string word)
    {
        var w = word.ToLowerInvariant();
        string? Without(int letters, string instead = "") => w.Length > letters ? Known(w[..^letters] + instead) : null;
        bool Twice(int ending) => w.Length > ending + 2 && w[^(ending + 1)] == w[^(ending + 2)];

        if (w.EndsWith("'s") || w.EndsWith('s') && !w.EndsWith("ss"))
            if ((Without(w.EndsWith("'s") ? 2 : 1) ?? (w.EndsWith("es") ? Without(2) : null)) is { } one)
                return one + ("ptkfθ".Contains(one[^1]) ? "s" : "szʃʒʧʤ".Contains(one[^1]) ? "ᵻz" : "z");
        if (w.EndsWith("ed"))
            if ((Without(2) ?? Without(1) ?? (Twice(2) ? Without(3) : null)) is { } now)
                return now + ("pkfθʃsʧ".Contains(now[^1]) ? "t" : "td".Contains(now[^1]) ? "ᵻd" : "d");
        if (w.EndsWith("ing"))
            if ((Without(3) ?? Without(3, "e") ?? (Twice(3) ? Without(4) : null)) is { } plain)
                return plain + "ɪŋ";
        return null;
    }

    static string Guess(string word)
    {
        var said = Tools.Run("espeak-ng", "-q", "--ipa", "--tie=^", "-v", "en-us", word).Result;
        var sounds = string.Join(' ', said.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries));
        foreach (var (theirs, ours) in FromEspeak) sounds = sounds.Replace(theirs, ours);
        return sounds;
    }

    /// <summary>A word that sounds differently as a noun and as a verb has a list of its sounds.</summary>
    static Dictionary<string, string> Dictionary(string file)
    {
        using var json = JsonDocument.Parse(File.ReadAllBytes(file));
        return json.RootElement.EnumerateObject().ToDictionary(word => word.Name, word => (word.Value.ValueKind == JsonValueKind.Object ? word.Value.GetProperty("DEFAULT") : word.Value).GetString()!);
    }

    [GeneratedRegex(@"[A-Za-z']+|\d+|[^\sA-Za-z'\d]+")]
    private static partial Regex Token();
}
