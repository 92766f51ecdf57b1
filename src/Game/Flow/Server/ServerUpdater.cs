using Game.Flow.Server.Commands;
using Game.Parents;

namespace Game.Flow.Server;

public enum ServerPingType { None, UserStatus, WaitingInternet }

/// <summary>
/// Stays in touch with the server while blocks are played. Online it asks now and then how the user stands; a question that fails means that the network is
/// gone. Offline it waits for the network, and the server's next block brings the game back. The Director says which of the two is wanted.
/// </summary>
[RuntimeService(Order = 19)]
public sealed class ServerUpdater
{
    const float UserStatusDelay = 10, WaitingInternetDelay = 5;
    const int CallBackIdUser = 1;

    ServerCommandBase? command;
    Routine? routine;

    public ServerPingType pingType { get; private set; }

    public void StartPinging(ServerPingType pingType)
    {
        Log.Info($"ServerUpdater StartPinging {pingType}");
        Stop();
        this.pingType = pingType;
        Start();
    }

    public void StopPinging()
    {
        Log.Info("ServerUpdater StopPinging");
        Stop();
        pingType = ServerPingType.None;
    }

    /// <summary><see cref="ResumePinging"/> goes on with the same questions.</summary>
    public void PausePinging()
    {
        Log.Info("ServerUpdater PausePinging");
        Stop();
    }

    public void ResumePinging()
    {
        Log.Info("ServerUpdater ResumePinging");
        if (pingType == ServerPingType.None) Log.Info("ServerUpdater ResumePinging no effect, pingType is None");
        else Start();
    }

    public void RegisterNewUser(Action? onComplete, Action? onFail) { }

    void Start()
    {
        Log.Info($"ServerUpdater StartPingingPrivate {pingType}");
        routine?.Stop();
        if (pingType != ServerPingType.None) routine = UpdateService.Instance.StartRoutine(pingType == ServerPingType.UserStatus ? UserStatus() : WaitingInternet());
    }

    void Stop()
    {
        routine?.Stop();
        command?.StopRequest();
        (routine, command) = (null, null);
    }

    IEnumerator<Wait> UserStatus()
    {
        yield return Wait.RealSeconds(UserStatusDelay);
        Log.Info("ServerUpdater UserStatus ping");
        _ = new ServerCommandLog(StatEvent.UpdateUser, new() { ["from"] = "UserStatus" });
        command = new ServerCommandUser(onCompleteCommand, onFailCommand);
    }

    IEnumerator<Wait> WaitingInternet()
    {
        yield return Wait.Frame;
        Log.Info("ServerUpdater WaitingInternet ping");
        yield return Wait.RealSeconds(WaitingInternetDelay);
        while (ServiceLocator.Resolve<ServerService>()?.HasInternet() != true)
        {
            Log.Info("ServerUpdater WaitingInternet no internet");
            yield return Wait.RealSeconds(WaitingInternetDelay);
        }
        UpdateUser();
    }

    void UpdateUser()
    {
        var dirty = UserChanges.Waiting;
        _ = new ServerCommandLog(StatEvent.UpdateUser, new() { ["from"] = dirty ? "UpdateUser_true" : "UpdateUser_false" });
        command = dirty
            // A server that refuses a change still lets the child play.
            ? UserChanges.Send(onCompleteCommand, _ => command = Status(), CallBackIdUser)
            : Status();

        ServerCommandUser Status() => new(onCompleteCommand, onFailCommand, callBackId: CallBackIdUser);
    }

    void onCompleteCommand(ServerCommandBase done)
    {
        Log.Info($"ServerUpdater onCompleteCommand {pingType}");
        if (pingType == ServerPingType.UserStatus && done is ServerCommandUser)
        {
            ServiceLocator.Resolve<DayLimitService>()?.ProcessTimersAndCheckSleep(false, false);
            // The check may have started another block, and with it another round of questions.
            if (done == command) Start();
        }
        else if (pingType == ServerPingType.WaitingInternet && done is ServerCommandUser) _ = new ServerCommandTransition(null, null, onCompleteCommand, onFailCommand, null);
        else if (pingType == ServerPingType.WaitingInternet && done is ServerCommandTransition) ServiceLocator.Resolve<Director>()?.OnServerUpdaterResponse(pingType, done);
    }

    void onFailCommand(ServerCommandBase failed)
    {
        if (pingType == ServerPingType.WaitingInternet) Start();
        else if (pingType == ServerPingType.UserStatus && failed is ServerCommandUser) ServiceLocator.Resolve<Director>()?.OnServerUpdaterFailed(pingType, failed);
    }
}
