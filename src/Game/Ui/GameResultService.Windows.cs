using Game.Flow.Blocks;

namespace Game.Ui;

// What each kind of window needs before it is shown.
public sealed partial class GameResultService
{
    /// <summary>False when the window has nothing to show. Then the next end action follows: nobody stays in front of an empty window.</summary>
    bool Fill(EndGameWindow end)
    {
        var window = gameResultWindow!;
        switch (end.name)
        {
            case ResultWindowType.GameFinish:
                return true;
            case ResultWindowType.GameResults:
                window.Init(end.onRestart, end.onMenu, end.onNextLevel);
                return true;
            case ResultWindowType.None:
                return false;
            default:
                Log.Error("GameResultService: no data for open window");
                return false;
        }
    }
}
