namespace Places.Playground;

/// <summary>Rows of round buttons along the lower edge, one page of them at a time.</summary>
sealed class Tray(SceneObject canvas)
{
    const float Gap = 124;

    readonly List<SceneObject> pages = [];

    /// <summary>The buttons of the page that is shown.</summary>
    public IReadOnlyList<SceneObject> Shown => pages.Find(static page => page.Active)!.Children;

    /// <returns>The number of the page, for <see cref="Turn"/>.</returns>
    public int Page(int rows, params IReadOnlyList<(string Button, string? Sign, Action Does)> buttons)
    {
        var page = Desk.Corner(canvas, new(0.5f, 0), new(0, 72));
        var inRow = (buttons.Count + rows - 1) / rows;
        // On a narrow screen they move together.
        var gap = MathF.Min(Gap, (Screen.Width / canvas.Get<Canvas>()!.ScaleFactor - 30) / inRow);
        for (var i = 0; i < buttons.Count; i++)
        {
            var (button, sign, does) = buttons[i];
            var (column, row) = (i % inRow, i / inRow);
            var inThisRow = Math.Min(inRow, buttons.Count - row * inRow);
            Desk.Add(page, button, sign, (column - (inThisRow - 1) / 2f) * gap, (rows - 1 - row) * gap, does, gap / Gap);
        }
        pages.Add(page);
        page.Active = pages.Count == 1;
        return pages.Count - 1;
    }

    public void Turn(int page)
    {
        for (var i = 0; i < pages.Count; i++) pages[i].Active = i == page;
        foreach (var button in pages[page].Children.ToArray())
        {
            var size = button.LocalScale;
            button.StopMotion();
            button.LocalScale = size * 0.6f;
            button.ScaleTo(size, 0.35f).Ease(Ease.BackOut);
        }
    }
}
