using Game.Audio;

namespace Game.Parents;

/// <summary>
/// A sheet of paper with a text for grown-ups. The text is a file for each language, "TermsOfUse.en.txt" and "TermsOfUse.ru.txt"; its first line is the title.
/// </summary>
static class TextPage
{
    static readonly Color Ink = Color.Of("#43317A");

    public static (string Title, string Text) Read(string file)
    {
        var lines = Media.Find<string>($"{file}.{LocalizationService.GetLocaleCode()}")!.Split('\n', 2);
        return (lines[0].Trim(), lines[1].Trim());
    }

    /// <summary>Put on a canvas, it also keeps fingers off everything behind it. Returns the sheet, to put buttons on.</summary>
    /// <param name="foot">The height below the text that stays free for buttons.</param>
    public static SceneObject Put(SceneObject under, string file, Vector2 size, float foot)
    {
        under.Add<Image>(i => { i.Tint = Color.Of("#1B1450").Fade(0.55f); i.Box.Cover(); });
        var sheet = under.AddImage(Pictures.Panel);
        (sheet.Filling, sheet.Box.Size, sheet.Object.Name) = (Filling.Sliced, size, "Sheet");
        var (title, text) = Read(file);
        sheet.Object.AddLabel(title, new() { Size = 68, Font = Media.Find<Font>(Fonts.Title) }, Ink, 0, size.Y / 2 - 95, size.X - 160, 90);
        var room = size.Y - foot - 165;
        sheet.Object.AddLabel(text, new() { Size = 42 }, Ink, 0, (foot - 165) / 2, size.X - 180, room);
        return sheet.Object;
    }

    /// <summary>Opens a text over everything else. It closes with its cross.</summary>
    public static void Open(string file)
    {
        var window = new SceneObject(file);
        window.Add<Canvas>(c => (c.Order, c.Fit) = (90, CanvasFit.Expand));
        var back = new SceneObject("Back", window);
        var sheet = Put(back, file, new(1300, 860), foot: 60);
        sheet.AddButton(Pictures.ButtonCross, 610, 390, () => window.Destroy()).Object.Name = "Close";
        sheet.LocalScale = new(0.8f);
        sheet.ScaleTo(1, 0.3f).Ease(Ease.BackOut);
    }
}
