using Game.Play;
using Game.Script.Commands;

namespace Game.Script.Tasks;

// The script waits.

public sealed class WaitSecondsTask(float seconds = 0) : WaitableTask
{
    WaitSecondsCommand? command;

    protected override void OnExecuteCommand(Action? onComplete)
    {
        command = new(seconds) { OnComplete = onComplete };
        command.Start();
    }

    public override void OnStop(bool interrupted)
    {
        base.OnStop(interrupted);
        command?.Cancel();
    }
}

/// <summary>Until the friends in the scene are free. They forget what they were doing.</summary>
public sealed class WaitAllCharactersAvailiableTask : WaitableTask
{
    WaitAllCharactersAvailiableCommand? command;

    public void OnExecuteCommandPublic(Action? onComplete) => OnExecuteCommand(onComplete);

    protected override void OnExecuteCommand(Action? onComplete)
    {
        command = new() { OnComplete = onComplete };
        command.Start();
    }

    public override void OnStop(bool interrupted)
    {
        base.OnStop(interrupted);
        command?.Cancel();
    }
}

/// <summary>Until one friend is free.</summary>
public sealed class CharacterTaskWaitAvailiable : CharacterTask
{
    protected override void OnExecuteCommand(Action? onComplete)
    {
        if (CharacterBehaviorController is null) Log.Info("no behavior set!!!");
        if (!Who.KeepsScriptsWaiting) onComplete?.Invoke();
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (CharacterBehaviorController is not { KeepsScriptsWaiting: true }) Done?.Invoke();
    }
}

/// <param name="ResetRestoringState">True: he forgets what he was doing.</param>
public sealed class CharacterTaskWaitForFreeState(bool ResetRestoringState = true) : CharacterTask(t =>
{
    if (ResetRestoringState) t.Who.Object.Get<BreakCharacterController>()?.ResetCharacterActions();
    _ = new CharacterCommandWaitForFreeState(t.Who, t.Done);
});

/// <summary>Base of tasks that count what the child does to a friend. Nothing that happened before counts.</summary>
public abstract class CountingTask(InputHandlersControllerEventEnum counted, int enough) : CharacterTaskWithTimeout
{
    ActiveObjectInputHandlersController? handlers;
    int count;

    protected override bool WantsTouches => true;

    protected override void OnExecuteCommand(Action? onComplete)
    {
        count = 0;
        StopListening();
        handlers = Who.Object.Get<ActiveObjectInputHandlersController>();
        handlers?.HandlerEvent += Hear;
    }

    void Hear(InputHandlersControllerEventEnum happened)
    {
        if (happened != counted || !Counts(handlers!) || ++count != enough) return;
        Reached();
        Done?.Invoke();
    }

    protected virtual bool Counts(ActiveObjectInputHandlersController hands) => true;
    protected virtual void Reached() { }

    public override void OnStop(bool interrupted)
    {
        base.OnStop(interrupted);
        StopListening();
    }

    void StopListening()
    {
        handlers.Alive()?.HandlerEvent -= Hear;
        handlers = null;
    }
}

/// <param name="success">Tells whether it has happened in time.</param>
public sealed class CharacterTaskWaitForInputHandlerEvent(InputHandlersControllerEventEnum eventType, int eventsCount = 1, Param<bool>? success = null) : CountingTask(eventType, eventsCount)
{
    protected override void OnExecuteCommand(Action? onComplete)
    {
        success?.Set(this, false);
        base.OnExecuteCommand(onComplete);
    }

    protected override void Reached() => success?.Set(this, true);
}

/// <param name="HiddenSwipe">True: strokes that don't tickle him count, too.</param>
public sealed class CharacterTaskWaitForSwipesCount(int swipesCount = 1, bool HiddenSwipe = false) : CountingTask(InputHandlersControllerEventEnum.Swipe, swipesCount)
{
    protected override bool Counts(ActiveObjectInputHandlersController hands) => HiddenSwipe || hands.GetInputHandlers().Any(handler => handler is DefaultCharacterSwipeHandler);
}

/// <summary>Until he has got up after the child has dropped him.</summary>
public sealed class CharacterTaskWaitForSimpleFall : CharacterTask
{
    DefaultCharacterDropHandler? falls;

    protected override void OnExecuteCommand(Action? onComplete)
    {
        falls = Who.Object.Get<ActiveObjectInputHandlersController>()?.GetInputHandlers().OfType<DefaultCharacterDropHandler>().FirstOrDefault()
            ?? throw new NothingThereException("friend who can fall");
        falls.OnGetUpComplete += Up;
    }

    void Up() => Done?.Invoke();

    public override void OnStop(bool interrupted)
    {
        base.OnStop(interrupted);
        falls?.OnGetUpComplete -= Up;
        falls = null;
    }
}

/// <summary>Until the child has jumped or squatted so often.</summary>
public sealed class WaitActivityCountTask(ActivityTypeEnum type, int count = 0) : WaitableTask
{
    WaitActivityCommand? command;

    protected override void OnExecuteCommand(Action? onComplete)
    {
        if (ServiceLocator.Resolve<DetectActivityService>() is null) throw new NothingThereException("counter of jumps");
        command = new(type, count) { OnComplete = onComplete };
        command.Start();
    }

    public override void OnStop(bool interrupted)
    {
        base.OnStop(interrupted);
        command?.Cancel();
    }
}

/// <summary>Counts jumps or squats from 0 again.</summary>
public sealed class ResetActivityCountTask(ActivityTypeEnum type) : TaskAtOnce(_ => ServiceLocator.Resolve<DetectActivityService>()?.ResetActivity(type));

/// <summary>Tells how the child is doing: 0 has done it, 1 is still at it, 2 has stopped.</summary>
/// <param name="timeout">Who has done nothing for so many seconds has stopped.</param>
public sealed class GetActivityResultTask(Param<int> Result, ActivityTypeEnum type, int count = 0, float timeout = 0) : TaskAtOnce(t =>
{
    var detector = ServiceLocator.Resolve<DetectActivityService>();
    var (done, rest) = (detector?.GetActivityCount(type) ?? 0, detector?.GetTimeFromLastActivity(type) ?? 0);
    Log.Info($"{done} / {rest}");
    var result = done >= count ? 0 : done >= 1 && rest < timeout ? 1 : 2;
    Log.Info(result switch { 0 => "complete!", 1 => "one more chance!", _ => "fail!" });
    Result.Set(t, result);
});
