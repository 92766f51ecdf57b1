namespace Engine.Interface;

/// <summary>Pressed and released, it is clicked.</summary>
public sealed class Button : Control, IClick
{
    public Signal<Button> Clicked { get; set; } = new();

    /// <summary>As if a finger had done it.</summary>
    public void Click() { if (Usable) Clicked.Send(this); }

    void IClick.OnClicked(Touch touch) => Click();
}
