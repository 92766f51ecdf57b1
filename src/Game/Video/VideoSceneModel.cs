namespace Game.Video;

/// <summary>Brings lists of films.</summary>
public interface IVideoSceneDataProvider
{
    /// <param name="initialization">It is the first list.</param>
    void NextVideoRequest(string videoId, bool initialization);
    void CancelNextVideoRequest();
    /// <summary>Null when there is none.</summary>
    Signal<RelatedData?> OnNextVideoLink { get; set; }
    Signal OnLoadingFailed { get; set; }
}

/// <summary>
/// An older row of films, which stays for the whole run: it takes its lists from the provider beside it. The television has its own,
/// <see cref="VideoRelatedController"/>.
/// </summary>
public sealed class VideoSceneModel : ComponentService, IVideoSceneDataProvider, IStateLoad
{
    IVideoSceneDataProvider? dataProvider;
    string? currentVideoIdForNextVideo;
    RelatedData? nextRelatedData;
    VideoPreloaderManager videoPreloaderManager = new();

    public List<VideoClipModel> videoLinkModel { get; } = [];
    public string videoId { get => UserSettings.Instance.CurrentVideoId.Value; set => UserSettings.Instance.CurrentVideoId.Value = value; }
    public float videoPosition { get => UserSettings.Instance.CurrentVideoTime.Value; set => UserSettings.Instance.CurrentVideoTime.Value = value; }
    public Signal<RelatedData?> OnNextVideoLink { get; set; } = new();
    public Signal OnLoadingFailed { get; set; } = new();

    public override void OnWake()
    {
        base.OnWake();
        if (Object.All<IVideoSceneDataProvider>().Count() == 1) Object.Add<VideoSceneDataServer>();
    }

    public void LoadState()
    {
        UnloadState();
        dataProvider = ComponentResolver.GetComponentByInterface<IVideoSceneDataProvider>(this);
        dataProvider?.OnNextVideoLink += Take;
        dataProvider?.OnLoadingFailed += Fail;
        videoPreloaderManager = new();
    }

    public void UnloadState()
    {
        dataProvider?.OnNextVideoLink -= Take;
        dataProvider?.OnLoadingFailed -= Fail;
        videoPreloaderManager.Cancel();
    }

    public void NextVideoRequest(string videoId, bool initialization)
    {
        Log.Info($"VS_LNV === NextVideoRequest, {videoId}");
        if (!initialization)
        {
            if (videoId == currentVideoIdForNextVideo)
            {
                Log.Info($"VS_LNV NextVideoRequest, already loading/loaded {videoId}");
                return;
            }
            if (currentVideoIdForNextVideo is { } old)
            {
                Log.Info($"VS_LNV NextVideoRequest, prev request does not complete yet - cancel old {old}, new {videoId}");
                CancelNextVideoRequest();
            }
            Log.Info($"VS_LNV NextVideoRequest, load next list {videoId}");
        }
        currentVideoIdForNextVideo = videoId;
        dataProvider?.NextVideoRequest(videoId, initialization);
    }

    public void CancelNextVideoRequest()
    {
        dataProvider?.CancelNextVideoRequest();
        currentVideoIdForNextVideo = null;
    }

    void Take(RelatedData? list)
    {
        Log.Info($"VS_LNV OnNextVideoLink video list is loaded {currentVideoIdForNextVideo}");
        nextRelatedData = list;
        OnNextVideoLink.Send(list);
        currentVideoIdForNextVideo = null;
    }

    void Fail()
    {
        if (videoLinkModel.Count == 0) OnNextVideoLink.Send(null);
        else OnLoadingFailed.Send();
    }

    /// <summary>What was watched last, or the first of the list.</summary>
    public VideoClipModel? FirstVideo() => videoId.Length > 0 ? new() { id = videoId, timePosition = videoPosition } : nextRelatedData?.videos?.FirstOrDefault();
    public VideoClipModel? NextVideo() => nextRelatedData?.NextVideo();

    public void CreateVideoListFromNextVideos()
    {
        videoLinkModel.Clear();
        videoLinkModel.AddRange(nextRelatedData?.videos ?? []);
        videoPreloaderManager.PreloadFotos(videoLinkModel, 0);
    }

    /// <summary>The new films take the places from this one on.</summary>
    public void AddNextVideos(int startIndex)
    {
        if (startIndex >= videoLinkModel.Count) startIndex = 0;
        Ring.Write(nextRelatedData?.videos ?? [], videoLinkModel, startIndex);
        videoPreloaderManager.PreloadFotos(videoLinkModel, startIndex);
    }
}
