using Game.Audio;
using Game.Ui.Progress;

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
            Log.Info($"SCBG Set Visible {value} {Type}");
            if (!value)
            {
                NoInternetMessage(false, false);
                Trouble = false;
            }
            Object.Active = value;
        }
    }

    /// <summary>True when nothing of the old scene is visible any more, so that it can be closed.</summary>
    public bool Covers { get; set; } = true;

    /// <summary>Above 0 a bar shows the progress of the download, otherwise a wheel turns.</summary>
    public float DownloadProgress { get; set => field = value > 0 && !HasMessage ? value : 0; }

    /// <summary>Developers can look through it.</summary>
    public bool SeeThrough { get; private set; }
    public void SetDebugMode(bool on) => SeeThrough = on;

    /// <summary>Shows that something is missing and that a tap tries again.</summary>
    public bool Trouble { get; set; }
    /// <summary>The text in the window; empty as long as there is no problem.</summary>
    public string Message => string.Join('\n', (Trouble ? ["content_missing"] : message).Select(key => ServiceLocator.Resolve<LocalizationService>()?.GetLocalString(key)));
    public bool HasMessage => Trouble || TellsOfNetwork;
    public bool TellsOfNetwork => message.Length > 0;
    string[] message = [];

    /// <summary>Asks the child to call a grown-up while the network is away.</summary>
    public LoadingVoice Voice => Object.Get<LoadingVoice>() ?? Object.Add<LoadingVoice>();

    public void NoInternetMessage(bool visible, bool ourServerDown)
    {
        if (TellsOfNetwork) Voice.Stop();
        message = !visible ? [] : ourServerDown ? ["server_down1", "server_down2"] : ["no_internet1", "no_internet2"];
        DownloadProgress = 0;
        if (visible) Voice.Hush();
    }

    public void SetLoadingScreenType(LoadingScreenType type)
    {
        Log.Info($"SCBG SetLoadingScreenType {type}");
        if (type == Type) return;
        Type = type;
        Log.Info($"SCBG NoLogoMode {type != LoadingScreenType.Logo}");
    }

    public LoadingBarControl? loadingBar { get; set; }

    /// <summary>Called after the screen was turned.</summary>
    public void UpdateRect() => loadingBar.Alive()?.UpdateRect();
}
