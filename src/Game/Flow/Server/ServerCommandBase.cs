namespace Game.Flow.Server;

/// <summary>A question to the server; making it sends it. As long as there is no server, it fails one frame later.</summary>
public abstract class ServerCommandBase
{
    protected ServerCommandBase(string path, Action<ServerCommandBase>? onFail)
    {
        Log.Info($"SRVRLG {path}: there is no server");
        ServiceLocator.Resolve<CoroutineService>()?.WaitNextFrame(() => onFail?.Invoke(this));
    }
}

/// <summary>Asks for the next block.</summary>
public sealed class ServerCommandTransition(BlockIds? fromBlock, BlockIds? toBlock, Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail, ExitData? exitData)
    : ServerCommandBase("transition", onFail)
{
    public BlockIds? FromBlock => fromBlock;
    public BlockIds? ToBlock => toBlock;
    public ExitData? ExitData => exitData;
    public Action<ServerCommandBase>? OnComplete => onComplete;

    public LevelBlock? block { get; set; }
}
