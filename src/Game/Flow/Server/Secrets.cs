using System.Text.RegularExpressions;

namespace Game.Flow.Server;

/// <summary>What goes to a log or a file goes through here first.</summary>
public static partial class Secrets
{
    /// <summary>Hides the values of "token" and "password": in JSON, in JSON that lies as a text inside other JSON, in a torn answer, and in an address.</summary>
    public static string Mask(string text) => Values().Replace(text, "${name}***");

    [GeneratedRegex("""(?<name>(?<quote>(?<!\\)\\*")\w*(?:token|password)\k<quote>\s*:\s*)(?:\k<quote>.*?(?:(?<!\\)\k<quote>|$)|[^\s,}\]]+)|(?<name>\b\w*(?:token|password)=)[^&\s"]+""",
        RegexOptions.IgnoreCase | RegexOptions.Singleline | RegexOptions.CultureInvariant)]
    private static partial Regex Values();
}
