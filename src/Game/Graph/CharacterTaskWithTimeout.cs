namespace Game.Graph;

/// <summary>
/// A step that may get lost: after <see cref="BaseTimeout"/> the graph goes on without it. While a friend in the scene is busy, with the child's hand or with his
/// way back, no time runs; it begins anew when all are free.
/// </summary>
public abstract class CharacterTaskWithTimeout : CharacterTask
{
    WaitSecondsCommand? timeoutCommand;
    bool waitingForCharacters;

    /// <summary>In seconds.</summary>
    public float BaseTimeout { get; set; } = 20;

    /// <summary>Asked each time the count begins.</summary>
    protected virtual float GetTimeout() => BaseTimeout;
    /// <summary>The step itself is not cancelled.</summary>
    protected virtual void OnTimeout() => onComplete?.Invoke();

    public override void OnExecute()
    {
        var run = ThisRun;
        waitingForCharacters = false;
        base.OnExecute();
        if (StillIn(run)) StartTimer();
    }

    public override void OnUpdate()
    {
        var run = ThisRun;
        base.OnUpdate();
        if (!StillIn(run) || SceneController.Alive() is not { } scene || scene.CheckCharactersAvailability() != waitingForCharacters) return;
        waitingForCharacters = !waitingForCharacters;
        if (waitingForCharacters) timeoutCommand?.Cancel();
        else StartTimer();
    }

    public override void OnStop(bool interrupted)
    {
        base.OnStop(interrupted);
        timeoutCommand?.Cancel();
    }

    void StartTimer()
    {
        timeoutCommand?.Cancel();
        timeoutCommand = new(GetTimeout()) { OnComplete = OnTimeout };
        timeoutCommand.Start();
    }
}
