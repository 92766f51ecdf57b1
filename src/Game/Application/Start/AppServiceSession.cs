using Game.Flow.Models;
using Game.Flow.Server.Commands;
using Game.Flow.Server;
using Game.Parents;
using Game.Ui;

namespace Game.Application.Start;

/// <summary>
/// Leads from the start of the app to its first block. The full game needs the server for that and asks until it answers. The small one brings its blocks along:
/// its child plays at once, and the server is asked behind the running game.
/// </summary>
[RuntimeService(Order = 2)]
public sealed class AppServiceSession
{
    /// <summary>Seconds before a refused session is asked for again.</summary>
    const float Patience = 3;
    const string UnknownUser = "400102";

    Routine? starting;
    ServerCommandBase? asking;
    bool withDebugNotification;
    int callBackId = -1;
    bool plays;
    string? notice;

    /// <summary>True when the game has never been played on this device.</summary>
    public static bool IsNewUserInThisSession { get; private set; }

    /// <summary>The last one that was opened.</summary>
    public ServerCommandSession? session { get; private set; }
    /// <summary>Called once, when the next session has been opened.</summary>
    public Action<ServerCommandBase>? OnSessionCommandComplete { get; set; }

    static CoroutineService? Coroutine => ServiceLocator.Resolve<CoroutineService>();
    static bool HasInternet => ServiceLocator.Resolve<ServerService>()?.HasInternet() == true;

    public void SetCallbackId(int value) => callBackId = value;
    public bool IsWebViewAllowed() => true;

    public void StartSession(bool withDebugNotification)
    {
        this.withDebugNotification = withDebugNotification;
        // The server may end the session during an outage. The new start can't run while the world stands still.
        PauseGameService.ResumeByOffline();
        starting?.Stop();
        asking?.StopRequest();
        starting = Coroutine?.StartRoutine(Start());
    }

    IEnumerator<Wait> Start()
    {
        IsNewUserInThisSession = !UserManager.HasUserAuth();
        if (!plays) LoadingScreenService.ShowLoadingWindow(IsNewUserInThisSession ? LoadingScreenType.NoLogo : LoadingScreenType.Logo);
        // The services are initialised one frame after the root scene's start.
        yield return Wait.Frame;
        yield return Wait.Frame;
        if (!ServerService.HasAddress)
        {
            // The full game needs one; this call logs the error.
            if (!SatelliteProductId.IsSmallApp) ServiceLocator.Resolve<ServerService>()?.ServerURL();
            GoOnline();
            yield break;
        }
        if (SatelliteProductId.IsSmallApp) Play();
        if (!HasInternet)
        {
            Log.Info("STARTAPP No internet");
            if (!IsNewUserInThisSession && !plays)
            {
                Log.Info("STARTAPP Existing user");
                GoOffline();
                yield break;
            }
            Log.Info("STARTAPP New user");
            ShowNoInternet(true);
            while (!HasInternet) yield return Wait.Seconds(1);
            Log.Info("STARTAPP internet is here");
            ShowNoInternet(false);
        }
        if (IsNewUserInThisSession) UserManager.RegisterNewLocalUser();
        SendSessionRequest();
    }

    /// <summary>Not shown to a child who plays already.</summary>
    void ShowNoInternet(bool on)
    {
        if (plays) return;
        LoadingScreenService.ShowNoInternetMessage(on);
        if (!on) LoadingScreenService.ChangeLoadingWindowType(LoadingScreenType.NoLogo);
    }

    // ---- the questions ----

    void SendSessionRequest()
    {
        if (!UserManager.HasServerUrl())
        {
            Log.Info("STARTAPP send RequestServerUrl");
            asking = new ServerCommandInit(_ =>
            {
                Log.Info("STARTAPP ServerCommandInit complete");
                SendSessionRequest();
            }, OnFail);
            return;
        }
        Log.Info("STARTAPP SendSessionRequest, ServerCommandSession");
        asking = new ServerCommandSession(OnSession, OnFail, withDebugNotification: withDebugNotification, callBackId: Math.Max(callBackId, 0), openFromLink: DeepLinkService.OpenFromLink);
        callBackId = -1;
    }

    void OnFail(ServerCommandBase command)
    {
        Log.Info($"ServerCommandSession fails [{command.Error}]");
        if (command.Error?.Contains(UnknownUser) == true)
        {
            UserManager.CleanUser();
            starting = Coroutine?.StartRoutine(Again(() => StartSession(false)));
            return;
        }
        ShowNoInternet(true);
        starting = Coroutine?.StartRoutine(Again(SendSessionRequest));

        static IEnumerator<Wait> Again(Action ask)
        {
            yield return Wait.RealSeconds(Patience);
            ask();
        }
    }

    // ---- the answer ----

    void OnSession(ServerCommandBase command)
    {
        var heard = OnSessionCommandComplete;
        OnSessionCommandComplete = null;
        heard?.Invoke(command);
        Log.Info("STARTAPP ServerCommandSession complete");
        Log.Info("STARTAPP ProcessSession");
        session = (ServerCommandSession)command;
        UserManager.UpdateUserFromServer(session.user!, false);
        // Who plays already isn't disturbed.
        if (plays) notice = session.notificationHtml;
        if (session.notificationHtml is { } page && !plays) Notify(page);
        else if (session.htmlZipPath is { } link && !link.IsNull() && ServiceLocator.Resolve<DownloadService>() is { } download && download.ApplyServerZipUrlAndReturnIsZipNew(link)) Fetch(download, link);
        else OnSessionProcessed();
    }

