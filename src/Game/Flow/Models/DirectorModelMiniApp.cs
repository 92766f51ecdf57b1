namespace Game.Flow.Models;

/// <summary>For the game that plays without a server: a transition names the file of the next block.</summary>
public sealed class DirectorModelMiniApp : IDirectorModel
{
    public event Action<LevelBlock>? OnBlockLoaded;
    public event Action<string>? OnTransactionError { add { } remove { } }
    public event Action? OnGoToSleep { add { } remove { } }

    public DirectorModelType modelType => DirectorModelType.MiniApp;

    /// <summary>Where the game begins.</summary>
    public static string StartBlock => $"{SatelliteProductId.ProductId}.main";

    /// <summary>For developers: the game begins with this block instead, once.</summary>
    public static string? FirstBlock { get; set; }

    public void DoTransition(LevelBlock? currentBlock, Transition? transition, ExitData? exitData)
    {
        Log.Info($"DirectorModelMiniApp DoTransition {transition?.moduleName}");
        var start = FirstBlock ?? StartBlock;
        if (transition is null) FirstBlock = null;
        LoadBlockAndRun(transition is null ? start : transition.moduleName, exitData);
    }

    public void LoadBlockAndRun(string? file, ExitData? exitData)
    {
        Log.Info($"LoadLevelAndRun {file}");
        if (LoadBlock(file) is not { } block) return;
        block.exitDataFromPreviousBlock = exitData;
        OnBlockLoaded?.Invoke(block);
    }

    public void LoadBlockWithData(string file) => LoadBlockAndRun(file, new ExitData());
    public static LevelBlock? LoadBlock(string? file) => LocalBlocks.Load(file);
    public static LevelBlock? LoadBlockFromCode(string text) => ConfigDeserializer.DeserializeLevelConfig(text);
    public void CreateLevelFromBlock(LevelBlock block, bool loadLevel, string? fileName) => LocalBlocks.Save(block, fileName);

    public void RepeatLastTransition() { }
    public void Kill() { }
}
