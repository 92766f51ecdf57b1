using Game.Audio;
using Game.Flow.Server;
using Game.Flow.States.Bundles;
using Game.Ui;

namespace Game.Flow.States;

/// <summary>
/// Leaves the current state and enters the next behind the loading window. Every bound service hears of it through <see cref="IStateLoad"/> and
/// <see cref="IStateStart"/>. One change runs at a time, and nothing that fails on the way keeps it from its end.
/// </summary>
[RuntimeService(Order = 12)]
public sealed class StateService : IInitialisable
{
    CoroutineService coroutine = null!;
    MusicService? music;
    UILoadingWindow? window;
    // The open scenes of the current state. Its record can't tell: the Director may have filled it for the next block already.
    readonly List<string> scenes = [];
    bool inPlace;

    /// <summary>The state being entered or last entered.</summary>
    [Inspected] public StateData? CurrentData { get; private set; }
    [Inspected] public bool IsTransition { get; private set; }
    /// <summary>The current state's scenes are on the screen.</summary>
    public bool IsInPlace => inPlace && !IsTransition;
    /// <summary>The next change waits until the start's own tune has ended.</summary>
    public bool WaitMusic { get; set; }
    public bool firstRun { get; private set; }

    public Signal OnLoadState { get; set; } = new();
    public Signal OnUnloadState { get; set; } = new();
    public Signal OnStartState { get; set; } = new();
    public Signal OnStopState { get; set; } = new();
    /// <summary>The change has come to its end, and a new one may be asked for.</summary>
    public Signal OnTransitionEnd { get; set; } = new();
    /// <summary>Sent in place of <see cref="OnTransitionEnd"/> when the main scene could not be opened. Only the loading window is on the screen then.</summary>
    public Signal<StateData> OnStateFailed { get; set; } = new();

    public void Initialize()
    {
        coroutine = ServiceLocator.Resolve<CoroutineService>()!;
        music = ServiceLocator.Resolve<MusicService>();
        window = ServiceLocator.Resolve<UIService>()?.GetWindow<UILoadingWindow>();
        firstRun = true;
    }

    public void Shutdown() { }

    /// <summary>Calls back when the new scenes are in place. A request during a change is refused, so check <see cref="IsTransition"/> first.</summary>
    public void SetState(StateData data, Action? complete)
    {
        Log.Info($"SSSS SetState data.Name {data.Name}");
        if (IsTransition) Log.Error($"Already transition with data , current data : {CurrentData?.Name} , new data : {data.Name}");
        else coroutine.StartRoutine(Transition(data, complete));
    }

    /// <summary>Whether the current block brought this scene along.</summary>
    public bool IsSceneAdditional(string sceneName) => CurrentData?.AdditionalScenes?.Contains(sceneName) == true;

    IEnumerator<Wait> Transition(StateData data, Action? complete)
    {
        IsTransition = true;
        // The next place loads while the curtain closes over the last one.
        var ahead = MediaOf(data.Scene.sceneName);
        foreach (var folder in ahead) Media.Fetch(folder);
        try
        {
            Log.Info($"SSSS Transition BEGIN {data.Name}");
            if (!firstRun) yield return Apart(EndState());
            firstRun = inPlace = false;
            CurrentData = data;
            yield return Apart(data.VerticalOrientation ? ScreenOrientationService.SetPortraitOrientation() : ScreenOrientationService.SetLandscapeOrientation());
            Screen.FollowWindow();
            yield return Wait.Frame;
            Guard(window is null ? null : window.UpdateRect);
            yield return Apart(BeginState(data, complete));
        }
        finally
        {
            IsTransition = false;
            foreach (var folder in ahead) Media.Free(folder);
        }
        Log.Info($"SSSS Transition END {data.Name}");
        if (inPlace) OnTransitionEnd.Send();
        else OnStateFailed.Send(data);
    }

    static IReadOnlyList<string> MediaOf(string scene)
    {
        try { return Scenes.MediaOf(scene); }
        // Opening it will tell what is wrong.
        catch (Exception) { return []; }
    }

