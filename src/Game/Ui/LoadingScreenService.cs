using Game.Flow.Server;

namespace Game.Ui;

/// <summary>Shows and hides the loading window. In a game without such a window the calls do nothing.</summary>
public static class LoadingScreenService
{
    static UILoadingWindow? Window => ServiceLocator.Resolve<UIService>()?.GetWindow<UILoadingWindow>();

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

    /// <summary>Hides the window. Scenes call it when their state doesn't do so by itself.</summary>
    public static void HideLoadingWindow()
    {
        Log.Info("LSSL LoadingScreenService HideLoadingWindow");
        if (Window is { } window) window.Visible = false;
    }

    public static void ShowNoInternetMessage(bool visible)
    {
        Log.Info($"LSSL LoadingScreenService ShowNoInternetMessage {visible}");
        var server = ServiceLocator.Resolve<ServerService>();
        Window?.NoInternetMessage(visible, ourServerDown: server?.HasInternet() == true);
        if (!visible) return;
        Window?.SetLoadingScreenType(LoadingScreenType.Logo);
        // Being in a network doesn't prove that there is internet, so this also asks a server that is always there.
        server?.CheckPublicReachability(() => Correct(true), () => Correct(false));

        void Correct(bool ourServerDown)
        {
            if (Window is { Message.Length: > 0 } window) window.NoInternetMessage(true, ourServerDown);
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
