namespace Game.Graph;

/// <summary>A task that waits for the child; a state that is left calls it off instead of merely ending it.</summary>
public interface ICancelableTask
{
    void Cancel();
}

/// <summary>Marks conditions that wait for the child.</summary>
public interface IInteractiveCondition;
