namespace Game.Graph;

/// <summary>Base of the game's graph tasks: it ends with <see cref="EndActionBase"/>, and then only when all friends in the scene are free.</summary>
public abstract class BaseTask : GraphTask
{
    bool waitingForCharactersBase;
    bool successSaved;

    public ISceneController? SceneController { get; private set; }

    public override string? OnInit()
    {
        SceneController = ServiceLocator.Resolve<ISceneController>();
        return null;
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
    // A step that was stopped may still call back; it must not end the next one.
    int run;

    /// <summary>Off, the task ends as soon as the step has begun.</summary>
    public bool waiting { get; set; } = true;

    public override void OnExecute()
    {
        base.OnExecute();
        var mine = ++run;
        OnExecuteCommand(waiting ? () => { if (run == mine) EndActionBase(true); } : null);
        if (!waiting) EndActionBase(true);
    }

    public override void OnStop(bool interrupted) => run++;

    protected abstract void OnExecuteCommand(Action? onComplete);
}
