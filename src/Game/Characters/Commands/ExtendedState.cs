using Game.DevTools;
using Game.Graph;

namespace Game.Characters.Commands;

/// <summary>A state in which the game may wait for the child. When it is left, all hints and lines that were meant to move him end.</summary>
public class ExtendedState : GraphState
{
    bool hasInteractiveConditions;

    /// <summary>False: the tasks go on in the next state.</summary>
    public bool StopAllTasks { get; set; } = true;

    public override void OnEnter() =>
        hasInteractiveConditions = Links.Any(l => l.When is IInteractiveCondition) || Actions.Children.Any(t => t is ICancelableTask);

    protected override void Leaving()
    {
        if (!hasInteractiveConditions || !StopAllTasks) return;
        StopHints();
        foreach (var task in Actions.Children) if (task is ICancelableTask waiting && task.Running) waiting.Cancel();
    }

    static void StopHints() => ServiceLocator.Resolve<ParagraphsService>()?.StopCommands();

    public override void OnPause(bool paused)
    {
        if (paused) Log.Info("Pause");
    }

    public override void OnExit()
    {
        // A state that has finished by itself was never left in the middle.
        if (hasInteractiveConditions && StopAllTasks) StopHints();
        ServiceLocator.Resolve<FsmAccelerator>()?.OnExitFsmState();
    }
}
