using Game.Flow.Server;
using Game.Flow.Server.Commands;

namespace Game.Video;

/// <summary>Asks the server which films go with another one, or with what the child has said. Of several questions only the newest is answered.</summary>
public sealed class VideoRelatedModel
{
    const int Count = 20;

    string? currentVideoId;
    ServerCommandBase? command;
    bool loading;

    public RelatedData? relatedDataFromServer { get; private set; }
    /// <summary>The films of the row. A new list takes the places after the first one that the child sees, so what he looks at changes last.</summary>
    public List<VideoClipModel> relatedList { get; private set; } = [];
    /// <summary>With true when it is the answer to a search.</summary>
    public Signal<bool> OnLoadingComplete { get; set; } = new();
    public Signal<string> OnLoadingFailed { get; set; } = new();

    public VideoClipModel? NextVideo() => relatedDataFromServer?.NextVideo();
    public bool IsDataReady() => !loading && relatedDataFromServer?.videos is { Length: > 0 };

    /// <summary>False when this list is on its way already.</summary>
    public bool RelatedRequest(string? videoId)
    {
        Log.Info($"VS_LNV === NextVideoRequest, {videoId}");
        if (videoId is not null && videoId == currentVideoId)
        {
            Log.Info($"VS_LNV NextVideoRequest, already loading/loaded {videoId}");
            return false;
        }
        if (currentVideoId is not null)
        {
            Log.Info($"VS_LNV NextVideoRequest, prev request does not complete yet - cancel old {currentVideoId}, new {videoId}");
            CancelNextVideoRequest();
        }
        Log.Info($"VS_LNV NextVideoRequest, load next list {videoId}");
        (currentVideoId, loading) = (videoId, true);
        command = new ServerCommandVideos(videoId, Count, done => Take(((ServerCommandVideos)done).RelatedData, search: false), Fail);
        return true;
    }

    public bool SendSearchRequest(string text)
    {
        loading = true;
        _ = new ServerCommandVideosSearch(text, Count, done => Take(((ServerCommandVideosSearch)done).RelatedData, search: true), Fail);
        return true;
    }

    /// <summary>When a search finds nothing, the old list stays.</summary>
    void Take(RelatedData? found, bool search)
    {
        Log.Info($"VS_LNV OnNextVideoLink video list is loaded {currentVideoId}");
        if (!search || found?.videos is { Length: > 0 })
        {
            relatedDataFromServer?.Clear();
            relatedDataFromServer = found;
        }
        loading = false;
        OnLoadingComplete.Send(search);
        currentVideoId = null;
    }

    void Fail(ServerCommandBase failed)
    {
        (loading, currentVideoId) = (false, null);
        OnLoadingFailed.Send(failed.Error ?? "");
    }

    public void CancelNextVideoRequest()
    {
        currentVideoId = null;
        command?.StopRequest();
    }

    public void ClearData()
    {
        relatedDataFromServer?.Clear();
        relatedDataFromServer = null;
    }

    public void InitRelatedList() => relatedList = [.. relatedDataFromServer?.videos ?? []];

    public void RebuildRelatedList(int startIndex)
    {
        Log.Info("VS_LNV AddNextVideos ============ ");
        var videos = relatedDataFromServer?.videos ?? [];
        if (relatedList.Count == 0) InitRelatedList();
        Ring.Write(videos, relatedList, startIndex + 1 < videos.Length ? startIndex + 1 : 0);
    }
}

/// <summary>Writes new films into a row, from one place on and then from its beginning.</summary>
static class Ring
{
    public static void Write(IReadOnlyList<VideoClipModel> videos, List<VideoClipModel> row, int from)
    {
        for (var i = 0; i < videos.Count && row.Count > 0; i++)
        {
            var at = (from + i) % row.Count;
            Log.Info($"VS_LNV AddNextVideos data_index: {at} input_i: {i}, old: {row[at].id} new: {videos[i].id} {StringFormats.StringForTime(videos[i].duration)}");
            row[at] = videos[i];
        }
    }
}
