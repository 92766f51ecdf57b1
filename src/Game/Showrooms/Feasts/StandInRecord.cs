using Game.Graph;
using Game.Ui.Result;
using Game.Ui.Result.Elements;

namespace Game.Showrooms.Feasts;

/// <summary>The record of a game that nobody has played: a drawing, something the child has made, and two toys to play with next.</summary>
sealed class StandInRecord : GameOutputParametersBase, IScreenshotGameOutputParameters, IGameResultOutputParameters, IRecommendedOutputParameters
{
    public Picture? GetScreenShot() => Media.Find<Picture>(Pictures.Doodle);

    public SceneObject GetGameResult() => Thing(Pictures.Crown, 2.3f);

    public IReadOnlyList<RecommendationData> GetRecommendations() => [new(1, Thing(Pictures.BeachBall, 3.6f)), new(2, Thing(Pictures.Gift, 3))];

    static SceneObject Thing(string picture, float size)
    {
        var thing = new SceneObject(picture);
        thing.Add<Box>(b => b.Size = default);
        thing.AddImage(picture, size: size);
        return thing;
    }
}
