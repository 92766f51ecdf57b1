namespace Game.Ui.Result.Elements;

/// <summary>A panel at the right edge with what else can be played. It opens by itself, and then its tiles hop in turn.</summary>
public sealed class WindowElement_recommendationPanel : ResultWindowElement
{
    const float TileSize = 0.57f, Dim = 0.5f, FadeTime = 1, HopTime = 3;
    static readonly Vector2 showPos = Vector2.Zero, hidePos = new(310, 0);

    readonly List<RecommendationPanelSlot> recommendationSlots = [];
    IReadOnlyList<RecommendationData> recommendations = [];
    Box rect = null!;
    Image backImg = null!, openBtnImg = null!, backPanelImg = null!, arrowImg = null!;
    Routine? showRoutine, indicationRoutine;

    public float movespeed { get; set; } = 500;
    public bool isOpen { get; private set; }
    /// <summary>Raised when a tile was tapped.</summary>
    public Signal Chosen { get; set; } = new();

    public static WindowElement_recommendationPanel Create(SceneObject under)
    {
        var place = new SceneObject("Recommendations", under);
        place.Add<Box>(b => b.Cover());
        return place.Add<WindowElement_recommendationPanel>();
    }

    public override void OnWake()
    {
        backImg = new SceneObject("Dim", Object).Add<Image>(i => { i.Tint = Color.Of("#1B1450").Fade(0); i.Box.Cover(); });
        backImg.Object.Add<Button>(b => (b.Softness, b.Clicked) = (0, b.Clicked + (_ => Toggle())));
        backPanelImg = Object.AddImage(Pictures.ResultPaper);
        (backPanelImg.Filling, backPanelImg.TakesTouches) = (Filling.Sliced, true);
        rect = backPanelImg.Box;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot, rect.Size) = (new(1, 0.5f), new(1, 0.5f), new(1, 0.5f), new(310, 640));
        openBtnImg = rect.Object.AddImage(Pictures.ResultPaper, -344, 0);
        (openBtnImg.Filling, openBtnImg.TakesTouches, openBtnImg.Box.Size, openBtnImg.Object.Name) = (Filling.Sliced, true, new(110, 130), "OpenRecommendations");
        openBtnImg.Object.Add<Button>(b => b.Clicked += _ => Toggle());
        arrowImg = openBtnImg.Object.AddImage(Pictures.ButtonRight, size: 0.55f);
        for (var i = 0; i < 2; i++)
        {
            var slot = rect.Object.AddImage(Pictures.ResultPaper, -155, 148 - i * 296);
            (slot.Filling, slot.TakesTouches, slot.Box.Size, slot.Object.Name) = (Filling.Sliced, true, new(250, 270), $"Recommendation{i + 1}");
            slot.Object.Add<Button>();
            recommendationSlots.Add(slot.Object.Add<RecommendationPanelSlot>(s => s.Chosen += Chosen.Send));
        }
    }

    void Toggle()
    {
        if (isOpen) Hide();
        else Show();
    }

    public void Init(IReadOnlyList<RecommendationData> recommendations, Color panelColor, Color arrowColor)
    {
        Clear();
        this.recommendations = [.. recommendations.Take(recommendationSlots.Count)];
        for (var i = 0; i < this.recommendations.Count; i++)
        {
            var (number, tile) = this.recommendations[i];
            tile.MoveUnder(recommendationSlots[i].Object, keepWorld: false);
            (tile.LocalPosition, tile.LocalScale) = (Vector3.Zero, Vector3.One);
            if (tile.Children.Count > 0) tile.Children[0].LocalScale = new(TileSize);
            recommendationSlots[i].Init(tile, number, windowContext!.MainSource);
        }
        (backPanelImg.Tint, openBtnImg.Tint, arrowImg.Tint) = (panelColor, panelColor, Color.Lerp(arrowColor, Color.White, 0.8f));
    }

    public void Show() => Slide(true);
    public void Hide() => Slide(false);

    void Slide(bool open)
    {
        isOpen = open;
        arrowImg.Object.LocalAngles = new(0, 0, open ? 0 : 180);
        PlayOnce(Sounds.Whoosh_2);
        rect.Object.StopMotion();
        rect.SlideTo(open ? showPos : hidePos).Ease(Ease.SineBoth).Speed(movespeed);
        backImg.TakesTouches = open;
        backImg.Object.StopMotion();
        backImg.Object.FadeTo(open ? Dim : 0, FadeTime).Ease(Ease.SineBoth);
    }

    public override IEnumerator<Wait> SetActive(bool isActive)
    {
        if (!Switch(isActive && recommendations.Count > 0)) yield break;
        showRoutine?.Stop();
        Object.Active = isActive;
        if (isActive) showRoutine = StartRoutine(Open());
    }

    IEnumerator<Wait> Open()
    {
        yield return Wait.Seconds(1);
        Show();
        indicationRoutine = StartRoutine(Indicate());
    }

    IEnumerator<Wait> Indicate()
    {
        for (var i = 0; recommendations.Count > 0; i = (i + 1) % recommendations.Count)
        {
            var tile = recommendations[i].instance;
            var hops = tile.Alive()?.Punch(0.2f, 1).Delay(0.5f).Loop();
            yield return Wait.Seconds(HopTime);
            hops?.Stop();
        }
    }

    void Clear()
    {
        foreach (var (_, tile) in recommendations) tile.Alive()?.Destroy();
        recommendations = [];
    }

    public override void Reset()
    {
        showRoutine?.Stop();
        indicationRoutine?.Stop();
        Clear();
        foreach (var part in new[] { rect.Object, backImg.Object }) part.StopMotion();
        (isOpen, rect.Anchored, backImg.TakesTouches, backImg.Tint) = (false, hidePos, false, backImg.Tint.Fade(0));
        arrowImg.Object.LocalAngles = new(0, 0, 180);
        Object.Active = false;
    }
}
