namespace Game.Parents.Page;

/// <summary>Some values side by side; the chosen one is filled.</summary>
sealed class ChipRow : Component
{
    readonly List<(Image Back, Label Text, int Value)> chips = [];

    public int Value { get; set { field = value; Show(); } } = -1;
    /// <summary>Pale and deaf while it makes no difference.</summary>
    public bool Needed { get; set { field = value; Show(); } } = true;
    public Color Filled { get; set; } = PageKit.Violet;

    public Signal<int> Chosen { get; set; } = new();

    public static ChipRow Create(SceneObject on, string name, float left, float top, float height, params (string Text, int Value, float Width)[] choices)
    {
        var row = new SceneObject(name, on).Add<ChipRow>();
        row.Object.Add<Box>();
        row.Object.LocalPosition = default;
        foreach (var (text, value, width) in choices)
        {
            var back = row.Object.Area(text, left, top, width, height, Pictures.PageChip, PageKit.Pale);
            back.TakesTouches = true;
            var label = back.Object.AddLabel(text, new() { Size = height * 0.47f }, PageKit.Ink, 0, 2, width - 20, height - 12);
            back.Object.Add<Button>(b => b.Clicked += _ => { if (row.Needed) row.Chosen.Send(value); });
            row.chips.Add((back, label, value));
            left += width + 14;
        }
        row.Show();
        return row;
    }

    void Show()
    {
        foreach (var (back, text, value) in chips)
        {
            var chosen = value == Value && Needed;
            (back.Tint, text.Tint) = (chosen ? Filled : PageKit.Pale, chosen ? Color.White : PageKit.Ink.Fade(Needed ? 1 : 0.35f));
        }
    }
}
