namespace Game.Graph;

/// <summary>
/// Base of the game's graph tasks. A task calls <see cref="EndActionBase"/> when it is done, and ends as soon as all friends in the scene are free.
/// </summary>
public abstract class BaseTask : GraphTask
{
    bool waitingForCharactersBase;
    bool successSaved;

    public ISceneController? SceneController { get; private set; }
    /// <summary>The friend to whom the task belongs, if there is one.</summary>
    public CharacterBehaviorController? CharacterBehaviorController { get; private set; }
    /// <summary>His actions, when it is his own graph.</summary>
    public CharacterAnimationController? CharacterAnimationController { get; private set; }

    public override string? OnInit()
    {
        SceneController = ServiceLocator.Resolve<ISceneController>();
        return null;
    }

    /// <summary>Chooses the friend: the one with this graph, or the given one when it is a graph of the scene.</summary>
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
