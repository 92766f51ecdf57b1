using System.Reflection;

namespace Game.Script;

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
        // The graph itself may be switched off or destroyed by then.
        ServiceLocator.Resolve<CoroutineService>()?.StartRoutine(LateStop());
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
        if (Owner.LeavesOut || SceneController.Alive()?.CheckCharactersAvailability() == true) EndAction(success);
        else (waitingForCharactersBase, successSaved) = (true, success);
    }
}

/// <summary>A row of a table: it acts and is over at once. See <see cref="Told"/> for how it reads what it is told.</summary>
/// <param name="waits">True: it ends when all friends in the scene are free.</param>
public abstract class TaskAtOnce(Action<BaseTask> act, bool waits = true) : BaseTask
{
    public override bool TakesTime => false;

    public override void OnExecute()
    {
        base.OnExecute();
        var run = ThisRun;
        Told.Try(this, act);
        if (!StillIn(run)) return;
        if (waits) EndActionBase(true);
        else EndAction();
    }
}

/// <summary>Does nothing: it holds a place in a graph.</summary>
public sealed class TaskDebug() : TaskAtOnce(_ => { });

/// <summary>
/// A task that starts something and waits until that calls back. Most of them are a row of a table, which passes <see cref="Done"/> on:
/// <code>
/// public sealed class SimpleMoveTask(Thing obj, Thing target, float speed = 1) : WaitableTask(t => new SimpleMoveCommand(obj.Of(t), target.At(t), speed) { OnComplete = t.Done }.Start());
/// </code>
/// What the row was told to use may vanish meanwhile: then the task is over.
/// </summary>
public abstract class WaitableTask(Action<WaitableTask>? act = null) : BaseTask
{
    readonly List<(SceneObject Thing, bool Awake)> used = [];

    /// <summary>To be called when the task is done. Null when nobody waits for it.</summary>
    public Action? Done { get; private set; }
    protected Action? onComplete => Done;

    /// <summary>When this is off, the task ends as soon as it has begun.</summary>
    public bool waiting { get; set; } = true;

    public override void OnExecute()
    {
        base.OnExecute();
        used.Clear();
        // A run that was stopped may still call back. It must not end the next run.
        var run = ThisRun;
        Done = waiting ? () => { if (StillIn(run)) EndActionBase(true); } : null;
        if (!Told.Try(this, static t => t.OnExecuteCommand(t.Done))) Done?.Invoke();
        if (!waiting && StillIn(run)) EndActionBase(true);
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (Running && used.Exists(static use => use.Thing.Alive() is null || use.Awake && !use.Thing.ActiveInTree)) Done?.Invoke();
    }

    /// <summary>The task is over when this thing is gone.</summary>
    /// <param name="awake">True: also when it is switched off.</param>
    internal void Uses(SceneObject thing, bool awake = false) => used.Add((thing, awake));

    protected virtual void OnExecuteCommand(Action? onComplete) => act?.Invoke(this);
}
