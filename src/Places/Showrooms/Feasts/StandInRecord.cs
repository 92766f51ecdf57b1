using Game.Ui.Result;
using Game.Ui.Result.Elements;
using Places.Games.Vehicles.Shared.Cars;

namespace Places.Showrooms.Feasts;

/// <summary>The record of a game that nobody has played: a drawing, something the child has made, and two cars to play with next.</summary>
sealed class StandInRecord : GameOutputParametersBase, IScreenshotGameOutputParameters, IGameResultOutputParameters, IRecommendedOutputParameters
{
    public Picture? GetScreenShot() => Media.Find<Picture>(Pictures.Doodle);

    public SceneObject GetGameResult()
    {
        var car = RescuoView.Create(0).Object;
        car.Children[0].LocalScale = new(RescuoGameResultFactory.ResultSize);
        return car;
    }

    public IReadOnlyList<RecommendationData> GetRecommendations() => [new(1, RescuoView.Create(1).Object), new(3, RescuoView.Create(3).Object)];
}
