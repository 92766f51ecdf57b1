using Game.Ui.Result.Elements;

namespace Game.Ui.Result;

// What some kinds of windows want to know of the game. Its record implements it.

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
