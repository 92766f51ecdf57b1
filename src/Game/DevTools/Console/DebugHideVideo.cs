using Game.Video;

namespace Game.DevTools.Console;

/// <summary>A film on a page covers everything, the console, too. So it pauses and hides while the console is open.</summary>
public sealed class DebugHideVideo : Component
{
    const float Pause = 0.3f;

    bool lastStatus, videoWasHiddenByDebug;

    public override void OnStart() => StartRoutine(Watch());

    IEnumerator<Wait> Watch()
    {
        while (true)
        {
            yield return Wait.Seconds(Pause);
            if (ServiceLocator.Resolve<EnableDebugConsole>() is not { DebuggerEnabled: true } || ServiceLocator.Resolve<VideoSceneController>() is not { } film) continue;
            var open = Panels.Sees(ConsolePanel.Name);
            if (open && film.IsVideoPlayerVisible())
            {
                lastStatus = videoWasHiddenByDebug = true;
                film.PauseAndHideVideo(true);
            }
            else if (!open && lastStatus)
            {
                lastStatus = false;
                if (videoWasHiddenByDebug) film.PauseAndHideVideo(false);
                videoWasHiddenByDebug = false;
            }
        }
    }
}
