using Game.Characters;

namespace Game.Core.Start;

/// <summary>Starts the app when the root scene is ready for it.</summary>
[RuntimeService(Order = 1)]
public sealed class AppService : IInitialisable
{
    public static bool ProductionBuild { get; set; }

    public void Initialize()
    {
        if (UserSettings.Instance.AuthToken.Value.Length > 0 && UserSettings.Instance.ServerUrl.Value.Length > 0) Statistics.SendEvent(StatEvent.AppStarted);
    }

    public void Shutdown() { }

    public void StartApp(bool withDebugNotification)
    {
        Log.Info("STARTAPP StartApp");
        ServiceLocator.Resolve<AppServiceSession>()?.StartSession(withDebugNotification);
        ServiceLocator.Resolve<DirtService>()?.StartApp();
    }
}
