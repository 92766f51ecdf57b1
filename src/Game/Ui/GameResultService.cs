namespace Game.Ui;

/// <summary>What follows when a game has ended.</summary>
[RuntimeService(Order = 14)]
public sealed class GameResultService
{
    /// <summary>The running game's result as it stands now; null when no game runs.</summary>
    public ExitData? GetExitDataForCurrentGame() => ServiceLocator.Resolve<Director>()?.gameBaseController.Alive()?.GetExitData();
}
