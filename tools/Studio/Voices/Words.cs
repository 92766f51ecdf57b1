/*
 * Respells the words of a clip from a list for its language, and prints how festival stresses the
 * Russian words that the list lacks. Spell and Show share Find, so a word that Spell would replace
 * isn't shown. Both lists are read once, when the class is first used: a change to them needs a
 * new start.
 */
using System.Text.RegularExpressions;

namespace Studio.Voices;

/// <summary>Spells words the way that the speakers pronounce them right. The lists lie beside this file.</summary>
static partial class Words
{
    static readonly Dictionary<string, string> Russian = Read("russian.words"), English = Read("english.words");

    /// <summary>
    /// A line without a blank or a word listed twice throws.
    /// </summary>
    static Dictionary<string, string> Read(string file) =>
        File.ReadLines(Path.Combine(AppContext.BaseDirectory, "Voices", file)).Where(l => l.Length > 0 && l[0] != '#').Select(l => l.Split(' ', 2)).ToDictionary(w => w[0], w => w[1]);

    public static string Spell(Clip clip)
    {
        var known = clip.Language == "ru" ? Russian : English;
        // The apostrophe is straightened before the search, because Word doesn't match the curly
        // one. Quotes, backslashes and brackets go last, and so also vanish from spellings out of
        // the list.
        return Word().Replace(clip.Text.Replace('’', '\'').Replace("—", ","), word => Find(known, word.Value.ToLowerInvariant()) ?? word.Value).Replace("\\", "").Replace("\"", "").Replace("[", "").Replace("]", "");
    }

    static string? Find(Dictionary<string, string> known, string word)
    {
        if (known.TryGetValue(word, out var spelt)) return spelt;
        // Shorter endings are tried first, and at least one letter has to remain. "лиамом" finds
        // "лиам*" with two letters cut off, and "ом" takes the place of the star.
        for (var rest = 0; rest <= 2 && rest < word.Length; rest++)
            if (known.TryGetValue(word[..^rest] + "*", out spelt)) return spelt.Replace("*", word[^rest..]);
        return null;
    }

    /// <summary>Every Russian word of these clips with the stress that the speaker gives it, for somebody who knows better.</summary>
    public static async Task Show(IEnumerable<Clip> clips)
    {
        var words = clips.Where(c => c.Language == "ru").SelectMany(c => Word().Matches(c.Text)).Select(m => m.Value.ToLowerInvariant()).Distinct().Where(w => Find(Russian, w) is null).Order(StringComparer.Ordinal);
        var script = Path.GetTempFileName();
        // The steps end at Word, so nothing is turned into sound. Each syllable is printed with
        // "!" behind it when stressed, otherwise with a blank.
        await File.WriteAllTextAsync(script, $"""
            (voice_msu_ru_nsh_clunits)
            (define (show word)
              (set! u (eval (list 'Utterance 'Text word)))
              (mapcar (lambda (step) (step u)) (list Initialize Text Token_POS Token POS Phrasify Word))
              (format t "%s " word)
              (mapcar (lambda (syllable)
                (mapcar (lambda (sound) (format t "%s" (item.name sound))) (item.daughters (item.relation syllable 'SylStructure)))
                (format t (if (string-equal (item.feat syllable "stress") "1") "! " " "))) (utt.relation.items u 'Syllable))
              (format t "\n"))
            {string.Join('\n', words.Select(w => $"(show \"{w}\")"))}
            """);
        Console.Write(await Tools.Run("festival", "-b", script));
        File.Delete(script);
    }

    [GeneratedRegex(@"[\p{L}'\-]+")]
    private static partial Regex Word();
}
