using Game.Ui.Result.Elements;
using Places.Games.Vehicles.Shared.Saves;

namespace Places.Games.Vehicles.Shared.Cars;

/// <summary>Makes the cars that menu and result window show, and chooses which ones to play with next.</summary>
public sealed class RescuoGameResultFactory : Component
{
    /// <summary>A car that was just played with is larger than those on the tiles.</summary>
    public const float ResultSize = 1.3f;

    public SceneObject GetResult(int carIndex, IReadOnlyList<Picture> detailSprites)
    {
        var view = Make(carIndex);
        view.Init(detailSprites);
        view.Object.Children[0].LocalScale = new(ResultSize);
        return view.Object;
    }

    /// <summary>Two different cars, and not this one; with -1 any two.</summary>
    public List<RecommendationData> GetRecommendations(int excludedCarIndex)
    {
        var cars = new SatelliteDataSaver_file().LoadGarage().carsData;
        cars.RemoveAll(car => car.carNumber == excludedCarIndex);
        return [GetAvailableCarRecommendation(cars), GetAvailableCarRecommendation(cars)];
    }

    /// <summary>One of these cars, which is then no longer among them.</summary>
    public RecommendationData GetAvailableCarRecommendation(List<RescuoCarConfig> cars)
    {
        var car = World.Luck.Of(cars);
        cars.Remove(car);
        return new(car.carNumber, Make(car.carNumber).Object);
    }

    /// <summary>Until a window takes it, it belongs to this scene and goes with it.</summary>
    RescuoView Make(int carNumber)
    {
        var view = RescuoView.Create(carNumber);
        view.Object.MoveUnder(Object, keepWorld: false);
        return view;
    }
}
