using Game.DevTools;
using Game.Graph.Commands;
using Game.Graph.Tasks;

namespace Game.Graph;

/// <summary>
/// A state whose tasks the child can interrupt by touching a friend. They stop, and begin anew when all friends are free again, so that the child doesn't miss
/// half a sentence. They also wait with their beginning while the child holds a friend. When the state is left early, its lines are cut off.
/// </summary>
public class WaitAvailableState : GraphState
{
    readonly OnAnyCharacterInputHandlerEventTask onAnyCharacterInputHandlerEventTask = new();
    WaitAllCharactersAvailiableCommand? waitAllCharactersAvailiable;
    bool hasInteractiveConditions, begunAnew;

    /// <summary>
    /// False: only the first touch lets the tasks begin anew. After later ones the friends go on where they were, so that a child who can't let go hears the end.
    /// </summary>
    protected virtual bool EachTouchCounts => false;

    /// <summary>False: what the tasks have begun goes on when the state is left.</summary>
    public bool StopAllTasks { get; set; } = true;

    bool StopsAll => hasInteractiveConditions && StopAllTasks;

    public override void OnEnter()
    {
        hasInteractiveConditions = Links.Any(link => link.When is IInteractiveCondition) || Actions.Below<ICancelableTask>().Any();
        begunAnew = false;
        onAnyCharacterInputHandlerEventTask.OnEnablePublic();
        if (TaskHelper.Players().Exists(static friend => friend.State == CharacterStateEnum.Unavailable)) Interrupt();
    }

    public override void OnUpdate()
    {
        if (begunAnew && !EachTouchCounts || waitAllCharactersAvailiable is not null || !onAnyCharacterInputHandlerEventTask.OnCheckPublic()) return;
        begunAnew = true;
        if (StopsAll) StopParagraphs();
        Interrupt();
    }

    void Interrupt()
    {
        StopActions();
        waitAllCharactersAvailiable = new() { OnComplete = OnInterruptComplete };
        waitAllCharactersAvailiable.Start();
    }

    void OnInterruptComplete()
    {
        Log.Info("WaitAvailableState OnInterruptComplete");
        waitAllCharactersAvailiable = null;
        // Only touches from now on count.
        onAnyCharacterInputHandlerEventTask.OnEnablePublic();
        BeginActions();
    }

    protected override void Leaving()
    {
        if (!StopsAll) return;
        foreach (var task in Actions.Below<GraphTask>()) if (task is ICancelableTask cancelable && task.Running) cancelable.Cancel();
    }

    public override void OnExit()
    {
        onAnyCharacterInputHandlerEventTask.OnDisablePublic();
        waitAllCharactersAvailiable?.Cancel();
        waitAllCharactersAvailiable = null;
        if (StopsAll) StopParagraphs();
        ServiceLocator.Resolve<FsmAccelerator>()?.OnExitFsmState();
    }

    /// <summary>Stops what goes on beside the tasks, such as lines that come again and again. An act that begins anew starts them itself.</summary>
    protected virtual void StopParagraphs() => ServiceLocator.Resolve<ParagraphsService>()?.StopCommands();

    public override void OnPause(bool paused)
    {
        if (paused) Log.Info("Pause");
    }
}
