using Game.Parents;
using Game.Ui.Result;

namespace Game.Ui;

// What each kind of window needs before it is shown.
public sealed partial class GameResultService
{
    const string PanelColor = "#339CE9";

    /// <summary>Prepares the window. Returns false when it has nothing to show; then the next end action follows.</summary>
    bool Fill(EndGameWindow end)
    {
        var window = gameResultWindow!;
        switch (end.name)
        {
            case ResultWindowType.GameFinish:
                return !gameOutputParameters!.Lost;
            case ResultWindowType.GameResults:
                window.Init(InTime(end.onRestart), end.onMenu, InTime(end.onNextLevel));
                return true;
            case ResultWindowType.GameBonus:
                window.Init(end.onBonusGet, end.onMenu, end.bonus);
                return true;
            case ResultWindowType.EduSkills:
                window.Init(end.skillScores);
                return true;
            case ResultWindowType.EduBonus:
                window.onClickOnBonusGift = end.onBonusGet;
                return true;
            case ResultWindowType.DrawGameResults:
                if (gameOutputParameters is not IScreenshotGameOutputParameters drawing)
                {
                    Log.Error("GameResultService, for DrawGameResults gameOutputParameters must implements IScreenshotGameOutputParameters");
                    return false;
                }
                window.Init(InTime(end.onRestart), end.onMenu, InTime(end.onNextLevel), drawing.GetScreenShot());
                return true;
            case ResultWindowType.RewardBox:
                window.Init(end.onBonusGet, end.rewardId, end.rewardType);
                return true;
            case ResultWindowType.Video:
                (VideoId, window.onGet) = (end.videoId ?? "", end.onNextLevel);
                return true;
            case ResultWindowType.GameResults_rescuo:
                return FillGarage(end);
            case ResultWindowType.None:
                return false;
            default:
                Log.Error("GameResultService: no data for open window");
                return false;
        }
    }

    /// <summary>Shortly before bedtime only the way home is left.</summary>
    static ActionConfig? InTime(ActionConfig? another) => DayLimitService.TooLateToOffer ? null : another;

    bool FillGarage(EndGameWindow end)
    {
        if (gameOutputParameters is not IGameResultOutputParameters made)
        {
            Log.Error("GameResultService, for GameResults_satellite gameOutputParameters must implements IGameResultOutputParameters");
            return false;
        }
        if (gameOutputParameters is not IRecommendedOutputParameters recommended)
        {
            Log.Error("GameResultService, for GameResults_satellite gameOutputParameters must implements IRecommendedOutputParameters");
            return false;
        }
        // Whoever is called away in the middle has made nothing yet.
        if (made.GetGameResult() is not { } result) return false;
        elementsController.InitStars(3);
        elementsController.InitGameResult(result);
        if (!DayLimitService.TooLateToOffer) elementsController.InitRecommendationPanel(recommended.GetRecommendations(), PanelColor, PanelColor);
        (gameResultWindow!.onSelectAvailableContent, gameResultWindow.onClose) = (end.onClickAvailable, end.onMenu);
        return true;
    }
}
