namespace Places.Games.Learning.Shared;

/// <summary>Short words that letters side by side must not spell, in either language.</summary>
public static class UnwantedWords
{
    public static bool In(IEnumerable<string> letters)
    {
        var row = string.Concat(letters).ToLowerInvariant();
        return Media.Find<string>(Texts.UnwantedWords)!.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries).Any(row.Contains);
    }
}
