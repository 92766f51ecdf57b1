using Game.Flow.Server.Commands;

namespace Game.Video;

/// <summary>Lists of films from the server.</summary>
public sealed class VideoSceneDataServer : Component, IVideoSceneDataProvider
{
    const int Count = 20;

    ServerCommandVideos? command;

    public Signal<RelatedData?> OnNextVideoLink { get; set; } = new();
    public Signal OnLoadingFailed { get; set; } = new();

    public void NextVideoRequest(string videoId, bool initialization) =>
        command = new(videoId, Count, answer => OnNextVideoLink.Send(((ServerCommandVideos)answer).RelatedData), _ => OnLoadingFailed.Send());

    public void CancelNextVideoRequest()
    {
        command?.StopRequest();
        command = null;
    }
}

/// <summary>Stands in for the server where there is none, and never brings a list.</summary>
public sealed class VideoSceneDataLocal : Component, IVideoSceneDataProvider
{
    public const int RECOMMENDED_VIDEO_COUNT = 20;

    Delayed? loading;

    public int currentPage { get; private set; }
    public int videoLinksCount { get; private set; }
    public Signal<RelatedData?> OnNextVideoLink { get; set; } = new();
    public Signal OnLoadingFailed { get; set; } = new();
    public Signal OnDataLoaded { get; set; } = new();

    public void NextVideoRequest(string videoId, bool initialization)
    {
        videoLinksCount = initialization ? 2 * RECOMMENDED_VIDEO_COUNT : RECOMMENDED_VIDEO_COUNT;
        currentPage++;
        loading = After(1, static () => { });
    }

    public void CancelNextVideoRequest() => loading?.Cancel();
    public void LoadData() => OnDataLoaded.Send();
}
