using Game.Parents;

namespace Game.Tests.Parents;

/// <summary>Writes down what the game does to a page, and lets the test speak for it.</summary>
sealed class PageView : IWebView, IDisposable
{
    readonly Func<IWebView> before = HtmlViewService.NewView;

    public PageView() => HtmlViewService.NewView = () => this;

    public List<string> Told { get; } = [];
    public string Address { get; set; } = "";
    public bool Visible { get; set { if (field != value) Told.Add(value ? "shown" : "hidden"); field = value; } } = true;
    public Rect Frame { get; set; }
    public Color Background { get; set; }
    public bool BackButton { get; set; }

    public void Load(string address) => Address = address;
    public void LoadText(string html, string baseAddress)
    {
        Address = baseAddress;
        Told.Add(html);
    }
    public void Evaluate(string script) => Told.Add(script);

    public void Close()
    {
        if (Address.Length > 0) Told.Add("closed");
        Address = "";
    }

    public Signal<IReadOnlyDictionary<string, string>> Posted { get; set; } = new();
    public Signal<(int Code, string Reason)> Failed { get; set; } = new();
    public Signal Closed { get; set; } = new();

    /// <summary>The page asks for these things in one message.</summary>
    public void Ask(string actions) => Posted.Send(new Dictionary<string, string> { ["json"] = $"{{\"actions\":[{actions}]}}" });

    public void Dispose() => HtmlViewService.NewView = before;
}
