using System.Text.RegularExpressions;

namespace Studio.Voices;

/// <summary>One clip to be spoken. A text may address a boy or a girl: "Ты {готов|готова}?" gives two clips. No text in a language, no clip.</summary>
sealed partial record Clip(string Name, string Speaker, string Language, string Text)
{
    /// <summary>Columns by tabs: id, speaker, English, Russian. The first row names them; "#" begins a remark.</summary>
    public static List<Clip> Read(string table)
    {
        var clips = new List<Clip>();
        var number = 0;
        foreach (var row in File.ReadLines(table))
        {
            if (++number == 1 || row.Length == 0 || row[0] == '#') continue;
            var cells = row.Split('\t');
            if (cells.Length != 4) throw new FormatException($"{table}:{number}: four columns are wanted, not {cells.Length}");
            foreach (var (language, text) in new[] { ("en", cells[2]), ("ru", cells[3]) })
            {
                if (text.Length == 0) continue;
                clips.Add(new($"{cells[0]}_.{language}", cells[1], language, Forms().Replace(text, "$1")));
                if (Forms().IsMatch(text)) clips.Add(new($"{cells[0]}_.f.{language}", cells[1], language, Forms().Replace(text, "$2")));
            }
        }
        return clips;
    }

    [GeneratedRegex(@"\{([^|{}]*)\|([^|{}]*)\}")]
    private static partial Regex Forms();
}
