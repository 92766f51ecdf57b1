namespace Game.Video;

/// <summary>The panel with the row of films: it asks for lists, fills the row, and loads its pictures.</summary>
public sealed class VideoRelatedController : Component
{
    readonly VideoRelatedModel videoRelatedModel = new();
    readonly VideoPreloaderManager videoPreloaderManager = new();

    public VideoPreviewBarController videoPreviewBarController { get; set; } = null!;
    public PanelPresenter panelPresenter { get; set; } = null!;

    /// <summary>A list has come, with true if it is the answer to a search.</summary>
    public Signal<bool> OnDataLoaded { get; set; } = new();
    public Signal<string> OnDataError { get; set; } = new();
    public Signal<(VideoClipModel Clip, int Index)> OnRelatedClicked { get; set; } = new();
    public Signal<bool> OnPanelPresented { get; set; } = new();

    public override void OnWake()
    {
        videoRelatedModel.OnLoadingComplete += search =>
        {
            Log.Info("VS_LNV OnLoadingComplete");
            OnDataLoaded.Send(search);
        };
        videoRelatedModel.OnLoadingFailed += error =>
        {
            Log.Info("OnLoadingError");
            OnDataError.Send(error);
        };
        videoPreviewBarController.OnRelatedClicked += OnRelatedClicked.Send;
        panelPresenter.OnPanelPresented += OnPanelPresented.Send;
    }

    public override void OnDestroyed()
    {
        videoRelatedModel.CancelNextVideoRequest();
        videoPreloaderManager.Cancel();
    }

    /// <summary>False when this list is on its way already.</summary>
    public bool RequestRelatedData(string? videoId) => videoRelatedModel.RelatedRequest(videoId);
    public bool SendSearchRequest(string text) => videoRelatedModel.SendSearchRequest(text);
    public VideoClipModel? NextVideoModel() => videoRelatedModel.NextVideo();
    public RelatedData? GetRelatedData() => videoRelatedModel.relatedDataFromServer;

    public bool UpdateBar()
    {
        if (!videoRelatedModel.IsDataReady())
        {
            Log.Warning("videoRelatedModel is not loaded");
            return false;
        }
        if (!panelPresenter.isReady)
        {
            Log.Warning("panelPresenter is not ready");
            return false;
        }
        var start = 0;
        if (videoPreviewBarController.inited)
        {
            start = videoPreviewBarController.StartDataIndex;
            videoRelatedModel.RebuildRelatedList(start);
            videoPreviewBarController.RebuildScrollBar(videoRelatedModel.relatedList, start);
        }
        else
        {
            videoRelatedModel.InitRelatedList();
            videoPreviewBarController.BuildScrollBar(videoRelatedModel.relatedList);
        }
        videoPreloaderManager.PreloadFotos(videoRelatedModel.relatedList, start);
        return true;
    }

    public void Show(bool enable, bool animate)
    {
        panelPresenter.Show(enable, animate, animate);
        videoPreviewBarController.Activate(enable);
        if (enable) videoPreloaderManager.Resume();
    }

    public void InputEnable(bool enable) => videoPreviewBarController.inputEnable = enable;
    public void ScrollRelatedExternal() => videoPreviewBarController.ScrollExternal();
}
