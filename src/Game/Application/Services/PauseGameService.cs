using Game.Audio;
using Game.Flow.Server;
using Game.Parents;
using Game.Ui;
using Game.Video;

namespace Game.Application.Services;

/// <summary>
/// Stops the world while a menu or the parents' area lies over it or the network is away. The last two stop the clock as well; it runs again, as fast as
/// before, when both have ended.
/// </summary>
public static class PauseGameService
{
    static bool menuActive, parent, offline;
    static float timeScale = 1;

    static bool InVideoBlock => Director.CurrentBlock?.moduleType == ModuleType.Video;

    // ---- menu ----

    public static void PauseByMenu()
    {
        if (menuActive) return;
        menuActive = true;
        PauseTimers(true);
        ServiceLocator.Resolve<MusicService>()?.OnMenu(true);
    }

    public static void ResumeByMenu()
    {
        if (!menuActive) return;
        menuActive = false;
        Tell<ServerUpdater>(s => s.ResumePinging());
        Tell<MusicService>(s => s.OnMenu(false));
        Tell<DayLimitService>(s => s.Resume());
        Tell<DirectorTimersService>(s => s.pauseOn = false);

        static void Tell<T>(Action<T> call) where T : class
        {
            if (ServiceLocator.Resolve<T>() is { } service) call(service);
            else Log.Error($"{typeof(T).Name} not found");
        }
    }

    // ---- parents' area ----

    public static void PauseByParent()
    {
        Hold(ref parent, true);
        if (!menuActive) PauseTimers(true);
    }

    public static void ResumeByParent()
    {
        Hold(ref parent, false);
        if (!menuActive) PauseTimers(false);
    }

    /// <summary>The parents' area leads on to another block.</summary>
    public static void ResumeByTransition()
    {
        Hold(ref parent, false);
        PauseTimers(false);
    }

    public static void CreateVideoByParent(bool reloadRelatedVideos = false, bool reloadCurrentVideo = false) => TellVideo(video =>
    {
        video.LoadVideoOnly();
        if (reloadRelatedVideos) video.ReloadRelatedVideos(reloadCurrentVideo);
    }, story => story.RecreateVideo());

    public static void PauseVideoByParent() => TellVideo(video => video.PauseAndHideVideo(true), story => story.PauseAndHideVideo(true));
    public static void ResumeVideoByParent() => TellVideo(video => video.PauseAndHideVideo(false), story => story.PauseAndHideVideo(false));
    public static void CloseVideoByParent() => TellVideo(video => video.CloseVideo(), story => story.CloseVideoOnly(), evenInMenu: true);

    static void TellVideo(Action<VideoSceneController> video, Action<ScenarioVideoController> story, bool evenInMenu = false)
    {
        if (menuActive && !evenInMenu) return;
        if (InVideoBlock && ServiceLocator.Resolve<VideoSceneController>() is { } tv) video(tv);
        if (Director.CurrentBlock?.moduleType == ModuleType.Scenario && ServiceLocator.Resolve<ScenarioVideoController>() is { } player) story(player);
        // After a game a film may play as a reward.
        if (ServiceLocator.Resolve<RewardScreenVideoController>() is { } reward) story(reward);
    }

    // ---- network ----

    public static void PauseByOffline()
    {
        if (ServiceLocator.Resolve<ParentControlService>() is not { IsActive: true } parents)
        {
            PauseByOfflineWait();
            return;
        }
        parents.ForceClose(() =>
        {
            ResumeByParent();
            ResumeVideoByParent();
            PauseByOfflineWait();
        });
    }

    /// <summary>The questions to the server go on, since its answer ends the outage.</summary>
    static void PauseByOfflineWait()
    {
        Hold(ref offline, true);
        if (InVideoBlock) ServiceLocator.Resolve<VideoSceneController>()?.CloseVideo();
        ServiceLocator.Resolve<DayLimitService>()?.Pause();
        PauseBlockTimers(true);
        LoadingScreenService.ShowLoadingWindow();
        LoadingScreenService.ShowNoInternetMessage(true);
    }

    /// <summary>Does nothing when the network was never away.</summary>
    public static void ResumeByOffline()
    {
        if (!offline) return;
        Hold(ref offline, false);
        if (InVideoBlock) ServiceLocator.Resolve<VideoSceneController>()?.PauseAndHideVideo(false);
        ServiceLocator.Resolve<DayLimitService>()?.Resume();
        PauseBlockTimers(false);
        LoadingScreenService.ShowNoInternetMessage(false);
    }

    // ---- shared ----

    static void PauseTimers(bool on)
    {
        var (server, limit) = (ServiceLocator.Resolve<ServerUpdater>(), ServiceLocator.Resolve<DayLimitService>());
        if (on)
        {
            server?.PausePinging();
            limit?.Pause();
        }
        else
        {
            server?.ResumePinging();
            limit?.Resume();
        }
        PauseBlockTimers(on);
    }

    static void PauseBlockTimers(bool on)
    {
        if (ServiceLocator.Resolve<DirectorTimersService>() is { } timers) timers.pauseOn = on;
    }

    static void Hold(ref bool reason, bool on)
    {
        if (reason == on) return;
        if (on && !(parent || offline)) timeScale = Clock.Scale;
        reason = on;
        SetTimeScale(parent || offline ? 0 : timeScale);
    }

    static void SetTimeScale(float value)
    {
        Log.Info($"PRNT SetTimeScale {DefaultConverter.ToString(value)}");
        Clock.Scale = value;
    }

    /// <summary>Forgets all pauses, but doesn't touch the clock.</summary>
    internal static void Clear() => menuActive = parent = offline = false;
}
