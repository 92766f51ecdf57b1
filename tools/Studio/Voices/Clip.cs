using System.Text.RegularExpressions;

namespace Studio.Voices;

/// <summary>One clip to be spoken. A text may address a boy or a girl: "Ты {готов|готова}?" gives two clips. No text in a language, no clip.</summary>
sealed partial record Clip(string Name, string Speaker, string Language, string Text, string Sounds)
{
    /// <summary>
    /// Columns by tabs: id, speaker, English, Russian. The first row names them; "#" begins a remark. A fifth column may name the sounds of a single word, as the
    /// speaker of that language calls them: "ˈɛm", "e1 m".
    /// </summary>
    public static List<Clip> Read(string table)
    {
        var clips = new List<Clip>();
        var number = 0;
        foreach (var row in File.ReadLines(table))
        {
            if (++number == 1 || row.Length == 0 || row[0] == '#') continue;
            var cells = row.Split('\t');
            if (cells.Length is not (4 or 5)) throw new FormatException($"{table}:{number}: four or five columns are wanted, not {cells.Length}");
            var sounds = cells.Length == 5 ? cells[4] : "";
            foreach (var (language, text) in new[] { ("en", cells[2]), ("ru", cells[3]) })
            {
                if (text.Length == 0) continue;
                clips.Add(new($"{cells[0]}_.{language}", cells[1], language, Forms().Replace(text, "$1"), sounds));
                if (Forms().IsMatch(text)) clips.Add(new($"{cells[0]}_.f.{language}", cells[1], language, Forms().Replace(text, "$2"), sounds));
            }
        }
        return clips;
    }

    /// <summary>The first and the last word that is heard, when only a piece of the line is: "Who likes [ice cream?]" says 2 and 3.</summary>
    public (int First, int Last) Piece
    {
        get
        {
            var (from, to) = (Text.IndexOf('['), Text.IndexOf(']'));
            return from < 0 ? (0, int.MaxValue) : (Words(Text[..from]), Words(Text[..to]) - 1);
        }
    }

    /// <summary>The next line ends the sentence: "Twenty," "five".</summary>
    public bool GoesOn => Text.EndsWith(',') || Text.EndsWith(':');

    /// <summary>English is read as if a hyphen were a space.</summary>
    int Words(string text) => text.Split(Language == "en" ? [' ', '-'] : [' ']).Count(word => word.Any(char.IsLetterOrDigit));

    [GeneratedRegex(@"\{([^|{}]*)\|([^|{}]*)\}")]
    private static partial Regex Forms();
}
