namespace Game.Flow.Models;

/// <summary>For developers: plays one block, and after it always the same base block.</summary>
public sealed class DirectorModelLocal : IDirectorModel
{
    public const int defaultBaseBlockId = 210;

    public event Action<LevelBlock>? OnBlockLoaded;
    public event Action<string>? OnTransactionError { add { } remove { } }
    public event Action? OnGoToSleep { add { } remove { } }

    public DirectorModelType modelType => DirectorModelType.Local;
    public int currentBaseBlockId { get; private set; }

    public void DoTransition(LevelBlock? currentBlock, Transition? transition, ExitData? exitData)
    {
        Log.Info($"DoTransition {transition?.moduleName}");
        LoadBlockAndRun(currentBaseBlockId == 0 ? defaultBaseBlockId : currentBaseBlockId);
    }

    public void LoadBlock(int blockId, int baseBlockId)
    {
        currentBaseBlockId = baseBlockId;
        LoadBlockAndRun(blockId);
    }

    public void LoadBlock(string text) => LoadBlockAndRun(text);

    public void LoadBlockAndRun(int blockId)
    {
        Log.Info($"LoadLevelAndRun {blockId}");
        if (LoadBlock(blockId) is { } block) OnBlockLoaded?.Invoke(block);
    }

    public void LoadBlockAndRun(string text)
    {
        if (LoadBlockFromCode(text) is { } block) OnBlockLoaded?.Invoke(block);
    }

    public static LevelBlock? LoadBlock(int blockId) => LocalBlocks.Load(DefaultConverter.ToString(blockId));
    public static LevelBlock? LoadBlockFromCode(string text) => ConfigDeserializer.DeserializeLevelConfig(text);
    public void CreateLevelFromBlock(LevelBlock block, bool loadLevel, string? fileName) => LocalBlocks.Save(block, fileName);

    public void RepeatLastTransition() { }
    public void Kill() { }
}
