using System.Text.RegularExpressions;

namespace Studio.Voices;

/// <summary>Puts a "+" before the stressed vowel of words that the Russian speaker doesn't know: russian.words lists them.</summary>
static partial class RussianWords
{
    static readonly Dictionary<string, string> Stressed = WordList.Read("russian.words");

    public static string Spell(string text) => Word().Replace(text.Replace("[", "").Replace("]", "").Replace('—', ','), word => Find(word.Value.ToLowerInvariant()) is { } spelt ? Begin(spelt, word.Value[0]) : word.Value);

    /// <summary>A full stop before a small letter doesn't end a sentence, and both would lose their melody.</summary>
    static string Begin(string spelt, char first) => char.IsUpper(first) && spelt[0] != '/' ? spelt[0] == '+' ? $"+{char.ToUpperInvariant(spelt[1])}{spelt[2..]}" : char.ToUpperInvariant(spelt[0]) + spelt[1..] : spelt;

    /// <summary>"*" stands for up to two letters: "лиам*" is лиам, лиама, лиамом.</summary>
    static string? Find(string word)
    {
        if (Stressed.TryGetValue(word, out var spelt)) return spelt;
        for (var rest = 0; rest <= 2 && rest < word.Length; rest++)
            if (Stressed.TryGetValue(word[..^rest] + "*", out spelt)) return spelt.Replace("*", word[^rest..]);
        return null;
    }

    /// <summary>The words of a spelt line. A cry without a vowel is written in sounds: "/m m m/".</summary>
    [GeneratedRegex(@"/[^/]+/|[^\W\d_][\w'+\-]*|\+[\w'+\-]+")]
    public static partial Regex Spelt();

    [GeneratedRegex(@"[^\W\d_][\w'\-]*")]
    public static partial Regex Word();
}
