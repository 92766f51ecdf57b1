using Game.Ui;

namespace Game.Parents;

/// <summary>Holds the parents' gate for screens that stand upright.</summary>
public sealed class UIParentGateVerticalPanel : UIWindow
{
    /// <summary>Built when somebody comes to it.</summary>
    public ParentGatePanel Gate => field ??= ParentGate.Create(Object, "Gate", height: 1550);

    public override void OnWake() => Object.Active = false;
}
