using Game.Application.Start;
using Game.Flow.Server.Commands;

namespace Game.Flow.Server;

/// <summary>
/// The server no longer knows the user's token. However many commands are told so, one new session is opened, and the app starts again with it.
/// The full game then begins anew and forgets what it had asked. The small one plays on, so there each command is tried again. Without a new session all of
/// them fail, so that nobody waits for ever.
/// </summary>
static class SessionRenewal
{
    const long Expired = 400107;
    const string Over = "the session was over";

    static readonly List<ServerCommandBase> concerned = [];
    static ServerCommandSession? renewal;
    static bool renewing;

    /// <summary>True when the answer says that the session is over. The command then has nothing more to do.</summary>
    public static bool Takes(ServerCommandBase command, object? answer)
    {
        // Only our own server may end a session.
        if (command == renewal || !Says(answer) || !OwnServer.Has(WebAddress.Secure(command.Url))) return false;
        // An answer may come so late that there is a new session already.
        if (!renewing && UserManager.HasUserAuth() && command.Token != UserSettings.Instance.AuthToken.Value)
        {
            if (SatelliteProductId.IsSmallApp) command.ProcessError(Over);
            return true;
        }
        concerned.Add(command);
        if (renewing) return true;
        renewing = true;
        Log.Info("catch delete user err");
        ServiceLocator.Resolve<ParallelDownloader>()?.AddStopper();
        UserSettings.Instance.AuthToken.Value = "";
        renewal = new ServerCommandSession(_ => End(true), _ => End(false), null, noAuth: true);
        return true;
    }

    static void End(bool success)
    {
        var waiting = concerned.ToArray();
        Clear();
        if (!success)
        {
            foreach (var command in waiting) command.Fail("the session could not be renewed");
            return;
        }
        Log.Info("delete user catch and processed");
        if (SatelliteProductId.IsSmallApp) foreach (var command in waiting) command.ProcessError(Over);
        ServiceLocator.Resolve<AppService>()?.StartApp(false);
    }

    public static void Forget(ServerCommandBase command) => concerned.Remove(command);

    public static void Clear()
    {
        concerned.Clear();
        (renewal, renewing) = (null, false);
    }

    /// <summary>The code may lie at any depth.</summary>
    static bool Says(object? answer) => answer switch
    {
        Dictionary<string, object?> map => map.GetValueOrDefault("code") is Expired or "400107" || map.Values.Any(Says),
        List<object?> list => list.Any(Says),
        _ => false,
    };
}
