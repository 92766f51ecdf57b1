using Game.Application.Reports;
using Game.Audio;
using Game.Flow.Server;
using Game.Input.Pads;
using Game.Ui;
using Game.Ui.Menu;
using Places.Showrooms;

namespace Game.Tests.Ui;

/// <summary>A menu as a child uses it. Mistakes in its tree are among the cases.</summary>
public sealed class MenuTests : GameTest
{
    readonly List<string> told = [];

    protected override bool SeeksTrouble => true;

    MenuSceneController Menu => ServiceLocator.Resolve<MenuSceneController>()!;
    PadController[] Pads => Menu.categoryVideoScenarioGameMenu.padControllers;
    static SceneObject Energy => ServiceLocator.Resolve<EnergyPanelService>()!.energyPanel;

    void Open(MenuConfig tree, int energy = -1)
    {
        Scenes.List("Menu", () => new Place());
        Scenes.Open("Menu");
        Steps(30);
        UserManager.user = new() { energy = energy };
        Statistics.Sent += Hear;
        Log.Written += Hear;
        Menu.StartMenu(tree, CharacterNamesEnum.Zimble, () => told.Add("exit"));
        ServiceLocator.Resolve<EnergyPanelService>()!.ShowPanel(true);
        Steps(60);
    }

    public override void Dispose()
    {
        Statistics.Sent -= Hear;
        Log.Written -= Hear;
        UserManager.user = null;
        base.Dispose();
    }

    void Hear(StatEvent what, Dictionary<string, object?>? more) => told.Add($"{what} {more?.GetValueOrDefault("panelId")}".TrimEnd());

    void Hear(LogLevel level, string text)
    {
        if (text.StartsWith("DoTransition ", StringComparison.Ordinal)) told.Add(text.Split(' ')[1]);
    }

    static MenuConfig Panel(string id, params MenuItemConfig[] items) => new() { id = id, backButton = true, items = [.. items] };

    void Tap(int pad)
    {
        Pads[pad].OnPointerDown();
        Pads[pad].OnPointerClick();
        Steps(360);
    }

    void Back()
    {
        Menu.backButtonPadController.OnPointerDown();
        Menu.backButtonPadController.OnPointerClick();
        Steps(90);
    }

    [Theory]
    [InlineData("""{ "type": "Game", "name": "EatMeGame" }""", "EatMeGame")]
    [InlineData("""{ "type": "Scenario", "name": "FirstMeeting" }""", "FirstMeeting")]
    [InlineData("""{ "type": "HouseCategory", "onChoose": { "type": "Transition", "transitions": [ { "moduleType": "Special", "moduleName": "House" } ] } }""", "House")]
    [InlineData("""{ "type": "VideoCategory" }""", "exit")]
    [InlineData("""{ "type": "Game", "name": "Playground", "onChoose": { "type": "Transition", "transitions": [ { "moduleType": "Video" } ] } }""", "exit")]
    [InlineData("""{ "type": "GameCategory" }""", "Error exit")]
    [InlineData("""{ "type": "GameCategory", "onChoose": { "type": "Menu" } }""", "Error exit")]
    [InlineData("""{ "type": "GameCategory", "onChoose": { "type": "Menu", "menus": [ { "items": [] } ] } }""", "Error exit")]
    [InlineData("""{ "type": "Game", "name": "Playground", "onChoose": { "type": "Window" } }""", "Error exit")]
    public void A_pad_leads_on_and_a_wrong_one_back(string item, string expected)
    {
        Open(Panel("root", Json.Read<MenuItemConfig>(item)!));
        told.Clear();
        Tap(0);
        Assert.Equal(expected, string.Join(' ', told.Where(word => !word.StartsWith("Menu", StringComparison.Ordinal))));
        Assert.False(Menu.IsActive);
    }

    [Fact]
    public void The_arrow_leads_back_up_to_the_first_panel_and_then_out()
    {
        var deep = Panel("deep", new MenuItemConfig { type = MenuItemType.Game, name = "EatMeGame" });
        deep.opened = true;
        Open(Panel("root", new MenuItemConfig(), new() { onChoose = new() { type = ActionType.Menu, menus = [deep] } }));
        Assert.Equal("Game", Menu.GetCurrentMenuType());
        Back();
        Assert.Null(Menu.GetCurrentMenuType());
        Back();
        Assert.Equal(["MenuOpened", "MenuPanelOpened deep", "MenuBackClicked deep", "MenuPanelOpened root", "MenuBackClicked root", "MenuClosed root", "exit"], told);
    }

