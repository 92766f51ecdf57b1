/*
 * Links the attribution client to the game's reports. StartClient gives the client its keys, the
 * user id and, if answers are wanted, this service as receiver. The client then answers through
 * the IConversionReceiver methods, which parse the data, keep it in static dictionaries and tell
 * Statistics how it went. The client is static too, so another one has to be set before
 * StartClient.
 */
using System.Text.Json;
using Game.Application.Start;
using Game.Flow.Server.Commands;

namespace Game.Application.Reports;

/// <summary>
/// Tells from which advertisement or link a family came, as soon as somebody calls <see cref="StartClient"/>. Nobody does so yet: when, and with which user
/// id, is for whoever brings such a service.
/// </summary>
public sealed class AttributionService : ComponentService, IConversionReceiver
{
    static bool inited;

    public static IAttribution Client { get; set; } = new AttributionMemory();
    /// <summary>Where the family came from when it installed the game; null until that is known.</summary>
    public static Dictionary<string, object?>? conversionDataDictionary { get; private set; }
    /// <summary>The link by which the game was opened this time.</summary>
    public static Dictionary<string, object?>? attributionDataDictionary { get; private set; }

    public string devKey { get; set; } = "";
    public string appID { get; set; } = "";
    /// <summary>Whether the answers should come here.</summary>
    public bool getConversionData { get; set; } = true;

    public void StartClient(string userId)
    {
        // The flag is static and goes up before the calls below, so the client is begun at most
        // once in a process; a later call, even with another user id, changes nothing.
        if (inited) return;
        inited = true;
        SetIsDebug(!AppService.ProductionBuild);
        SetCustomerUserId(userId);
        Client.Begin(devKey, appID, getConversionData ? this : null);
        // GetRetentionEvents marks a name such as D-3 as sent when it returns it, so the client
        // gets it once. It gives null while no install time is stored.
        foreach (var name in Statistics.GetRetentionEvents() ?? []) SendEvent(name, null);
    }

    /// <summary>
    /// Values become text in the invariant culture, so 1.5 is written with a point on every
    /// machine; a null value becomes an empty text.
    /// </summary>
    public void SendEvent(string eventName, Dictionary<string, object?>? eventValues) =>
        Client.SendEvent(eventName, (eventValues ?? []).ToDictionary(v => v.Key, v => Convert.ToString(v.Value, System.Globalization.CultureInfo.InvariantCulture) ?? ""));

    public void SetIsDebug(bool debug) => Client.SetIsDebug(debug);
    public void SetCustomerUserId(string userId) => Client.SetCustomerUserId(userId);

    public void OnConversionData(string conversionData)
    {
        // Cleared first, so that empty, malformed or non-object data leaves null here and not an
        // older answer.
        conversionDataDictionary = null;
        if (string.IsNullOrEmpty(conversionData))
        {
            Report("");
            return;
        }
        try
        {
            if (Json.Parse(conversionData) is not Dictionary<string, object?> data) return;
            conversionDataDictionary = data;
            Statistics.SendEvent(StatEvent.AttributionDeferredDeeplinkSucceed, data);
            // Only plain values go through as they are: null becomes my_null, and a list or a
            // nested object becomes wrong_type.
            foreach (var (key, value) in data) Statistics.Analytics.SetPropertyOnce(key, value switch { null => "my_null", int or float or double or bool or long or string => value, _ => "wrong_type" });
            // Stricter than the loop above: a campaign held as the int 7 stays 7 there but becomes
            // wrong_type in campaign2.
            if (data.TryGetValue("campaign", out var campaign)) Statistics.Analytics.SetPropertyOnce("campaign2", campaign switch { null => "my_null", string => campaign, _ => "wrong_type" });
        }
        catch (JsonException e) { Report(e.ToString()); }

        static void Report(string error) => _ = new ServerCommandError(ErrorType.AttributionError, error, 0);
    }

    public void OnConversionFailed(string error)
    {
        Client.WriteLog("OnConversionFailed", error);
        Statistics.SendEvent(StatEvent.AttributionDeferredDeeplinkFailed, "error", error);
    }

    public void OnAppOpened(string attributionData)
    {
        Client.WriteLog("OnAppOpened", attributionData);
        try { attributionDataDictionary = Json.Parse(attributionData) as Dictionary<string, object?>; }
        catch (JsonException e) { Log.Warning($"OnAppOpened: {e.Message}"); }
        Statistics.SendEvent(StatEvent.AttributionDeeplinkSucceed, attributionDataDictionary);
    }

    public void OnAppOpenFailed(string error)
    {
        Client.WriteLog("OnAppOpenFailed", error);
        Statistics.SendEvent(StatEvent.AttributionDeeplinkFailed, "error", error);
    }
}
