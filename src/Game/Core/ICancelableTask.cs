namespace Game.Core;

/// <summary>A task that must be cancelled, and not only stopped, when its state is left.</summary>
public interface ICancelableTask
{
    void Cancel();
}

/// <summary>Marks conditions that wait for the child.</summary>
public interface IInteractiveCondition;
