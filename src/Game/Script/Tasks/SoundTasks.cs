namespace Game.Script.Tasks;

/// <summary>Starts the sound of an object; it does not wait for its end.</summary>
public sealed class PlaySoundTask : WaitableTask
{
    public Param<SceneObject?> target { get; init; } = new();

    protected override void OnExecuteCommand(Action? onComplete)
    {
        target.Value.Alive()?.Get<Speaker>()?.Play();
        onComplete?.Invoke();
    }
}

public sealed class StopSoundTask : WaitableTask
{
    public Param<SceneObject?> target { get; init; } = new();

    protected override void OnExecuteCommand(Action? onComplete)
    {
        target.Value.Alive()?.Get<Speaker>()?.Stop();
        onComplete?.Invoke();
    }
}
