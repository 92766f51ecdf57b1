namespace Game.Video;

/// <summary>The row of small pictures from which the child chooses a film.</summary>
public sealed class VideoPreviewBarController : Component
{
    const float CellViewSize = 418, Inset = 30, Glide = 0.5f;
    /// <summary>Small fingers often tap twice at once. Meanwhile another film may have come under them.</summary>
    const float Twice = 0.6f;

    IReadOnlyList<VideoClipModel> videoLinkList = [];
    float lastScrollPosition = -1;
    double lastTap = double.MinValue;
    bool isActive = true;

    public CellList scroller { get; set; } = null!;
    /// <summary>Creates a cell.</summary>
    public Func<VideoPreviewCellView> cellTemplate { get; set; } = null!;

    // They frame the cells that are seen. A border moves with its mask.
    public SceneObject? LeftMask { get; set; }
    public SceneObject? RightMask { get; set; }

    /// <summary>The friends push the television away: meanwhile nothing can be chosen.</summary>
    public bool inputEnable { get; set; } = true;
    public bool inited { get; private set; }
    public Signal<(VideoClipModel Clip, int Index)> OnRelatedClicked { get; set; } = new();

    public int StartDataIndex => Math.Max(0, scroller.First);

    public override void OnWake()
    {
        (scroller.CellSize, scroller.Inset) = (CellViewSize, Inset);
        scroller.Make = () =>
        {
            var view = cellTemplate();
            view.OnPreviewCellClicked = Choose;
            return view.Object;
        };
        scroller.Fill = (cell, index) =>
        {
            cell.Name = $"Cell {index}";
            cell.Get<VideoPreviewCellView>()!.SetData(videoLinkList[index], index);
        };
    }

    public void BuildScrollBar(IReadOnlyList<VideoClipModel> list)
    {
        videoLinkList = list;
        scroller.Count = list.Count;
        scroller.Reload();
        inited = true;
        ShowPanel(true);
    }

    /// <summary>With another list, one frame later.</summary>
    public void RebuildScrollBar(IReadOnlyList<VideoClipModel> list, int startIndex)
    {
        StartRoutine(Rebuild());

        IEnumerator<Wait> Rebuild()
        {
            scroller.Clear();
            yield return Wait.Frame;
            BuildScrollBar(list);
        }
    }

    public void Activate(bool enable)
    {
        isActive = enable;
        scroller.Object.Get<ScrollView>()!.Usable = enable;
    }

    public void ShowPanel(bool enable)
    {
        LeftMask?.Active = enable;
        RightMask?.Active = enable;
    }

    /// <summary>One page on, and from the end back to the beginning.</summary>
    public void ScrollExternal()
    {
        if (videoLinkList.Count > 0) scroller.GoTo((scroller.Last + 1) % videoLinkList.Count, Glide, Ease.SineOut);
    }

    void Choose(VideoPreviewCellView cell)
    {
        var twice = Clock.Now - lastTap < Twice;
        lastTap = Clock.Now;
        if (isActive && inputEnable && !twice) OnRelatedClicked.Send((cell.videoClipModel, cell.Index));
    }

    public override void OnLateFrame()
    {
        if (!inited) return;
        var scrolled = scroller.Object.Get<ScrollView>()!.Scrolled.X;
        if (scrolled == lastScrollPosition) return;
        lastScrollPosition = scrolled;
        Follow(LeftMask, scroller.First);
        Follow(RightMask, scroller.Last);
    }

    void Follow(SceneObject? mask, int index)
    {
        if (mask is not null && scroller.CellAt(index) is { } cell) mask.Position = cell.Position;
    }
}
