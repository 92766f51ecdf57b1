using Game.Flow.Server;
using Game.Flow.Server.Commands;

namespace Game.Application.Reports;

/// <summary>
/// Where everybody reports what the child and the game do: <c>Statistics.SendEvent(StatEvent.BackButton, new() { ["blockId"] = 7 })</c>.
/// An event goes to the analytics service and, as a record, to our own server; before the user has a server it goes nowhere.
/// </summary>
[RuntimeService(Order = 23)]
public sealed partial class Statistics
{
    static int tapsOnBubble;
    static bool bubbleVisible;

    public static IAnalytics Analytics { get; set; } = new AnalyticsMemory();

    /// <summary>Hears every event, also one that goes nowhere; for tools.</summary>
    public static event Action<StatEvent, Dictionary<string, object?>?>? Sent;

    public static void SendEvent(StatEvent statEvent, string paramName, object? param) => SendEvent(statEvent, new() { [paramName] = param });

    public static void SendEvent(StatEvent statEvent, Dictionary<string, object?>? options = null, bool skipServerLog = false)
    {
        Sent?.Invoke(statEvent, options);
        if (!ServerService.IsServerBaseSet()) return;
        // The server's record is written here and now, so it holds only what the sender said.
        if (!skipServerLog) _ = new ServerCommandLog(statEvent, options);
        SendEventPrivate(statEvent.ToString(), options);
    }

    /// <summary>For the web pages, which have names of their own. A private event is only for our server.</summary>
    public static void SendEvent(string statEventString, Dictionary<string, object?>? options, bool isPrivate = false)
    {
        if (!ServerService.IsServerBaseSet()) return;
        _ = new ServerCommandLog(statEventString, options);
        if (!isPrivate) SendEventPrivate(statEventString, options);
    }

    public static void SendEventServerOnly(StatEvent statEvent, Dictionary<string, object?>? options)
    {
        Sent?.Invoke(statEvent, options);
        if (ServerService.IsServerBaseSet()) _ = new ServerCommandLog(statEvent, options);
    }

    static void SendEventPrivate(string name, Dictionary<string, object?>? options)
    {
        options ??= [];
        var build = BuildParams.Instance;
        (options["blockId"], options["BaseBlockId"]) = (Director.CurrentBlockId, UserSettings.Instance.BaseBlockId.Value);
        (options["BuildNumber"], options["ProductionBuild"]) = (build.BuildNumber, build.ProdBuild);
        foreach (var (key, value) in BuildTexts) options[key] = value;
        Analytics.LogEvent(name, options);
    }

    /// <summary>A desktop doesn't know how it got the game.</summary>
    static IEnumerable<(string, string)> BuildTexts =>
        [("PackageName", SatelliteProductId.ProductId), ("AppVersion", BuildParams.Instance.AppVersion), ("InstallMode", "Unknown"), ("transitionEdition", TransitionEdition)];

    static string TransitionEdition => UserSettings.Instance.TransitionEdition.Value is { Length: > 0 } edition ? edition : "none";

    // ---- speech bubbles: how often is one tapped while it shows? ----

    public static void ShowBubble() => (tapsOnBubble, bubbleVisible) = (0, true);
    public static void TapOnBubble() => tapsOnBubble++;

    public static void HideBubble()
    {
        if (!bubbleVisible) return;
        bubbleVisible = false;
        SendEvent(StatEvent.BubbleHidden, "tapsOnBubble", tapsOnBubble);
    }
}
