using Game.Graph;

namespace Game.Ui;

/// <summary>What follows when a game has ended.</summary>
[RuntimeService(Order = 14)]
public sealed class GameResultService
{
    /// <summary>The record of the game that ended last.</summary>
    GameOutputParametersBase? gameOutputParameters;

    /// <summary>A game calls it with its record. From here the way leads back to the <see cref="Director"/>.</summary>
    public void OnGameFinished(GameOutputParametersBase record)
    {
        gameOutputParameters = record;
        ServiceLocator.Resolve<Director>()?.ExitCurrentBlock(GetExitData());
    }

    /// <summary>The result of the running game up to now; null when no game runs.</summary>
    public ExitData? GetExitDataForCurrentGame()
    {
        if (ServiceLocator.Resolve<Director>()?.gameBaseController.Alive() is not { } game) return null;
        gameOutputParameters = game.GetExitParameters();
        return GetExitData();
    }

    ExitDataGame GetExitData() => new() { success = gameOutputParameters?.success ?? false, data = gameOutputParameters };
}
