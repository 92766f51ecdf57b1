using Game.Characters.Friends;

namespace Places.Showrooms;

/// <summary>
/// A button for every clip of the friends, sorted by the class in which the clip is written, so that its author finds it here. The round buttons choose a
/// family, and the row below plays its motions.
/// </summary>
public sealed class MotionPanel : Component
{
    const float Tab = 108, Cell = 162, Row = 190;
    /// <summary>With many families the buttons overlap like beads. If they were smaller than this, a child could not hit them.</summary>
    const float Least = 0.64f;

    static readonly string[] Colors =
        [Pictures.ButtonRed, Pictures.ButtonOrange, Pictures.ButtonYellow, Pictures.ButtonGreen, Pictures.ButtonTeal, Pictures.ButtonBlue, Pictures.ButtonPurple, Pictures.ButtonPink];

    readonly List<SceneObject> tabs = [];
    CellList row = null!;
    ScrollView view = null!;
    Label name = null!;
    int family;

    public MotionPhotos Photos { get; set; } = null!;

    /// <summary>Raised with the name of the chosen motion.</summary>
    public Signal<string> Chosen { get; set; } = new();

    public override void OnStart()
    {
        var paper = new SceneObject("Paper", Object).Add<Image>(i => (i.Picture, i.Filling) = (Media.Find<Picture>(Pictures.Panel), Filling.Sliced));
        Strip(paper.Box, 0, Row, 14);
        var view = new SceneObject("Motions", paper.Object);
        view.Add<Image>(i => i.Tint = Color.Clear);
        view.Get<Box>()!.Cover(26, 18, 26, 10);
        view.Add<Crop>();
        var content = new SceneObject("Row", view).Add<Box>(b => (b.AnchorMin, b.AnchorMax, b.Pivot) = (new(0, 0.5f), new(0, 0.5f), new(0, 0.5f)));
        this.view = view.Add<ScrollView>(s => s.Content = content);
        row = view.Add<CellList>(l => (l.CellSize, l.Make, l.Fill) = (Cell, MakeCell, Fill));

        var families = Motions.Families;
        var tabs = new SceneObject("Families", Object);
        Strip(tabs.Add<Box>(), Row + 6, Tab, 0);
        var gap = MathF.Min(Tab + 10, (1920 - 40f) / families.Count);
        for (var i = 0; i < families.Count; i++)
        {
            var family = i;
            var tab = tabs.AddButton(Colors[i % Colors.Length], (i - (families.Count - 1) / 2f) * gap, 0, () => Open(family), MathF.Max(gap / 170, Least)).Object;
            tab.Name = families[i].Name;
            Dress(tab, new(136));
            // The first clip of a family is usually its best-known one.
            Photos.Show(families[i].Clips[0], i, tab.Find("Photo")!.Get<Image>()!);
            this.tabs.Add(tab);
        }

        name = Object.AddLabel("", new() { Size = 46, Outline = 5, Align = TextAlign.Left }, Color.White, 0, 0, 900, 64);
        name.Box.AnchorMin = name.Box.AnchorMax = name.Box.Pivot = new(0, 1);
        name.Box.Anchored = new(28, -20);
        Open(0);
    }

    /// <summary>Places a box over the whole width, at this distance from the lower edge.</summary>
    static void Strip(Box box, float low, float height, float margin)
    {
        box.AnchorMin = Vector2.Zero;
        box.AnchorMax = new(1, 0);
        box.Pivot = new(0.5f, 0);
        box.Anchored = new(0, low);
        box.Extra = new(-2 * margin, height);
    }

    static void Dress(SceneObject button, Vector2 size)
    {
        button.Add<Springy>(b => b.Sound = Media.Find<Sound>(Sounds.Tap));
        new SceneObject("Photo", button).Add<Image>(i => (i.TakesTouches, i.Box.Size, i.Tint) = (false, size, Color.Clear));
    }

    void Open(int family)
    {
        this.family = family;
        for (var i = 0; i < tabs.Count; i++) tabs[i].LocalPosition = tabs[i].LocalPosition with { Y = i == family ? 16 : 0 };
        var clips = Motions.Families[family].Clips;
        // Resets the list first. With the same number of clips as before, it would keep the old cells.
        row.Count = 0;
        row.Count = clips.Count;
        view.Scrolled = default;
        name.Text = Motions.Families[family].Name;
    }

    SceneObject MakeCell()
    {
        var cell = new SceneObject("Motion");
        cell.Add<Image>(i => i.Box.Size = new(152));
        cell.Add<Button>(b => b.Clicked += Choose);
        Dress(cell, new(132));
        return cell;
    }

    void Fill(SceneObject cell, int place)
    {
        var clip = Motions.Families[family].Clips[place];
        cell.Name = clip.Name;
        cell.Get<Image>()!.Picture = Media.Find<Picture>(Colors[family % Colors.Length]);
        Photos.Show(clip, family, cell.Find("Photo")!.Get<Image>()!);
    }

    void Choose(Button button)
    {
        name.Text = button.Object.Name;
        Chosen.Send(button.Object.Name);
    }
}
