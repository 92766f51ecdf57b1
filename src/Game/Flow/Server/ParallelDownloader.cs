namespace Game.Flow.Server;

/// <summary>
/// Will fetch what comes next while the child plays. Whoever needs the line himself holds a stopper meanwhile:
/// every state change does while it fetches.
/// </summary>
public sealed class ParallelDownloader : ComponentService
{
    public int stoppers { get; private set; }

    public void AddStopper() => Log.Info($"DNLDP AddStopper {++stoppers}");

    public void RemoveStopper()
    {
        Log.Info($"DNLDP RemoveStopper {--stoppers}");
        if (stoppers >= 0) return;
        Log.Error("DNLDP stoppers < 0");
        stoppers = 0;
    }
}
