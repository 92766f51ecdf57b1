using Game.Audio;
using Game.Audio.Localized;

namespace Game.Parents;

/// <summary>
/// A sheet of paper with a text for grown-ups. The text is a file for each language, "TermsOfUse.en.txt" and "TermsOfUse.ru.txt"; its first line is the title.
/// </summary>
static class TextSheet
{
    static readonly Color Ink = Color.Of("#43317A");

    public static (string Title, string Text) Read(string file)
    {
        var lines = Media.Find<string>($"{file}.{LocalizationService.OwnLocaleCode}")!.Split('\n', 2);
        return (lines[0].Trim(), lines[1].Trim());
    }

    /// <summary>Put on a canvas. Returns the sheet, to put buttons on.</summary>
    /// <param name="foot">The height below the text that stays free for buttons.</param>
    public static SceneObject Put(SceneObject under, string file, Vector2 size, float foot) => Put(under, () => Read(file), size, foot);

    public static SceneObject Put(SceneObject under, Func<(string Title, string Text)> read, Vector2 size, float foot)
    {
        var sheet = under.AddImage(Pictures.Panel);
        (sheet.Filling, sheet.Box.Size, sheet.Object.Name) = (Filling.Sliced, size, "Sheet");
        Keep(sheet.Object.AddLabel("", new() { Size = 68, Font = Media.Find<Font>(Fonts.Title) }, Ink, 0, size.Y / 2 - 95, size.X - 160, 90), () => read().Title);
        var room = size.Y - foot - 165;
        Keep(sheet.Object.AddLabel("", new() { Size = 42 }, Ink, 0, (foot - 165) / 2, size.X - 180, room), () => read().Text);
        return sheet.Object;
    }

    /// <summary>The label shows this, also when the parents choose another language meanwhile.</summary>
    public static void Keep(Label label, Func<string> read)
    {
        label.Text = read();
        label.Object.Add<InTheirLanguage>(l => l.Read = read);
    }

    sealed class InTheirLanguage : LocalizedContent
    {
        public Func<string> Read { get; set; } = null!;

        protected override void Localize(Language language) => Object.Get<Label>()!.Text = Read();
    }
}
