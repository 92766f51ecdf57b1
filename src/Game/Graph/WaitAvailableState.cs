using Game.DevTools;
using Game.Graph.Commands;
using Game.Graph.Tasks;

namespace Game.Graph;

/// <summary>
/// Tasks that a child may interrupt by touching a friend: they stop, and as soon as all friends are free again they begin anew, so that nobody misses half
/// a sentence. They don't begin at all while he holds one. Who leaves the state early calls off the lines that it has begun.
/// </summary>
public class WaitAvailableState : GraphState
{
    readonly OnAnyCharacterInputHandlerEventTask onAnyCharacterInputHandlerEventTask = new();
    WaitAllCharactersAvailiableCommand? waitAllCharactersAvailiable;
    bool hasInteractiveConditions;

    /// <summary>Off, what the tasks have begun goes on when the state is left.</summary>
    public bool StopAllTasks { get; set; } = true;

    public override void OnEnter()
    {
        hasInteractiveConditions = Links.Any(link => link.When is IInteractiveCondition) || Actions.Below<ICancelableTask>().Any();
        onAnyCharacterInputHandlerEventTask.OnEnablePublic();
        if (ServiceLocator.Resolve<CharactersService>()?.GetAllCharacters().Exists(friend => friend.State == CharacterStateEnum.Unavailable) == true) Interrupt();
    }

    public override void OnUpdate()
    {
        if (waitAllCharactersAvailiable is null && onAnyCharacterInputHandlerEventTask.OnCheckPublic()) Interrupt();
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
        // From here on the next touch counts.
        onAnyCharacterInputHandlerEventTask.OnEnablePublic();
        BeginActions();
    }

    protected override void Leaving()
    {
        if (!hasInteractiveConditions || !StopAllTasks) return;
        foreach (var task in Actions.Below<GraphTask>()) if (task is ICancelableTask cancelable && task.Running) cancelable.Cancel();
    }

    public override void OnExit()
    {
        onAnyCharacterInputHandlerEventTask.OnDisablePublic();
        waitAllCharactersAvailiable?.Cancel();
        waitAllCharactersAvailiable = null;
        if (hasInteractiveConditions && StopAllTasks) StopParagraphs();
        ServiceLocator.Resolve<FsmAccelerator>()?.OnExitFsmState();
    }

    /// <summary>Stops what else the scene's script has begun.</summary>
    protected virtual void StopParagraphs() => ServiceLocator.Resolve<ParagraphsService>()?.StopCommands();

    public override void OnPause(bool paused) => Log.Info("Pause");
}
