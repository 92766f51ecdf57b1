namespace Game.Script.Commands;

/// <summary>A step that hands on its end to something that can't be called back, so cancelling it changes nothing.</summary>
public abstract class StepCommand(Action<Action> start) : ICommand
{
    public Action? OnComplete { get; set; }

    public void Start()
    {
        // Whoever has taken a thing is done, and is cancelled later when he drops it.
        var over = false;
        start(() =>
        {
            if (over) return;
            over = true;
            OnComplete?.Invoke();
        });
    }

    public void Cancel() { }
}

/// <summary>A step that does a little in each frame until it is done or cancelled.</summary>
public abstract class FrameCommand : ICommand, IUpdatable
{
    protected bool Runs { get; private set; }

    public Action? OnComplete { get; set; }

    public virtual void Start()
    {
        if (!Runs) UpdateService.Instance.Updater.AddUpdatable(this);
        Runs = true;
    }

    public virtual void Cancel()
    {
        if (Runs) UpdateService.Instance.Updater.RemoveUpdatable(this);
        Runs = false;
    }

    public void ComputeUpdate()
    {
        if (!DoneInThisFrame()) return;
        Cancel();
        OnComplete?.Invoke();
    }

    protected abstract bool DoneInThisFrame();

    /// <summary>What it works on is gone.</summary>
    protected bool GivesUp()
    {
        Cancel();
        return false;
    }
}
