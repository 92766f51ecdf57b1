using Game.Script.Commands;
using Game.Script.Tasks;

namespace Game.Script;

/// <summary>
/// A state whose tasks the child can interrupt by touching a friend. They stop, and begin anew when all friends are free again, so that the child doesn't miss
/// half a sentence. They also wait with their beginning while the child holds a friend.
/// </summary>
public class WaitAvailableState : ExtendedState
{
    readonly OnAnyCharacterInputHandlerEventTask onAnyCharacterInputHandlerEventTask = new();
    WaitAllCharactersAvailiableCommand? waitAllCharactersAvailiable;
    int begunAnew;

    /// <summary>So many touches let the tasks begin anew. After later ones the friends go on where they were, so that a child who can't let go hears the end.</summary>
    protected virtual int TouchesThatCount => 1;
    /// <summary>A friend was touched after those.</summary>
    protected virtual void TouchedAgain() { }
    /// <summary>Called in each frame in which the tasks wait until all friends are free.</summary>
    protected virtual void Waiting() { }

    protected static bool SomebodyIsCarried => TaskHelper.Players().Exists(static friend => friend.State == CharacterStateEnum.Unavailable);

    public override void OnEnter()
    {
        base.OnEnter();
        begunAnew = 0;
        onAnyCharacterInputHandlerEventTask.OnEnablePublic();
        if (SomebodyIsCarried) Interrupt();
    }

    public override void OnUpdate()
    {
        if (waitAllCharactersAvailiable is not null)
        {
            Waiting();
            return;
        }
        if (!onAnyCharacterInputHandlerEventTask.OnCheckPublic()) return;
        if (begunAnew >= TouchesThatCount)
        {
            onAnyCharacterInputHandlerEventTask.OnEnablePublic();
            TouchedAgain();
            return;
        }
        begunAnew++;
        // The tasks start their hints and songs again.
        if (StopsAll) StopParagraphs();
        Interrupt();
    }

    void Interrupt()
    {
        StopActions();
        waitAllCharactersAvailiable = new() { OnComplete = OnInterruptComplete };
        waitAllCharactersAvailiable.Start();
    }

    /// <summary>The tasks wait no longer.</summary>
    protected void BeginAnyway()
    {
        waitAllCharactersAvailiable?.Cancel();
        OnInterruptComplete();
    }

    void OnInterruptComplete()
    {
        Log.Info("WaitAvailableState OnInterruptComplete");
        waitAllCharactersAvailiable = null;
        // Only touches from now on count.
        onAnyCharacterInputHandlerEventTask.OnEnablePublic();
        BeginActions();
    }

    public override void OnExit()
    {
        onAnyCharacterInputHandlerEventTask.OnDisablePublic();
        waitAllCharactersAvailiable?.Cancel();
        waitAllCharactersAvailiable = null;
        base.OnExit();
    }
}
