using Game.Input.Pads;
using Game.Parents;
using Game.Ui;
using Game.Ui.Menu;
using Game.Video;
using Places;
using Places.Television;

namespace Game.Tests.Video;

/// <summary>The block with the television, as a child and his parents use it.</summary>
public sealed partial class EveningTests : GameTest
{
    bool seeksTrouble;

    protected override bool SeeksTrouble => seeksTrouble;

    void Begin(string block = "VideoScene", string film = "", float second = 0)
    {
        (UserSettings.Instance.CurrentVideoId.Value, UserSettings.Instance.CurrentVideoTime.Value) = (film, second);
        SceneList.Fill();
        SceneList.Open(block);
        Until(() => Evening is not null && !Covered, 30);
    }

    static bool Covered => LoadingScreenService.IsVisible;

    static VideoSceneController? Evening => ServiceLocator.Resolve<VideoSceneController>();
    static VideoViewMediator Player => ServiceLocator.Resolve<VideoViewMediator>()!;
    static IFilm Film => Scenes.All<IFilm>().Single();
    static VideoForceGameBtnController WayToGames => Scenes.Find<VideoForceGameBtnController>()!;
    static string First => FilmShelf.Instance.Films[0].Id;

    /// <summary>Taps on pads of the menu, one panel after the other.</summary>
    static void Choose(params ReadOnlySpan<int> pads)
    {
        var menu = ServiceLocator.Resolve<MenuSceneController>()!;
        foreach (var pad in pads)
        {
            PadController? shown = null;
            Until(() => (shown = menu.categoryVideoScenarioGameMenu.padControllers.ElementAtOrDefault(pad)) is not null, 20);
            Steps(60);
            shown!.OnPointerDown();
            shown.OnPointerClick();
            Until(() => shown.Alive() is null, 15);
        }
    }

    static bool Plays() => Player.IsVisible() && Player.IsPlaying();

    [Theory]
    [InlineData("", 0f)]
    [InlineData("FrogChorus", 20f)]
    [InlineData("A film of last year", 5f)]
    public void The_evening_goes_on_where_the_last_one_ended(string film, float second)
    {
        Begin(film: film, second: second);
        Until(Plays, 10);
        Assert.Equal(film == "FrogChorus" ? film : First, Player.videoId);
        Assert.Equal(film == "FrogChorus" ? second : 0, Film.Film.Position, 0.5f);
    }

