using Game.Parents;

namespace Game.Unplayed;

/// <summary>On the scene with the logo: who passes the gate gets to the parents' area.</summary>
public sealed class LogoSceneController : Component
{
    public ParentGatePanel ParentGatePanel { get; set; } = null!;

    public override void OnStart() => ParentGatePanel.OnClose += passed =>
    {
        if (passed) ServiceLocator.Resolve<ParentControlService>()?.ShowParentPanel(true);
    };
}
