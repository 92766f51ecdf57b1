namespace Game.Script.Commands;

/// <summary>Calls a function.</summary>
public sealed class CallbackCommand(Action? complete) : ICommand
{
    public Action? OnComplete { get; set; }

    public void Start()
    {
        complete?.Invoke();
        OnComplete?.Invoke();
    }

    public void Cancel() { }
}

/// <summary>Runs a routine to its end; it can be used once.</summary>
public sealed class CoroutineCommand(IEnumerator<Wait> enumerator) : ICommand
{
    Routine? routine;

    public Action? OnComplete { get; set; }

    public void Start() => routine = ServiceLocator.Resolve<CoroutineService>()?.CoroutineCallback(enumerator, () => OnComplete?.Invoke());
    public void Cancel() => routine?.Stop();
}
