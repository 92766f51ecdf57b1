namespace Game.Graph;

/// <summary>A step of a script that takes its time: it is started, may be cancelled, and tells once when it is done. Cancelling one that is done does nothing.</summary>
public interface ICommand
{
    /// <summary>There is one; setting it replaces the one before.</summary>
    Action? OnComplete { get; set; }
    void Start();
    void Cancel();
}
