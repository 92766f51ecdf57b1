using Game.Flow.States.Bundles;

namespace Game.Tests.Flow;

public class DirectorTests : FlowTest
{
    static BackButtonService BackButton => Service<BackButtonService>();

    static void Back()
    {
        BackButton.BackBtnClicked();
        BackButton.BackBtnClicked();
        Settle();
    }

    static void Exit(ExitData? data = null)
    {
        Director.ExitCurrentBlock(data);
        Settle();
    }

    [Fact]
    public void Blocks_follow_one_another_and_the_back_button_leads_home()
    {
        Begin();
        Assert.False(BackButton.backBtn.Object.Active);
        var quiet = Lines(() =>
        {
            Steps(60);
            var exit = new ExitData { data = "won" };
            Exit(exit);
            Assert.Equal(("Garden", true, DirectorTimerMode.Game), (OpenScenes, BackButton.backBtn.Object.Active, Director.TimerMode));
            Assert.Same(exit, Director.CurrentBlock!.exitDataFromPreviousBlock);
            Assert.InRange(exit.common.time, 1, 2);

            Back();
            Assert.Equal("Menu", OpenScenes);
            Assert.True(Director.CurrentBlock!.exitDataFromPreviousBlock!.exitByBackButton);
            Assert.False(Director.ExitingBlockFromMenu);
        });
        Assert.Empty(quiet);
    }

    [Fact]
    public void A_double_tap_skips_no_block()
    {
        Begin();
        Director.ExitCurrentBlock(null);
        Steps(2);
        Director.ExitCurrentBlock(null);
        Director.DoAction(Director.CurrentBlock!.onComplete, null, false);
        Settle();
        Assert.Equal("Play2", Director.CurrentBlock!.onComplete!.transition!.moduleName);
    }

    [Fact]
    public void Of_blocks_that_arrive_during_a_change_the_newest_is_played_whole()
    {
        Begin();
        Director.ExitCurrentBlock(null);
        while (!State.IsTransition) World.Step();
        var before = Director.CurrentBlock;
        Director.RunBlock(new() { id = 3, moduleType = ModuleType.Game, moduleName = "Room" });
        Director.RunBlock(new() { id = 4, moduleType = ModuleType.Game, moduleName = "Shed", onMenuButton = before!.onMenuButton });
        Assert.Same(before, Director.CurrentBlock);
        Settle();
        Assert.Equal((4, "Shed", true), (Director.CurrentBlockId, OpenScenes, BackButton.backBtn.Object.Active));
    }

    /// <summary>Who plays the same game at once isn't greeted anew, and the friends don't tell again how its story begins.</summary>
    [Fact]
    public void Only_who_has_ended_a_game_and_was_nowhere_else_plays_it_again()
    {
        Begin();
        foreach (var (ended, id, game, again) in new[]
        {
            (true, 3, "Room", false), (true, 3, "Room", true), (true, 3, "Room", true), (false, 3, "Room", false), (true, 4, "Shed", false), (true, 3, "Room", false), (true, 5, "Room", false)
        })
        {
            Director.GameIsOver = ended;
            Director.RunBlock(new() { id = id, moduleType = ModuleType.Game, moduleName = game });
            Settle();
            Assert.Equal((game, again), (OpenScenes, Director.PlaysAgain));
        }
    }

    /// <summary>Whatever is wrong with the next block, the child stays where he is and can leave.</summary>
    [Theory]
    [InlineData("Nowhere", "no data: Nowhere", "Cant deserialize Nowhere")]
    [InlineData("Broken", "BlockDeserializer", "Cant deserialize Broken")]
    [InlineData("Odd", "BlockDeserializer", "Cant deserialize Odd")]
    [InlineData("Unknown", "no state date for stateName: Atlantis")]
    public void A_missing_way_leaves_the_scene_with_a_working_back_button(string next, params string[] told)
    {
        File_("Broken", "{ \"moduleType\": ");
        File_("Odd", """{ "moduleType": "Gaem", "moduleName": "Garden" }""");
        Block("Unknown", "Atlantis", to: "Play");
        Block("com.wuzoland.trucks.main", "RescuoMenu", to: next);
        Begin();
        var lines = Lines(() => Exit());
        Assert.Equal(told.Length, lines.Count);
        Assert.All(lines.Zip(told), pair => Assert.Contains(pair.Second, pair.First));
        Assert.Equal(("Menu", true), (OpenScenes, BackButton.backBtn.Object.Active));

        Told.Clear();
        Back();
        Assert.Equal("Bystander start [Menu]", Told[^1]);
        Assert.False(BackButton.backBtn.Object.Active);
    }

    [Fact]
    public void A_block_without_a_state_is_current_and_what_ends_in_the_old_scene_leads_on_from_it()
    {
        Block("Play", "Atlantis", to: "Play2");
        Begin();
        Assert.Single(Lines(() => Exit()));
        Assert.Equal(("Atlantis", "Menu"), (Director.CurrentBlock!.moduleName, OpenScenes));
        Exit();
        Assert.Equal("Garden", OpenScenes);
    }

    [Fact]
    public void A_game_that_ends_as_it_starts_and_leads_nowhere_can_be_left()
    {
        Block("Play", "Garden", to: "Nowhere");
        Begin();
        Bystander.Also = what => { if (what == "start") Director.ExitCurrentBlock(null); };
        Assert.NotEmpty(Lines(() => Exit()));
        Bystander.Also = _ => { };
        Assert.Equal(("Garden", true), (OpenScenes, BackButton.backBtn.Object.Active));
        Back();
        Assert.Equal("Menu", OpenScenes);
    }

