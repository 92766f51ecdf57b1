namespace Engine.Interface;

/// <summary>A button. It is clicked when it is pressed and released.</summary>
public sealed class Button : Control, IClick
{
    public Signal<Button> Clicked { get; set; } = new();

    /// <summary>Clicks it as a finger would.</summary>
    public void Click() { if (Usable) Clicked.Send(this); }

    void IClick.OnClicked(Touch touch) => Click();
}
