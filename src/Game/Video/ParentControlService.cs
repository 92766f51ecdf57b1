namespace Game.Video;

/// <summary>Opens the parents' area over the game.</summary>
[RuntimeService(Order = 18)]
public sealed class ParentControlService
{
    /// <summary>Nothing to pause for: only the closing of an opened panel could end it.</summary>
    public void PauseServices() { }
    public void ShowParentPanel(bool showLoadingScreen) => Log.Info("PRNT ShowParentPanel");
}
