using Game.DevTools.Start;
using Game.Ui;

namespace Game.Flow.Server.Commands;

/// <summary>A new user asks the build's own address where his server is.</summary>
public sealed class ServerCommandInit : ServerCommandBase
{
    public ServerCommandInit(Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail, int timeout = 7, int calls = 3, float callDelay = 3)
        : base(onComplete, onFail, timeout, calls, callDelay)
    {
        var address = ServiceLocator.Resolve<ServerService>()?.ServerURL() ?? "";
        SendRequest(address + OwnServer.Init, Json.Write(new Dictionary<string, object?> { ["locale"] = Locale, ["productId"] = SatelliteProductId.ProductId }), OwnServer.Init);
    }

    /// <summary>As "en-US": the language in which the game speaks, and where it does so. A tester may say another.</summary>
    public static string Locale => GetLocaleDebug() ?? $"{Audio.LocalizationService.GetLocaleCode()}-{Machine.Region}";

    public static string? GetLocaleDebug() => ServiceLocator.Resolve<UIService>()?.GetWindow<UICustomLoaderWindow>()?.GetLocaleDebug();

    public override bool ParseResponse()
    {
        if (DataDict!.GetValueOrDefault("config") is not Dictionary<string, object?> config || config.GetValueOrDefault("url") is not string url || !WebAddress.IsWeb(url)) return false;
        UserSettings.Instance.ServerUrl.Value = url;
        return true;
    }
}
