using Game.Flow.Server;

namespace Game.Ui;

/// <summary>Shows and hides the loading window. In a game without such a window the calls do nothing.</summary>
public static class LoadingScreenService
{
    static int asked;

    /// <summary>What Zimble says without internet: that he has none, and then one of the others.</summary>
    public static readonly string[] ReplicsIds = ["Common.Error.Zimble.u_menya_net_inte", "Common.Error.Zimble.ne_mogu_pokazyv", "Common.Error.Zimble.pozovi_kogo_nib"];

    static UILoadingWindow? Window => ServiceLocator.Resolve<UIService>()?.GetWindow<UILoadingWindow>();

    /// <summary>Whether it still hides the scene, or a part of it.</summary>
    public static bool IsVisible => Window is { Visible: true };

    public static void ShowLoadingWindow()
    {
        if (Window is { Visible: false } window) window.Visible = true;
    }

    public static void ShowLoadingWindow(LoadingScreenType type)
    {
        Log.Info($"LSSL ShowLoadingWindow {type}");
        Window?.SetLoadingScreenType(type);
        ShowLoadingWindow();
    }

    public static void ChangeLoadingWindowType(LoadingScreenType type)
    {
        Log.Info($"LSSL ChangeLoadingWindowType {type}");
        Window?.SetLoadingScreenType(type);
    }

    public static void ShowLoadingWindowForParent()
    {
        Log.Info("LSSL ShowLoadingWindowForParent");
        Window?.SetLoadingScreenType(LoadingScreenType.NoLogo);
        ShowLoadingWindow();
    }

    /// <summary>Hides the window. Scenes call it when their state doesn't do so by itself.</summary>
    public static void HideLoadingWindow()
    {
        Log.Info("LSSL LoadingScreenService HideLoadingWindow");
        if (Window is { } window) window.Visible = false;
    }

    /// <summary>Tells that the network is away, or only our server. The voice ends with the message, or with the window.</summary>
    public static void ShowNoInternetMessage(bool visible)
    {
        Log.Info($"LSSL LoadingScreenService ShowNoInternetMessage {visible}");
        asked++;
        if (Window is not { } window) return;
        var server = ServiceLocator.Resolve<ServerService>();
        // Each attempt that fails tells it again. The message then stays as it is until the answer comes.
        if (!visible || !window.TellsOfNetwork) window.NoInternetMessage(visible, ourServerDown: server?.HasInternet() == true);
        if (!visible) return;
        window.SetLoadingScreenType(LoadingScreenType.Logo);
        // Being in a network doesn't prove that there is internet, so this also asks a server that is always there.
        var question = asked;
        server?.CheckPublicReachability(() => Answer(true), () => Answer(false));

        void Answer(bool ourServerDown)
        {
            // The answer may come late: the message has gone, or another one is shown.
            if (question != asked || window.Alive() is not { HasMessage: true }) return;
            // He has called somebody already, and goes on in his own time.
            if (!ourServerDown && window.Voice.Calls) return;
            window.NoInternetMessage(true, ourServerDown);
            if (!ourServerDown) window.Voice.Call(ReplicsIds);
        }
    }

    /// <summary>Shows that the game can't find its own content. A tap tries again.</summary>
    public static void ShowTrouble(bool visible)
    {
        if (Window is not { } window) return;
        if (visible) window.Visible = true;
        window.Trouble = visible;
    }
}
