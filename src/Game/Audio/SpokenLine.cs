using System.Text.RegularExpressions;

namespace Game.Audio;

/// <summary>A row in a table of spoken lines. A text can have two forms, for a boy and for a girl: "Ты {готов|готова}?"</summary>
public sealed partial record SpokenLine(string Id, string Speaker, string English, string Russian)
{
    static readonly ClipTable Tables = new("Lines.tsv");

    /// <summary>The words of a line, from the table beside its clips.</summary>
    public static SpokenLine? Find(string id) => (Tables.Find(id, id + "_.en") ?? Tables.Find(id, id + "_.ru")) is { } row ? Read(id, row) : null;

    internal static SpokenLine? Read(string id, string row) => row.Split('\t') is [var speaker, var english, var russian, ..] ? new(id, speaker, english, russian) : null;

    /// <summary>Of a line in pieces only the piece that is heard, which stands in brackets: "Who likes [ice cream?]"</summary>
    public string Text(bool russian, bool girl) => Unheard().Replace(Forms().Replace(russian ? Russian : English, girl ? "$2" : "$1"), "");

    [GeneratedRegex(@"\{([^|{}]*)\|([^|{}]*)\}")]
    internal static partial Regex Forms();

    [GeneratedRegex(@"^.*\[|\].*$")]
    private static partial Regex Unheard();
}
