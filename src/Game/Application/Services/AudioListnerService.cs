namespace Game.Application.Services;

/// <summary>The ear of the world. A scene may lend it another one for a while.</summary>
public sealed class AudioListnerService : ComponentService
{
    Listener? overrideListener;

    public Listener? mainListener { get; set; }

    public void OverrideListener(Listener? listener)
    {
        if (listener.Alive() is null) return;
        overrideListener = listener;
        mainListener.Alive()?.Enabled = false;
        listener!.Enabled = true;
    }

    public void ResetListener()
    {
        overrideListener.Alive()?.Enabled = false;
        mainListener.Alive()?.Enabled = true;
    }
}
