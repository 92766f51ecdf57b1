/*
 * Holds two steps of a graph: one ends when its timed command completes, the other hands a number
 * to a scene object, if that is alive and takes one, and ends within the same call.
 */
namespace Game.Graph.Tasks;

/// <summary>Waits.</summary>
public sealed class WaitSecondsTask : WaitableTask
{
    WaitSecondsCommand? command;

    public float seconds { get; init; }

    protected override void OnExecuteCommand(Action? onComplete)
    {
        command = new(seconds) { OnComplete = onComplete };
        command.Start();
    }

    public override void OnStop(bool interrupted)
    {
        base.OnStop(interrupted);
        // Null when the task is stopped before it ran.
        command?.Cancel();
    }
}

/// <summary>Switches a thing of the scene by a number.</summary>
public sealed class InitActivatedObjectTask : WaitableTask
{
    public Param<SceneObject?> target { get; init; } = new();
    public int num { get; init; }

    protected override void OnExecuteCommand(Action? onComplete)
    {
        target.Value.Alive()?.Get<INodeActivated>()?.Init(num);
        onComplete?.Invoke();
    }
}
