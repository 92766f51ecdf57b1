namespace Game.Parents;

/// <summary>Opens the parents' area over the game. There is none yet, so it is never open.</summary>
[RuntimeService(Order = 18)]
public sealed class ParentControlService
{
    public bool IsActive { get; private set; }

    /// <summary>Called when the area has closed, with true if the parent has logged in.</summary>
    public Signal<bool> OnExit { get; set; } = new();

    /// <summary>Nothing to pause for: only the closing of an opened panel could end it.</summary>
    public void PauseServices() { }
    public void ShowParentPanel(bool showLoadingScreen) => Log.Info("PRNT ShowParentPanel");

    public void ForceClose(Action? onComplete)
    {
        IsActive = false;
        OnExit.Send(false);
        onComplete?.Invoke();
    }
}
