using Game.Ui;

namespace Game.Parents;

/// <summary>Holds the parents' gate for screens that stand upright.</summary>
public sealed class UIParentGateVerticalPanel : UIWindow
{
    public override void OnWake() => Object.Active = false;
}
