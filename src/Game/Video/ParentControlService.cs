namespace Game.Video;

/// <summary>Opens the parents' area over the game. There is none yet, so it is never open.</summary>
[RuntimeService(Order = 18)]
public sealed class ParentControlService
{
    public bool IsActive { get; private set; }

    /// <summary>The area has closed; whether somebody logged in there.</summary>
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
