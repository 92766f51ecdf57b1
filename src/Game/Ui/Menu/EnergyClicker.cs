using Game.Application.Services;
using Game.Effects;

namespace Game.Ui.Menu;

/// <summary>A tap on the energy leads to the game in which the child gets more of it.</summary>
public sealed class EnergyClicker : Component, IClick
{
    const string BonusGame = "BubblesGame2";

    public void OnClicked(Touch touch)
    {
        Object.Get<GUIProxyEffect>()?.PlayEffect(Bursts.Tap);
        if (StateSettingsData.GetStateDataByName(BonusGame) is null)
        {
            Object.PunchMove(new(0, 40, 0), 0.6f);
            return;
        }
        Dictionary<string, object?> payload = new() { ["fromMenu"] = true };
        if (ServiceLocator.Resolve<MenuSceneController>()?.GetCurrentMenuType() is { } menu) (payload["backButton"], payload["originalModuleType"]) = (true, menu);
        ServiceLocator.Resolve<Director>()?.DoTransition(new() { moduleType = ModuleType.Game, moduleName = BonusGame }, new() { param = "energy_icon_clicked", payload = payload }, false);
    }
}
