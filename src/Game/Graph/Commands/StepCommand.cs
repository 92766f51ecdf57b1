using Vorn.Loop;

namespace Game.Graph.Commands;

/// <summary>A step that hands on its end to something that can't be called back, so cancelling it changes nothing.</summary>
public abstract class StepCommand(Action<Action> start) : ICommand
{
    public Action? OnComplete { get; set; }

    // Asked when it ends, because the callback may be set by then.
    public void Start() => start(() => OnComplete?.Invoke());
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
