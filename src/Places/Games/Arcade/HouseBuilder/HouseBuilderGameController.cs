using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.HouseBuilder;

/// <summary>
/// Building for the smallest: a block swings to and fro, a touch drops it, and it finds its own place on the nearest column. After the roof the house is finished.
/// Nothing can go wrong.
/// </summary>
public sealed class HouseBuilderGameController : Component, IGraphCallback
{
    HouseBuilderGameBlocksFactory blocksFactory = null!;
    /// <summary>The column of each block that was dropped.</summary>
    readonly List<SceneObject> standing = [];
    SkyscraperGameElement? currentBlock;
    bool isBlockPlanted;
    int blocksPlantedCount;

    /// <summary>The columns on which blocks can stand, from left to right.</summary>
    public IReadOnlyList<SceneObject> rows { get; set; } = [];
    /// <summary>Carries the blocks that were dropped.</summary>
    public SceneObject freeBlockParent { get; set; } = null!;
    /// <summary>What the blocks swing on.</summary>
    public FlatBody handleRb { get; set; } = null!;
    /// <summary>Seconds until the next block comes.</summary>
    public float buildDelay { get; set; } = 1.5f;
    /// <summary>So many blocks stand under the roof.</summary>
    public int defaultBlocksMaxCount { get; set; } = 9;
    public float handleStartForce { get; set; } = 200;

    /// <summary>Called with each block that is dropped, and its number from 0.</summary>
    public Signal<(SkyscraperGameElement Block, int Number)> Dropped { get; set; } = new();

    public bool ChildCanAct => currentBlock is not null && !isBlockPlanted;
    /// <summary>The block that hangs there now is the roof.</summary>
    public bool IsRoofNext => blocksPlantedCount > defaultBlocksMaxCount;
    public bool IsFinished { get; private set; }

    public override void OnStart()
    {
        blocksFactory = Object.Get<HouseBuilderGameBlocksFactory>()!;
        StartRoutine(Build());
    }

    IEnumerator<Wait> Build()
    {
        handleRb.Push(new(handleStartForce, 0));
        for (var i = 0; i <= defaultBlocksMaxCount; i++)
        {
            CreateNewBlock();
            while (!isBlockPlanted) yield return Wait.Frame;
            yield return Wait.Seconds(buildDelay);
            isBlockPlanted = false;
        }
        FinishGame();
    }

    public void CreateNewBlock()
    {
        blocksPlantedCount++;
        Log.Info($"blocksPlantedCount = {blocksPlantedCount}, defaultBlocksMaxCount = {defaultBlocksMaxCount}");
        currentBlock = blocksFactory.GetBuildingBlock(IsRoofNext ? HouseBuilderGameBuildingBlockType.Roof : HouseBuilderGameBuildingBlockType.Default);
        currentBlock.ElemNumber = blocksPlantedCount - 1;
    }

    public override void OnFrame()
    {
        if (Pointers.Pressed) ClickHandler();
    }

    public void ClickHandler()
    {
        if (isBlockPlanted || currentBlock is not { } block) return;
        (isBlockPlanted, currentBlock) = (true, null);
        block.Object.MoveUnder(freeBlockParent);
        block.Object.Position = block.Object.Position with { X = ColumnFor(block).Position.X };
        block.Object.Get<FlatBody>()!.Simulated = true;
        block.StartStabilization();
        Dropped.Send((block, block.ElemNumber));
    }

    /// <summary>The nearest column. One that is as high as the others will be is full, so the house always gets a straight top, and the roof lies in its middle.</summary>
    SceneObject ColumnFor(SkyscraperGameElement block)
    {
        if (IsRoofNext) return rows[rows.Count / 2];
        var column = rows.Where(row => standing.Count(other => other == row) * rows.Count < defaultBlocksMaxCount).MinBy(row => Vector3.Distance(row.Position, block.Object.Position))!;
        standing.Add(column);
        return column;
    }

    /// <summary>From now on touches do nothing, and the friends' last row begins. It lets somebody move in and ends the block.</summary>
    public void FinishGame() => IsFinished = true;

    public void OnCommandFinish(string callBackName, string? param = null) { }
}
