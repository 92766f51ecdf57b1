using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.HouseBuilder;

public enum HouseBuilderGameBuildingBlockType { Default, Roof }

/// <summary>Makes the blocks and hangs them up.</summary>
public sealed class HouseBuilderGameBlocksFactory : Component
{
    public SceneObject blocksParent { get; set; } = null!;
    public SceneObject startPoint { get; set; } = null!;
    public Template defaultBlockPref { get; set; } = null!;
    public Template roofBlockPref { get; set; } = null!;

    public SkyscraperGameElement GetBuildingBlock(HouseBuilderGameBuildingBlockType blockType)
    {
        var block = (blockType == HouseBuilderGameBuildingBlockType.Roof ? roofBlockPref : defaultBlockPref).Create(blocksParent);
        (block.Position, block.Turn) = (startPoint.Position, startPoint.Turn);
        return block.Get<SkyscraperGameElement>()!;
    }
}
