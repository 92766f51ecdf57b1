namespace Game.Graph;

/// <summary>Base of the game's graph tasks: it ends with <see cref="EndActionBase"/>, and then only when all friends in the scene are free.</summary>
public abstract class BaseTask : GraphTask
{
    bool waitingForCharactersBase;
    bool successSaved;

    public ISceneController? SceneController { get; private set; }
    /// <summary>The friend whom the task is about, for tasks that have one.</summary>
    public CharacterBehaviorController? CharacterBehaviorController { get; private set; }
    /// <summary>His actions, when the graph runs on himself.</summary>
    public CharacterAnimationController? CharacterAnimationController { get; private set; }

    public override string? OnInit()
    {
        SceneController = ServiceLocator.Resolve<ISceneController>();
        return null;
    }

    /// <summary>The friend on whom the graph runs; a graph of the scene says who it is.</summary>
    protected void SetCharacter(SceneObject? other = null)
    {
        CharacterBehaviorController = Agent.Get<CharacterBehaviorController>() ?? other.Alive()?.Get<CharacterBehaviorController>();
        CharacterAnimationController = Agent.Get<CharacterAnimationController>();
    }

    public override void OnExecute() => waitingForCharactersBase = false;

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

/// <summary>A task of one step that takes its time and calls back.</summary>
public abstract class WaitableTask : BaseTask
{
    /// <summary>What the running step calls when it is done.</summary>
    protected Action? onComplete { get; private set; }

    /// <summary>Off, the task ends as soon as the step has begun.</summary>
    public bool waiting { get; set; } = true;

    public override void OnExecute()
    {
        base.OnExecute();
        // A step that was stopped may still call back; it must not end the next one.
        var run = ThisRun;
        onComplete = waiting ? () => { if (StillIn(run)) EndActionBase(true); } : null;
        OnExecuteCommand(onComplete);
        if (!waiting && StillIn(run)) EndActionBase(true);
    }

    protected abstract void OnExecuteCommand(Action? onComplete);
}
