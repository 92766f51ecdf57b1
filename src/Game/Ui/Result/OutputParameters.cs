using Game.Ui.Result.Elements;

namespace Game.Ui.Result;

// Some kinds of windows need more data from the game. The game's record implements these interfaces.

/// <summary>For drawings.</summary>
public interface IScreenshotGameOutputParameters
{
    /// <summary>What the child has drawn; null when there is nothing.</summary>
    Picture? GetScreenShot();
}

/// <summary>For games in which something is made.</summary>
public interface IGameResultOutputParameters
{
    /// <summary>A new object that shows it on a canvas. The window destroys it.</summary>
    SceneObject? GetGameResult();
}

/// <summary>For games that know what else can be played.</summary>
public interface IRecommendedOutputParameters
{
    IReadOnlyList<RecommendationData> GetRecommendations();
}
