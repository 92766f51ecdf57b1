namespace Game.Graph;

/// <summary>A task that waits for the child. When its state is left, it is cancelled and not just ended.</summary>
public interface ICancelableTask
{
    void Cancel();
}

/// <summary>Marks conditions that wait for the child.</summary>
public interface IInteractiveCondition;
