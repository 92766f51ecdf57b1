using System.Text.RegularExpressions;

namespace Studio;

/// <summary>One clip to be spoken. A text may address a boy or a girl: "Ты {готов|готова}?" gives two clips.</summary>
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
                clips.Add(new($"{cells[0]}_.{language}", cells[1], language, Forms().Replace(text, "$1")));
                if (Forms().IsMatch(text)) clips.Add(new($"{cells[0]}_.f.{language}", cells[1], language, Forms().Replace(text, "$2")));
            }
        }
        return clips;
    }

    [GeneratedRegex(@"\{([^|{}]*)\|([^|{}]*)\}")]
    private static partial Regex Forms();
}

/// <summary>
/// How a character sounds: the throat stays near the speaker's own, or words get lost; pitch (Hz), range of the melody and slowness tell them apart.
/// </summary>
sealed record Manner(double Throat, int Pitch, double Range, double Slowness)
{
    const int Recipe = 1;  // count up to have everything spoken anew

    static readonly Dictionary<string, Manner> Known = new()
    {
        ["Zimble"] = new(1.05, 250, 1.4, 1.08),
        ["Zuri"] = new(1.06, 290, 1.7, 1.00),
        ["Vavo"] = new(0.86, 140, 1.5, 1.12),
        ["Red"] = new(1.08, 335, 1.5, 0.95),
    };

    public static Manner Of(Clip clip)
    {
        var manner = Known.GetValueOrDefault(clip.Speaker) ?? throw new FormatException($"Nobody knows how {clip.Speaker} speaks");
        // The Russian speaker is a man: his throat must grow smaller to become one of ours.
        return clip.Language == "ru" ? manner with { Throat = manner.Throat * 1.12, Range = manner.Range * 0.8, Slowness = manner.Slowness * 0.97 } : manner;
    }

    public string Key(Clip clip) => Convert.ToHexString(System.Security.Cryptography.MD5.HashData(System.Text.Encoding.UTF8.GetBytes($"{Recipe}|{this}|{clip.Text}")))[..12];
}
