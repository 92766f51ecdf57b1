using Game.Flow.Server;
using Game.Flow.Server.Commands;
using Game.Parents;

namespace Game.Flow.Models;

/// <summary>The server chooses the blocks.</summary>
public sealed class DirectorModelOnline : IDirectorModel
{
    /// <summary>Seconds before a server that keeps naming unknown states is asked again.</summary>
    const float Patience = 3;

    LevelBlock? currentBlock;
    Transition? transition;
    ExitData? exitData;
    int unknownStates;

    public event Action<LevelBlock>? OnBlockLoaded;
    public event Action<string>? OnTransactionError;
    public event Action? OnGoToSleep;

    public DirectorModelType modelType => DirectorModelType.Online;

    /// <summary>Sends the question; a test answers it itself.</summary>
    internal Action<BlockIds?, BlockIds?, ExitData?> Ask;

    public DirectorModelOnline() => Ask = (from, to, exit) => _ = new ServerCommandTransition(from, to, onComplete, onFail, exit);

    public void DoTransition(LevelBlock? currentBlock, Transition? transition, ExitData? exitData)
    {
        Log.Info("DIrectorModeOnline: do transition");
        (this.currentBlock, this.transition, this.exitData) = (currentBlock, transition, exitData);
        Ask(currentBlock is null ? null : new() { id = currentBlock.id, moduleType = currentBlock.moduleType, moduleName = currentBlock.moduleName },
            transition is null ? null : new() { id = transition.id, moduleType = transition.moduleType, moduleName = transition.moduleName }, exitData);
    }

    public void RepeatLastTransition()
    {
        if (transition is null) Log.Info("DirectorModelOnline, RepeatLastTransition, transition is null");
        DoTransition(currentBlock, transition, exitData);
    }

    public void Kill() => unknownStates = 0;

    internal void onComplete(ServerCommandBase command)
    {
        Log.Info("DirectorModelOnline onComplete");
        if (command is not ServerCommandTransition { block: { } block }) return;
        if (block.moduleType != ModuleType.Sleep && ServiceLocator.Resolve<DayLimitService>()?.ProcessTimersAndCheckSleep(true, true) == true)
        {
            OnGoToSleep?.Invoke();
            return;
        }
        var name = block.GetModuleName();
        Log.Info($"DirectorModelOnline: state name {name}");
        if (StateSettingsData.GetStateDataByName(name) is not null)
        {
            unknownStates = 0;
            OnBlockLoaded?.Invoke(block);
            return;
        }
        Log.Error($"ErrorType.SceneNotExist {name}");
        _ = new ServerCommandError(ErrorType.SceneNotExist, new Dictionary<string, object?> { ["message"] = name });
        if (unknownStates++ == 0) Ask(null, null, null);
        else ServiceLocator.Resolve<CoroutineService>()?.WaitSeconds(Patience, () => { if (unknownStates > 0) Ask(null, null, null); });
    }

    internal void onFail(ServerCommandBase command)
    {
        var error = command is ServerCommandTransition ? "transition request fails" : "error";
        Log.Error(error);
        OnTransactionError?.Invoke(error);
    }
}