    /// <summary>There is something for the parents to read on their page.</summary>
    public bool HasNotice => notice is not null;

    /// <summary>What the server wanted to tell the parents while their child was playing: they read it once, when they come to their page.</summary>
    public string? TakeNotice()
    {
        var taken = notice;
        notice = null;
        return taken;
    }

    /// <summary>A page for the parents goes first; the start continues when it is left or can't be shown.</summary>
    void Notify(string page)
    {
        Log.Info("STARTAPP Notification is here");
        if (StateSettingsData.GetStateDataByName(session!.notificationScene) is { } scene) ServiceLocator.Resolve<StateService>()?.SetState(scene, null);
        if (ServiceLocator.Resolve<HtmlViewService>() is not { } view)
        {
            OnSessionProcessed();
            return;
        }
        view.OnExit += OnNotificationExit;
        view.OnErrorLoading += OnNotificationErrorLoading;
        view.DisplayPopup(page, null);

        void OnNotificationExit(Dictionary<HtmlExitParamEnum, object?> said) => End("STARTAPP OnNotificationExit");
        void OnNotificationErrorLoading(string error) => End("STARTAPP OnNotificationErrorLoading");
        void End(string how)
        {
            Log.Info(how);
            view.OnExit -= OnNotificationExit;
            view.OnErrorLoading -= OnNotificationErrorLoading;
            OnSessionProcessed();
        }
    }

    /// <summary>Fetches newer pages for the parents. If that fails, the old ones stay in use.</summary>
    void Fetch(DownloadService download, FileLink link)
    {
        Log.Info("STARTAPP new zip");
        download.DownloadFile(link);
        download.OnDownloaded += OnDownloaded;
        download.OnDownloadFail += OnDownloadFail;

        void OnDownloaded(string url) => End("STARTAPP OnDownloaded");
        void OnDownloadFail()
        {
            download.CurrentHtmlFile();
            End("STARTAPP OnDownloadFail - start last valid file");
        }
        void End(string how)
        {
            Log.Info(how);
            download.OnDownloaded -= OnDownloaded;
            download.OnDownloadFail -= OnDownloadFail;
            OnSessionProcessed();
        }
    }

    /// <summary>What was changed while the server was away is sent to it before play begins.</summary>
    void OnSessionProcessed()
    {
        Log.Info("STARTAPP OnSessionProcessed ");
        if (!UserChanges.Waiting)
        {
            GoOnline();
            return;
        }
        _ = new ServerCommandLog(StatEvent.UpdateUser, new() { ["from"] = "AppServiceSession_OnSessionProcessed" });
        asking = UserChanges.Send(_ =>
        {
            Log.Info("STARTAPP ServerCommandUser complete");
            GoOnline();
        }, _ => GoOnline(), callBackId: 1);
    }

    // ---- to the Director ----

    void GoOnline()
    {
        Log.Info("STARTAPP Go online mode");
        // An outage may have begun since the start.
        PauseGameService.ResumeByOffline();
        Statistics.SendEvent(StatEvent.AppLoaded);
        Log.Info($"STARTAPP test locale {Machine.Region}");
        if (SatelliteProductId.IsSmallApp) Play();
        else PlayOnline();
    }

    /// <summary>Starts the small game's own blocks; later calls do nothing.</summary>
    void Play()
    {
        if (plays) return;
        plays = true;
        var director = ServiceLocator.Resolve<Director>();
        Begin(DirectorModelType.MiniApp, () => director?.GoMiniAppMode());
    }

    static void PlayOnline()
    {
        var director = ServiceLocator.Resolve<Director>();
        ServiceLocator.Resolve<ParallelDownloader>()?.StartDownloaderServiceOnce();
        Begin(DirectorModelType.Online, () => director?.GoOnlineMode());
    }

    /// <summary>Friends who were asleep when the game was closed sleep on.</summary>
    static void Begin(DirectorModelType model, Action play)
    {
        var limit = StartLimit();
        if (limit?.ProcessTimersAndCheckSleep(skipDirectorCalls: true, checkBothSleepAndGoSleep: true) == true)
        {
            ServiceLocator.Resolve<Director>()?.GoSleepAtStart(model);
            return;
        }
        play();
        limit?.PlayApp();
    }

    static void GoOffline()
    {
        Log.Info("STARTAPP Go offline mode");
        Statistics.SendEvent(StatEvent.AppLoaded);
        // It counts once the network is back, like everything else.
        StartLimit();
        ServiceLocator.Resolve<Director>()?.GoOfflineMode();
    }

    /// <summary>The limit is for children only.</summary>
    static DayLimitService? StartLimit()
    {
        var limit = ServiceLocator.Resolve<DayLimitService>();
        if (!UserSettings.Instance.IsParent.Value) limit?.StartApp();
        return limit;
    }
}
