using Game.Ui;

namespace Game.Application.Services;

/// <summary>Passes the friends' lines to the subtitles while these are switched on.</summary>
[RuntimeService(Order = 20)]
public sealed class DialogService : IInitialisable, IStateLoad
{
    UIDialog? dialogView;
    bool subtitlesEnabled = true;

    public void Initialize()
    {
        dialogView = ServiceLocator.Resolve<UIService>()?.GetWindow<UIDialog>();
        UnloadState();
    }

    public void Shutdown() => dialogView = null;

    public void LoadState() => Show(true);
    public void UnloadState() => Show(false);

    void Show(bool on)
    {
        if (dialogView.Alive() is { } view) view.Object.Active = on;
    }

    public bool IsShowSibtitles() => CommonSettings.Instance.SubtitlesEnable.Value && subtitlesEnabled;

    public void CharacterSpeak(ICharacterBehaviorController characterController, string characterName, string replyId, string replyMessage)
    {
        if (IsShowSibtitles()) dialogView.Alive()?.CharacterSpeak(characterName, replyId, replyMessage);
    }

    public void ToggleSubtitles(bool showOrHide)
    {
        subtitlesEnabled = showOrHide;
        if (!showOrHide) dialogView.Alive()?.HideMessages();
    }
}