    [Theory]
    [InlineData(0, "projdi_novye_pr")]
    [InlineData(1, "projdi_eshe_odno chtoby_sygrat_v")]
    [InlineData(4, "projdi_eshe 4 priklyucheniya_nov chtoby_sygrat_v")]
    [InlineData(5, "projdi_eshe 5 priklyuchenij_nov chtoby_sygrat_v")]
    [InlineData(11, "projdi_novye_pr")]
    public void A_locked_game_tells_how_many_adventures_are_missing(int count, string expected)
    {
        Open(Panel("root", new MenuItemConfig { type = MenuItemType.Game, name = "EatMeGame", locked = true, lockCount = count }));
        var voice = Scenes.Find<CharacterPivot>()!.AudioSource!;
        List<Sound?> heard = [];
        Pads[0].OnPointerClick();
        for (var i = 0; i < 900; i++)
        {
            World.Step();
            if (voice.Playing && heard.LastOrDefault() != voice.Sound) heard.Add(voice.Sound);
        }
        var line = ServiceLocator.Resolve<AudioService>()!;
        Assert.Equal(expected.Split(' ').Select(word => word.Length == 1
            ? SoundBank.Instance.GetSoundsByNumber(CharacterNamesEnum.Zimble, count)![0] : line.GetVoiceAudioClip($"Menu.MenuChapterLocked.Zimble.{word}")), heard);
        Assert.True(Menu.IsActive);
    }

    [Fact]
    public void Whose_name_is_known_is_called_by_it_before_the_greeting()
    {
        UserSettings.Instance.Name.Value = "Masha";
        var tree = Panel("root", new MenuItemConfig { type = MenuItemType.Game, name = "EatMeGame" });
        tree.introReplyId = "MenuMain";
        Open(tree);
        Assert.True(Scenes.Find<CharacterAnimationController>()!.HasJustSaid("Name.Zimble.masha.im"));
        Until(() => Scenes.Find<CharacterPivot>()!.AudioSource is { Playing: true, Sound.Name: var line } && line.StartsWith("MenuMain.", StringComparison.Ordinal), 2);
    }

    [Theory]
    [InlineData(2, 1, 1)]
    [InlineData(2, 0, 2)]
    [InlineData(0, 1, 0)]
    [InlineData(-1, 1, null)]
    public void A_game_may_cost_energy(int energy, int cost, int? left)
    {
        Open(Panel("root", new MenuItemConfig { type = MenuItemType.Game, name = "EatMeGame", energySpend = cost }), energy);
        Tap(0);
        Steps(120);
        Assert.Contains("EatMeGame", told);
        Assert.Equal(left is not null, Energy.ActiveInTree);
        var panel = ServiceLocator.Resolve<EnergyPanelService>()!;
        if (left is { } digit) Assert.Equal((panel.numberSprites[digit], digit == 0 ? panel.redIconSprite : panel.regularIconSprite), (panel.numberImg.Picture, panel.iconImg.Picture));
    }

    [Fact]
    public void The_spark_leads_to_the_game_that_brings_more_energy()
    {
        Open(Panel("root", new MenuItemConfig()), energy: 2);
        Hands.Script.Tap(Energy.GetBelow<EnergyClicker>()!.Object);
        Steps(30);
        Assert.Contains("BubblesGame2", told);
    }

    /// <summary>What is locked and the way home are left out.</summary>
    [Theory]
    [InlineData(true, false, "1 4 0 1")]
    [InlineData(true, true, "1 4 0 1")]
    [InlineData(false, false, "1 1 1 1")]
    public void Whoever_follows_the_hand_or_goes_home_each_time_sees_one_thing_after_the_other(bool goesOn, bool goesHome, string expected)
    {
        var root = Panel("root", new MenuItemConfig { type = MenuItemType.VideoCategory }, new() { type = MenuItemType.Game, name = "EatMeGame", handHint = true },
            new() { type = MenuItemType.Game, name = "PaintGame", locked = true }, new() { type = MenuItemType.HouseCategory }, new() { type = MenuItemType.Game, name = "Playground" });
        (root.handGoesOn, root.followCharacter) = (goesOn, true);
        Open(root);
        List<int> shown = [];
        while (shown.Count < 4)
        {
            if (!Menu.IsActive) Menu.StartMenu(root, CharacterNamesEnum.Zimble, () => { });
            for (var i = 0; i < 900 && Hint.Way.Count == 0; i++) World.Step();
            var hand = Hint.Way[0].Pixel;
            shown.Add(Pads.Index().MinBy(pad => Vector3.Distance(pad.Item.Object.Position, hand)).Index);
            var chosen = Pads[goesHome ? 3 : shown[^1]];
            chosen.OnPointerDown();
            chosen.OnPointerClick();
            Steps(5);
            // While he answers, it doesn't go on pointing.
            Assert.Empty(Hint.Way);
            Steps(360);
        }
        Assert.Equal(expected, string.Join(' ', shown));
    }

