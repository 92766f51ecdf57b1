using System.Reflection;

namespace Game.Graph;

/// <summary>
/// Base of the game's graph tasks. A task calls <see cref="EndActionBase"/> when it is done, and ends as soon as all friends in the scene are free.
/// </summary>
public abstract class BaseTask : GraphTask, IExtendedTask
{
    static readonly Dictionary<Type, bool> Late = [];

    bool waitingForCharactersBase, successSaved, waitLateStop;

    public CharacterBehaviorController? CharacterBehaviorController { get; set; }
    public CharacterAnimationController? CharacterAnimationController { get; set; }
    public ISceneController? SceneController { get; set; }
    public virtual SceneObject? GetCharacterTransform() => null;

    public override string? OnInit()
    {
        TaskHelper.Init(this);
        return null;
    }

    public override void OnExecute()
    {
        if (waitLateStop) Log.Error($"!!!Запускаем команду, а еще не отработал лейт стоп!!! : {Agent.Name} , type : {GetType().Name}");
        waitLateStop = waitingForCharactersBase = false;
    }

    public override void OnStop(bool interrupted)
    {
        if (!OverridesLateStop()) return;
        waitLateStop = true;
        Owner.StartRoutine(LateStop());
    }

    /// <summary>Two frames after the task has stopped, when what follows it has begun. Call the base first.</summary>
    protected virtual void OnLateStop() => waitLateStop = false;

    IEnumerator<Wait> LateStop()
    {
        yield return Wait.Frame;
        yield return Wait.Frame;
        OnLateStop();
    }

    bool OverridesLateStop()
    {
        if (!Late.TryGetValue(GetType(), out var late))
            Late[GetType()] = late = GetType().GetMethod(nameof(OnLateStop), BindingFlags.Instance | BindingFlags.NonPublic)!.DeclaringType != typeof(BaseTask);
        return late;
    }

    public override void OnUpdate()
    {
        if (!waitingForCharactersBase || SceneController.Alive()?.CheckCharactersAvailability() == false) return;
        waitingForCharactersBase = false;
        EndAction(successSaved);
    }

    protected void EndActionBase(bool success)
    {
        if (SceneController.Alive()?.CheckCharactersAvailability() == true) EndAction(success);
        else (waitingForCharactersBase, successSaved) = (true, success);
    }
}

/// <summary>Does nothing: it holds a place in a graph.</summary>
public sealed class TaskDebug : BaseTask
{
    public override void OnExecute()
    {
        base.OnExecute();
        EndActionBase(true);
    }
}

/// <summary>A task that starts something and waits until that calls back.</summary>
public abstract class WaitableTask : BaseTask
{
    /// <summary>To be called when the task is done.</summary>
    protected Action? onComplete { get; private set; }

    /// <summary>When this is off, the task ends as soon as it has begun.</summary>
    public bool waiting { get; set; } = true;

    public override void OnExecute()
    {
        base.OnExecute();
        // A run that was stopped may still call back. It must not end the next run.
        var run = ThisRun;
        onComplete = waiting ? () => { if (StillIn(run)) EndActionBase(true); } : null;
        OnExecuteCommand(onComplete);
        if (!waiting && StillIn(run)) EndActionBase(true);
    }

    protected abstract void OnExecuteCommand(Action? onComplete);
}
