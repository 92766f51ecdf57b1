namespace Game.Video;

/// <summary>Shows and hides a panel, with a small film and a sound where there are any, and tells when that is done.</summary>
public sealed class PanelPresenter : Component
{
    Speaker? audioSource;
    Timeline? running;
    bool enableOnInput, isBusy;

    public Timeline? animationClipIn { get; set; }
    public Timeline? animationClipOut { get; set; }
    public Sound? audioClipIn { get; set; }
    public Sound? audioClipOut { get; set; }
    /// <summary>Raised with true when it is shown, and with false when it is hidden.</summary>
    public Signal<bool> OnPanelPresented { get; set; } = new();

    /// <summary>It is shown and stands still.</summary>
    public bool isReady => !isBusy && IsVisible();
    public bool IsVisible() => Object.Active;

    public void Show(bool enable, bool animate, bool sound)
    {
        (enableOnInput, isBusy) = (enable, true);
        running?.Stopped -= Complete;
        running?.Pause();
        running = null;
        // The sound of its leaving is heard to the end, although the panel itself is off by then.
        if (sound && (enable ? audioClipIn : audioClipOut) is { } clip) (audioSource ??= new SceneObject("Sound", Object.Parent).Add<Speaker>()).PlayOnce(clip);
        if (enable) Object.Active = true;
        if (!animate || (enable ? animationClipIn : animationClipOut) is not { } film)
        {
            Finish();
            return;
        }
        running = film;
        film.Stopped += Complete;
        film.Position = 0;
        film.Play();
    }

    void Complete(Timeline film)
    {
        film.Stopped -= Complete;
        running = null;
        Finish();
    }

    void Finish()
    {
        Object.Active = enableOnInput;
        isBusy = false;
        OnPanelPresented.Send(enableOnInput);
    }
}
