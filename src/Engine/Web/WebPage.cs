namespace Engine.Web;

/// <summary>
/// A page that a <see cref="WebView"/> shows, written in C#. It builds its interface in OnWake, below its own object: a box as big as the view's frame.
/// <code>
/// public sealed class HelloPage : WebPage
/// {
///     public override void OnWake() => Object.AddButton(Pictures.ButtonCheck, 0, 0, () => Post("""{"actions":[{"action":"close"}]}"""));
///     public override void OnCalled(string function, IReadOnlyList&lt;string&gt; arguments) { }
/// }
/// WebPages.List&lt;HelloPage&gt;("hello");
/// </code>
/// </summary>
public abstract class WebPage : Component
{
    public WebView View { get; internal set; } = null!;

    /// <summary>What follows the "?" in the page's address.</summary>
    public IReadOnlyDictionary<string, string> Query { get; internal set; } = new Dictionary<string, string>();

    /// <summary>What <see cref="IWebView.LoadText"/> was given; a page may read it.</summary>
    public string Html { get; internal set; } = "";

    /// <summary>The game has evaluated a call in the page, such as <c>seekToExternal(12.5);</c>. Texts arrive without quotes, all other values as they were written.</summary>
    public virtual void OnCalled(string function, IReadOnlyList<string> arguments) { }

    /// <summary>The view was moved, shown or hidden.</summary>
    public virtual void OnPlaced() { }

    /// <summary>Sends a message to the game, which hears it in the next frame.</summary>
    protected void Post(string json) => View.Post(json);
}
