namespace Game.Flow.Models;

/// <summary>Plays block files by their ids.</summary>
public sealed class DirectorModelOffline : IDirectorModel
{
    public const int offlineBaseBlockId = 100;

    public event Action<LevelBlock>? OnBlockLoaded;
    public event Action<string>? OnTransactionError { add { } remove { } }
    public event Action? OnGoToSleep { add { } remove { } }

    public DirectorModelType modelType => DirectorModelType.Offline;

    /// <summary>Videos need the network, so the base block stands in for them.</summary>
    public void DoTransition(LevelBlock? currentBlock, Transition? transition, ExitData? exitData)
    {
        var id = transition is { moduleType: not ModuleType.Video, id: not 0 } ? transition.id : offlineBaseBlockId;
        if (DirectorModelLocal.LoadBlock(id) is { } block) OnBlockLoaded?.Invoke(block);
    }

    public void RepeatLastTransition() { }
    public void Kill() { }
}

/// <summary>Gives no blocks while the network is away.</summary>
public sealed class DirectorModelOfflineNoPlay : IDirectorModel
{
    public event Action<LevelBlock>? OnBlockLoaded { add { } remove { } }
    public event Action<string>? OnTransactionError { add { } remove { } }
    public event Action? OnGoToSleep { add { } remove { } }

    public DirectorModelType modelType => DirectorModelType.OfflineNoPlay;

    public void DoTransition(LevelBlock? currentBlock, Transition? transition, ExitData? exitData) => Log.Error("DirectorModelOfflineNoPlay DoTransition not allowed");
    public void RepeatLastTransition() { }
    public void Kill() { }
}
