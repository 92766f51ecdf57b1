namespace Game.Core.Services;

/// <summary>Whether subtitles are shown.</summary>
[RuntimeService(Order = 20)]
public sealed class DialogService : IInitialisable
{
    bool subtitlesEnabled = true;

    public void Initialize() { }
    public void Shutdown() { }

    public bool IsShowSibtitles() => CommonSettings.Instance.SubtitlesEnable.Value && subtitlesEnabled;
    public void ToggleSubtitles(bool showOrHide) => subtitlesEnabled = showOrHide;
}