    [Fact]
    public void A_friend_pushes_the_television_away_and_it_comes_back_at_the_same_second()
    {
        Begin();
        Until(Plays, 10);
        Steps(180);
        Evening!.videoSceneBehavior.SimulateClickOnHero();
        Steps(10);
        // While he is on his way no other film begins, only to be pushed away.
        var other = Scenes.All<VideoPreviewCellView>().First().Object;
        Hands.Script.Tap(other);
        Until(() => !Player.IsVisible(), 10);
        Assert.Equal(First, Player.videoId);
        var second = Film.Film.Position;
        // Who touches him while he pushes doesn't hold him up for long.
        Hands.Script.Tap(Evening.videoSceneBehavior.characterBehaviorController!.Object);
        Until(() => ServiceLocator.Resolve<MenuSceneController>()!.IsActive, 10);
        Assert.Equal(second, Film.Film.Position);
        Choose(0);
        Until(Plays, 20);
        Assert.Equal(second, Film.Film.Position, 0.1f);
        Until(() => !Evening.IsInterrupted(), 5);
        Hands.Script.Tap(other);
        Until(() => Plays() && Player.videoId != First, 10);
        // When it has just come back, a tap in that very moment sends it away again.
        Evening.videoSceneBehavior.SimulateClickOnHero();
        Until(() => ServiceLocator.Resolve<MenuSceneController>()!.IsActive, 15);
        Choose(0);
        Until(() => !Evening.IsInterrupted(), 20);
        // Who touches them again and again while he pushes has the menu soon, too, and the television that comes back stays.
        Evening.videoSceneBehavior.SimulateClickOnHero();
        for (var touches = 0; !ServiceLocator.Resolve<MenuSceneController>()!.IsActive; touches++)
        {
            Assert.InRange(touches, 0, 20);
            Hands.Script.Tap((touches % 2 == 0 ? Evening.videoSceneBehavior.characterBehaviorController : Evening.videoSceneBehavior.characterVavoBehaviorController)!.Object);
            Steps(25);
        }
        Choose(0);
        Until(Plays, 20);
        Steps(300);
        Assert.True(Plays());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void After_a_look_at_another_window_a_film_goes_on_only_if_it_ran_before(bool ran)
    {
        Begin();
        Until(Plays, 10);
        if (!ran) Player.PauseVideo();
        Steps(10);
        App.Pause(true);
        App.Pause(false);
        Steps(10);
        Assert.Equal(ran, Player.IsPlaying());
    }

    [Fact]
    public void A_hand_shows_how_a_stopped_film_goes_on()
    {
        Begin();
        Until(Plays, 10);
        var (buttons, window) = (Scenes.Find<VideoPlaybackController>()!, ServiceLocator.Resolve<UIService>()!.GetWindow<UIHintWindow>()!);
        Hands.Script.Tap(buttons.PauseButton.Object);
        Until(() => window.IsShowing(HintTypeEnum.Tap), 10);
        Assert.False(Plays());
        Hands.Script.Tap(buttons.PlayButton.Object);
        Until(() => !window.IsShowing(HintTypeEnum.Tap) && Plays(), 2);
    }

    [Fact]
    public void After_two_films_they_ask_what_the_child_wants_and_between_films_it_is_day()
    {
        Begin();
        var (menu, light) = (ServiceLocator.Resolve<MenuSceneController>()!, Scenes.Find<CinemaLight>()!);
        HashSet<string> films = [];
        for (var evening = 0; evening < 2; evening++)
        {
            films.Clear();
            Until(() => Plays() && light.Dark == 1, 20);
            Until(() => !(Player.IsVisible() && films.Add(Player.videoId)) && menu.IsActive, 160);
            // The next one has hardly begun.
            Assert.Equal(3, films.Count);
            Assert.InRange(Film.Film.Position, 0, 8);
            Steps(180);
            Assert.Equal(0, light.Dark);
            // The second time he looks at the games and chooses none.
            Choose(evening == 0 ? 0 : 2);
        }
        Until(Plays, 90);
    }

    [Fact]
    public void The_ball_beside_the_buttons_leads_to_a_game_with_a_second_tap_but_not_when_a_child_taps_twice_at_once()
    {
        Begin();
        Until(Plays, 10);
        foreach (var pause in new[] { 240, 15, 240, 60 })
        {
            Assert.Equal(ModuleType.Video, Director.CurrentBlock!.moduleType);
            WayToGames.ClickHandler();
            Steps(pause);
        }
        WayToGames.ClickHandler();
        Until(() => Director.CurrentBlock!.moduleType == ModuleType.Game, 20);
    }

    [Fact]
    public void Shortly_before_bedtime_nothing_is_offered_that_would_not_begin_any_more()
    {
        Begin();
        Until(Plays);
        var (menu, voice) = (ServiceLocator.Resolve<MenuSceneController>()!, Evening!.videoSceneBehavior.characterBehaviorController!.Object.Get<CharacterPivot>()!.AudioSource!);
        LeaveTimeToPlay(400);
        Evening.videoSceneBehavior.SimulateClickOnHero();
        Until(() => menu.IsActive && voice.Playing);
        LeaveTimeToPlay(185);
        // The menu goes, but not in the middle of his words.
        Until(() => !menu.IsActive || !voice.Playing);
        Assert.True(menu.IsActive);
        Until(() => Plays() && !Evening.IsInterrupted());

        // Zimble says that he is sleepy. Meanwhile the film waits, and then they watch on.
        Evening.videoSceneBehavior.SimulateClickOnHero();
        Until(() => voice.Playing && !Player.IsPlaying());
        Assert.Contains("SleepWarning", voice.Sound!.Name, StringComparison.Ordinal);
        Until(Plays);
        Assert.False(menu.IsActive);
        Until(() => !voice.Playing);
        // Who taps on and on watches on, and hears it again after a while.
        Steps(120);
        WayToGames.ClickHandler();
        Steps(120);
        Assert.True(Plays() && !voice.Playing);
        Steps(3600);
        WayToGames.ClickHandler();
        Until(() => voice.Playing && !Player.IsPlaying());
        // Who tickles him meanwhile watches on at once.
        Hands.Script.Tap(Evening.videoSceneBehavior.characterBehaviorController.Object);
        Until(Plays, 8);
        LeaveTimeToPlay(0);
        Until(() => Director.CurrentBlock?.moduleType == ModuleType.Sleep);
    }

    [Fact]
    public void A_choice_that_leads_nowhere_brings_the_television_back()
    {
        seeksTrouble = true;
        Begin("VideoSceneMenu");
        ServiceLocator.Resolve<MenuSceneController>()!.StartMenu(new() { items = [new() { type = MenuItemType.Game, name = "Nowhere" }] }, CharacterNamesEnum.Zimble, () => { });
        Choose(0);
        Until(Plays, 20);
        Until(() => !Evening!.IsInterrupted(), 5);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_television_stays_black(bool chosenBehindTheMenu)
    {
        Begin();
        Until(Plays, 10);
        if (chosenBehindTheMenu)
        {
            Evening!.videoSceneBehavior.SimulateClickOnHero();
            Until(() => !Player.IsVisible(), 10);
            Evening.videoTVController.PlayVideo(new() { id = "HungryHippo" });
        }
        else
        {
            Player.Stop();
            Player.OnVideoPlayerEvent.Send((VideoPlayerEvent.ErrorBuffering, null));
        }
        Choose(0);
        Until(Plays, 20);
        Assert.Equal(chosenBehindTheMenu ? "HungryHippo" : First, Player.videoId);
        Assert.Equal(Player.videoId, Scenes.Opened[^1].Name);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Parents_or_a_lost_network_stop_the_film_in_the_middle_of_a_word(bool network)
    {
        Begin();
        Until(Plays, 10);
        Steps(200);
        if (network) PauseGameService.PauseByOffline();
        else
        {
            PauseGameService.PauseByParent();
            PauseGameService.PauseVideoByParent();
            PauseGameService.CloseVideoByParent();
        }
        var second = Film.Film.Position;
        Steps(300);
        Assert.False(Plays());
        if (network) PauseGameService.ResumeByOffline();
        else
        {
            PauseGameService.ResumeByParent();
            PauseGameService.CreateVideoByParent();
        }
        Until(Plays, 5);
        Assert.Equal(second, Film.Film.Position, 0.1f);
    }

    /// <summary>The film begins only when the gate has gone, or while it still comes.</summary>
    [Theory]
    [InlineData(20)]
    [InlineData(90)]
    public void Parents_who_come_while_the_television_comes_back_can_stop_it_again_later(int frames)
    {
        Begin();
        Until(Plays, 10);
        Evening!.videoSceneBehavior.SimulateClickOnHero();
        Choose(0);
        Until(() => Evening.IsVideoPlayerVisible(), 20);
        Steps(frames);
        var parents = ServiceLocator.Resolve<UIService>()!.GetWindow<UIParentPanel>()!;
        for (var visit = 0; visit < 2; visit++)
        {
            parents.ParentBtnClicked();
            Until(() => Clock.Scale == 0);
            Steps(60);
            Assert.False(Plays() || Player.IsVisible());
            parents.parentGatePanel.OnBackClick();
            Until(Plays, 10);
        }
    }

    [Fact]
    public void However_quickly_films_are_changed_one_is_open()
    {
        Begin();
        Until(Plays, 10);
        var panel = Scenes.Find<VideoPlaybackController>()!;
        for (var i = 0; i < 20; i++)
        {
            panel.NextButton.Click();
            Steps(i % 4);
        }
        Until(Plays, 10);
        Assert.Equal(Player.videoId, Scenes.Opened[^1].Name);
        Assert.True(Film.Film.Playing);
    }

    /// <summary>A new list comes at once, and with it another film under the finger.</summary>
    [Fact]
    public void A_film_that_is_tapped_twice_comes()
    {
        Begin();
        Until(Plays, 10);
        var cell = Scenes.All<VideoPreviewCellView>().Single(c => c.Index == 2);
        var (chosen, place) = (cell.videoClipModel.id, Spot.Of(770, 100));
        for (var tap = 0; tap < 2; tap++)
        {
            Hands.Script.Tap(place);
            Steps(18);
        }
        Steps(60);
        Assert.Equal(chosen, Player.videoId);
    }

    [Fact]
    public void A_child_asks_for_a_film()
    {
        Begin();
        Until(Plays, 10);
        // The list that goes with the running film must not be taken for the answer.
        Evening!.ReloadRelatedVideos(false);
        Evening.SearchVideo("бегемота, пожалуйста");
        Until(() => Player.videoId == "HungryHippo" && Plays(), 10);
    }

    /// <summary>Whatever a block asks for: afterwards the friends can be tapped again, and their timers run.</summary>
    [Theory]
    [InlineData("dance")]
    [InlineData("something that nobody has written")]
    public void Friends_do_what_the_time_asks_for_and_watch_on(string name)
    {
        Begin();
        Until(Plays, 10);
        var (timers, board) = (ServiceLocator.Resolve<DirectorTimersService>()!, Evening!.videoSceneBehavior.blackboard);
        timers.AddExtraTimer(new() { type = TimeEventType.Engagement, names = [name], pauseVideo = true });
        Until(() => board.Get<string>("timeEventNodeName") == name && !Player.IsPlaying(), 5);
        Until(() => !timers.pauseOn && Plays(), 25);
        Assert.Equal("idle", board.Get<string>("timeEventNodeName"));
    }

    [Fact]
    public void A_warning_that_nobody_can_say_does_not_keep_back_the_next_one()
    {
        Begin();
        var events = ServiceLocator.Resolve<GlobalEventsService>()!;
        events.AddGlobalEvent(GlobalEventType.GameWarningInstant);
        events.AddGlobalEvent(GlobalEventType.SleepWarning);
        Assert.Single(Lines(() => Until(() => events.GetEventToExecute() is null, 20)), line => line.Contains("wrong node name"));
    }

    [Fact]
    public void A_film_waits_while_Zimble_warns()
    {
        Begin(film: "SleepyLighthouse", second: 9);
        var zimble = Evening!.videoSceneBehavior.characterBehaviorController!.Object.Get<CharacterPivot>()!.AudioSource!;
        Until(static () => Cartoon.SomebodySpeaks);
        ServiceLocator.Resolve<GlobalEventsService>()!.AddGlobalEvent(GlobalEventType.SleepWarning);
        Until(() => zimble.Playing, 20);
        Until(() =>
        {
            Assert.False(Cartoon.SomebodySpeaks || Player.IsPlaying());
            return !zimble.Playing;
        });
        // Also when parents come in this moment: behind their padlock it doesn't go on.
        var parents = ServiceLocator.Resolve<UIService>()!.GetWindow<UIParentPanel>()!;
        parents.ParentBtnClicked();
        Until(() => Clock.Scale == 0);
        Assert.False(Player.IsPlaying());
        parents.parentGatePanel.OnBackClick();
        Until(Plays);
    }

    [Fact]
    public void When_bedtime_comes_behind_the_parents_padlock_the_film_does_not_play_under_the_good_night()
    {
        Begin();
        Until(Plays, 10);
        var zimble = Evening!.videoSceneBehavior.characterBehaviorController!.Object.Get<CharacterPivot>()!.AudioSource!;
        var parents = ServiceLocator.Resolve<UIService>()!.GetWindow<UIParentPanel>()!;
        parents.ParentBtnClicked();
        Until(() => Clock.Scale == 0);
        LeaveTimeToPlay(0);
        parents.parentGatePanel.OnBackClick();
        Until(() => zimble.Playing);
        Until(() =>
        {
            Assert.False(Player.IsPlaying());
            return !zimble.Playing;
        });
        Until(() => Director.CurrentBlock?.moduleType == ModuleType.Sleep);
    }

    /// <summary>Parents have shortened the day in that moment.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Bedtime_also_comes_while_the_television_comes_back(bool isJustBack)
    {
        Begin();
        Until(Plays, 10);
        Evening!.videoSceneBehavior.SimulateClickOnHero();
        Choose(0);
        Until(() => isJustBack ? !Evening.videoSceneBehavior.blackboard.Get<bool>("endingShow") : Evening.IsVideoPlayerVisible(), 20);
        Assert.True(Evening.IsInterrupted());
        ServiceLocator.Resolve<Director>()!.GoSleep();
        Until(static () => Director.CurrentBlock?.moduleType == ModuleType.Sleep, 40);
    }

    /// <summary>A laptop was closed in that moment.</summary>
    [Theory, InlineData(5), InlineData(20), InlineData(60)]
    public void Bedtime_behind_the_curtain_leads_to_bed_at_once(int frames)
    {
        SceneList.Fill();
        SceneList.Open("VideoSceneMenu");
        Steps(frames);
        Assert.True(Covered);
        LeaveTimeToPlay(0);
        Until(static () => Director.CurrentBlock?.moduleType == ModuleType.Sleep, 1);
    }

    [Fact]
    public void Whose_parents_wake_the_friends_while_he_chooses_a_film_goes_to_bed_at_the_next_bedtime()
    {
        Begin();
        Until(Plays, 10);
        Evening!.videoSceneBehavior.SimulateClickOnHero();
        Until(static () => ServiceLocator.Resolve<MenuSceneController>()!.IsActive, 20);
        var director = ServiceLocator.Resolve<Director>()!;
        director.GoSleep();
        director.WakeUp();
        Choose(0);
        Until(() => Plays() && !Evening.IsInterrupted(), 30);
        director.GoSleep();
        Until(static () => Director.CurrentBlock?.moduleType == ModuleType.Sleep, 40);
        Assert.False(director.wakingUpOnCurrentScene);
    }

    [Fact]
    public void Films_give_their_memory_back()
    {
        Begin();
        // The music for later is loaded after ten seconds.
        Steps(720);
        var before = AfterRounds(1);
        Assert.InRange(AfterRounds(5) - before, long.MinValue, 4_000_000);

        static long AfterRounds(int rounds)
        {
            for (var i = 0; i < rounds * FilmShelf.Instance.Films.Count; i++)
            {
                Scenes.Find<VideoPlaybackController>()!.NextButton.Click();
                Steps(30);
                Until(Plays, 10);
            }
            GC.Collect();
            GC.WaitForPendingFinalizers();
            return GC.GetTotalMemory(true);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_speaks_in_a_film_may_finish_before_friends_say_good_night_or_push_the_television_away(bool bedtime)
    {
        Begin(film: "SleepyLighthouse", second: 9);
        var zimble = Evening!.videoSceneBehavior.characterBehaviorController!.Object.Get<CharacterPivot>()!.AudioSource!;
        Speaker? puppet = null;
        Until(() => (puppet = Scenes.All<Cartoon>().SingleOrDefault()?.Object.AllBelow<CharacterPivot>().Select(who => who.AudioSource).FirstOrDefault(voice => voice is { Playing: true })) is not null);
        var (line, began) = (puppet!.Sound!, Clock.Now);
        if (bedtime) ServiceLocator.Resolve<Director>()!.GoSleep();
        else Evening.videoSceneBehavior.SimulateClickOnHero();
        Until(() => !puppet.Playing);
        Assert.Equal(line.Length, (float)(Clock.Now - began), 0.2f);
        Assert.False(zimble.Playing);
        Until(() => !Player.IsPlaying());
        if (!bedtime) return;
        Until(() => zimble.Playing);
        Until(() => Scenes.Opened.Any(scene => scene.Name == "SleepAndWakeup"));
        Steps(30);
        Assert.Empty(Scenes.All<IFilm>());
    }
}
