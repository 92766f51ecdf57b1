using Game.DevTools.Console;
using Game.DevTools.Overlay;
using Game.DevTools.Start;
using Game.DevTools.Watching;
using Game.Edu.Flow;
using Game.Flow.Server;
using Game.Play;
using Game.Tests.Flow;
using Game.Ui;
using Game.Ui.Result;
using Places;

namespace Game.Tests.DevTools;

/// <summary>What a tester does from the developers' panels.</summary>
public sealed class PanelsTests : GameTest
{
    public PanelsTests()
    {
        SceneList.Fill();
        DeveloperMode.Begin(asked: true);
        SceneList.Open(SceneList.First);
        Until(() => Panels.Sees("Start") && State is { IsTransition: false, CurrentData.Name: "Empty" });
    }

    static StateService? State => ServiceLocator.Resolve<StateService>();
    static UICustomLoaderWindow Window => ServiceLocator.Resolve<UIService>()!.GetWindow<UICustomLoaderWindow>()!;
    static UIDebugScenarioPanel Watcher => ServiceLocator.Resolve<UIService>()!.GetWindow<UIDebugScenarioPanel>()!;
    static string Place => State!.IsTransition ? "" : State.CurrentData!.Name;

    [Fact]
    public void He_starts_a_game_with_other_parameters_and_wins_or_loses_it()
    {
        foreach (var (end, stars) in new[] { ((Func<GameOutputParametersBase?>)Window.WinGame, 3), (Window.LoseGame, 0) })
        {
            Window.TestGameDropdown.Choose(Window.TestGameDropdown.Options.ToList().IndexOf("ShapesGame"));
            var code = Window.BlockModuleCode;
            Window.BlockModuleCode = "{ \"data\": ";
            Window.RunEditedBlock(editor: false);
            Assert.NotEmpty(Window.BlockTrouble);
            Window.BlockModuleCode = code.Replace("7", "8");
            Window.RunEditedBlock(editor: true);
            Until(() => Place == "ShapesGame");
            Assert.Equal(8L, Director.CurrentBlock!.gameModel!.data!["timeFromLastActionToHint"]);
            Steps(60);
            Assert.Equal(stars, end()!.starsResult);
            Window.Stop();
            Until(() => Place == "Empty");
            Assert.False(Director.EditorModeForBlock);
        }
    }

    [Fact]
    public void He_starts_an_exercise_and_a_story_and_comes_back()
    {
        Window.sessionDropdown.Choose(1);
        Window.RunSession(replay: false);
        Until(() => Place == "EduGame" && Scenes.All<EduBaseGameController>().Any());
        Window.Stop();
        Until(() => Place == "Empty");
        Window.Run("Playground");
        Until(() => Place == "Playground");
        Window.Stop();
        Until(() => Place == "Empty");
    }

    [Fact]
    public void The_scene_panel_tells_who_holds_everybody_up()
    {
        Window.Run("EatMeGame");
        Until(() => Place == "EatMeGame" && Watcher.CharacterPanels.Count > 0);
        Steps(60);
        var friend = ServiceLocator.Resolve<ISceneController>()!.CharacterControllers[0];
        friend.ChangeState(CharacterStateEnum.Unavailable);
        Steps(300);
        var inspected = Scenes.All<EngineApplicationInspector>().Single().Scene;
        Assert.Contains(friend, inspected[friend.Object.Path]);
        // It is hidden until somebody presses one of its buttons.
        Assert.Contains(ServiceLocator.Resolve<UIService>()!.GetWindow<GameResultPanel>(), inspected["Root/Windows/GameResultPanel"]);
        var seen = Watcher.CharacterPanels[0];
        Assert.Equal(("Scenario status: Interrupted", friend.Object.Name, "Unavailable", "for 5 s, and the scene waits for him"), (Watcher.scenarioRunningStatusText, seen.charNameText, seen.stateText, seen.Duration));
    }

    [Fact]
    public void Who_types_in_a_panel_doesnt_end_the_game()
    {
        Panels.Open(ConsolePanel.Name);
        Steps(10);
        // The field of the filter.
        Hands.Script.Tap(Spot.Of(225, 930)).Wait(0.2f).Type("f").Type(Key.Escape);
        Steps(60);
        Assert.False(App.Quitting);
        Hands.Script.Type(Key.Escape);
        Steps(10);
        Assert.True(App.Quitting);
    }

    [Fact]
    public void A_console_line_can_be_found_again()
    {
        Log.Info("SRVRLG user");
        Log.Info("SRVRLF log");
        Log.Info("something else");
        DebugOptions.Current.ServerCommands();
        Assert.Equal(["SRVRLG user"], ConsolePanel.Started!.Lines.Select(line => line.Text));
        DebugOptions.Current.AllServerCommands();
        Assert.Equal(["SRVRLG user", "SRVRLF log"], ConsolePanel.Started.Lines.Select(line => line.Text));
    }
}

/// <summary>In families' builds only a secret row of taps opens the console.</summary>
public sealed class EnableDebugConsoleTests : GameTest
{
    const string Code = "Left Top Right Bottom";
    static readonly Dictionary<string, Vector2> Places = new() { ["Left"] = new(100, 540), ["Top"] = new(960, 1000), ["Right"] = new(1800, 540), ["Bottom"] = new(960, 60), ["Corner"] = new(60, 60) };

    [Theory]
    [InlineData("Left Top Right Bottom", 0.4f, true)]
    [InlineData("Left Top Left Top Right Bottom", 0.4f, false)]
    [InlineData("Left Top Corner Left Top Right Bottom", 0.4f, true)]
    [InlineData("Left Top Right Bottom", 1.2f, false)]
    public void Only_the_right_taps_in_time_open_it(string taps, float pause, bool expected)
    {
        DeveloperMode.Begin(asked: false);
        BuildParams.Instance.ConsoleTaps = Code;
        DrawTextUtility.Initialise(null);
        new SceneObject("Overlay").Add<GizmoBehaviour>();
        var switched = new SceneObject("Console").Add<EnableDebugConsole>();
        foreach (var tap in taps.Split(' '))
        {
            Hands.Script.Tap(Spot.Of(Places[tap].X, Places[tap].Y));
            Steps((int)(pause * 60));
        }
        Assert.Equal((expected, expected), (switched.DebuggerEnabled, Panels.Sees("Console")));
        // Only now can anything be written over the picture.
        Assert.Equal(expected, DrawTextUtility.LineHeight > 0);
    }
}
