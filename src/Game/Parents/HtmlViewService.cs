using System.Net;
using Game.Flow.Server.Commands;
using Game.Parents.Page;

namespace Game.Parents;

/// <summary>
/// Shows a page over the game, one at a time, and does what the page asks for: <see cref="HttpActionType"/> lists it, the other half of this class does it.
/// <code>
/// Post("""{"actions":[{"action":"getActivityTime","callback":"awake"}]}""");      // the page asks, and hears: awake({"status":1,"data":840});
/// </code>
/// </summary>
[RuntimeService(Order = 16)]
public sealed partial class HtmlViewService
{
    /// <summary>A text has no address of its own.</summary>
    const string TextAddress = $"http://{NoticePage.Host}/";

    IWebView? view;
    Dictionary<HtmlExitParamEnum, object?> exitParam = [];
    bool closing;

    static HtmlViewService()
    {
        const string media = "Parents/Page";
        WebPages.List<ParentsPage>("parents", media);
        WebPages.List<TermsPage>(TermsPage.Name, media);
        WebPages.List<PrivacyPage>(PrivacyPage.Name, media);
        WebPages.List<NoticePage>(NoticePage.Host, media);
    }

    /// <summary>Pages can be looked into.</summary>
    public static bool DebuggingEnabled { get; set; }

    /// <summary>Creates the view when the first page is shown.</summary>
    internal static Func<IWebView> NewView { get; set; } = () => new SceneObject("WebView", HtmlViewServiceProxy.CoroutineHolder()?.Object).Add<WebView>();

    /// <summary>The page has closed itself, and left this behind.</summary>
    public Signal<Dictionary<HtmlExitParamEnum, object?>> OnExit { get; set; } = new();
    public Signal<ServerCommandSession> OnLogin { get; set; } = new();
    public Signal OnLoggedIn { get; set; } = new();
    public Signal<string> OnErrorLoading { get; set; } = new();

    bool IsOpen => view.Alive() is { Address.Length: > 0 };

    /// <summary>Shows a text. A parameter takes the place of its name between percent signs.</summary>
    public void DisplayPopup(string html, Dictionary<string, object?>? htmlParams)
    {
        foreach (var (name, value) in htmlParams ?? []) html = html.Replace($"%{name}%", WebUtility.HtmlEncode(Text(value)));
        SetUp(opacity: false, withBackBtn: false).LoadText(html, TextAddress);
    }

    /// <param name="htmlParams">They are added to the address.</param>
    /// <param name="opacity">The game shows through where the page is empty.</param>
    public void DisplayPopupFromUrl(string url, Dictionary<string, object?>? htmlParams = null, bool opacity = true, bool withBackBtn = false)
    {
        Log.Info("HtmlViewService, DisplayPopupFromUrl");
        var query = string.Join('&', (htmlParams ?? []).Select(p => $"{p.Key}={WebUtility.UrlEncode(Text(p.Value))}"));
        SetUp(opacity, withBackBtn).Load(query.Length > 0 ? $"{url}?{query}" : url);
    }

    public void Show() => view.Alive()?.Visible = true;
    public void Hide() => view.Alive()?.Visible = false;

    /// <summary>Closes the page without a word.</summary>
    public void Kill() => view.Alive()?.Close();

    static string Text(object? value) => Convert.ToString(value, System.Globalization.CultureInfo.InvariantCulture) ?? "";

    IWebView SetUp(bool opacity, bool withBackBtn)
    {
        (exitParam, closing) = ([], false);
        if (view.Alive() is not { } shown)
        {
            view = shown = NewView();
            shown.Posted += OnMessage;
            shown.Failed += OnFailed;
        }
        shown.Close();
        shown.Visible = true;
        shown.BackButton = withBackBtn;
        shown.Background = opacity ? Color.Clear : Color.White;
        shown.Frame = new(0, 0, Screen.Width, Screen.Height);
        return shown;
    }

    void OnFailed((int Code, string Reason) failure) => OnErrorLoading.Send($"errCode[{failure.Code}] error:[{failure.Reason}]");

    /// <summary>Carries out the page's wishes in their order. What it says belongs into no log.</summary>
    void OnMessage(IReadOnlyDictionary<string, string> message)
    {
        if (message.GetValueOrDefault("json") is not { } json) return;
        try
        {
            foreach (var action in Json.Map<HtmlViewResponse>(Json.Parse(json))?.actions ?? []) Do(action, json);
        }
        catch (Exception e) { Log.Failure("HtmlViewService, a page's message", e); }
        if (closing) HtmlViewServiceProxy.CoroutineHolder()?.WaitNextFrame(Exit);
    }

    void Exit()
    {
        if (!closing) return;
        closing = false;
        Kill();
        Log.Info("HtmlViewService, kill");
        OnExit.Send(exitParam);
    }
}
