using System.Security.Cryptography;
using Game.Parents;

namespace Game.Flow.Server;

/// <summary>
/// The web package with the parents' pages: one came with the game, and the server may name a newer one by its link, ".../parents_(hash).zip". It is fetched,
/// checked and unpacked, and replaces the old one when that isn't shown any more.
/// </summary>
[RuntimeService(Order = 10)]
public sealed class DownloadService
{
    const string Page = "index.html";

    FileLink fileLink;
    DownloadRequest? request;
    Routine? telling;
    int calls;

    /// <summary>The address of the new package's page.</summary>
    public Signal<string> OnDownloaded { get; set; } = new();
    /// <summary>The download failed; the package in use stays.</summary>
    public Signal OnDownloadFail { get; set; } = new();

    static DownloadSettings Stored => DownloadSettings.Instance;
    static CoroutineService? Coroutine => ServiceLocator.Resolve<CoroutineService>();

    /// <summary>A package may have been waiting when the app ended.</summary>
    public void StartApp()
    {
        if (Stored.DownloadedNewFileHash.Value.Length == 0) return;
        Log.Info("STARTAPP DownloadService StartApp, new file must be switched");
        SwitchDownloadedFiles();
    }

    /// <summary>When the server names the package that came with the game, that one is used again.</summary>
    public bool ApplyServerZipUrlAndReturnIsZipNew(FileLink link)
    {
        var active = Stored.DownloadedActiveFileHash.Value;
        if (link.hash == Stored.LocalFileHash.Value)
        {
            Log.Info("STARTAPP DownloadService IsZipNew false = local");
            if (active.Length == 0) return false;
            Log.Info($"STARTAPP DownloadService previous file was downloaded - delete zip and folder {active}");
            DeleteFolder(active);
            Stored.DownloadedActiveFileHash.Value = "";
            return false;
        }
        if (link.hash == active) Log.Info("STARTAPP DownloadService IsZipNew false = DownloadedActiveFileHash");
        return link.hash != active;
    }

    /// <summary>The outcome comes as an event, never before the next frame.</summary>
    public void DownloadFile(FileLink link)
    {
        Log.Info($"STARTAPP DownloadService DownloadFile {Secrets.Mask(link.url)}");
        fileLink = link;
        // The name and the hash become parts of a path.
        if (link.baseName != Stored.FileNameBase.Value || link.hash is not { Length: 32 } hash || !hash.All(char.IsAsciiHexDigit))
        {
            Coroutine?.WaitNextFrame(() => RaiseError($"This is no package of ours: [{Secrets.Mask(link.url)}]", true));
            return;
        }
        if (request is not null) StopLoading();
        calls = Stored.Calls.Value;
        SendRequest();
    }

    // ---- where the pages are ----

    /// <summary>The address of the page to show.</summary>
    public string CurrentHtmlFile()
    {
        if (Stored.DownloadedActiveFileHash.Value is { Length: > 0 } hash && !File.Exists(Path.Combine(App.DataFolder, GetFolderNameByHash(hash), Page)))
        {
            Log.Warning($"STARTAPP no file in {GetFolderNameByHash(hash)}, back to the built-in one");
            Stored.DownloadedNewFileHash.Value = Stored.DownloadedActiveFileHash.Value = "";
        }
        return $"{CurrentDataPathOrHash(isPath: true)}/{Page}";
    }

    public string CurrentDataHash() => CurrentDataPathOrHash(isPath: false);

    static string CurrentDataPathOrHash(bool isPath)
    {
        var downloaded = Stored.DownloadedActiveFileHash.Value;
        var hash = downloaded.Length > 0 ? downloaded : Stored.LocalFileHash.Value;
        var path = downloaded.Length > 0 ? UrlOf(Path.Combine(App.DataFolder, GetFolderNameByHash(hash))) : PackagedAssetUrlForPath(GetFolderNameByHash(hash));
        Log.Info($"STARTAPP DownloadService CurrentDataPath {path}");
        Statistics.SetUserProperty("zipHash", hash);
        return isPath ? path : hash;
    }

