using Game.Audio;
using Game.Flow.Server;

namespace Game.Application.Start;

/// <summary>Starts the app for families; developers have <see cref="CustomLoader"/>.</summary>
public sealed class ProductionLoader : Component
{
    public override void OnWake() => DeepLinkService.Init();

    public override void OnStart()
    {
        AppService.ProductionBuild = true;
        if (UserSettings.Instance.AuthToken.Value.Length > 0)
        {
            // A child who has played before knows the tune and wants to hear it to its end.
            ServiceLocator.Resolve<MusicService>()?.OnLoader();
            if (ServiceLocator.Resolve<StateService>() is { } state) state.WaitMusic = true;
        }
        ServerService.KillUserIfProdWasSwitched();
        ServiceLocator.Resolve<AppService>()?.StartApp(false);
    }
}