    [Fact]
    public void A_long_row_can_be_pulled_between_its_pads()
    {
        Open(Panel("root", [.. Enumerable.Repeat(new MenuItemConfig { type = MenuItemType.Scenario, name = "FirstMeeting" }, 7)]));
        var (first, second) = (Pads[0].Object.Position, Pads[1].Object.Position);
        var gap = (first + second) / 2;
        Hands.Script.Drag(gap, gap - new Vector3(300, 0, 0));
        Steps(60);
        Assert.True(Pads[0].Object.Position.X < first.X - 200);
    }

    /// <summary>The row is longer than the screen. The guide begins at the hand, leaves out what is locked, and tells of everything once before he begins again.</summary>
    [Fact]
    public void The_hand_points_at_what_the_guide_speaks_of()
    {
        string[] stories = ["FirstMeeting", "TicklishCloud", "SecretParty", "FallenStar", "BiscuitBeds", "PaintBalls", "NumberBoxes"];
        var root = Panel("root", [.. stories.Select(name => new MenuItemConfig { type = MenuItemType.Scenario, name = name })]);
        (root.handGoesOn, root.followCharacter, root.items![1].handHint, root.items[2].locked) = (true, true, true, true);
        OverrideSettingsStorage.Instance.SetInt("Menu.Last.root", 5);
        var spoken = new List<int>();
        Log.Written += Notice;
        Open(root);
        var voice = Scenes.Find<CharacterPivot>()!.AudioSource!;
        for (var i = 0; i < 3600; i++)
        {
            World.Step();
            if (!voice.Playing || Hint.Way is not [var hand]) continue;
            Assert.Equal(spoken[^1], Pads.Index().MinBy(pad => Vector3.Distance(pad.Item.Object.Position, hand.Pixel)).Index);
            Assert.True(Screen.Shows(hand.Pixel));
        }
        Log.Written -= Notice;
        Assert.Equal([5, 6, 0, 1, 3, 4, 5, 6], spoken.Take(8));

        void Notice(LogLevel level, string text)
        {
            if (text.StartsWith("MCFC FollowNextItem ", StringComparison.Ordinal)) spoken.Add(int.Parse(text.Split(' ')[2], System.Globalization.CultureInfo.InvariantCulture));
        }
    }

    [Fact]
    public void A_guide_who_breaks_off_in_the_middle_of_a_yawn_does_not_yawn_for_ever()
    {
        var root = Panel("root", new MenuItemConfig { type = MenuItemType.Game, name = "EatMeGame" });
        root.followCharacter = true;
        Open(root);
        var guide = ServiceLocator.Resolve<MenuCharacterFollowController>()!;
        guide.character.Animator.Set(AnimatorNames.IdleBreakIndex, 3);
        guide.EndFollowing(false);
        Steps(5);
        Assert.Equal(0, guide.character.Animator.Count(AnimatorNames.IdleBreakIndex));
    }

    [Fact]
    public void The_last_timer_chooses_and_without_one_the_menu_may_close()
    {
        var root = Panel("root", new MenuItemConfig { type = MenuItemType.Game, name = "EatMeGame", autoChooseTimer = 3 }, new() { type = MenuItemType.Game, name = "Playground", autoChooseTimer = 2 });
        root.autoCloseTimer = 1;
        Open(root);
        Steps(600);
        Assert.Contains("Playground", told);
        root.items!.ForEach(item => item.autoChooseTimer = 0);
        Menu.StartMenu(root, CharacterNamesEnum.Zimble, () => told.Add("closed"));
        Steps(30);
        // Not below a finger.
        Pads[0].OnPointerDown();
        Steps(180);
        Assert.DoesNotContain("closed", told);
        Pads[0].OnPointerExit();
        Steps(60);
        Assert.Contains("closed", told);
    }

    sealed class Place : ShowroomMenu
    {
        protected override bool Begins => false;
    }
}
