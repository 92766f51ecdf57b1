namespace Game.Core.Reports;

/// <summary>Where everybody reports what the child and the game do: <c>Statistics.SendEvent(StatEvent.BackButton, new() { ["blockId"] = 7 })</c>.</summary>
[RuntimeService(Order = 23)]
public sealed class Statistics
{
    /// <summary>Whoever carries the events on listens here.</summary>
    public static event Action<StatEvent, Dictionary<string, object?>?>? Sent;

    /// <summary>The block that is being played now.</summary>
    public static int BlockId { get; private set; }

    public static void OnBlockLoaded(int blockId) => BlockId = blockId;

    public static void SendEvent(StatEvent statEvent, Dictionary<string, object?>? options = null, bool skipServerLog = false) => Sent?.Invoke(statEvent, options);
}
