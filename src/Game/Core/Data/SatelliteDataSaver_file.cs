using System.Text.Json;

namespace Game.Core.Data;

/// <summary>
/// Keeps each record in a text file of its own. It remembers nothing itself, so a new one can be made for every use:
/// <code>if (!new SatelliteDataSaver_file().GDPRAccepted()) ...</code>
/// </summary>
public sealed class SatelliteDataSaver_file : ISatelliteDataSaver
{
    /// <summary>By its file, what a full disk didn't take.</summary>
    static readonly Dictionary<string, string> unsaved = [];

    static string Common => SatelliteProductId.ProductId + "_commonData";

    public void SaveProgress(string projId, object model) => SaveProgress(projId, Json.Write(model));

    /// <summary>On a full disk the record holds until the game ends: the child finds her car, and her parents aren't asked for their consent again and again.</summary>
    public void SaveProgress(string projId, string dataJson)
    {
        Log.Info($"SatelliteDataSaver_file: save progress to {FileOf(projId)} \n saved data: {dataJson}");
        try
        {
            FilesUtility.SaveTextFileToPersistentPath(dataJson, projId, ".txt");
            unsaved.Remove(FileOf(projId));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{FileOf(projId)} can't be written: {e.Message}");
            unsaved[FileOf(projId)] = dataJson;
        }
    }

    /// <summary>The text of the record, empty when there is none.</summary>
    public string LoadProgress(string projId)
    {
        Log.Info($"SatelliteDataSaver_file: load progress from {FileOf(projId)}");
        return unsaved.TryGetValue(FileOf(projId), out var text) ? text : FilesUtility.LoadTextFileFromFullPath(FileOf(projId));
    }

    /// <summary>A file that can't be read counts as none. It is kept under another name, as the next save would replace it.</summary>
    public T? LoadProgress<T>(string projId) where T : class
    {
        var text = LoadProgress(projId);
        try
        {
            if (!string.IsNullOrWhiteSpace(text)) return Json.Read<T>(text);
            if (text.Length == 0 && new FileInfo(FileOf(projId)) is { Exists: true, Length: > 0 }) KeepAside(FileOf(projId), "it can't be opened");
        }
        catch (JsonException e) { KeepAside(FileOf(projId), e.Message); }
        return null;
    }

    /// <summary>The number of the car that was chosen last.</summary>
    public int SelectedContent() => LoadCommon().currentContentId;

    public void SaveSelectedContent(int contentId) => ChangeCommon(common => common.currentContentId = contentId);

    public void SaveRate(int rate) => ChangeCommon(common => (common.wasRated, common.positiveRate) = (true, common.positiveRate || rate > 3));

    public bool WasRated() => LoadCommon().wasRated;
    public bool RatedIsPositive() => LoadCommon().positiveRate;
    public bool GDPRAccepted() => LoadCommon().GDPRAccepted;

    public void SaveGDPRAccepted() => ChangeCommon(common => common.GDPRAccepted = true);

    SatelliteCommonData LoadCommon() => LoadProgress<SatelliteCommonData>(Common) ?? new();

    void ChangeCommon(Action<SatelliteCommonData> change)
    {
        var common = LoadCommon();
        change(common);
        SaveProgress(Common, common);
    }

    static string FileOf(string projId) => $"{App.DataFolder}/{projId}.txt";

    static void KeepAside(string path, string why)
    {
        Log.Warning($"{path} is kept as {path}.unreadable: {why}");
        try { File.Move(path, path + ".unreadable", true); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Warning($"{path} can't be moved: {e.Message}"); }
    }
}
