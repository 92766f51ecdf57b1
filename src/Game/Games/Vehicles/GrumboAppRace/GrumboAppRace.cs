/*
 * Gives GameScene its host, Zimble, and its game, a CarToTap whose board is made from "Yard" and
 * 3.7.
 */
using Game.Games.Vehicles.Shared;
using Game.Graph;

namespace Game.Games.Vehicles.GrumboAppRace;

/// <summary>A race over hills against two friends.</summary>
public sealed class GrumboAppRace : GameScene
{
    protected override CharacterNamesEnum Host => CharacterNamesEnum.Zimble;

    protected override GameBaseController PutGame(SceneObject game) => game.Add<CarToTap>(g => g.Board = Board("Yard", 3.7f));
}
