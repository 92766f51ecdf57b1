namespace Game.Edu.Catalogue;

/// <summary>
/// A line of a data file, "name: value" or "- value", with the lines that stand deeper below it. The files are YAML, but a parser for all of YAML gives up at the
/// first mistake. Here a wrong line is told with its number, and the rest counts.
/// </summary>
sealed class CatalogueLine(string file, int number, string name, string value)
{
    public string Name { get; } = name;
    public string Value { get; } = value;
    public List<CatalogueLine> Below { get; } = [];

    /// <summary>The file as a whole.</summary>
    public static CatalogueLine ReadFile(string file)
    {
        var whole = new CatalogueLine(file, 0, "", "");
        if (!Media.TryFind<string>(file, out var text)) Log.Warning($"{file}.yaml is missing");
        var above = new Stack<(int Indent, CatalogueLine Line)>([(-1, whole)]);
        var number = 0;
        foreach (var raw in (text ?? "").ReplaceLineEndings("\n").Replace("\t", "  ").Split('\n'))
        {
            number++;
            var words = $" {raw}".Split(" #")[0].Trim();
            if (words.Length == 0) continue;
            var indent = raw.Length - raw.TrimStart().Length;
            while (above.Peek().Indent >= indent) above.Pop();
            var colon = words.IndexOf(':');
            var line = words.StartsWith("- ", StringComparison.Ordinal) ? new CatalogueLine(file, number, "", words[2..].Trim())
                : new CatalogueLine(file, number, colon < 0 ? words : words[..colon].Trim(), colon < 0 ? "" : words[(colon + 1)..].Trim());
            above.Peek().Line.Below.Add(line);
            above.Push((indent, line));
        }
        return whole;
    }

    /// <summary>"[one, two]", "one, two" or a line for each below.</summary>
    public List<string> Entries => [.. Split(Value), .. Below.Select(line => line.Value)];

    static IEnumerable<string> Split(string value) =>
        value.Trim('[', ']', '{', '}', ' ') is { Length: > 0 } inner ? inner.Split(',').Select(entry => entry.Trim().Trim('"')) : [];

    /// <summary>Reads all lines below. What one of them can't mean is told, and the next one follows.</summary>
    public void ReadBelow(Action<CatalogueLine> read)
    {
        foreach (var line in Below) line.Try(() => read(line));
    }

    public void Try(Action read)
    {
        try { read(); }
        catch (Exception e) when (e is FormatException or ArgumentException or OverflowException) { Warn(e.Message); }
    }

    void Warn(string what) => Log.Warning($"{file}.yaml, line {number}: {what}");
}
