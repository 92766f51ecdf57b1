namespace Game.Script.Tasks;

/// <summary>Ends the current block.</summary>
public sealed class ExitSessionBlockTask : WaitableTask
{
    /// <summary>An object that knows how the scene ended; without it the block ends well.</summary>
    public Param<SceneObject?> exitDataHolder { get; init; } = new();

    protected override void OnExecuteCommand(Action? onComplete)
    {
        ServiceLocator.Resolve<Director>()?.ExitCurrentBlock(exitDataHolder.Value.Alive()?.Get<IExitDataHolder>()?.GetExitData());
        EndActionBase(true);
    }
}
