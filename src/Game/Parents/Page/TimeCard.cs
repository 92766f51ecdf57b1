using Game.Audio;

namespace Game.Parents.Page;

/// <summary>How long the friends have been awake, when they fall asleep, and how long they sleep.</summary>
sealed class TimeCard : Component
{
    const float BarWidth = 1090, Inset = 50;
    static readonly int[] Play = [15, 20, 30, 45, 60], Sleep = [10, 20, 30, 60, 90, 120];

    Label headline = null!, story = null!;
    ChipRow play = null!, sleep = null!;
    SceneObject wakeUp = null!, sun = null!, moon = null!;
    Image day = null!, zimble = null!;

    public ParentsPage Page { get; set; } = null!;

    static UserSettings User => UserSettings.Instance;
    static int Now => (int)App.WallClock().ToUnixTimeSeconds();
    static bool Asleep => ParentsPage.Asleep;
    /// <summary>Friends who have just been woken begin a new day when the game goes on.</summary>
    static int WokeUp => Asleep || User.UnavailableTime.Value <= User.StartSessionTime.Value ? User.StartSessionTime.Value : Now;
    static bool Limited => User.SessionTimeLimit.Value > 0 && User.UnavailableTimeLimit.Value > 0;

    public override void OnWake()
    {
        headline = Object.Write("", 42, Inset, 22, BarWidth, 66);
        wakeUp = Object.Pill("WakeUp", Pictures.PillOrange, ParentsPage.Text("WakeUp"), 38, 780, 16, 360, 92, () => Page.WakeUp()).Object;

        Object.Area("Night", Inset, 110, BarWidth, 84, Pictures.PageBarNight, Color.White);
        day = Object.Area("Day", Inset, 110, BarWidth, 84, Pictures.PageBarDay, Color.White);
        day.Box.Pivot = new(0, 0.5f);
        day.Object.LocalPosition = new(Inset, -152, 0);
        sun = Object.Sign(Pictures.PageSun, Inset + 44, 152, 62).Object;
        moon = Object.Sign(Pictures.PageMoon, Inset + BarWidth - 44, 152, 62).Object;
        zimble = Object.Sign(Pictures.PageZimbleAwake, Inset, 146, 104);
        story = Object.Write("", 34, Inset, 204, BarWidth, 54, TextAlign.Center, PageKit.Soft);

        Heading(Pictures.PageSun, "Play", 272);
        play = ChipRow.Create(Object, "PlayTimes", 342, 272, 88, [.. Play.Select(m => ($"{m}", m * 60, 102f)), (ParentsPage.Text("NoLimit"), 0, 206f)]);
        Heading(Pictures.PageMoon, "Sleep", 378);
        sleep = ChipRow.Create(Object, "SleepTimes", 342, 378, 88, [.. Sleep.Select(m => ($"{m}", m * 60, 119.33f))]);
        play.Chosen += seconds => Choose(seconds, User.UnavailableTimeLimit.Value);
        sleep.Chosen += seconds => Choose(User.SessionTimeLimit.Value, seconds);
        Page.Changed += Show;
        Show();
    }

    void Heading(string picture, string text, float top)
    {
        Object.Sign(picture, Inset + 32, top + 44, 66);
        Object.Write(ParentsPage.Text(text), 35, Inset + 78, top + 2, 212, 52);
        Object.Write(ParentsPage.Text("Minutes"), 28, Inset + 78, top + 48, 190, 36, tint: PageKit.Soft);
    }

    /// <summary>A limit needs both: how long they play, and how long they sleep.</summary>
    void Choose(int playing, int sleeping)
    {
        Page.Click();
        if (playing > 0 && sleeping == 0) sleeping = 30 * 60;
        Page.Keep(("sessionTimeLimit", playing), ("unavailableTimeLimit", sleeping));
    }

    void Show()
    {
        var (playing, sleeping, ends) = (User.SessionTimeLimit.Value, User.UnavailableTimeLimit.Value, WokeUp + User.SessionTimeLimit.Value);
        var awake = Math.Min(Page.Awake, Now - WokeUp);
        (play.Value, sleep.Value, sleep.Needed) = (Limited ? playing : 0, sleeping, Limited);
        headline.Text = Asleep ? Say("Asleep", Clock12(User.UnavailableTime.Value)) : awake < 60 ? ParentsPage.Text("JustAwake") : Say("Awake", Span(awake));
        story.Text = Asleep ? "" : !Limited ? ParentsPage.Text("Free") : ends <= Now ? ParentsPage.Text("SleepNow") : Say("Plan", Clock12(ends), Clock12(ends + sleeping));
        wakeUp.Active = Asleep;

        // The whole bar is one round of playing and sleeping.
        var share = Limited ? Math.Clamp(playing / (float)(playing + sleeping), 0.12f, 0.9f) : 1;
        day.Box.Size = new(BarWidth * share, 84);
        var slept = Asleep && sleeping > 0 ? 1 - Math.Clamp((User.UnavailableTime.Value - Now) / (float)sleeping, 0, 1) : 0;
        var at = Asleep ? share + (1 - share) * slept : Limited ? Math.Clamp(awake / (float)playing, 0, 1) * share : Math.Clamp(awake / 7200f, 0, 0.9f);
        zimble.Object.LocalPosition = new(Inset + 50 + (BarWidth - 100) * at, -146, 0);
        zimble.Picture = Media.Find<Picture>(Asleep ? Pictures.PageZimbleAsleep : Pictures.PageZimbleAwake);
        (sun.Active, moon.Active) = (at > 0.09f, Limited && at < 0.91f);
    }

    static string Say(string tag, params object[] values) => string.Format(System.Globalization.CultureInfo.InvariantCulture, ParentsPage.Text(tag), values);

    static string Span(int seconds)
    {
        var (hours, minutes) = (seconds / 3600, seconds / 60 % 60);
        var rest = $"{minutes} {Unit("minutes")}";
        return hours == 0 ? rest : $"{hours} {Unit("hours")} {rest}";
    }

    static string Unit(string key) => ServiceLocator.Resolve<LocalizationService>()?.GetLocalString(key) ?? "";

    /// <summary>The time as the family reads it: "18:42" or "6:42 pm".</summary>
    static string Clock12(int moment)
    {
        var time = TimeUtil.TimeStampToDateTime(moment);
        return LocalizationService.OwnLocaleCode == "ru" ? $"{time.Hour}:{time.Minute:00}" : $"{(time.Hour + 11) % 12 + 1}:{time.Minute:00} {(time.Hour < 12 ? "am" : "pm")}";
    }
}
