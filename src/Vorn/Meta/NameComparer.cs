namespace Vorn.Meta;

/// <summary>Sorts names the same way on every machine. Upper and lower case matter only between names that are otherwise equal.</summary>
public sealed class NameComparer : IComparer<string?>
{
    public static NameComparer Instance { get; } = new();

    public int Compare(string? a, string? b)
    {
        var order = string.Compare(a, b, StringComparison.OrdinalIgnoreCase);
        return order != 0 ? order : string.CompareOrdinal(a, b);
    }
}
