using Game.Audio;
using Game.Audio.Rhythm;
using Game.DevTools.Console;
using Game.Flow.Server;
using Game.Flow.Server.Commands;
using Game.Ui;

namespace Game.Parents;

/// <summary>
/// The parents' area: a page over the whole screen, for which the game stands still. When the page closes, the game goes on where it was, goes where the page
/// led, or begins anew for another child.
/// </summary>
[RuntimeService(Order = 18)]
public sealed class ParentControlService
{
    bool opening, showLoadingScreen;
    RhythmService? heldTune;
    /// <summary>Whether the music rested before the parents came; null while they aren't there.</summary>
    bool? musicRested;
    Dictionary<HtmlExitParamEnum, object?>? exitParam;
    string? languageBefore;

    /// <summary>The page is open.</summary>
    public bool IsActive { get; private set; }
    public bool LoginHappened { get; private set; }
    public GateNap Nap { get; } = new();

    public Signal OnStart { get; set; } = new();
    /// <summary>Called when the area has closed, with true if the parent has logged in.</summary>
    public Signal<bool> OnExit { get; set; } = new();

    static HtmlViewService? Pages => ServiceLocator.Resolve<HtmlViewService>();
    static CoroutineService? Coroutine => ServiceLocator.Resolve<CoroutineService>();
    static Director? Director => ServiceLocator.Resolve<Director>();
    static UIParentPanel? Panel => ServiceLocator.Resolve<UIService>()?.GetWindow<UIParentPanel>();

    // ---- what stands still meanwhile ----

    public void PauseServices() => HoldServices(true);
    public void ResumeServices() => HoldServices(false);

    /// <summary>Asked by the music of a place that has just opened. Below the parents' page it waits; it begins when they have gone, whatever the last place had silenced.</summary>
    public bool LetMusicWait()
    {
        if (musicRested is null) return false;
        musicRested = false;
        return true;
    }

    void HoldServices(bool on)
    {
        if (ServiceLocator.Resolve<MusicService>() is { } music)
        {
            if (on) musicRested ??= music.Pause;
            // What a game has silenced stays silent.
            music.Pause = on || (musicRested ?? music.Pause);
        }
        if (on) PauseGameService.PauseByParent();
        else PauseGameService.ResumeByParent();
        if (!on)
        {
            heldTune.Alive()?.Resume();
            (heldTune, musicRested) = (null, null);
        }
        else if (ServiceLocator.Resolve<RhythmService>() is { IsPlaying: true } tune)
        {
            // A tune that rests anyway isn't the parents' to start again.
            heldTune = tune;
            tune.Pause(false);
        }
    }

    public void PauseVideo()
    {
        Log.Info("VDPR ParentControlService PauseVideo");
        PauseGameService.PauseVideoByParent();
    }

    public void ResumeVideo()
    {
        Log.Info("VDPR ParentControlService ResumeVideo");
        PauseGameService.ResumeVideoByParent();
    }

    public void CloseVideo()
    {
        Log.Info("VDPR ParentControlService CloseVideo");
        PauseGameService.CloseVideoByParent();
    }

    // ---- opening ----

    public void ShowParentPanel(bool showLoadingScreen)
    {
        if (opening || IsActive) return;
        opening = true;
        this.showLoadingScreen = showLoadingScreen;
        Log.Info("PRNT ShowParentPanel");
        exitParam = null;
        ServiceLocator.Resolve<ParallelDownloader>()?.AddStopper();
        if (showLoadingScreen)
        {
            Log.Info("PRNT ShowLoadingWindow");
            LoadingScreenService.ShowLoadingWindowForParent();
        }
        // The page is wide like the window, also when a game stands upright in it.
        Coroutine?.CoroutineCallback(ScreenOrientationService.SetOrientation(ScreenOrientation.LandscapeLeft, DebugOptions.Current.w1pre, DebugOptions.Current.w1, saveOrientation: false), ShowParentPanelPrivate);
    }

    void ShowParentPanelPrivate()
    {
        Log.Info("PRNT ShowParentPanelPrivate");
        OnStart.Send();
        (opening, IsActive, LoginHappened) = (false, true, false);
        languageBefore = LocalizationService.OwnLocaleCode;
        if (Pages is not { } pages) return;
        pages.OnExit += OnHtmlViewExit;
        pages.OnErrorLoading += OnErrorLoading;
        pages.OnLogin += OnLogin;
        Log.Info($"Platform {Machine.Platform}");
        Director?.OnParentEnter();
        pages.DisplayPopupFromUrl(ServiceLocator.Resolve<DownloadService>()?.CurrentHtmlFile() ?? "", Parameters(), opacity: true);
    }

