using Game.Flow.Models;
using Game.Input.Pads;
using Game.Play;
using Game.Tests.Flow;
using Game.Ui.Result.Elements;
using Game.Ui.Result;
using Game.Ui;
using Game.Unplayed;
using Places.Games.Vehicles.Shared.Saves;

namespace Game.Tests.Ui.Result;

/// <summary>From the end of a game to the next block.</summary>
public class ResultFlowTests : FlowTest
{
    protected override bool SeeksTrouble => true;

    readonly List<string> went = [];

    public ResultFlowTests()
    {
        Log.Written += Follow;
        MoreWindows = ui =>
        {
            ui.InitTemplate("GameResultWindow", true, false, true);
            ui.InitTemplate("GameResultPanel", false, false, false);
        };
        foreach (var name in new[] { "Next", "Again", "Gift" }) Block(name, "Garden", to: "Home");
    }

    public override void Dispose()
    {
        GC.SuppressFinalize(this);
        Log.Written -= Follow;
        Screen.Shape(ScreenTurn.Landscape);
        base.Dispose();
    }

    void Follow(LogLevel level, string text)
    {
        if (text.StartsWith("LoadLevelAndRun ", StringComparison.Ordinal)) went.Add(text["LoadLevelAndRun ".Length..]);
    }

    static GameResultWindow Feast => Service<UIService>().GetWindow<GameResultWindow>()!;
    static GameResultPanel Panel => Service<UIService>().GetWindow<GameResultPanel>()!;

    /// <summary>A text such as "GameFinish GameResults" lists the windows. Each of their buttons leads to another block.</summary>
    static string Plan(string kinds) => kinds.StartsWith('{') ? kinds : string.Join(", ", kinds.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(kind =>
        $$"""{ "type": "Window", "window": { "name": "{{kind}}", {{To("onMenu", "Home")}}, {{To("onRestart", "Again")}}, {{To("onNextLevel", "Next")}}, {{To("onBonusGet", "Gift")}}, {{To("onClickAvailable", "Gift")}} } }"""));

    static string To(string button, string block) => $$"""
        "{{button}}": { "type": "Transition", "transitions": [ { "moduleName": "{{block}}" } ] }
        """;

    /// <summary>Plays and ends a game whose block has these windows.</summary>
    GameOutputParametersBase Finish(string endActions, string gameModel = "{}", int stars = 3, GameOutputParametersBase? record = null, int? left = null)
    {
        Block("Play", "Garden", to: "Done", back: "Home", more: $$""", "gameModel": {{gameModel}}, "endActions": [ {{Plan(endActions)}} ]""");
        Block("Done", "Room", to: "Home");
        Begin();
        Director.ExitCurrentBlock(null);
        Settle();
        went.Clear();
        if (left is { } seconds) LeaveTimeToPlay(seconds);
        record ??= new() { success = true };
        record.starsResult = stars;
        Service<GameResultService>().OnGameFinished(record);
        return record;
    }

    static void Tap(params string[] buttons)
    {
        foreach (var name in buttons) Feast.Object.Find(name)!.Get<Button>()!.Click();
    }

    static void Pass(float seconds)
    {
        for (var left = seconds; left > 0; left -= 1 / 60f) World.Step();
    }

    /// <summary>Where the way has led since the game ended. More than one block means that two choices counted.</summary>
    string Way => string.Join(' ', went);

