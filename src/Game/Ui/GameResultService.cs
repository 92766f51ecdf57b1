namespace Game.Ui;

/// <summary>What follows when a game has ended.</summary>
[RuntimeService(Order = 14)]
public sealed class GameResultService
{
    /// <summary>The result of the running game up to now; null when no game runs.</summary>
    public ExitData? GetExitDataForCurrentGame() => ServiceLocator.Resolve<Director>()?.gameBaseController.Alive()?.GetExitData();
}
