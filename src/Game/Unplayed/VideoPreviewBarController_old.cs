using Game.Video;

namespace Game.Unplayed;

/// <summary>An older row of films, over the list of the <see cref="VideoSceneModel"/>. Use <see cref="VideoPreviewBarController"/>.</summary>
public sealed class VideoPreviewBarController_old : Component
{
    const float CellViewSize = 418, Inset = 30, Glide = 0.5f, Refresh = 0.2f;

    readonly List<VideoPreviewCellView> cells = [];
    VideoSceneModel? model;
    bool isActive = true, autoScrolling;

    public CellList scroller { get; set; } = null!;
    public Func<VideoPreviewCellView> cellTemplate { get; set; } = null!;
    public bool IsReady { get; private set; }
    public bool inited { get; private set; }
    public Signal<VideoClipModel> OnVideoPreviewClicked { get; set; } = new();

    public int StartDataIndex => scroller.First + 1;

    IReadOnlyList<VideoClipModel> Films => model?.videoLinkModel ?? [];

    public override void OnWake()
    {
        (scroller.CellSize, scroller.Inset) = (CellViewSize, Inset);
        scroller.Make = () =>
        {
            var cell = cellTemplate();
            cell.OnPreviewCellClicked = Choose;
            cells.Add(cell);
            return cell.Object;
        };
        scroller.Fill = (cell, index) => cell.Get<VideoPreviewCellView>()!.SetData(Films[index], index);
    }

    public override void OnStart() => model = ServiceLocator.Resolve<VideoSceneModel>();

    public void LoadData()
    {
        scroller.Count = Films.Count;
        scroller.Reload();
        scroller.GoTo(Films.Count / 2, 0);
        IsReady = inited = true;
    }

    public void ReloadData(int startIndex)
    {
        scroller.Count = Films.Count;
        Scroll(startIndex, Refresh);
        foreach (var cell in cells)
            if (scroller.IndexOf(cell.Object) is >= 0 and var index) cell.SetData(Films[index], index);
    }

    public void ScrollExternal() => Scroll(scroller.Last + 1, Glide);

    void Scroll(int index, float seconds)
    {
        autoScrolling = true;
        scroller.GoTo(index, seconds, Ease.SineOut);
        After(seconds, () => autoScrolling = false);
    }

    public void Activate(bool enable) => isActive = enable;

    void Choose(VideoPreviewCellView chosen)
    {
        if (autoScrolling || !isActive) return;
        foreach (var cell in cells) if (scroller.IndexOf(cell.Object) >= 0) cell.videoClipModel.selected = cell == chosen;
        OnVideoPreviewClicked.Send(chosen.videoClipModel);
    }
}
