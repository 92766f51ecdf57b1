using System.Globalization;
using Game.Ui;

namespace Game.Core.Start;

/// <summary>Leads from the start of the app to its first block. The small app needs no server for that.</summary>
[RuntimeService(Order = 2)]
public sealed class AppServiceSession
{
    bool handedOver;

    /// <summary>Nobody has played here before.</summary>
    public static bool IsNewUserInThisSession { get; private set; }

    public void StartSession(bool withDebugNotification) => ServiceLocator.Resolve<CoroutineService>()?.StartRoutine(Start());

    IEnumerator<Wait> Start()
    {
        IsNewUserInThisSession = UserSettings.Instance.AuthToken.Value.Length == 0;
        // A later session works behind the running game.
        if (handedOver) yield break;
        LoadingScreenService.ShowLoadingWindow(IsNewUserInThisSession ? LoadingScreenType.NoLogo : LoadingScreenType.Logo);
        // The services are initialised one frame after the root scene's start.
        yield return Wait.Frame;
        yield return Wait.Frame;
        GoOnline();
    }

    void GoOnline()
    {
        Log.Info("STARTAPP Go online mode");
        Statistics.SendEvent(StatEvent.AppLoaded);
        Log.Info($"STARTAPP test locale {RegionInfo.CurrentRegion.TwoLetterISORegionName}");
        handedOver = true;
        var director = ServiceLocator.Resolve<Director>();
        if (SatelliteProductId.ProductId != MainProductId.ProductId) director?.GoMiniAppMode();
        else director?.GoOnlineMode();
    }
}
