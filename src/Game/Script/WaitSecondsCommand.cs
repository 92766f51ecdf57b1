namespace Game.Script;

/// <summary>Does nothing for a while, in game time. <see cref="DebugSettings.FastWait"/> makes all these waits short.</summary>
public sealed class WaitSecondsCommand(float seconds) : ICommand
{
    Routine? wait;

    public Action? OnComplete { get; set; }

    /// <summary>Cancel a running wait before you start it again, otherwise both go on.</summary>
    public void Start()
    {
        var debug = DebugSettings.Instance;
        wait = ServiceLocator.Resolve<CoroutineService>()?.WaitSeconds(debug.FastWait.Value ? debug.FastWaitDelay.Value : seconds, () => OnComplete?.Invoke());
    }

    public void Cancel() => wait?.Stop();
}
