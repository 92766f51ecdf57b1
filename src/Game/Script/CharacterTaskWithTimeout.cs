namespace Game.Script;

/// <summary>
/// A task that may never report its end: after <see cref="BaseTimeout"/> the graph goes on without it. While a friend in the scene is busy, because the child
/// holds him or because he is on his way back, no time is counted; the count starts again when all are free. From the fourth count on
/// it is a short one, because a child who can't let go of them would never see the end.
/// </summary>
/// <param name="timeout">In seconds.</param>
public abstract class CharacterTaskWithTimeout(Action<CharacterTask>? act = null, float timeout = 20) : CharacterTask(act)
{
    const int PatientStarts = 3;
    const float Moment = 6;

    WaitSecondsCommand? timeoutCommand;
    bool waitingForCharacters;
    int starts;

    /// <summary>In seconds.</summary>
    public float BaseTimeout { get; set; } = timeout;

    /// <summary>Called each time the count starts.</summary>
    protected virtual float GetTimeout() => BaseTimeout;
    /// <summary>Lets the graph go on. The task's own action isn't cancelled.</summary>
    protected virtual void OnTimeout() => onComplete?.Invoke();

    public override void OnExecute()
    {
        var run = ThisRun;
        (waitingForCharacters, starts) = (false, 0);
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
        var seconds = GetTimeout();
        timeoutCommand = new(++starts > PatientStarts ? MathF.Min(seconds, Moment) : seconds) { OnComplete = OnTimeout };
        timeoutCommand.Start();
    }
}
