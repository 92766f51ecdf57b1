using Game.DevTools;
using Game.Graph;

namespace Game.Characters.Commands;

/// <summary>A state in which the game may wait for the child. When it is left, all hints and lines that were meant to move him end.</summary>
public class ExtendedState : GraphState
{
    bool hasInteractiveConditions;

    /// <summary>Off, what was begun here goes on in the next state.</summary>
    public bool StopAllTasks { get; set; } = true;

    public override void OnEnter() =>
        hasInteractiveConditions = Links.Any(l => l.When is IInteractiveCondition) || Actions.Children.Any(t => t is ICancelableTask);

    protected override void Leaving()
    {
        if (!hasInteractiveConditions || !StopAllTasks) return;
        foreach (var task in Actions.Children) if (task is ICancelableTask waiting && task.Running) waiting.Cancel();
    }

    public override void OnExit()
    {
        if (hasInteractiveConditions && StopAllTasks) ServiceLocator.Resolve<ParagraphsService>()?.StopCommands();
        ServiceLocator.Resolve<FsmAccelerator>()?.OnExitFsmState();
    }
}
