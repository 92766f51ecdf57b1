namespace Game.Parents;

/// <summary>Catches all fingers beside the gate. While it is there, they reach nothing in the scene either.</summary>
public sealed class ParentGatePanelCap : Component, IClick
{
    public Signal OnClick { get; set; } = new();

    static MultiTouchService? Touches => ServiceLocator.Resolve<MultiTouchService>();

    public override void OnEnabled() => Touches?.BlockInput(true);
    public override void OnDisabled() => Touches?.BlockInput(false);

    public void OnPointerClick() => OnClick.Send();
    void IClick.OnClicked(Touch touch) => OnPointerClick();
}
