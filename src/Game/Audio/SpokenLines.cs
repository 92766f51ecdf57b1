namespace Game.Audio;

/// <summary>A row of a table of lines. A text may address a boy or a girl: "Ты {готов|готова}?"</summary>
public sealed record SpokenLine(string Id, string Speaker, string English, string Russian);

/// <summary>All that is said in the game, as its authors wrote it: the tables media/**/Lines.tsv.</summary>
public static class SpokenLines
{
    static (string Folder, List<SpokenLine> Lines)? _known;

    public static IReadOnlyList<SpokenLine> All => (_known?.Folder == App.MediaFolder ? _known : _known = (App.MediaFolder, Read())).Value.Lines;

    static List<SpokenLine> Read()
    {
        var lines = new List<SpokenLine>();
        if (!Directory.Exists(App.MediaFolder)) return lines;
        foreach (var table in Directory.EnumerateFiles(App.MediaFolder, "Lines.tsv", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            // The first row names the columns.
            foreach (var row in File.ReadLines(table).Skip(1))
                if (row is [not '#', ..] && row.Split('\t') is [var id, var speaker, var english, var russian]) lines.Add(new(id, speaker, english, russian));
        return lines;
    }
}
