using Game.Flow.Server.Commands;
using Game.Flow.States.Bundles;

namespace Game.Flow.Server;

/// <summary>
/// Fetches what comes next while the child plays, one module after another as the server names them. Code that needs the whole line stops it with a stopper:
/// a state that fetches its own content, the parents' area, the video player.
/// </summary>
public sealed class ParallelDownloader : ComponentService
{
    bool started, active, loadingComplete;
    ModuleType moduleType;
    string? moduleName;
    // The modules that the server has named in this round; a round begins when it is asked without a last module.
    readonly HashSet<string> named = [];
    ServerCommandParallelDownload? command;
    Routine? download;

    /// <summary>How many stoppers are set; it runs when there is none.</summary>
    public int stoppers { get; private set; }

    /// <summary>Later calls do nothing.</summary>
    public void StartDownloaderServiceOnce()
    {
        if (started) return;
        Log.Info("DNLDP StartDownloaderServiceOnce");
        started = true;
        if (stoppers == 0) StartAll();
    }

    public void AddStopper()
    {
        Log.Info($"DNLDP AddStopper {++stoppers}");
        if (loadingComplete) Log.Info("DNLDP loadingComplete");
        else if (stoppers == 1) StopAll();
    }

    public void RemoveStopper()
    {
        Log.Info($"DNLDP RemoveStopper {--stoppers}");
        if (loadingComplete) Log.Info("DNLDP loadingComplete");
        else if (stoppers == 0 && started) StartAll();
        if (stoppers >= 0) return;
        Log.Error("DNLDP stoppers < 0");
        stoppers = 0;
    }

    void StartAll()
    {
        Log.Info("DNLDP StartAll");
        if (!started) Log.Error("DNLDP call StartDownloaderServiceOnce first");
        else if (loadingComplete) Log.Info("DNLDP loadingComplete");
        else if (active) Log.Info("DNLDP already active");
        else
        {
            active = true;
            command = new(moduleType, moduleName, OnComplete, null);
        }
    }

    void StopAll()
    {
        Log.Info("DNLDP StopAll");
        if (!active)
        {
            Log.Info("DNLDP already stopped");
            return;
        }
        command?.StopRequest();
        download?.Stop();
        (command, download, moduleType, moduleName) = (null, null, ModuleType.None, null);
        named.Clear();
        OnFinishDownload();
    }

    void OnComplete(ServerCommandBase _)
    {
        (moduleType, moduleName) = (command!.moduleTypeNext, command.moduleNameNext);
        command = null;
        Log.Info($"DNLDP server response, {moduleType} {moduleName}");
        // A module that is named a second time means that the server has nothing new.
        if (!string.IsNullOrEmpty(moduleName) && named.Add(moduleName))
        {
            download = StartRoutine(StartDownload(moduleName));
            return;
        }
        loadingComplete = true;
        OnFinishDownload();
    }

    IEnumerator<Wait> StartDownload(string moduleName)
    {
        if (StateSettingsData.GetStateDataByName(moduleName) is not { } state)
        {
            // The downloads go on when the next stopper is removed.
            Log.Error($"DNLDP cant find StateData for: {moduleName}");
            OnFinishDownload();
            yield break;
        }
        // If there is nothing to download, the server would be asked again within the same frame.
        yield return Wait.Frame;
        if (SceneFieldUtility.IsStateDownloadable(moduleName))
        {
            Log.Info($"DNLDP Start downloading: {moduleName}");
            yield return Wait.For(StateDownloader.DownloadSceneBundles(state, showProgress: false));
            Log.Info($"DNLDP downloading complete: {moduleName}");
        }
        download = null;
        OnFinishDownload();
        StartAll();
    }

    void OnFinishDownload() => active = false;
}
