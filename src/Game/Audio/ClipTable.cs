namespace Game.Audio;

/// <summary>
/// A table that lies beside clips, such as Lips.tsv. The first cell of each row is a name. The table is read when the first of its clips is needed, and
/// then kept.
/// </summary>
sealed class ClipTable(string file)
{
    readonly Dictionary<string, string> rows = new(StringComparer.Ordinal);
    readonly HashSet<string> asked = new(StringComparer.Ordinal);

    /// <summary>The rest of the row that begins with this name; null when the table has no such row.</summary>
    public string? Find(string name, string clip)
    {
        if (rows.TryGetValue(name, out var row)) return row;
        if (!asked.Add(clip) || Media.Beside<Sound>(clip, file) is not { } text) return null;
        foreach (var line in text.AsSpan().EnumerateLines())
            if (line.IndexOf('\t') is > 0 and var tab) rows.TryAdd(line[..tab].ToString(), line[(tab + 1)..].ToString());
        return rows.GetValueOrDefault(name);
    }
}
