namespace Game.Ui.Menu;

/// <summary>Shows how much energy is left for games. It has no look yet.</summary>
public sealed class EnergyPanelService : ComponentService
{
    public void ShowPanel(bool enable) => Log.Info($"EnergyPanelService ShowPanel {enable}");
}
