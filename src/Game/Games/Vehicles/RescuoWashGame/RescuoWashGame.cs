using Game.Games.Vehicles.Shared;
using Game.Graph;

namespace Game.Games.Vehicles.RescuoWashGame;

/// <summary>A yard in which the muddy car is washed.</summary>
public sealed class RescuoWashGame : GameScene
{
    protected override CharacterNamesEnum Host => CharacterNamesEnum.Zuri;

    protected override GameBaseController PutGame(SceneObject game) => game.Add<CarToTap>(g => g.Board = Board("Yard", 3.7f));
}
