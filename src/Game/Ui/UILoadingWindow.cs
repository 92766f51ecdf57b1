using Game.Audio;

namespace Game.Ui;

public enum LoadingScreenType { None, Logo, NoLogo }

/// <summary>Covers the change from one state to the next. The <see cref="LoadingCurtain"/> draws it; without a curtain everything else works the same.</summary>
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

    /// <summary>True when nothing of the old scene is visible any more, so that it can be closed.</summary>
    public bool Covers { get; set; } = true;

    /// <summary>Above 0 a bar shows the progress of the download, otherwise a wheel turns.</summary>
    public float DownloadProgress { get; set => field = value > 0 && Message.Length == 0 ? value : 0; }

    /// <summary>Shows that something is missing and that a tap tries again.</summary>
    public bool Trouble { get; set; }
    /// <summary>The text in the window; empty as long as there is no problem.</summary>
    public string Message => string.Join('\n', (Trouble ? ["content_missing"] : message).Select(key => ServiceLocator.Resolve<LocalizationService>()?.GetLocalString(key)));
    string[] message = [];

    public void NoInternetMessage(bool visible, bool ourServerDown) =>
        message = !visible ? [] : ourServerDown ? ["server_down1", "server_down2"] : ["no_internet1", "no_internet2"];

    public void SetLoadingScreenType(LoadingScreenType type) => Type = type;

    /// <summary>Called after the screen was turned.</summary>
    public void UpdateRect() { }
}
