using Game.Audio;
using Game.Parents;
using Game.Script.Tasks;
using Game.Ui.CallToAction;
using Game.Ui;

namespace Game.Tests.Ui.CallToAction;

public sealed class CallToActionTests : GameTest
{
    readonly CallToActionService service = new();
    readonly UIService windows;
    int wentOn;

    public CallToActionTests()
    {
        // Families that have the whole world are never invited to it, unless a server says so.
        UserSettings.Instance.CallToActionRestricted.Value = false;
        ServiceLocator.Bind([typeof(LocalizationService)], new LocalizationService());
        new SceneObject("Voices").Add<AudioService>();
        var canvas = new SceneObject("Windows").Add<Canvas>();
        windows = canvas.Object.Add<UIService>(s =>
        {
            s.MainCanvas = canvas;
            s.InitTemplate("CallToActionWindow", false, false, true);
            s.InitTemplate("ParentPanel", true, false, false);
        });
    }

    CallToActionWindow Window => windows.GetWindow<CallToActionWindow>()!;
    bool Shown => Window.Object.Active;
    Speaker Zuri => Scenes.Find("Inviting stage", sleeping: true)!.Get<InvitingStage>()!.Voice;

    /// <summary>A game ends so many seconds after the last one.</summary>
    void EndGame(float after)
    {
        World.Step(after);
        service.Init(() => wentOn++);
    }

    void Pass(float seconds) => Steps((int)(seconds * 60));

    [Theory]
    [InlineData(60, false, false)]
    [InlineData(71, false, true)]
    [InlineData(71, true, false)]
    public void It_comes_after_a_game_when_the_child_has_played_a_while(float after, bool restricted, bool shown)
    {
        UserSettings.Instance.CallToActionRestricted.Value = restricted;
        EndGame(after);
        Assert.Equal((shown, shown ? 0 : 1), (Shown, wentOn));
    }

    [Fact]
    public void After_a_story_it_comes_when_the_script_says_so()
    {
        ServiceLocator.Bind([typeof(CallToActionService)], service);
        new Director().DebugInjectBlock(new() { moduleType = ModuleType.Scenario });
        World.Step(71);
        new SceneObject("Script").Add<GraphOwner>(o => o.Plan = new(static () => new ExitScenarioSceneWithCallToActionTask(success: true)));
        Pass(0.1f);
        Assert.True(Shown);
    }

    [Fact]
    public void Invitations_take_turns_and_have_a_pause_between_them()
    {
        string Picture() => Window.Object.Find("WorldMeadow")!.Get<Image>()!.Picture!.Name;
        var seen = new List<string>();
        EndGame(71);
        for (var i = 0; i < 3; i++)
        {
            seen.Add(Picture());
            Window.Close();
            Window.Close();
            Pass(3.1f);
            Assert.Equal((false, i * 2 + 1), (Shown, wentOn));
            EndGame(30);
            Assert.False(Shown);
            EndGame(41);
            Assert.True(Shown);
        }
        Assert.Equal([Pictures.WorldMeadow, Pictures.WorldParty, Pictures.WorldMeadow], seen);
    }

    [Fact]
    public void It_talks_until_it_is_closed_or_forgotten()
    {
        EndGame(71);
        Pass(0.5f);
        Window.Close();
        Pass(2);
        Assert.False(Zuri.Playing);
        Pass(8);
        Assert.False(Zuri.Playing || Shown);

        EndGame(71);
        Pass(5);
        Assert.True(Zuri.Playing);
        // Whatever a child touches, it has an end.
        Pass(20);
        Hands.Script.Tap(Spot.Of(300, 900));
        Pass(4);
        Assert.True(Shown);
        Pass(6);
        Assert.Equal((false, 2), (Shown, wentOn));
    }

    [Fact]
    public void When_the_block_changes_it_vanishes_and_nothing_goes_on()
    {
        foreach (var closing in new[] { false, true })
        {
            EndGame(71);
            Pass(2);
            if (closing) Window.Close();
            new Director().DebugInjectBlock(new());
            Pass(5);
            Assert.Equal((false, false, 0), (Shown, Zuri.Playing, wentOn));
        }
    }

    [Fact]
    public void Only_parents_get_to_the_page()
    {
        EndGame(71);
        Window.DownloadButtonPressed();
        Pass(1);
        Assert.False(Window.URLWasOpened);

        var gate = windows.GetWindow<UIParentPanel>()!.parentGateHorizontalSpecial;
        foreach (var passed in new[] { false, true })
        {
            Window.DownloadButtonPressed();
            Pass(1);
            Assert.True(gate.Object.Active);
            if (passed) foreach (var digit in $"{gate.correctAnswer}") gate.OnNumberClick(digit - '0');
            else gate.OnBackClick();
            Pass(1);
            Assert.Equal((true, passed, false), (Shown, Window.URLWasOpened, gate.Object.Active));
        }
        Window.Close();
        Pass(4);
        EndGame(100);
        Assert.False(Shown);
    }
}
