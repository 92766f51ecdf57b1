namespace Game.Flow.Models;

public enum DirectorModelType { Local, Offline, Online, MiniApp, OfflineNoPlay }

/// <summary>Where the next block comes from.</summary>
public interface IDirectorModel
{
    /// <summary>Finds the next block; the answer comes as an event, at once or later. Any argument may be null.</summary>
    void DoTransition(LevelBlock? currentBlock, Transition? transition, ExitData? exitData);
    void RepeatLastTransition();
    /// <summary>Another model takes over.</summary>
    void Kill();

    event Action<LevelBlock>? OnBlockLoaded;
    event Action<string>? OnTransactionError;
    event Action? OnGoToSleep;

    DirectorModelType modelType { get; }
}
