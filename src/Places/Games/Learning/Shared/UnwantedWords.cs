using System.Text;

namespace Places.Games.Learning.Shared;

/// <summary>
/// Short words that letters side by side must not spell, Russian and English ones. Nobody shall stumble over them, so the file is written in Base64. To add one:
/// <code>base64 -d UnwantedWords.txt > words; nano words; base64 -w0 words > UnwantedWords.txt; rm words</code>
/// </summary>
public static class UnwantedWords
{
    static string[]? all;

    internal static IReadOnlyList<string> All => all ??= Encoding.UTF8.GetString(Convert.FromBase64String(Media.Find<string>(Texts.UnwantedWords)!)).Split((char[])['\r', '\n'], StringSplitOptions.RemoveEmptyEntries);

    public static bool In(IEnumerable<string> letters)
    {
        var row = string.Concat(letters).ToLowerInvariant();
        return All.Any(row.Contains);
    }
}
