using Game.Application.Start;
using Game.Audio;

namespace Game.Parents.Page;

/// <summary>
/// The parents' page: how long the friends stay awake, the child's name, language and sound, and what to play next, all at one look. What belongs to the child's
/// record is asked of the game like from any other page; it holds at once.
/// </summary>
public sealed class ParentsPage : WebPage
{
    const float Width = 1880, Height = 1040;

    SceneObject? content;
    Speaker speaker = null!;

    /// <summary>Raised when an answer of the game may have changed something.</summary>
    public Signal Changed { get; set; } = new();
    /// <summary>Seconds for which the friends have been awake.</summary>
    public int Awake { get; private set; }

    public static bool Asleep => UserSettings.Instance.UnavailableTime.Value > App.WallClock().ToUnixTimeSeconds();

    public static string Text(string tag) => ServiceLocator.Resolve<LocalizationService>()?.GetText($"Parents.{tag}") ?? tag;

    public override void OnWake()
    {
        speaker = Object.Add<Speaker>();
        Build();
        // Above the curtain it may take its time.
        var group = content!.Get<Group>()!;
        group.Alpha = 0;
        content!.FadeTo(1, 0.35f).RealTime();
        StartRoutine(Watch());
        if (ServiceLocator.Resolve<AppServiceSession>()?.TakeNotice() is { } notice) ShowNotice(notice);
    }

    void ShowNotice(string html)
    {
        var over = new SceneObject("Notice", Object);
        // It also keeps fingers off the cards behind it.
        over.Add<Image>(i => { i.Tint = PageKit.Ink.Fade(0.6f); i.Box.Cover(); });
        NoticePage.Put(over, html, () =>
        {
            Click();
            over.Destroy();
        });
    }

    /// <summary>Built anew in another language.</summary>
    void Build()
    {
        content?.Destroy();
        content = new SceneObject("Content", Object);
        content.Add<Group>();
        content.Add<Box>(b => b.Cover());
        var sky = content.Add<PageSky>();
        var desk = new SceneObject("Desk", content);
        // A screen that is nearly square has room above and below.
        desk.Add<Box>(b => { b.Pivot = new(0, 1); b.Size = new(Width, Height); b.Anchored = new(-Width / 2, Height / 2); });

        desk.Sign(Pictures.DriverVavo, 66, 54, 112);
        desk.Sign(Pictures.DriverZuri, 164, 58, 100);
        sky.Title = desk.Write(Text("Title"), 62, 236, 8, 900, 90, tint: PageKit.Ink, font: PageKit.Title);
        desk.Pill("BackToGame", Pictures.PillGreen, Text("Back"), 44, 1330, 0, 550, 112, Leave);

        desk.Card("Time", 0, 130, 1190, 500).Add<TimeCard>(c => c.Page = this);
        desk.Card("Child", 1220, 130, 660, 500).Add<ChildCard>(c => c.Page = this);
        desk.Card("Next", 0, 646, 1190, 394).Add<NextCard>(c => c.Page = this);
        desk.Card("Sound", 1220, 646, 660, 394).Add<SoundCard>(c => c.Page = this);
    }

    /// <summary>The minutes go on.</summary>
    IEnumerator<Wait> Watch()
    {
        while (true)
        {
            Ask("getActivityTime", callback: "awake");
            yield return Wait.RealSeconds(5);
        }
    }

    public override void OnFrame()
    {
        if (Hands.TookKey(Key.Escape)) Leave();
    }

    public override void OnCalled(string function, IReadOnlyList<string> arguments)
    {
        if (function == "awake" && Json.Parse(arguments[0]) is Dictionary<string, object?> answer) Awake = JSonParseUtility.TryGetInt(answer, "data", 0);
        Changed.Send();
    }

    // ---- what the page asks for ----

    public void Leave() => Ask("close");

    /// <summary>Closes the page and leads to this block. Who sleeps has to wake up for it, and shortly before bedtime a new day begins with it.</summary>
    public void GoTo(ModuleType type, string name)
    {
        if (Asleep || DayLimitService.TooLateToBegin) WakeUp();
        Ask("close", new() { ["transition"] = new Dictionary<string, object?> { ["toModuleType"] = type.ToString(), ["toModuleName"] = name } });
    }

    public void WakeUp() => Keep(("unavailableTime", App.WallClock().ToUnixTimeSeconds()));

    /// <summary>Changes the child's record, under the server's names. It holds in the next frame, whenever the server answers.</summary>
    public void Keep(params (string Name, object Value)[] values)
    {
        Ask("sendRequest", values.ToDictionary(v => v.Name, v => (object?)v.Value), "kept", "user");
        StartRoutine(Show());

        IEnumerator<Wait> Show()
        {
            var language = LocalizationService.OwnLocaleCode;
            for (var i = 0; i < 2; i++) yield return Wait.Frame;
            if (language == LocalizationService.OwnLocaleCode) Changed.Send();
            else Build();
        }
    }

    public void SayName(string name) => Ask("sayMyName", new() { ["name"] = name });

    public void Play(Sound? sound) => speaker.PlayOnce(sound);
    public void Click() => Play(Media.Find<Sound>(Sounds.Tap));

    void Ask(string action, Dictionary<string, object?>? actionParams = null, string? callback = null, string? url = null) =>
        Post(Json.Write(new HtmlViewResponse { actions = [new() { action = action, actionParams = actionParams, callback = callback, url = url }] }));
}