    IEnumerator<Wait> EndState()
    {
        if (window is not null) window.Visible = true;
        // The old scene stays until the loading window covers it.
        while (window is { Covers: false })
        {
            // The old scene may lift the curtain only now, because it has just begun.
            if (!window.Visible) window.Visible = true;
            yield return Wait.Frame;
        }
        if (inPlace)
        {
            var services = ServiceLocator.GetResolves();
            Tell<IStateStart>(services, s => s.StopState());
            OnStopState.Send();
            yield return Wait.Frame;
            Tell<IStateLoad>(services, s => s.UnloadState());
            OnUnloadState.Send();
            yield return Wait.Frame;
        }
        foreach (var name in scenes) yield return Wait.For(Scenes.Close(name));
        scenes.Clear();
    }

    IEnumerator<Wait> BeginState(StateData data, Action? complete)
    {
        var server = ServiceLocator.Resolve<ServerUpdater>();
        server?.PausePinging();
        var download = data.Name.Length > 0 && SceneFieldUtility.IsStateDownloadable(data.Name);
        Log.Info($"STSRV BeginState, stateName: {data.Name}, {(download ? "downloadable" : "in build")}");
        var downloader = download ? ServiceLocator.Resolve<ParallelDownloader>() : null;
        downloader?.AddStopper();
        try
        {
            if (download) yield return Apart(StateDownloader.DownloadSceneBundles(data, showProgress: true));
            yield return Apart(LoadScenes(data, download));
            if (!inPlace) yield break;
            if (window is { DownloadProgress: not 0 }) window.DownloadProgress = 1;
            while (!Scenes.Drawn) yield return Wait.Frame;
            if (WaitMusic)
            {
                while (music?.IsLoaderPlaying() == true) yield return Wait.Frame;
                WaitMusic = false;
            }
            if (data.HideLoader && window is not null) window.Visible = false;
            Guard(complete);
            if (data.HideLoader) yield return Wait.Frame;

            var services = ServiceLocator.GetResolves();
            Tell<IStateLoad>(services, s => s.LoadState());
            OnLoadState.Send();
            yield return Wait.Frame;
            Tell<IStateStart>(services, s => s.StartState());
            if (data.Name is not ("Empty" or "HouseBathroom")) server?.ResumePinging();
            OnStartState.Send();
        }
        finally { downloader?.RemoveStopper(); }
    }

    /// <summary>An additional scene that can't be opened is missed, but the state can be played.</summary>
    IEnumerator<Wait> LoadScenes(StateData data, bool download)
    {
        var main = data.Scene.sceneName;
        inPlace = main.Length == 0;
        // The last scene may have left its own sound behind.
        SoundMoods.Normal.Enter();
        if (inPlace) yield break;
        var along = 0;
        yield return Wait.For(Load(main, data.Name));
        inPlace = BundleLoader.IsLoaded(main);
        if (!inPlace) yield break;
        foreach (var name in data.AdditionalScenes?.ToArray() ?? []) yield return Wait.For(Load(name, name));

        // Only scenes that this state has opened are closed with it, the main scene last.
        IEnumerator<Wait> Load(string scene, string bundle)
        {
            if (!BundleLoader.IsLoaded(scene)) scenes.Insert(scene == main ? 0 : along++, scene);
            return BundleLoader.LoadState(scene, bundle, download);
        }
    }

    /// <summary>Runs steps as a routine of their own and waits for it, so that an exception in them doesn't end the whole change.</summary>
    Wait Apart(IEnumerator<Wait> steps)
    {
        return Wait.For(Run());

        IEnumerator<Wait> Run()
        {
            var routine = coroutine.StartRoutine(steps);
            if (routine.Running) yield return Wait.For(routine);
        }
    }

    static void Tell<T>(List<object> services, Action<T> call) where T : class
    {
        foreach (var service in services)
            if (service.Alive() is T hears) Guard(() => call(hears), service);
    }

    static void Guard(Action? call, object? whose = null)
    {
        try { call?.Invoke(); }
        catch (Exception e) { Log.Failure($"StateService, {(whose ?? call!.Target)?.GetType().Name}", e); }
    }
}
