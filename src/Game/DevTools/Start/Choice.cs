namespace Game.DevTools.Start;

/// <summary>One of several texts, as a tester chooses it from a list.</summary>
public sealed class Choice(params IEnumerable<string> options)
{
    public IReadOnlyList<string> Options { get; private set; } = [.. options];
    public int Index { get; private set; }
    public string Text => Options.ElementAtOrDefault(Index) ?? "";

    /// <summary>Raised when a tester chooses, not when the list is filled.</summary>
    public Action<string>? Chosen { get; init; }

    public void Fill(IEnumerable<string> options, string? selected = null)
    {
        List<string> filled = [.. options];
        (Options, Index) = (filled, selected is null ? 0 : Math.Max(0, filled.IndexOf(selected)));
    }

    public void Choose(int index)
    {
        if (index == Index || index < 0 || index >= Options.Count) return;
        Index = index;
        Chosen?.Invoke(Text);
    }
}