    [Theory]
    [InlineData("", "", 1, "Done")]                                // nothing planned
    [InlineData("GameResults", "Next", 8, "Next")]
    [InlineData("GameResults", "Replay Next Menu", 8, "Again")]     // three fingers at once
    [InlineData("GameResults", "", 32, "Done")]                    // nobody there
    [InlineData("GameFinish GameResults", "", 8, "")]              // it waits for the child
    [InlineData("GameFinish", "", 12, "Done")]
    [InlineData("EduBonus", "", 20, "")]                           // a gift waits for ever
    [InlineData("EduBonus", "GiftTouch", 2.5f, "")]                // what looks out wants to be seen
    [InlineData("EduBonus", "GiftTouch", 6, "Gift")]
    [InlineData("RewardBox", "", 20, "Gift")]                      // the chest opens by itself
    [InlineData("RewardBox", "ChestButton Reward", 20, "Gift")]
    [InlineData("EduSkills", "", 20, "Done")]
    [InlineData("EduSkills GameBonus", "Get", 3, "")]
    [InlineData("GameBonus", "Close Get", 3, "Home")]
    [InlineData("Video", "", 6, "Next")]                           // there is no player yet
    [InlineData("GameBonus", "", 12, "Gift")]                      // the toy has danced
    [InlineData("None ConfirmWindow DrawGameResults GameResults_rescuo GameResults_puzzleApp", "", 4, "Done")]  // windows with nothing to show
    [InlineData("""{ "type": "Menu" }, { "type": "Window" }, null, { "type": "ServerRequest", "request": { "url": "stars" } }""", "", 12, "Done")]
    [InlineData("""{ "type": "Window", "window": { "name": "RewardBox", "rewardId": "Crown" } }, { "type": "Window", "window": { "name": "RewardBox", "rewardId": "Crown" } }""", "", 32, "Done")]  // two chests
    public void EveryEndLeadsOnOnce(string planned, string taps, float seconds, string to)
    {
        Finish(planned);
        Pass(3);
        Tap(taps.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        Pass(seconds);
        Assert.Equal(to, Way);
        Assert.Equal(to.Length == 0, Feast.panelObj is { Active: true });
    }

    [Theory]
    [InlineData(0, false, -1, true, true)]
    [InlineData(0, true, -1, false, false)]
    [InlineData(1, true, -1, false, true)]
    [InlineData(2, true, -1, true, true)]
    [InlineData(2, true, 3, false, false)]
    [InlineData(5, true, 3, true, true)]
    public void TheNextGameMayHaveToBeWon(int stars, bool needs, int target, bool inWindow, bool onPanel)
    {
        Finish("GameFinish");
        Feast.BaseInit(stars, needs, target, default);
        Feast.Init(new(), new(), new ActionConfig());
        Feast.Show(ResultWindowType.GameResults);
        Pass(7);
        Assert.Equal(inWindow, Feast.Object.Find("NextPlace")!.Active);

        Panel.Show(stars, needs, null, target);
        Assert.Equal(onPanel ? 3 : 2, Panel.Object.AllBelow<PadController>(sleeping: true).Count);
    }

    [Theory, InlineData(-1, true), InlineData(0, false), InlineData(1, true)]    // -1: a game without stars
    public void TheFriendClapsUnlessTheChildHasMissedAllStars(int stars, bool claps)
    {
        Finish("GameFinish");
        Feast.BaseInit(stars, false, -1, default);
        Feast.Show(ResultWindowType.GameResults);
        Pass(3);
        Assert.Equal(claps, Scenes.All<PartyStage>().Single().Claps);
    }

    [Fact]
    public void ThePanelAsksOnceAndTellsTheServer()
    {
        var record = Finish("", """{ "showGameResultPanel": true }""", stars: 2);
        Pass(2);
        Assert.Equal("", Way);
        Assert.Equal([true, true, false], Enumerable.Range(1, 3).Select(i => Panel.Object.Find($"ResultStar{i}")!.LocalScale.X > 0));
        var menu = Panel.Object.GetBelow<PadGroupController>()!;
        foreach (var pad in new[] { 1, 0 }) menu.OnPadClicked.Send((pad, menu.padControllers[pad]));
        Pass(3);
        Assert.Equal("Done", Way);
        Assert.Equal(GameResultPanel.ExitActionType.Replay, record.exitAction);
    }

    [Fact]
    public void ThePanelForgetsActionsOfItsOwnWhenTheNextGameShowsIt()
    {
        Finish("GameFinish");
        var (again, chosen, asked) = (new ActionConfig(), (ActionConfig?)null, GameResultPanel.ExitActionType.NoResultPanel);
        Panel.ClickEvent += action => chosen = action;
        Panel.Init(again, new(), new(), 3, false);
        Replay();
        Assert.Same(again, chosen);
        Panel.Show(3, false, way => asked = way);
        Replay();
        Assert.Equal(GameResultPanel.ExitActionType.Replay, asked);

        static void Replay()
        {
            var menu = Panel.Object.GetBelow<PadGroupController>()!;
            menu.OnPadClicked.Send((1, menu.padControllers[1]));
        }
    }

    [Theory]
    [InlineData(21 / 9f, 0.62f, 0.5f)]
    [InlineData(1 / 0.57f, 0.81f, 0.5f)]
    [InlineData(4 / 3f, 1, 1)]
    public void TheNarrowerAnUprightScreenTheSmallerTheResult(float shape, float panel, float window)
    {
        Finish("", """{ "showGameResultPanel": true }""");
        Pass(2);
        Screen.Shape(ScreenTurn.Portrait, shape);
        Panel.Show(3, true, null, -1);
        Feast.SetSize();
        Assert.Equal((panel, window), (MathF.Round(Panel.Object.Find("Panel")!.LocalScale.X, 2), Feast.Object.Get<Canvas>()!.Match));
    }

    [Fact]
    public void AfterALostGameNobodyCelebratesAndTheChildMayTryAgain()
    {
        var record = Finish("GameFinish GameResults", stars: 2, record: new() { Lost = true });
        Pass(6);
        Assert.True(Feast.Object.Find("ReplayPlace")!.Get<Box>()!.Width > Feast.Object.Find("NextPlace")!.Get<Box>()!.Width);
        Assert.Equal((0, 2), (Feast.Object.Find("ResultStar1")!.LocalScale.X, record.starsResult));
        Assert.Empty(Feast.Object.AllBelow<ResultWindow_balloonInteraction_fixed>());
        Tap("Replay");
        Pass(3);
        Assert.Equal("Again", Way);
    }

    [Theory]
    [InlineData("Replay", "4 А")]     // the same once more
    [InlineData("Next", "1 О")]
    [InlineData("", "1 О")]           // nobody there
    [InlineData("", "4 А", true)]
    [InlineData("Replay", "4 А", true)]
    public void ASuccessLeadsToTheNextLevel(string tap, string then, bool lost = false)
    {
        CommonSettings.Instance.Language.Value = Language.Russian;
        Finish("GameResults", """{ "data": { "page": { "next": [4, 1, 7] }, "sign": { "ru": { "next": ["А", "О"] }, "en": "A" } } }, "id": 7""", record: new() { success = true, Lost = lost });
        Assert.Equal("4 А", Level(Game.Flow.Director.CurrentBlock!));
        Pass(3);
        if (tap.Length > 0) Tap(tap);
        Pass(28);
        var again = LocalBlocks.Load("Play")!;
        Levels.FillIn(again);
        Assert.Equal(then, Level(again));

        static string Level(LevelBlock block) => $"{block.gameModel!.data!["page"]} {block.gameModel.data["sign"]}";
    }

    [Fact]
    public void ALevelForBeginnersComesOnlyOnce()
    {
        var data = (Dictionary<string, object?>)Json.Parse("""{ "size": { "first": 2, "next": [3, 4] }, "page": { "next": [7, 8] } }""")!;
        Assert.Equal("2 7, 3 8, 4 7, 3 8, 4 7", string.Join(", ", Enumerable.Range(0, 5).Select(level => string.Join(' ', Levels.Choose(data, level).Values))));
    }

    [Theory]
    [InlineData("GameResults", "Menu Replay Next", 600, "Menu Replay Next")]
    [InlineData("GameResults", "Menu Replay Next", 150, "Menu")]
    [InlineData("GameResults_rescuo", "Close Recommendations", 600, "Close Recommendations")]
    [InlineData("GameResults_rescuo", "Close Recommendations", 150, "Close")]
    public void ShortlyBeforeBedtimeNoOtherGameIsOffered(string window, string offers, int left, string expected)
    {
        Finish(window, record: new Washed { success = true }, left: left);
        Pass(6);
        Assert.Equal(expected, string.Join(' ', offers.Split(' ').Where(name => Feast.Object.Find(name) is { ActiveInTree: true })));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ABlockThatEndsInTheMiddleTakesItsFeastAlong(bool bedtime)
    {
        File_("StateSettingsData", File.ReadAllText(Path.Combine(App.MediaFolder, "StateSettingsData.json")).Replace("\"Name\": \"Shed\"", "\"Name\": \"SleepAndWakeup\""));
        Finish("GameResults");
        Pass(3);
        Tap("Next");
        if (bedtime) Director.GoSleep();
        else Director.ExitCurrentBlock(null);
        Pass(6);
        Assert.Equal(bedtime ? "" : "Done", Way);
        Assert.Equal(bedtime ? "Shed" : "Room", Scenes.Opened[^1].Name);
        Assert.False(Feast.panelObj!.Active);
    }

    [Fact]
    public void WhereTheWayLeadsNowhereTheChildGetsTheBackButton()
    {
        File.Delete(Path.Combine(App.MediaFolder, "Next.json"));
        Finish("GameResults");
        Pass(3);
        Tap("Next");
        Pass(3);
        Assert.False(Window.Visible);
        Assert.False(Feast.panelObj!.Active);
        Assert.True(Service<BackButtonService>().btnBackObj!.ActiveInTree);
    }

    sealed class Washed : GameOutputParametersBase, IGameResultOutputParameters, IRecommendedOutputParameters
    {
        public SceneObject GetGameResult() => new("Car");
        public IReadOnlyList<RecommendationData> GetRecommendations() => [Tile(1, "Fire engine"), Tile(2, "Digger")];
        static RecommendationData Tile(int car, string name) => new(car, new SceneObject(name).Add<CarTile>(t => t.Car = car).Object);
    }

    sealed class CarTile : Component, IRecommendation
    {
        public int Car;
        public void SetImageColor(Color color) { }
        public void Choose() => new SatelliteDataSaver_file().SaveSelectedCar(GarageRecords.Garage, Car);
    }

    [Theory]
    [InlineData("Close", "Home", 3)]
    [InlineData("Recommendation2", "Gift", 2)]
    [InlineData("", "Done", 3)]
    public void AfterTheWashTheChildDrivesOnOrTakesAnotherCar(string tap, string to, int car)
    {
        var saver = new SatelliteDataSaver_file();
        saver.SaveSelectedContent(3);
        saver.SaveSelectedCar(GarageRecords.Garage, 3);
        Finish("GameResults_rescuo", record: new Washed { success = true });
        Pass(6);
        if (tap.Length > 0) Tap(tap);
        Pass(tap.Length > 0 ? 3 : 24);
        Assert.Equal((to, car, car), (Way, saver.SelectedContent(), saver.LoadGarage().targetCar.carNumber));
    }

    [Fact]
    public void StarsMakeRoomForWhatComesNext()
    {
        Finish("GameFinish EduSkills GameResults");
        Pass(2);
        var star = Feast.Object.Find("ResultStar1")!;
        bool Seen() => star.LocalScale.X > 0;
        Assert.True(Seen());
        Pass(4);
        Assert.False(Seen());
        Tap("Get");
        Pass(4);
        Assert.True(Seen());
    }

    [Fact]
    public void WhoPlaysWithBalloonsMayStay()
    {
        Finish("GameResults");
        Pass(8);
        for (var i = 0; i < 6; i++)
        {
            Hands.Script.Tap(Spot.Of(20, 1000));
            Pass(8);
        }
        Assert.Equal("", Way);
        Pass(20);
        Assert.Equal("Done", Way);
    }

    [Fact]
    public void ABurstRemovesItself()
    {
        Finish("GameResults", stars: 3);
        Pass(12);
        Assert.DoesNotContain(Feast.Object.AllBelow<ParticleSource>(sleeping: true), p => p.Object.Name.EndsWith("Burst", StringComparison.Ordinal));
    }

    [Fact]
    public void BalloonsRiseInTurnAndComeAgainWhenTheyHaveBurst()
    {
        Finish("GameResults");
        Pass(3);
        var factory = Feast.Object.GetBelow<ResultWindow_balloonsFactory>()!;
        factory.StopSpawn();
        factory.StartSpawn();
        Pass(1.9f);
        SceneObject[] Flying() => [.. factory.Object.AllBelow<ResultWindow_balloonInteraction_fixed>().Select(b => b.Object).OrderByDescending(b => b.LocalPosition.Y)];
        Assert.Equal([-1, 1, -1], Flying().Select(b => MathF.Sign(b.LocalPosition.X)));

        var burst = Flying()[0];
        ((IPress)burst.Get<ResultWindow_balloonInteraction_fixed>()!).OnPress(default);
        Assert.DoesNotContain(burst, Flying());
        Pass(5);
        Assert.Contains(burst, Flying());
        Pass(5);
        // Balloons that have risen out of the window are removed.
        Assert.InRange(Flying().Length, 6, 8);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void KeysWorkOnlyForDevelopers(bool developer)
    {
        Finish("");
        Settle();
        Feast.BaseInit(3, false, -1, default);
        SceneObject Mark(float x, float y) => new("Mark") { Position = new(x, y, 0) };
        Sprite[] backs = [.. new[] { 3, 4 }.Select(wide => new SceneObject("Back").Add<Sprite>(s => s.DrawnSize = new(wide, 1)))];
        new SceneObject("Wall").Add<SizableBack>(w =>
        {
            w.backs = backs;
            w.leftBound = Mark(-4, 0);
            w.rightBound = Mark(6, 0);
            w.upBound = Mark(0, 5);
            w.downBound = Mark(0, -1);
        });
        BuildParams.Instance.ProdLogs = !developer;
        foreach (var key in new[] { Key.W, Key.E }) Hands.Script.Type(key);
        Pass(0.5f);
        Assert.Equal(developer, Feast.panelObj!.Active);
        Assert.Equal(developer ? [new(4.5f, 6), new(5.5f, 6)] : [new(3, 1), new Vector2(4, 1)], backs.Select(b => b.DrawnSize));
    }
}
