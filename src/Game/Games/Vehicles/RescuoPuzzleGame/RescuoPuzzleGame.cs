using Game.Games.Vehicles.Shared;
using Game.Graph;

namespace Game.Games.Vehicles.RescuoPuzzleGame;

/// <summary>A workshop in which the child builds the chosen car.</summary>
public sealed class RescuoPuzzleGame : GameScene
{
    protected override CharacterNamesEnum Host => CharacterNamesEnum.Vavo;

    protected override GameBaseController PutGame(SceneObject game) => game.Add<CarToTap>(g => g.Board = Board("Yard", 3.7f));
}
