using Game.Audio;
using Game.Flow.Server;
using Game.Parents;
using Game.Tests.Flow;
using Game.Tests.Flow.Server;
using Game.Ui;

namespace Game.Tests.Parents;

/// <summary>From the button in the corner through the gate to the page, and back into the game.</summary>
public class ParentAreaTests : ConnectedTest
{
    TimeSpan later;

    public ParentAreaTests()
    {
        var morning = App.WallClock;
        App.WallClock = () => morning() + later;
    }

    public override void Dispose()
    {
        Screen.Shape(ScreenTurn.Landscape);
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    static UIParentPanel Panel => ServiceLocator.Resolve<UIService>()!.GetWindow<UIParentPanel>()!;
    static ParentControlService Area => ServiceLocator.Resolve<ParentControlService>()!;
    static ParentGatePanel Gate => Panel.parentGatePanel;
    static bool ButtonIsThere => Panel.ParentBtn.Object.Active;

    static void Type(int number)
    {
        foreach (var digit in $"{number}")
        {
            Hands.Script.Type(digit == '0' ? Key.Digit0 : Key.Digit1 + (digit - '1'));
            Steps(10);
        }
    }

    /// <param name="path">A thing, or one below another: "Music/Off".</param>
    static void Tap(string path)
    {
        SceneObject? Thing() => path.Split('/') is [var above, var name] ? Scenes.Find(above)?.Find(name) : Scenes.Find(path);
        Until(() => Thing() is not null, otherwise: $"{path} isn't there");
        Hands.Script.Tap(Thing()!);
        Steps(20);
    }

    static void GoToGate()
    {
        Until(() => ButtonIsThere);
        Tap("Small");
        Steps(60);
        Tap("Big");
        Steps(40);
    }

    void Begin(bool connected = false)
    {
        Start(full: false, connected);
        UntilAt(TinyRoad.First);
    }

    /// <summary>A server may invite parents beside a game. Without the banner they would find no way at all, because their button hides for it.</summary>
    [Fact]
    public void A_banner_can_stand_in_place_of_the_button_and_goes_with_its_game()
    {
        Begin();
        Until(() => ButtonIsThere);
        var banner = Panel.parentBanner;
        Director.RunBlock(new()
        {
            moduleType = ModuleType.Game, moduleName = Director.CurrentBlock!.moduleName,
            gameModel = new() { parentBanner = new() { ["text"] = "There is more", ["picture"] = Pictures.Star } }
        });
        Until(() => banner.Object.Active);
        Assert.Equal(("There is more", false), (banner.text.Text, ButtonIsThere));
        Assert.InRange(banner.icon.Box.Width, 50, 400);

        // The highest picture leaves the game its place.
        Panel.ShowParentBanner(new Dictionary<string, object?> { ["picture"] = Pictures.TheatreCurtain });
        Assert.InRange(banner.bannerHolder.Height, 200, 270);
        Assert.Equal(banner.iconHolder.Height, banner.icon.Box.Height * banner.icon.Object.LocalScale.Y, 1f);

        Director.DoTransition(null, null, false);
        Assert.False(banner.Object.Active);
        Until(() => ButtonIsThere);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_banner_makes_way_for_the_game_after_the_greeting_or_for_a_small_hand(bool touched)
    {
        Begin();
        Until(() => ButtonIsThere);
        Panel.ShowParentBtn(false);
        Panel.ShowParentBanner(new Dictionary<string, object?> { ["text"] = "There is more" });
        Steps(120);
        Assert.True(Panel.parentBanner.Object.Active);
        if (touched) Hands.Script.Tap(Panel.parentBanner.text.Object.Position);
        Until(() => ButtonIsThere && !Panel.parentBanner.Object.Active, touched ? 1 : 10);
    }

    [Fact]
    public void The_gate_opens_only_for_who_can_read()
    {
        using var view = new PageView();
        Begin();
        Tap("Small");
        Until(() => Scenes.Find("Small") is not null, otherwise: "One tap by chance stays without effect");
        GoToGate();
        Assert.Equal((0, false), (Clock.Scale, ButtonIsThere));

        // Three wrong numbers, one of them corrected in time. Whoever closes the gate in between doesn't begin anew.
        var wrong = Gate.correctAnswer == 55 ? 56 : 55;
        Gate.OnNumberClick(9);
        Hands.Script.Type(Key.Backspace);
        Steps(10);
        Assert.Equal("", Gate.answerText.Text);
        for (var i = 0; i < 2; i++) Type(wrong);
        Gate.OnBackClick();
        Steps(60);
        GoToGate();
        Type(Gate.correctAnswer == 55 ? 56 : 55);
        Steps(40);
        Assert.Equal((1, true, false), (Clock.Scale, ButtonIsThere, Gate.Object.Active));

        // Now it sleeps, whichever way one comes to it, and wakes up before their eyes.
        GoToGate();
        Assert.True(Gate.Asleep);
        Assert.StartsWith("0:2", Gate.exampleText.Text);
        for (var number = 21; number < 100; number++) foreach (var digit in $"{number}") Gate.OnNumberClick(digit - '0');
        Gate.OnBackClick();
        Steps(60);
        var passed = 0;
        Panel.OpenParentGateHorizontalSpecial(() => passed++);
        Assert.True(Panel.parentGateHorizontalSpecial.Asleep);
        Steps(30 * 60);
        Assert.False(Panel.parentGateHorizontalSpecial.Asleep);
        for (var i = 0; i < 3; i++) Type(Panel.parentGateHorizontalSpecial.correctAnswer == 55 ? 56 : 55);
        Steps(40 * 60);
        Assert.InRange(Area.Nap.Left, 15, 25);
        Steps(25 * 60);
        Assert.Equal(0, passed);

        // Escape closes the gate and not the game.
        GoToGate();
        Hands.Script.Type(Key.Escape);
        Steps(60);
        Assert.Equal((1, true, false), (Clock.Scale, ButtonIsThere, App.Quitting));

        GoToGate();
        Type(Gate.correctAnswer);
        Until(() => Area.IsActive);
        Assert.Contains("displayMode=parent&skin=default&isRegistered=0&tutorialMode=0", view.Address);
        Assert.Equal(0, Clock.Scale);
    }

    [Fact]
    public void An_upright_game_has_a_gate_of_its_own_and_the_page_lies_wide()
    {
        using var view = new PageView();
        Begin();
        ServiceLocator.Resolve<CoroutineService>()!.StartRoutine(ScreenOrientationService.SetPortraitOrientation());
        Until(() => Screen.Turn == ScreenTurn.Portrait);
        Steps(10);
        GoToGate();
        var upright = Panel.parentGatePanelVertical!;
        Assert.True(upright.Object.ActiveInTree && Screen.Shows(upright.flyingPanel.PointAt(0, 0)) && Screen.Shows(upright.flyingPanel.PointAt(1, 1)));
        Type(upright.correctAnswer);
        Until(() => Area.IsActive);
        Assert.Equal((ScreenTurn.Landscape, new Rect(0, 0, 1920, 1080)), (Screen.Turn, view.Frame));
        view.Ask("""{"action":"close"}""");
        Until(() => Screen.Turn == ScreenTurn.Portrait && !Covered);
    }

    /// <summary>A concert or a surprise has silenced the music of its place.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_music_goes_on_only_if_it_played_before(bool silenced)
    {
        using var view = new PageView();
        Begin();
        var music = ServiceLocator.Resolve<MusicService>()!;
        music.Pause = silenced;
        foreach (var passes in new[] { false, true })
        {
            GoToGate();
            Assert.True(music.Pause);
            if (passes)
            {
                Type(Gate.correctAnswer);
                Until(() => Area.IsActive);
                view.Ask("""{"action":"close"}""");
            }
            else Gate.OnBackClick();
            Until(() => ButtonIsThere);
            Assert.Equal(silenced, music.Pause);
        }
    }

    /// <summary>The fanfare of the game before has silenced the music. That doesn't count for the next place.</summary>
    [Fact]
    public void Where_the_page_opens_at_the_start_the_music_begins_when_the_parents_have_gone()
    {
        using var view = new PageView();
        Begin();
        var music = ServiceLocator.Resolve<MusicService>()!;
        music.Pause = true;
        Director.RunBlock(new() { moduleType = ModuleType.Game, moduleName = Director.CurrentBlock!.moduleName, parentParams = new() { ["openOnStart"] = 1L } });
        Until(() => Area.IsActive);
        Steps(10);
        Assert.True(music.Pause);
        view.Ask("""{"action":"close"}""");
        Until(() => !Area.IsActive);
        Steps(10);
        Assert.False(music.Pause);
    }

    [Theory]
    [InlineData("""{"action":"close"}""", "home")]
    [InlineData("""{"action":"close","actionParams":{"transition":{"toModuleType":"Game","toModuleName":"WorkoutGame"}}}""", "WorkoutGame")]
    [InlineData("error", "home")]
    [InlineData("forced", "home")]
    public void The_game_goes_on_where_the_page_says(string end, string place)
    {
        using var view = new PageView();
        TinyRoad.Replace("WorkoutGame");
        Begin();
        var left = 0;
        Area.OnExit += _ => left++;
        Area.PauseServices();
        Area.ShowParentPanel(true);
        Area.ShowParentPanel(true);
        Until(() => Area.IsActive);
        Assert.Equal((0, DirectorTimerMode.Parent), (Clock.Scale, Director.TimerMode));
        if (end == "error") view.Failed.Send((404, "gone"));
        else if (end == "forced") Area.ForceClose(() => LoadingScreenService.HideLoadingWindow());
        else view.Ask(end);
        UntilAt(place == "home" ? TinyRoad.First : place);
        Steps(10);
        Assert.Equal((1, false, end == "forced" ? 0 : 1), (Clock.Scale, Area.IsActive, left));
        Assert.NotEqual(DirectorTimerMode.Parent, Director.TimerMode);
        Assert.Equal(("", TimesLogged("AddStopper")), (view.Address, TimesLogged("RemoveStopper")));
    }

    [Theory]
    [InlineData(150)]    // shortly before bedtime
    [InlineData(0)]      // the friends sleep
    public void What_parents_choose_begins_at_any_time(int left)
    {
        TinyRoad.Replace("WorkoutGame");
        Begin();
        LeaveTimeToPlay(left);
        if (left == 0) Until(() => Director.CurrentBlock!.moduleType == ModuleType.Sleep && !Covered && !ServiceLocator.Resolve<StateService>()!.IsTransition);
        GoToGate();
        Type(Gate.correctAnswer);
        Until(() => Scenes.Find("Shelf") is not null);
        Steps(30);
        // It is the last one on the shelf.
        Scenes.Find("Shelf")!.Find("WorkoutGame")!.Get<Button>()!.Click();
        UntilAt("WorkoutGame");
        Steps(60);
        Assert.Equal("WorkoutGame", Director.CurrentBlock!.moduleName);
    }

    /// <summary>By nothing but taps and keys, and in a language that the game didn't speak before.</summary>
    [Theory]
    [InlineData("none")]
    [InlineData("there")]
    [InlineData("away for a while")]
    public void What_parents_set_holds_at_once_and_outlives_a_restart(string server)
    {
        Begin(connected: server != "none");
        if (server != "none") Until(() => UserManager.user is not null);
        GoToGate();
        Type(Gate.correctAnswer);
        Until(() => Scenes.Find("PlayTimes") is not null);
        Steps(30);
        if (server.StartsWith("away")) Server.GoAway();
        Tap("PlayTimes/15");
        Tap("SleepTimes/60");
        Tap("NameField");
        Hands.Script.Type("Masha");
        Steps(5);
        Tap("Girl");
        Tap("MusicSwitch/Off");
        Tap("Русский");
        Tap("BackToGame");
        Check();
        Until(() => !Area.IsActive);
        if (server == "there") Until(() => UserSettings.Instance.UnsentChanges.Value.Length == 0);
        if (server.StartsWith("away")) Server.ComeBack();

        Start(full: false, connected: server != "none");
        UntilAt(TinyRoad.First);
        if (server != "none") Until(() => Server.Users.All.Single().Record["name"]?.GetValue<string>() == "Маша");
        Steps(60);
        Check();

        // In time they fall asleep, also over a restart, and only the parent can wake them early.
        later = TimeSpan.FromMinutes(16);
        Until(() => Director.CurrentBlock!.moduleType == ModuleType.Sleep);
        Start(full: false, connected: false);
        Until(() => Director.CurrentBlock?.moduleType == ModuleType.Sleep && !Covered && !ServiceLocator.Resolve<StateService>()!.IsTransition);
        Until(() => Panel.ParentMessage.Text.StartsWith("Зимблу осталось спать"));
        GoToGate();
        Type(Gate.correctAnswer);
        Until(() => Scenes.Find("WakeUp") is not null);
        Steps(30);
        Tap("WakeUp");
        Tap("BackToGame");
        UntilAt(TinyRoad.First);

        static void Check()
        {
            var user = UserSettings.Instance;
            Assert.Equal(("Маша", "female", 900, 3600), (user.Name.Value, user.Gender.Value, user.SessionTimeLimit.Value, user.UnavailableTimeLimit.Value));
            Assert.Equal((Language.Russian, false), (CommonSettings.Instance.Language.Value, CommonSettings.Instance.MusicEnable.Value));
        }
    }
}
