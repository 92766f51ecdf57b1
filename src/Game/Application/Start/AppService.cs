using Game.Edu.Catalogue;
using Game.Flow.Server;
using Game.Flow.Server.Commands;
using Game.Parents;

namespace Game.Application.Start;

/// <summary>Starts the app when the root scene is ready for it, and again when the server has forgotten the user.</summary>
[RuntimeService(Order = 1)]
public sealed class AppService : IInitialisable
{
    public static bool ProductionBuild { get; set; }

    /// <summary>Static fields outlive the services, so each life of the app begins by clearing them.</summary>
    public AppService()
    {
        PauseGameService.Clear();
        TimersService.Clear();
        DeepLinkService.Clear();
        SessionRenewal.Clear();
        (UserManager.user, ServerCommandUser.timersSentCounters, Director.RawBlock) = (null, 0, null);
    }

    public void Initialize()
    {
        HtmlViewService.DebuggingEnabled = !BuildParams.Instance.ProdBuild;
        Statistics.Init();
        if (UserManager.HasUserAuth() && UserManager.HasServerUrl()) Statistics.SendEvent(StatEvent.AppStarted);
        ServiceLocator.Resolve<DownloadService>()?.StartApp();
    }

    public void Shutdown()
    {
        // What was played since the last second counts, too.
        TimersService.Pause(true);
        TimersService.Clear();
    }

    public void StartApp(bool withDebugNotification)
    {
        Log.Info("STARTAPP StartApp");
        TimersService.StartApp();
        EduGameMockDataBuilder.InitMockData();
        ServiceLocator.Resolve<AppServiceSession>()?.StartSession(withDebugNotification);
        ServiceLocator.Resolve<DirtService>()?.StartApp();
    }
}
