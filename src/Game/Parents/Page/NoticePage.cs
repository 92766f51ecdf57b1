using System.Net;
using System.Text.RegularExpressions;

namespace Game.Parents.Page;

/// <summary>
/// What the server tells the parents. It comes as a web page, of which only the words are shown: nothing in it can run here or lead out of the game.
/// </summary>
public sealed partial class NoticePage : WebPage
{
    /// <summary>Texts that the game was given are shown as if they came from here.</summary>
    public const string Host = "localhost";

    public override void OnWake()
    {
        Object.Add<PageSky>();
        Put(Object, Html, Leave);
    }

    public override void OnFrame()
    {
        if (Hands.TookKey(Key.Escape)) Leave();
    }

    void Leave() => Post("""{"actions":[{"action":"close"}]}""");

    /// <summary>A sheet with the words of this page and a cross. A page without words is closed at once.</summary>
    public static void Put(SceneObject under, string html, Action close)
    {
        var words = Read(html);
        if (words == ("", ""))
        {
            close();
            return;
        }
        var sheet = TextSheet.Put(under, () => words, new(1400, 900), foot: 60);
        sheet.AddButton(Pictures.ButtonCross, 660, 410, close).Object.Name = "Close";
    }

    /// <summary>The first heading is the title. Paragraphs stay apart.</summary>
    internal static (string Title, string Text) Read(string html)
    {
        html = Unseen().Replace(html, "");
        var heading = Heading().Match(html);
        return (Words(heading.Groups[2].Value), Words(heading.Success ? html.Remove(heading.Index, heading.Length) : html));
    }

    static string Words(string html)
    {
        var lines = LineEnd().Replace(Space().Replace(html, " "), "\n").Split('\n').Select(line => Space().Replace(WebUtility.HtmlDecode(Tag().Replace(line, "")), " ").Trim());
        return string.Join("\n", lines.Where(line => line.Length > 0));
    }

    [GeneratedRegex(@"<!--.*?-->|<(head|style|script)\b.*?</\1\s*>", RegexOptions.IgnoreCase | RegexOptions.Singleline)]
    private static partial Regex Unseen();

    [GeneratedRegex(@"<(h[1-6])\b[^>]*>(.*?)</\1\s*>", RegexOptions.IgnoreCase | RegexOptions.Singleline)]
    private static partial Regex Heading();

    [GeneratedRegex(@"<br\b[^>]*>|</(p|div|li|h[1-6]|tr)\s*>", RegexOptions.IgnoreCase)]
    private static partial Regex LineEnd();

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tag();

    [GeneratedRegex(@"\s+")]
    private static partial Regex Space();
}
