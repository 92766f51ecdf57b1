using Game.Ui;

namespace Game.Unplayed;

/// <summary>One bar for two downloads, first sounds and then pictures. Each gets as much of the bar as it is large.</summary>
public sealed class ProgressBarAdapter : Component
{
    UILoadingWindow? window;
    float soundsSize, bundlesSize, soundsPart, bundlesPart;

    public override void OnWake() => window = ServiceLocator.Resolve<UIService>()?.GetWindow<UILoadingWindow>();

    public void SetSoundsSize(float size) => soundsSize = size;
    public void SetBundlesSize(float size) => bundlesSize = size;

    /// <summary>Call it when both sizes are known.</summary>
    public void CalcParts()
    {
        var all = soundsSize + bundlesSize;
        (soundsPart, bundlesPart) = all > 0 ? (soundsSize / all, bundlesSize / all) : (0, 0);
    }

    public void UpdateSoundsProgress(float progress) => Show(progress * soundsPart);
    public void UpdateBundlesProgress(float progress) => Show(soundsPart + progress * bundlesPart);

    void Show(float progress) => window.Alive()?.DownloadProgress = progress;
}
