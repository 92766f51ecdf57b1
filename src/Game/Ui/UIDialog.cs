namespace Game.Ui;

/// <summary>The window for subtitles. Small children don't read, so nothing is written in it.</summary>
public sealed class UIDialog : UIWindow
{
    public void CharacterSpeak(string characterName, string replyId, string replyMessage) { }
    public void HideMessages() { }
}
