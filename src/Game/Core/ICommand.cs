namespace Game.Core;

/// <summary>
/// A step of a script that takes some time. It is started, may be cancelled, and reports its end once. Cancelling it after its end does nothing.
/// </summary>
public interface ICommand
{
    /// <summary>There is only one callback: setting it replaces the last one.</summary>
    Action? OnComplete { get; set; }
    void Start();
    void Cancel();
}
