namespace Game.Input.Pads;

/// <summary>Beside an image that lies under the pads and around them: tells of clicks that miss all of them.</summary>
public sealed class PadClickHandler : Component, IClick
{
    public Signal OnClickOutside { get; set; } = new();

    /// <summary>Off: fingers reach what lies below.</summary>
    public void Enable(bool enable) => Object.Get<Image>()!.TakesTouches = enable;

    public void OnClicked(Touch touch) => OnClickOutside.Send();
}
