namespace Game.Flow.Server;

/// <summary>Takes the video player's page out of a fresh package. The player wants its text, not its address.</summary>
public static class DownloadServicePostProcess
{
    const string Player = "indexVideoPlayer.txt", Embedded = "index";

    public static void OnDownloaded(string folder)
    {
        Log.Info($"OnDownloaded {folder}");
        var text = FilesUtility.LoadTextFileFromFullPath(Path.Combine(folder, Player));
        if (text.Length == 0)
        {
            Log.Info("DownloadServicePostProcess: cant read file, use embedded index.txt");
            if (!Media.TryFind<string>(Embedded, out var embedded))
            {
                Log.Error("DownloadServicePostProcess: no any html content");
                return;
            }
            text = embedded;
        }
        OnLoadFile(text);
    }

    public static void OnLoadFile(string fileContent)
    {
        Log.Info("DownloadServicePostProcess OnLoadFile");
        if (fileContent.Contains("<html>", StringComparison.Ordinal)) DownloadSettings.Instance.IndexVideoPlayer.Value = fileContent;
    }
}
