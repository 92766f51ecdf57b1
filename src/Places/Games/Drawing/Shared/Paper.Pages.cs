namespace Places.Games.Drawing.Shared;

// Colouring pages.
public sealed partial class Paper
{
    /// <summary>Poured paint spreads so many pixels in the first frame, and faster in each one after it.</summary>
    const float PourSpeed = 14, PourGain = 1.16f;
    const int Thing = 4;

    sealed record Flow(int Region, Vector2 From, uint Colour, float Reach, float Speed);

    readonly Dictionary<Texture, (uint[] Colours, byte[] Thick)> kept = [];
    readonly List<Flow> pours = [];
    PageRegions? regions;
    Sprite? outline;

    public ColoringBookPageConfig? Page { get; private set; }
    public Signal<ColoringBookPageConfig> PageChanged { get; set; } = new();

    /// <summary>Shows a page with the paint that it already has.</summary>
    public void SetActivePage(ColoringBookPageConfig page)
    {
        if (page.RegionTexture is not { } map) return;
        while (pours.Count > 0) SpreadPours();
        strokes.Clear();
        var before = Wet.Exchange(kept.GetValueOrDefault(map) is { Colours: not null } known ? known : null);
        if (Page?.RegionTexture is { } old) kept[old] = before;
        regions = new(map, Wet.Shown.Width, Wet.Shown.Height);
        (Wet.Regions, Page) = (regions.Of, page);
        outline ??= new SceneObject("Outline", Object).Add<Sprite>(s => (s.FixedSize, s.Order) = (Size, Order + 1));
        outline.Picture = page.OutlineTexture is { } lines ? new(lines) : null;
        PageChanged.Send(page);
    }

    /// <summary>The colour flows over the whole region under this place of the sheet.</summary>
    public void Pour(Vector2 at)
    {
        if (regions is null || !LineConfig.Paints || !OnSheet(at)) return;
        pours.Add(new(RegionAt(at), at * Pixels, LineConfig.Ink, 0, PourSpeed));
        SpreadPours();
    }

    void SpreadPours()
    {
        for (var i = pours.Count - 1; i >= 0; i--)
        {
            var (flow, region) = (pours[i], regions!.All[pours[i].Region]);
            var reach = flow.Reach + flow.Speed;
            Wet.Spread(region, flow.Region, flow.From, flow.Reach, reach, flow.Colour);
            painted = true;
            var far = Vector2.Max(flow.From - new Vector2(region.Left, region.Bottom), new Vector2(region.Right, region.Top) - flow.From).Length();
            if (reach > far + 1) pours.RemoveAt(i);
            else pours[i] = flow with { Reach = reach, Speed = flow.Speed * PourGain };
        }
    }

    int RegionAt(Vector2 spot)
    {
        if (regions is null) return 0;
        var (x, y) = ((int)(Calc.Clamp01(spot.X) * (Pixels.X - 1)), (int)(Calc.Clamp01(spot.Y) * (Pixels.Y - 1)));
        return regions.Of[y * (int)Pixels.X + x];
    }

    /// <summary>
    /// The regions of the page that are still white: a place well inside, and their share of the page. The largest come first, and friends and things before as much of the scenery, which
    /// runs to the edge of the page. So nobody in the picture is left white.
    /// </summary>
    public IReadOnlyList<(Vector2 At, float Share)> WhiteRegions()
    {
        if (regions is null) return [];
        var (bare, wide) = (regions.Bare(Painting.Pixels), (int)Pixels.X);
        return [.. regions.All.Index().Where(r => bare[r.Index] > 0.5f).OrderByDescending(r => r.Item.Pixels * (r.Item.IsAtEdge(wide, (int)Pixels.Y) ? 1 : Thing))
            .Select(r => (new Vector2(r.Item.Deepest % wide + 0.5f, r.Item.Deepest / wide + 0.5f) / Pixels, r.Item.Pixels / (Pixels.X * Pixels.Y)))];
    }
}
