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
            if (!value) (DownloadProgress, Trouble, noInternet) = (0, false, "");
        }
    }

    /// <summary>Nothing of the old scene is seen any more: now it can go.</summary>
    public bool Covers { get; set; } = true;

    /// <summary>Above 0 a bar shows how far the download is, else a wheel turns.</summary>
    public float DownloadProgress { get; set => field = value > 0 && Message.Length == 0 ? value : 0; }

    /// <summary>Tells that something is missing and that a tap tries again.</summary>
    public bool Trouble { get; set; }
    public static string TroubleText => LocalizationService.GetLocaleCode() == "ru"
        ? "Не всё нашлось. Нажми, и попробуем ещё раз!"
        : "Something is missing. Tap, and we will try again!";

    /// <summary>What is written on it now; empty while all goes well.</summary>
    public string Message => Trouble ? TroubleText : noInternet;
    string noInternet = "";

    public void NoInternetMessage(bool visible, bool ourServerDown)
    {
        var russian = LocalizationService.GetLocaleCode() == "ru";
        noInternet = !visible ? ""
            : ourServerDown ? russian ? "Наш сервер отдыхает. Подожди немного!" : "Our server is taking a nap. Please wait a little!"
            : russian ? "Нет интернета. Позови кого-нибудь взрослого!" : "There is no internet. Please call a grown-up!";
    }

    public void SetLoadingScreenType(LoadingScreenType type) => Type = type;

    /// <summary>After a turn of the screen.</summary>
    public void UpdateRect() { }
}
