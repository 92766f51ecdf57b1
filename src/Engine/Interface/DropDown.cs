namespace Engine.Interface;

/// <summary>Shows the selected one of several words. A press opens the whole list, which scrolls when it is long.</summary>
public sealed class DropDown : Control, IClick
{
    const float Margin = 24;
    SceneObject? open;

    /// <summary>Shows the selected word. The open list uses the same font.</summary>
    public Label? Label { get; set { field = value; Show(); } }

    public IReadOnlyList<string> Options
    {
        get;
        set
        {
            field = value;
            Close();
            if (Selected >= value.Count) Selected = value.Count - 1;
            Show();
        }
    } = [];

    /// <summary>The selected place in the options, -1 for none. Every change is reported, also one made by code.</summary>
    public int Selected
    {
        get;
        set
        {
            value = Math.Clamp(value, -1, Options.Count - 1);
            if (field == value) return;
            field = value;
            Show();
            Changed.Send(value);
        }
    } = -1;

    public Signal<int> Changed { get; set; } = new();

    /// <summary>The number of words that are visible at once.</summary>
    public int Rows { get; set; } = 6;
    public float RowHeight { get; set; } = 90;
    /// <summary>The background of the list; null for a plain white card.</summary>
    public Picture? Paper { get; set; }
    /// <summary>The colour behind the selected word in the list.</summary>
    public Color Lit { get; set; } = Color.Of("#FFD966");

    [NotCloned] public bool Opened => open.Alive() is not null;

    public override void OnWake() => Show();
    internal override void Detach() { base.Detach(); Close(); }

    void Show() { if (Label is { } label) label.Text = Selected >= 0 ? Options[Selected] : ""; }

    void IClick.OnClicked(Touch touch)
    {
        if (!Usable) return;
        if (Opened) Close();
        else Open();
    }

    public void Close()
    {
        open.Alive()?.Destroy();
        open = null;
    }

    public void Open()
    {
        if (Opened || Options.Count == 0 || Canvas.Of(Object) is not { } canvas) return;
        // It covers everything else, and a touch beside the list closes it.
        open = new SceneObject("Options", canvas.Object);
        open.Add<Image>(i => { i.Tint = Color.Clear; i.Box.Cover(); });
        open.Add<Button>(b => { b.Softness = 0; b.Clicked += _ => Close(); });

        var rows = Math.Min(Rows, Options.Count);
        var own = (Box)Object.Placer!;
        // Half a word at the edge shows that there are more.
        var height = (rows + (rows < Options.Count ? 0.5f : 0)) * RowHeight + Margin * 2;
        var paper = new SceneObject("Paper", open);
        paper.Add<Image>(i => { (i.Picture, i.Filling) = (Paper ?? Shapes.Card(30), Filling.Sliced); i.Box.Size = new(own.Width, height); });
        // Opens it to the side with more room, but never beyond the edge.
        var (below, above) = (canvas.Object.ToLocal(own.PointAt(0.5f, 0)), canvas.Object.ToLocal(own.PointAt(0.5f, 1)));
        var area = canvas.Area;
        var down = below.Y - area.Y > area.Top - above.Y;
        var y = down ? below.Y - 10 - height / 2 : above.Y + 10 + height / 2;
        paper.LocalPosition = new(below.X, Math.Clamp(y, area.Y + height / 2, MathF.Max(area.Y + height / 2, area.Top - height / 2)), 0);

        var window = new SceneObject("Window", paper);
        window.Add<Image>(i => { i.Tint = Color.Clear; i.Box.Cover(Margin, Margin, Margin, Margin); });
        window.Add<Crop>();
        var words = new SceneObject("Words", window).Add<Box>(b => { (b.AnchorMin, b.AnchorMax, b.Pivot) = (new(0, 1), new(1, 1), new(0.5f, 1)); b.Extra = default; });
        window.Add<ScrollView>(s => (s.Content, s.Horizontal, s.Vertical) = (words, false, true));
        var list = window.Add<CellList>(l => (l.CellSize, l.Make, l.Fill, l.Count) = (RowHeight, NewRow, FillRow, Options.Count));
        list.GoTo(Selected - rows / 2, 0);

        paper.LocalScale = new(1, 0.6f, 1);
        paper.ScaleTo(Vector3.One, 0.25f).Ease(Ease.BackOut).RealTime();
    }

    SceneObject NewRow()
    {
        var row = new SceneObject("Word");
        row.Add<Image>(i =>
        {
            (i.Picture, i.Filling) = (Shapes.Card(20), Filling.Sliced);
            i.Box.Size = new(((Box)Object.Placer!).Width - Margin * 2, RowHeight - 4);
        });
        row.Add<Button>(b => b.Clicked += Choose);
        var style = Label?.Style ?? new();
        new SceneObject("Text", row).Add<Label>(l =>
        {
            (l.Style, l.Fits, l.Tint, l.OutlineColor) = (style, true, Label?.Tint ?? Color.Black, Label?.OutlineColor ?? Color.Clear);
            l.Box.Cover(24, 4, 24, 4);
        });
        return row;
    }

    void FillRow(SceneObject row, int index)
    {
        row.Get<Image>()!.Tint = index == Selected ? Lit : Color.Clear;
        row.GetBelow<Label>(sleeping: true)!.Text = Options[index];
    }

    void Choose(Button row)
    {
        var index = open!.GetBelow<CellList>()!.IndexOf(row.Object);
        Close();
        Selected = index;
    }
}
