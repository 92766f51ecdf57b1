namespace Game.Video;

/// <summary>Shows web pages to parents.</summary>
[RuntimeService(Order = 16)]
public sealed class HtmlViewService
{
    /// <summary>The parameters go into the address. Until there is a web view here, a warning says what would be seen.</summary>
    public void DisplayPopupFromUrl(string url, Dictionary<string, string>? htmlParams = null, bool opacity = true, bool openLinksInExternalBrowser = false, bool withBackBtn = false)
    {
        Log.Info("HtmlViewService, DisplayPopupFromUrl");
        if (htmlParams is { Count: > 0 }) url += "?" + string.Join('&', htmlParams.Select(p => $"{p.Key}={Uri.EscapeDataString(p.Value)}"));
        Log.Warning($"There is no web view for {url}");
    }
}
