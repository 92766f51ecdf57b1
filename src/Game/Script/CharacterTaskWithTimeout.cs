using Game.Script.Tasks;

namespace Game.Script;

/// <summary>
/// A task that may never report its end: after <see cref="BaseTimeout"/> the graph goes on without it. While a friend in the scene is busy, because the child
/// holds him or because he is on his way back, no time is counted; the count starts again when all are free. At the third touch of a friend the
/// task counts as done and the next one begins, even while he hangs there: a child who can't let go of him would never see the end. As long as he goes on so, each
/// further touch ends one.
/// </summary>
/// <param name="timeout">In seconds.</param>
public abstract class CharacterTaskWithTimeout(Action<CharacterTask>? act = null, float timeout = 20) : CharacterTask(act)
{
    const int EnoughTouches = 3;
    /// <summary>Seconds without a touch, after which friends are as patient as before.</summary>
    const double Calm = 15;
    const string RestlessUntil = "restless until";

    readonly OnAnyCharacterInputHandlerEventTask touch = new();
    WaitSecondsCommand? timeoutCommand;
    bool waitingForCharacters;
    int touches;

    /// <summary>In seconds.</summary>
    public float BaseTimeout { get; set; } = timeout;

    /// <summary>True when the task waits for touches: then they don't end it early.</summary>
    protected virtual bool WantsTouches => false;

    /// <summary>Called each time the count starts.</summary>
    protected virtual float GetTimeout() => BaseTimeout;
    /// <summary>Lets the graph go on. The task's own action isn't cancelled.</summary>
    protected virtual void OnTimeout() => onComplete?.Invoke();

    public override void OnExecute()
    {
        var run = ThisRun;
        (waitingForCharacters, touches) = (false, 0);
        touch.OnEnablePublic();
        base.OnExecute();
        if (StillIn(run)) StartTimer();
    }

    public override void OnUpdate()
    {
        var run = ThisRun;
        base.OnUpdate();
        if (StillIn(run) && !WantsTouches && touch.OnCheckPublic()) CountTouch();
        if (!StillIn(run) || SceneController.Alive() is not { } scene) return;
        var busy = !scene.CheckCharactersAvailability();
        if (busy == waitingForCharacters) return;
        waitingForCharacters = busy;
        if (busy) timeoutCommand?.Cancel();
        else StartTimer();
    }

    public override void OnStop(bool interrupted)
    {
        base.OnStop(interrupted);
        touch.OnDisablePublic();
        timeoutCommand?.Cancel();
    }

    void CountTouch()
    {
        touch.OnEnablePublic();
        var restless = Board.Has(RestlessUntil) && Board.Get<double>(RestlessUntil) >= Clock.Now;
        if (++touches < EnoughTouches && !restless) return;
        Board.Set(RestlessUntil, Clock.Now + Calm);
        var run = ThisRun;
        (this as ICancelableTask)?.Cancel();
        if (StillIn(run)) EndAction();
    }

    void StartTimer()
    {
        timeoutCommand?.Cancel();
        timeoutCommand = new(GetTimeout()) { OnComplete = OnTimeout };
        timeoutCommand.Start();
    }
}
