using Game.Flow.Server;

namespace Game.Ui;

/// <summary>The loading window as everybody uses it; a game without one goes on without it.</summary>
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

    /// <summary>For the content of states that don't hide it by themselves.</summary>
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
        // Having a network isn't yet reaching anybody; who is always there knows better.
        server?.CheckPublicReachability(() => Correct(true), () => Correct(false));

        void Correct(bool ourServerDown)
        {
            if (Window is { Message.Length: > 0 } window) window.NoInternetMessage(true, ourServerDown);
        }
    }

    /// <summary>The game can't find its own content; a tap tries again.</summary>
    public static void ShowTrouble(bool visible)
    {
        if (Window is not { } window) return;
        if (visible) window.Visible = true;
        window.Trouble = visible;
    }
}
