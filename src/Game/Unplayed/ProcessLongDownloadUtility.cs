namespace Game.Unplayed;

/// <summary>Offers a film when a download takes too long.</summary>
[RuntimeService(Order = 3)]
public sealed class ProcessLongDownloadUtility : IInitialisable
{
    public void Initialize() { }
    public void Shutdown() { }

    public void StartInBuildScene() => ServiceLocator.Resolve<Director>()?.DoTransition(new() { moduleType = ModuleType.Video, moduleName = "VideoScene" }, new(), false);
}
