namespace Vorn.Meta;

/// <summary>Wherever names decide an order: letter case counts only between otherwise equal names, and the machine's language never.</summary>
public sealed class NameComparer : IComparer<string?>
{
    public static NameComparer Instance { get; } = new();

    public int Compare(string? a, string? b)
    {
        var order = string.Compare(a, b, StringComparison.OrdinalIgnoreCase);
        return order != 0 ? order : string.CompareOrdinal(a, b);
    }
}
