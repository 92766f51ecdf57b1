namespace Game.Ui;

/// <summary>The window for subtitles. It stays empty, because small children can't read.</summary>
public sealed class UIDialog : UIWindow
{
    public void CharacterSpeak(string characterName, string replyId, string replyMessage) { }
    public void HideMessages() { }
}
