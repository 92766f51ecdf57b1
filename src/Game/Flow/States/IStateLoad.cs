namespace Game.Flow.States;

/// <summary>A bound service implements it to be told of every change of state. The services are called in the order of their class names.</summary>
public interface IStateLoad
{
    /// <summary>The new state's scenes are in place.</summary>
    void LoadState();
    /// <summary>The old state's scenes are about to go.</summary>
    void UnloadState();
}

/// <summary>On any bound service, one frame after <see cref="IStateLoad.LoadState"/> and one before <see cref="IStateLoad.UnloadState"/>.</summary>
public interface IStateStart
{
    void StartState();
    void StopState();
}
