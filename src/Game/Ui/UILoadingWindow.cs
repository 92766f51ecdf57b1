using Game.Audio;

namespace Game.Ui;

public enum LoadingScreenType { None, Logo, NoLogo }

/// <summary>Covers the change from one state to the next. What is seen of it is the <see cref="LoadingCurtain"/>; without one it works all the same.</summary>
public sealed class UILoadingWindow : UIWindow
{
    public LoadingScreenType Type { get; private set; }

    public bool Visible
    {
        get => Object.Active;
        set
        {
            Object.Active = value;
            if (!value) (DownloadProgress, Trouble, message) = (0, false, []);
        }
    }

    /// <summary>Nothing of the old scene is seen any more: now it can go.</summary>
    public bool Covers { get; set; } = true;

    /// <summary>Above 0 a bar shows how far the download is, else a wheel turns.</summary>
    public float DownloadProgress { get; set => field = value > 0 && Message.Length == 0 ? value : 0; }

    /// <summary>Tells that something is missing and that a tap tries again.</summary>
    public bool Trouble { get; set; }
    /// <summary>What is written on it now; empty while all goes well.</summary>
    public string Message => string.Join('\n', (Trouble ? ["content_missing"] : message).Select(key => ServiceLocator.Resolve<LocalizationService>()?.GetLocalString(key)));
    string[] message = [];

    public void NoInternetMessage(bool visible, bool ourServerDown) =>
        message = !visible ? [] : ourServerDown ? ["server_down1", "server_down2"] : ["no_internet1", "no_internet2"];

    public void SetLoadingScreenType(LoadingScreenType type) => Type = type;

    /// <summary>After a turn of the screen.</summary>
    public void UpdateRect() { }
}
