namespace Places.Stories.UnlockContent;

/// <summary>Beside the animator of a box: lets its clips be heard. A clip that opens the box by itself says so with an event "OpenBoxAction".</summary>
public sealed class UnlockContentBoxAnimEventHandler : Component, IClipEvents
{
    public Speaker source { get; set; } = null!;
    public Signal BoxOpened { get; set; } = new();

    public void OpenBoxAction() => BoxOpened.Send();

    public void OnClipEvent(ClipEvent happened)
    {
        if (happened.Name == nameof(OpenBoxAction)) OpenBoxAction();
        else source.PlayOnce(Media.Find<Sound>(happened.Name), happened.Number);
    }
}
