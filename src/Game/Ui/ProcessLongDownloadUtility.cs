namespace Game.Ui;

/// <summary>The way out of a load that takes too long: a film.</summary>
[RuntimeService(Order = 3)]
public sealed class ProcessLongDownloadUtility : IInitialisable
{
    public void Initialize() { }
    public void Shutdown() { }

    public void StartInBuildScene() => ServiceLocator.Resolve<Director>()?.DoTransition(new() { moduleType = ModuleType.Video, moduleName = "VideoScene" }, new(), false);
}
