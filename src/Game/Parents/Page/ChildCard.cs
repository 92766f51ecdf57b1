using Game.Audio;

namespace Game.Parents.Page;

/// <summary>How the friends speak to the child.</summary>
sealed class ChildCard : Component
{
    Label note = null!;
    TextField typed = null!;
    (Image Back, string Gender)[] sexes = [];
    double heard = double.NegativeInfinity;

    public ParentsPage Page { get; set; } = null!;

    /// <summary>As it was recorded, or else as it is typed: parents write "masha" and "Артем", and clips are found under "Masha" and "Артём".</summary>
    string Name => SoundBank.Instance.NameIn(CommonSettings.Instance.Language.Value, typed.Text.Trim()) ?? typed.Text.Trim();
    bool Known => SoundBank.Instance.Knows(Name);
    static UserSettings User => UserSettings.Instance;

    public override void OnWake()
    {
        Object.Write(ParentsPage.Text("Name"), 38, 44, 22, 572, 60);
        var frame = Object.Area("NameField", 40, 92, 450, 104, Pictures.PageField, Color.White);
        frame.TakesTouches = true;
        var text = frame.Object.AddLabel("", new() { Size = 50 }, PageKit.Ink, 0, 2, 400, 84);
        var hint = frame.Object.AddLabel(ParentsPage.Text("NameHint"), new() { Size = 50 }, PageKit.Soft.Fade(0.5f), 0, 2, 400, 84);
        typed = frame.Object.Add<TextField>(f => (f.Label, f.Hint, f.Longest, f.Text) = (text, hint.Object, 20, User.Name.Value));
        typed.Changed += _ =>
        {
            Page.Keep(("name", Name));
            Show();
        };
        typed.Finished += _ => Hear();
        Object.Sign(Pictures.ButtonSpeaker, 560, 142, 112).Object.Name = "HearName";
        var speaker = Object.Find("HearName")!;
        speaker.Get<Image>()!.TakesTouches = true;
        speaker.Add<Button>(b => b.Clicked += _ => Hear());
        note = Object.Write("", 30, 44, 206, 572, 78, tint: PageKit.Soft);

        sexes = [Sex("Girl", Pictures.PageGirl, "female", 40), Sex("Boy", Pictures.PageBoy, "male", 340)];
        Page.Changed += Show;
        Show();
    }

    (Image, string) Sex(string name, string picture, string gender, float left)
    {
        var back = Object.Area(name, left, 300, 280, 162, Pictures.PageChip, PageKit.Pale);
        back.TakesTouches = true;
        back.Object.AddImage(picture, -74, 0).Object.LocalScale = new(1.05f);
        back.Object.AddLabel(ParentsPage.Text(name), new() { Size = 34 }, PageKit.Ink, 58, 0, 134, 80);
        back.Object.Add<Button>(b => b.Clicked += _ =>
        {
            Page.Click();
            Page.Keep(("gender", gender));
        });
        return (back, gender);
    }

    /// <summary>The friends say what they will call the child: once, although the tap on the speaker has just ended the typing, too.</summary>
    void Hear()
    {
        if (Clock.RealNow - heard < 1) return;
        heard = Clock.RealNow;
        if (Known) Page.SayName(Name);
        else Page.Play(SoundBank.Instance.GetNameById(CharacterNamesEnum.Zimble, Case.Im, SoundBank.AnyChild));
    }

    void Show()
    {
        note.Text = ParentsPage.Text(Name.Length == 0 ? "NoName" : Known ? "KnownName" : "UnknownName");
        foreach (var (back, gender) in sexes)
        {
            var chosen = User.Gender.Value == gender;
            back.Tint = chosen ? Color.Of("#FFD873") : PageKit.Pale;
        }
    }
}