    static string GetFolderNameByHash(string hash) => $"{Stored.FileNameBase.Value}_{hash}";
    static string PackagedAssetUrlForPath(string path) => UrlOf(Path.Combine(App.MediaFolder, "Pages", path));
    static string UrlOf(string path) => new Uri(Path.GetFullPath(path)).AbsoluteUri;

    // ---- fetching ----

    void SendRequest()
    {
        ServiceLocator.Resolve<ParallelDownloader>()?.AddStopper();
        request = new(fileLink.url, Stored.Timeout.Value, OnComplete, OnFail);
        telling = Coroutine?.StartRoutine(UpdateProgress());
    }

    IEnumerator<Wait> UpdateProgress()
    {
        while (request is { progress: < 1 })
        {
            Log.Info($"STARTAPP DownloadService progress {DefaultConverter.ToString(request.progress)}");
            yield return Wait.RealSeconds(1);
        }
    }

    void StopLoading()
    {
        ServiceLocator.Resolve<ParallelDownloader>()?.RemoveStopper();
        telling?.Stop();
        request?.StopRequest();
        request = null;
    }

    void OnFail(string error)
    {
        var progress = request?.progress ?? 0;
        StopLoading();
        if (--calls > 0)
        {
            Log.Error($"STARTAPP DownloadService {error}, try again");
            SendRequest();
        }
        else RaiseError($"STARTAPP Download error: [{error}], progress:{DefaultConverter.ToString(progress)}", true);
    }

    void OnComplete(byte[] bytes)
    {
        StopLoading();
        ProcessData(bytes);
    }

    void ProcessData(byte[] bytes)
    {
        Log.Info("STARTAPP DownloadService ProcessData");
        var md5 = Convert.ToHexStringLower(MD5.HashData(bytes));
        if (md5 != fileLink.hash)
        {
            RaiseError($"Wrong hash fileLink.hash: [{fileLink.hash}] data.md5:[{md5}] ", true);
            return;
        }
        var folder = Path.Combine(App.DataFolder, GetFolderNameByHash(md5));
        try { ZipPackage.Unpack(bytes, folder); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            RaiseError($"Unzip error, path: [{folder}.zip], {e.Message}", true);
            return;
        }
        Statistics.SendEvent(StatEvent.ZipDownloaded, "hash", md5);
        Stored.DownloadedNewFileHash.Value = md5;
        if (ServiceLocator.Resolve<ParentControlService>() is { IsActive: true } parents)
        {
            parents.OnExit -= OnParentExited;
            parents.OnExit += OnParentExited;
        }
        else SwitchDownloadedFiles();
        DownloadServicePostProcess.OnDownloaded(folder);
        OnDownloaded.Send($"{UrlOf(folder)}/{Page}");
    }

    /// <summary>Called when the old pages aren't shown any more.</summary>
    void OnParentExited(bool loggedIn)
    {
        if (ServiceLocator.Resolve<ParentControlService>() is { } parents) parents.OnExit -= OnParentExited;
        SwitchDownloadedFiles();
    }

    void SwitchDownloadedFiles()
    {
        var (active, next) = (Stored.DownloadedActiveFileHash.Value, Stored.DownloadedNewFileHash.Value);
        if (next.Length == 0) return;
        Log.Info("STARTAPP DownloadService SwitchDownloadedFiles");
        if (active.Length > 0 && active != next) DeleteFolder(active);
        (Stored.DownloadedActiveFileHash.Value, Stored.DownloadedNewFileHash.Value) = (next, "");
    }

    void DeleteFolder(string hash)
    {
        var path = Path.Combine(App.DataFolder, GetFolderNameByHash(hash));
        Log.Info($"STARTAPP DownloadService DeleteFolder {path} and its zip");
        Try(() => Directory.Delete(path, true), $"cant delete folder [{path}]");
        Try(() => File.Delete(path + ".zip"), $"cant delete file [{path}.zip]");

        void Try(Action delete, string trouble)
        {
            try { delete(); }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { RaiseError($"{trouble} [{e.Message}]", false); }
        }
    }

    void RaiseError(string error, bool sendFailEvent)
    {
        ErrorManager.ErrorDownload(error);
        if (sendFailEvent) OnDownloadFail.Send();
    }
}
