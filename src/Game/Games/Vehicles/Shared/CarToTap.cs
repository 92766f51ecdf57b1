using Game.Games.Vehicles.Shared.Cars;
using Game.Games.Vehicles.Shared.Saves;
using Game.Graph;
using Game.Ui.Result;
using Game.Ui.Result.Elements;

namespace Game.Games.Vehicles.Shared;

/// <summary>The child's own car stands there; a tap makes it honk and ends the game well.</summary>
public sealed class CarToTap : GameBaseController
{
    readonly Record record = new();
    CarFigure car = null!;

    public SceneObject Board { get; set; } = null!;

    public override GameOutputParametersBase GetOutputParameters() => record;

    public override void Init()
    {
        base.Init();
        var chosen = new SatelliteDataSaver_file().LoadGarage().targetCar;
        car = CarFigure.Create(chosen.carNumber, variants: chosen.detailsIndexes, under: Board);
        (car.Object.LocalPosition, car.Object.LocalScale) = (new(1.5f, -1, 0), new(1.4f));
        var body = car.Part(CarPart.Body);
        body.Add<BoxShape>();
        body.Add<InteractableObject>(touch => touch.OnInteractableInput += Touched);
        SendCommand(CharacterGameCommand.StartGame);
    }

    void Touched(InputType type, InteractableObject _)
    {
        if (type != InputType.MouseDown) return;
        car.Honk();
        ExitBlock(true);
    }

    sealed class Record : GameOutputParametersBase, IGameResultOutputParameters, IRecommendedOutputParameters
    {
        public SceneObject GetGameResult()
        {
            var car = new SatelliteDataSaver_file().LoadGarage().targetCar;
            return new RescuoGameResultFactory().GetResult(car.carNumber, [.. CarDesign.Parts.Select((part, i) => CarDesign.All[car.carNumber].Picture(part, car.detailsIndexes[i]))]);
        }

        public IReadOnlyList<RecommendationData> GetRecommendations() => new RescuoGameResultFactory().GetRecommendations(new SatelliteDataSaver_file().LoadGarage().targetCar.carNumber);
    }
}
