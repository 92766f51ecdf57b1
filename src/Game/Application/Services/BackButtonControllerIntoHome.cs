namespace Game.Application.Services;

/// <summary>In the house the back button shows in every room but the wardrobe, which has a way out of its own.</summary>
public sealed class BackButtonControllerIntoHome : Component
{
    BackButtonService? backButtonService;
    MultiSceneService? sceneService;

    public override void OnStart()
    {
        (backButtonService, sceneService) = (ServiceLocator.Resolve<BackButtonService>(), ServiceLocator.Resolve<MultiSceneService>());
        backButtonService?.ShowBackBtnMain(false);
        if (sceneService is not null) sceneService.OnSceneActivate += OnSceneActivate;
    }

    void OnSceneActivate((string Scene, string? Param) shown)
    {
        backButtonService.Alive()?.ShowBackBtnMain(shown.Scene != "HouseWardrobe");
        Log.Info($"BackButtonControllerIntoHome: unlock scene {shown.Scene}");
    }

    public override void OnDestroyed()
    {
        if (sceneService.Alive() is { } service) service.OnSceneActivate -= OnSceneActivate;
    }
}
