using Game.Games.Vehicles.Shared;
using Game.Graph;

namespace Game.Games.Vehicles.RescuoCartoonGame;

/// <summary>A little film with the child's own car.</summary>
public sealed class RescuoCartoonGame : GameScene
{
    protected override CharacterNamesEnum Host => CharacterNamesEnum.Zimble;

    protected override GameBaseController PutGame(SceneObject game) => game.Add<CarToTap>(g => g.Board = Board("Yard", 3.7f));
}
