using Game.Flow.Server;

namespace Game.Parents;

/// <summary>
/// Shows web pages to parents. There is no web view here yet: a page that can't be shown says so through <see cref="OnErrorLoading"/>, one frame later,
/// so that nobody waits for its end.
/// </summary>
[RuntimeService(Order = 16)]
public sealed class HtmlViewService
{
    /// <summary>Pages can be looked into.</summary>
    public static bool DebuggingEnabled { get; set; }

    /// <summary>The page was left, with what it has to say.</summary>
    public Signal<Dictionary<string, object?>?> OnExit { get; set; } = new();
    public Signal<string> OnErrorLoading { get; set; } = new();

    /// <summary>The text of a page.</summary>
    public void DisplayPopup(string html, Dictionary<string, string>? htmlParams) => CantShow("this page");

    /// <summary>The parameters go into the address.</summary>
    public void DisplayPopupFromUrl(string url, Dictionary<string, string>? htmlParams = null, bool opacity = true, bool openLinksInExternalBrowser = false, bool withBackBtn = false)
    {
        Log.Info("HtmlViewService, DisplayPopupFromUrl");
        if (htmlParams is { Count: > 0 }) url += "?" + string.Join('&', htmlParams.Select(p => $"{p.Key}={Uri.EscapeDataString(p.Value)}"));
        CantShow(Secrets.Mask(url));
    }

    void CantShow(string what)
    {
        Log.Warning($"There is no web view for {what}");
        ServiceLocator.Resolve<CoroutineService>()?.WaitNextFrame(() => OnErrorLoading.Send("there is no web view"));
    }
}
