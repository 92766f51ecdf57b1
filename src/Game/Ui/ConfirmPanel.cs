namespace Game.Ui;

/// <summary>Asks a grown-up to agree to something. Nobody asks yet, so it has no look.</summary>
public sealed class ConfirmPanel : UIWindow
{
    public Signal<ActionConfig?> ClickEvent { get; set; } = new();
}
