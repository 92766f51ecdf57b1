namespace Game.Script.Tasks;

/// <summary>Shows another scene of the same state.</summary>
public sealed class TaskChangeScene : WaitableTask
{
    public Param<string> sceneName { get; init; } = "";
    public Param<string?> param { get; init; } = new();

    protected override void OnExecuteCommand(Action? onComplete)
    {
        ServiceLocator.Resolve<MultiSceneService>()?.ChangeScene(sceneName.Value, param.Value);
        onComplete?.Invoke();
    }
}
