using Game.DevTools;

namespace Game.Characters.Commands;

/// <summary>A state in which the game may wait for the child. When it is left, all hints and lines that were meant to move him end.</summary>
public class ExtendedState : GraphState
{
    bool hasInteractiveConditions;

    /// <summary>False: what the tasks have begun goes on in the next state.</summary>
    public bool StopAllTasks { get; set; } = true;

    protected bool StopsAll => hasInteractiveConditions && StopAllTasks;

    public override void OnEnter() => hasInteractiveConditions = Links.Any(link => link.When is IInteractiveCondition) || Actions.Below<ICancelableTask>().Any();

    protected override void Leaving()
    {
        if (!StopsAll) return;
        foreach (var task in Actions.Below<GraphTask>()) if (task is ICancelableTask waiting && task.Running) waiting.Cancel();
    }

    // Only here, because a hint stays when the tasks are done and the state still waits for a touch.
    public override void OnExit()
    {
        if (StopsAll) StopParagraphs();
        ServiceLocator.Resolve<FsmAccelerator>()?.OnExitFsmState();
    }

    /// <summary>Stops what goes on beside the tasks, such as hints, and lines that come again and again.</summary>
    protected virtual void StopParagraphs() => ServiceLocator.Resolve<ParagraphsService>()?.StopCommands();

    public override void OnPause(bool paused)
    {
        if (paused) Log.Info("Pause");
    }
}
