namespace Game.Application.Reports;

/// <summary>A service that knows from which advertisement or link a family came.</summary>
public interface IAttribution
{
    /// <summary>False: it will never answer.</summary>
    bool Available { get; }
    void SetIsDebug(bool debug);
    void SetCustomerUserId(string userId);
    /// <param name="receiver">Hears where the family came from, on the world's own thread.</param>
    void Begin(string devKey, string appId, IConversionReceiver? receiver);
    void SendEvent(string eventName, IReadOnlyDictionary<string, string> values);
    void WriteLog(string method, string text);
}

public interface IConversionReceiver
{
    void OnConversionData(string conversionData);
    void OnConversionFailed(string error);
    void OnAppOpened(string attributionData);
    void OnAppOpenFailed(string error);
}

/// <summary>No such service belongs to this build.</summary>
public sealed class AttributionMemory : IAttribution
{
    public List<(string Name, IReadOnlyDictionary<string, string> Values)> Events { get; } = [];
    public bool Available => false;
    public void SetIsDebug(bool debug) { }
    public void SetCustomerUserId(string userId) { }
    public void Begin(string devKey, string appId, IConversionReceiver? receiver) => Log.Info("Attribution: not available");
    public void SendEvent(string eventName, IReadOnlyDictionary<string, string> values) => Events.Add((eventName, values));
    public void WriteLog(string method, string text) => Log.Info($"{method} {text}");
}
