using Game.Ui;

namespace Game.Unplayed;

/// <summary>Shows a panel for two seconds when a level is done.</summary>
public sealed class LevelCompletePanel : UIWindow
{
    public SceneObject? panelObj { get; set; }

    public void Show()
    {
        panelObj.Alive()?.Active = true;
        After(2, Hide);
    }

    public void Hide() => panelObj.Alive()?.Active = false;
}
