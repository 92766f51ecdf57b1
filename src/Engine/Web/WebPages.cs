namespace Engine.Web;

/// <summary>The pages that a <see cref="WebView"/> can show.</summary>
public static class WebPages
{
    internal sealed record Entry(Func<SceneObject, Action<WebPage>, WebPage> Put, string? MediaFolder);

    static readonly Dictionary<string, Entry> Known = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// All pages are files called "index.html", so their folder gives the name, up to its "_": "parents_builtin/index.html" is the page "parents".
    /// A text has no folder: there the host of its base address is the name.
    /// </summary>
    /// <param name="mediaFolder">Loaded before the page is built and unloaded after it.</param>
    public static void List<T>(string name, string? mediaFolder = null) where T : WebPage, new() =>
        Known[name] = new((on, settings) => on.Add<T>(settings), mediaFolder);

    internal static Entry? Find(string address) => Known.GetValueOrDefault(NameOf(address));

    static string NameOf(string address)
    {
        var path = address.Split('?', '#')[0].Replace('\\', '/');
        if (Path.GetFileName(path).Contains(".htm")) return Path.GetFileName(Path.GetDirectoryName(path) ?? "").Split('_')[0];
        return WebAddress.Parse(path)?.Host ?? path;
    }
}