    /// <summary>Its end would be ignored if the child counted as gone.</summary>
    [Fact]
    public void A_back_button_that_leads_nowhere_leaves_the_game_as_it_is()
    {
        File_("Play", """{ "moduleType": "Game", "moduleName": "Garden", "onMenuButton": { "type": "Transition", "transitions": [] } }""");
        Begin();
        Exit();
        Back();
        Assert.Equal(("Garden", false, false), (OpenScenes, BackButton.backBtn.Object.Active, Director.ExitingBlockFromMenu));
    }

    /// <summary>A state whose content or scene can't be had: the model is asked for another block.</summary>
    [Theory]
    [InlineData("Garden")]
    [InlineData("Ruin")]
    public void A_state_that_cannot_be_had_leads_to_another_block(string state)
    {
        Block("Play", state, to: "Play2");
        ContentBundles.Source = new Slow { Missing = "Garden" };
        Begin();
        var lines = Lines(() => Exit());
        Assert.Contains(lines, l => l.Contains(state == "Ruin" ? "it has fallen down" : "BNDL CheckBundlePrivate Garden ERROR"));
        Assert.Equal(("Menu", false), (OpenScenes, Window.Visible));
        Assert.Equal($"error loading bundle: {state}", Director.CurrentBlock!.exitDataFromPreviousBlock!.param);
    }

    [Theory]
    [InlineData("GrumboAppRace")]
    [InlineData("Atlantis")]
    public void If_even_the_first_block_fails_the_child_is_asked_to_tap(string state)
    {
        Block("com.wuzoland.trucks.main", state);
        var lines = Lines(Begin);
        Assert.Equal(1, lines.Count(l => l.Contains(state == "Atlantis" ? "Atlantis" : "it has fallen down")));
        Assert.True(Window is { Visible: true, Trouble: true });
        Assert.Empty(Lines(() => Steps(600)));

        StateSettingsData.Instance.StateContainers[0].States[1].Name = state;
        Hands.Script.Tap(Spot.Of(100, 100));
        Steps(5);
        Settle();
        Assert.Equal(("Menu", false), (OpenScenes, Window.Visible));
    }

    [Fact]
    public void Who_should_sleep_where_no_bed_stands_is_asked_to_tap()
    {
        Open("Root");
        var now = (int)App.WallClock().ToUnixTimeSeconds();
        (UserSettings.Instance.StartSessionTime.Value, UserSettings.Instance.UnavailableTime.Value) = (now, 1);
        (UserSettings.Instance.SessionTimeLimit.Value, UserSettings.Instance.UnavailableTimeLimit.Value) = (100, 100);
        Service<Game.Parents.DayLimitService>().StartApp();
        Assert.Contains("no state date for stateName: SleepAndWakeup", Lines(Settle));
        Assert.True(Window is { Visible: true, Trouble: true });
    }

    [Fact]
    public void Scenes_that_a_block_brings_along_never_outlive_it()
    {
        Block("Play", "Garden", to: "Play2", more: """, "commonModel": { "additionalScenes": [null, "Room"], "additionalBlocks": [ null, { "moduleName": "Shed" } ] }""");
        Begin();
        Exit();
        Assert.Equal("Garden Room Shed", OpenScenes);
        var rooms = Scenes.Opened.ToDictionary(s => s.Name, s => s.Objects[0]);
        Assert.Equal((true, false, false), (rooms["Garden"].Active, rooms["Room"].Active, rooms["Shed"].Active));

        // Nobody sees how one room takes the place of the other.
        Window.Covers = false;
        Service<MultiSceneService>().ChangeScene("Shed", "wet");
        Steps(20);
        Assert.Equal((true, true, false), (Window.Visible, rooms["Garden"].Active, rooms["Shed"].Active));
        Window.Covers = true;
        Steps(2);
        Assert.False(Window.Visible);
        Assert.Equal((false, false, true), (rooms["Garden"].Active, rooms["Room"].Active, rooms["Shed"].Active));
        Service<MultiSceneService>().CloseModalScene();
        Steps(2);
        Assert.True(rooms["Garden"].Active);

        Exit();
        Assert.Equal("Garden", OpenScenes);
        Exit();
        Assert.Equal("Menu", OpenScenes);
    }

    [Fact]
    public void What_fails_on_the_way_is_logged_and_the_change_comes_to_its_end()
    {
        Begin();
        Bystander.Also = what => throw new InvalidOperationException($"no {what}");
        State.OnLoadState += () => throw new InvalidOperationException("no listener");
        var lines = Lines(() => Exit());
        Assert.Equal(9, lines.Count);
        Assert.Equal((false, false, "Garden"), (State.IsTransition, Window.Visible, OpenScenes));
    }

    [Fact]
    public void A_failed_block_takes_its_own_way_and_without_one_the_usual()
    {
        Block("Play", "Garden", to: "Play2", more: """, "onFailure": { "type": "Transition", "transitions": [ { "moduleName": "Home" } ] }""");
        Begin();
        var lines = Lines(() => Exit(new() { success = false }));
        Assert.Contains("onFailure = null", Assert.Single(lines));
        Assert.Equal("Garden", OpenScenes);
        Assert.Empty(Lines(() => Exit(new() { success = false })));
        Assert.Equal("Menu", OpenScenes);
    }
}