    /// <summary>What the page needs to know. The block may add more, and choose how the page looks.</summary>
    static Dictionary<string, object?> Parameters()
    {
        var (block, user) = (Director.CurrentBlock, UserSettings.Instance);
        var extras = block?.parentParams ?? [];
        var parameters = new Dictionary<string, object?>
        {
            ["deviceWidth"] = Screen.Width,
            ["deviceHeight"] = Screen.Height,
            ["displayMode"] = extras.GetValueOrDefault("displayMode") as string ?? "parent",
            ["skin"] = ServiceLocator.Resolve<DayLimitService>()?.IsSleepStatus() == true ? "sleep" : "default",
            ["isRegistered"] = HtmlViewServiceProxy.IsRegistered() ? 1 : 0,
            ["tutorialMode"] = 0,
            ["appVersion"] = BuildParams.Instance.AppVersion,
            ["platform"] = Machine.Platform,
            ["pushStatus"] = user.PushToken.Value.Length == 0 ? "disabled" : "enabled",
            ["moduleType"] = block?.moduleType.ToString() ?? "",
            ["moduleName"] = block?.moduleName ?? "",
            ["isDev"] = !BuildParams.Instance.ProdBuild,
        };
        foreach (var (key, value) in extras) parameters.TryAdd(key, value);
        return parameters;
    }

    void OnLogin(ServerCommandSession session) => LoginHappened = true;

    // ---- closing ----

    void OnErrorLoading(string error)
    {
        Log.Warning($"PRNT OnErrorLoading {error}");
        OnHtmlViewExit([]);
    }

    void OnHtmlViewExit(Dictionary<HtmlExitParamEnum, object?> said)
    {
        exitParam = said;
        Log.Info("PRNT OnHtmlViewExit");
        End(GoOn);
    }

    /// <summary>Closes the page without going on with the game; the network is away, say.</summary>
    public void ForceClose(Action? onComplete) => End(() =>
    {
        onComplete?.Invoke();
        Log.Info("PRNT OnForceClose");
    });

    void End(Action then)
    {
        if (!IsActive)
        {
            then();
            return;
        }
        IsActive = false;
        ServiceLocator.Resolve<ParallelDownloader>()?.RemoveStopper();
        Director?.OnParentExit();
        Log.Info("PRNT StopHtmlService");
        if (Pages is { } pages)
        {
            pages.OnExit -= OnHtmlViewExit;
            pages.OnErrorLoading -= OnErrorLoading;
            pages.OnLogin -= OnLogin;
            pages.Kill();
        }
        ResumeServices();
        Coroutine?.CoroutineCallback(ScreenOrientationService.SetOrientation(ScreenOrientationService.GetSavedOrientation(), DebugOptions.Current.w2pre, DebugOptions.Current.w2, saveOrientation: true), () =>
        {
            Log.Info("PRNT HideLoadingWindow");
            then();
        });
    }

    void GoOn()
    {
        if (exitParam?.GetValueOrDefault(HtmlExitParamEnum.Transition) is Dictionary<string, object?> way)
        {
            PauseGameService.ResumeByTransition();
            Leave(way);
        }
        else if (LoginHappened)
        {
            PauseGameService.ResumeByTransition();
            Director?.LoginNewUser();
        }
        else if (LettersAreForeign)
        {
            PauseGameService.ResumeByTransition();
            Director?.BeginAgain();
        }
        else RestoreServicesOnExit();
        OnExit.Send(LoginHappened);
    }

    /// <summary>The child is in the middle of a game with letters of the language that was spoken before.</summary>
    bool LettersAreForeign => languageBefore != LocalizationService.OwnLocaleCode && !Director.GameIsOver && Director?.gameBaseController.Alive() is { ShowsLetters: true };

    static void Leave(Dictionary<string, object?> way)
    {
        var transition = new Transition
        {
            moduleType = Enum.TryParse(Convert.ToString(way.GetValueOrDefault("toModuleType")), out ModuleType type) && Enum.IsDefined(type) ? type : ModuleType.None,
            moduleName = way.GetValueOrDefault("toModuleName") as string,
            id = int.TryParse(Convert.ToString(way.GetValueOrDefault("toBlockId")), out var id) ? id : 0,
        };
        Director?.DoTransition(transition, way.GetValueOrDefault("payload") is Dictionary<string, object?> payload ? new() { payload = payload } : null, false);
    }

    void RestoreServicesOnExit()
    {
        Log.Info("PRNT RestoreServicesOnExit");
        Panel?.ShowParentBtnWithSavedParams();
        Log.Info("VDPR ParentControlService CreateVideo");
        PauseGameService.CreateVideoByParent(exitParam?.ContainsKey(HtmlExitParamEnum.UpdateRelatedVideos) == true, exitParam?.ContainsKey(HtmlExitParamEnum.UpdateCurrentVideo) == true);
        if (showLoadingScreen) LoadingScreenService.HideLoadingWindow();
    }
}
