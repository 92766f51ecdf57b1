using Game.DevTools.Start;
using Game.Flow.Server;

namespace Game.Flow.States;

/// <summary>Starts the game for a tester: an empty state, and a window from which he tries any other.</summary>
public sealed class CustomLoader : Component
{
    public override void OnWake() => DeepLinkService.Init();

    public override void OnStart()
    {
        StartRoutine(Begin());
        Panels.Open(StartPanel.Name);
    }

    static IEnumerator<Wait> Begin()
    {
        // The services are initialised one frame after the start.
        yield return Wait.Frame;
        yield return Wait.Frame;
        ServerService.KillUserIfProdWasSwitched();
        Log.Info($"CustomLoader: open from push {PushService.OpenFromPush}");
        var service = ServiceLocator.Resolve<CustomLoaderService>();
        if (PushService.OpenFromPush) PushService.HaveTransition += itsOwn => { if (!itsOwn) service?.Begin(); };
        else service?.Begin();
    }
}
