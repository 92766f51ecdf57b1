using System.Text.Json.Serialization;
using Game.Ui.Result;
using Game.Ui.Result.Elements;

namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>The washed car, and cars to play with next. Both are things to see, so a server isn't told.</summary>
public sealed class WashGameOutputParameters : GameOutputParametersBase, IGameResultOutputParameters, IRecommendedOutputParameters
{
    [JsonIgnore] public SceneObject? carPref;
    [JsonIgnore] public IReadOnlyList<RecommendationData> recommendations = [];

    public SceneObject? GetGameResult() => carPref;
    public IReadOnlyList<RecommendationData> GetRecommendations() => recommendations;
}
