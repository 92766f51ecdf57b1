namespace Game.Flow.Server;

public enum ServerPingType { None, UserStatus, WaitingInternet }

/// <summary>Asks the server now and then how the user stands. Without a server it only remembers what it was told.</summary>
[RuntimeService(Order = 19)]
public sealed class ServerUpdater
{
    public ServerPingType pingType { get; private set; }
    public bool Paused { get; private set; }

    public void StartPinging(ServerPingType type) => (pingType, Paused) = (type, false);
    public void StopPinging() => pingType = ServerPingType.None;
    public void PausePinging() => Paused = true;
    public void ResumePinging() => Paused = false;
}
